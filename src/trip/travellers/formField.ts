import type { TextKey } from '../../texts/enTranslations';
import type { ValidationField } from '../../ui/fields/validationUtils';

/** A form's field before anything is in it */
export const formField = (
  errorMessage: TextKey,
  validation: ValidationField['validation'],
  mandatory = true,
): ValidationField => ({ value: '', error: false, errorMessage, mandatory, validation });
