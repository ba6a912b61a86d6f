import { cloneObject } from '../../store/cloneObject';
import { getCountryByShortCode } from '../../texts/countryUtils';
import type { EditType } from '../../ui/fields/validationUtils';
import type { ContactPersonForm } from './contactPersonForm';

export type ContactEditType = EditType | 'phoneCountry' | 'secondPhoneCountry';

/** What an input of the contact's form reports. A country comes as its code. */
export type ContactEdit = { type: keyof ContactPersonForm; text: string; editType: ContactEditType };

/** The contact's form after an edit */
export function answerContactEdit(before: ContactPersonForm, { type, text, editType }: ContactEdit): ContactPersonForm {
  const form = cloneObject(before);
  const field = form[type];
  const isPhone = type === 'phoneNumber' || type === 'secondPhoneNumber';
  if (editType === 'onFocus') {
    field.error = false;
    return form;
  }
  if (editType === 'endEdit') {
    if (type === 'country') field.value = text;
    field.error = isPhone ? !isRight(form[type]) : !field.validation(text);
    return form;
  }

  field.error = false;
  if (type !== 'phoneNumber') form.phoneNumber.error = !isRight(form.phoneNumber);
  if (editType === 'countryCode') field.countryCode = text;
  else if (editType === 'onChange') field.value = text;
  else {
    // Another country's number: what was typed is none there
    field.value = '';
    field.countryCode = getCountryByShortCode(text)?.dialCode;
    field.countryShortcode = text;
  }
  return form;
}

const isRight = ({ value, countryCode, validation }: ContactPersonForm['phoneNumber']): boolean =>
  validation(value, countryCode);
