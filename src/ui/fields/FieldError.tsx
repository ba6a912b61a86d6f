import { translate } from '../../texts/localization';
import { CustomText, emptyLine } from '../CustomText';
import { type SizeSet, sizes as screenSizes } from '../normalizeSize';
import { flexHelper } from '../styleUtils';

type Props = {
  error?: boolean;
  /** Key of the error's text, or the text itself */
  errorMessage?: string;
  textAlign?: 'left' | 'right';
  sizes?: SizeSet;
};

/** What is wrong with a field, in one line below it. The line is always there, so that nothing jumps. */
export const FieldError = ({ error, errorMessage = '', textAlign = 'right', sizes = screenSizes }: Props) => (
  <CustomText
    label={(error && (translate(errorMessage) || errorMessage)) || emptyLine}
    fontSize={8}
    numberOfLines={1}
    accessibilityLiveRegion="polite"
    style={[flexHelper.errorRedText, { marginTop: sizes.ns_4, textAlign }]}
  />
);
