import { readDate } from '../dateUtils';
import { redrawOnChange } from '../redrawOnChange';
import { CustomDatePickerInput } from './CustomDatePickerInput';
import { type DateQuestion, dateRange } from './dateRange';
import { ValidatedTextInput, type ValidatedTextInputProps } from './ValidatedTextInput';

type Props = DateQuestion &
  Pick<
    ValidatedTextInputProps,
    'model' | 'textLabel' | 'placeholderText' | 'fontSize' | 'fontWeight' | 'icon' | 'sizes' | 'testID'
  > & {
    /** Receives the picked day as "DD.MM.YYYY" */
    onValueChanged: (date: string) => void;
    isDisabled?: boolean;
    /** The picker in the member programme's colour */
    loyaltyColor?: boolean;
    accessibilityLabel?: string;
  };

/** A form's field for one day. Its picker offers the days that make sense, and opens at the one that the field holds. */
export const DateInputField = redrawOnChange(function DateInputField({
  onValueChanged,
  isDisabled,
  loyaltyColor,
  accessibilityLabel,
  ...field
}: Props) {
  const range = dateRange(field);
  const held = readDate(field.model?.value ?? '', 'DD.MM.YYYY');
  const isOffered = held >= range.minDate && held <= range.maxDate;
  return (
    <CustomDatePickerInput
      {...range}
      startDate={isOffered ? held : range.startDate}
      onDateChanged={({ date }) => onValueChanged(date.format('DD.MM.YYYY'))}
      isDisabled={isDisabled}
      loyaltyColor={loyaltyColor}
      accessibilityLabel={accessibilityLabel}
      question={field.textLabel}
    >
      <ValidatedTextInput {...field} isButton rightIcon={isDisabled ? undefined : 'ic_down_arrow'} />
    </CustomDatePickerInput>
  );
});
