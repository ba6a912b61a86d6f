import { useLayoutEffect, useRef, useState } from 'react';
import { redrawOnChange } from '../redrawOnChange';
import { CustomTextInput, type CustomTextInputProps } from './CustomTextInput';
import type { EditType, ValidationField } from './validationUtils';

/** What a whole text must look like, by input type. Any other type takes everything. */
const filters = new Map([
  ['onlyChar', /^[A-Za-z]*$/],
  ['numAndChar', /^[A-Za-z0-9]*$/],
  ['onlyNumber', /^[0-9]*$/],
  ['charAndSpace', /^[A-Za-z\s]*$/],
  ['engAndSpace', /^[A-Za-z\s]*$/],
  ['engLetters', /^[A-Za-z0-9 _@./#&+-]*$/],
  ['engAndNoSpace', /^[A-Za-z0-9_@./#&+-]*$/],
]);

export type ValidatedTextInputProps = Omit<
  CustomTextInputProps,
  'error' | 'errorMessage' | 'onValueChanged' | 'onEndEdit' | 'onFocus'
> & {
  model?: ValidationField;
  /** Not needed where nothing can be typed */
  onValueChanged?: (text: string, editType: Exclude<EditType, 'countryCode'>) => void;
  /** What may be typed: a name of `filters` */
  inputType?: string;
  /** Shown instead of the model's value: the name of the country whose code that is */
  countryPicker?: string;
};

/**
 * A form's field. It refuses characters that can't be right, reports what the traveller does, and shows what the model
 * then holds; the form's workflow judges.
 */
export const ValidatedTextInput = redrawOnChange(function ValidatedTextInput({
  model,
  onValueChanged,
  inputType = '',
  textLabel,
  value,
  countryPicker,
  ...input
}: ValidatedTextInputProps) {
  const accepted = useRef('');
  useLayoutEffect(() => {
    accepted.current = model?.value ?? '';
  }, [model]);
  // Keyboards put a blank after a suggested word. It shows until the field is left, since another word may follow, but
  // only passwords keep it: the form never sees it.
  const keepsBlanks = Boolean(input.secureTextEntry || input.visibilityOption);
  const [blanks, setBlanks] = useState({ before: '', after: '' });
  const fits = (text: string) => text === '' || filters.get(inputType)?.test(text) !== false;
  const change = (typed: string) => {
    // Where no blank may stand, those around a pasted or suggested text go at once
    const text = keepsBlanks || fits(typed) ? typed : typed.trim();
    if (text !== typed && text === accepted.current) return;
    // A text that nobody typed here may not fit. It can still be shortened.
    const isShortened = text.length < accepted.current.length && !fits(accepted.current);
    if (!fits(text) && !isShortened) return;
    const kept = keepsBlanks ? text : text.trim();
    const start = text.indexOf(kept);
    setBlanks({ before: text.slice(0, start), after: text.slice(start + kept.length) });
    accepted.current = kept;
    onValueChanged?.(kept, 'onChange');
  };
  const leave = () => {
    setBlanks({ before: '', after: '' });
    onValueChanged?.(accepted.current, 'endEdit');
  };
  return (
    <CustomTextInput
      {...input}
      textLabel={textLabel && model?.mandatory ? `${textLabel} *` : textLabel}
      value={value || countryPicker || blanks.before + (model?.value ?? '') + blanks.after}
      error={model?.error}
      errorMessage={model?.errorMessage}
      onValueChanged={change}
      onEndEdit={leave}
      onFocus={() => onValueChanged?.(accepted.current, 'onFocus')}
    />
  );
});
