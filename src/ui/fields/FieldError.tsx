import { translate } from '../../texts/localization';
import { emptyLine } from '../CustomText';
import { LiveText } from '../LiveText';
import { type SizeSet, sizes as screenSizes } from '../normalizeSize';
import { flexHelper } from '../styleUtils';

export type Failure = {
  /** Of the line below the field */
  id: string;
  error?: boolean;
  /** Key of the error's text, or the text itself */
  errorMessage?: string;
};

type Props = Failure & { textAlign?: 'left' | 'right'; sizes?: SizeSet };

const textOf = ({ error, errorMessage = '' }: Omit<Failure, 'id'>) =>
  error ? translate(errorMessage) || errorMessage : '';

/** What is wrong with a field, below it. A line is always there, so that hardly anything jumps. */
export const FieldError = ({ id, error, errorMessage, textAlign = 'right', sizes = screenSizes }: Props) => {
  const text = textOf({ error, errorMessage });
  return (
    <LiveText
      id={id}
      label={text || emptyLine}
      fontSize={8}
      // VoiceOver would stop at the empty line, and say nothing
      accessible={text ? undefined : false}
      style={[flexHelper.errorRedText, { marginTop: sizes.ns_4, textAlign }]}
    />
  );
};

/** Lets a screen reader say the error with its field: the browser finds the line, phones are given its text. */
export const spokenError = (failure: Failure | undefined) =>
  failure?.error && { 'aria-invalid': true, 'aria-describedby': failure.id, accessibilityHint: textOf(failure) };
