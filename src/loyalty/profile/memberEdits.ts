import equal from 'fast-deep-equal';
import { settings } from '../../platform/settings';
import { cloneObject } from '../../store/cloneObject';
import { getCountryByShortCode } from '../../texts/countryUtils';
import type { EditType, ValidationField } from '../../ui/fields/validationUtils';
import type { signUpValidationModel } from '../loyaltyForms';
import type { PersonalInfo } from '../personalInfo';

/** "phoneCountry" brings the code of the country that the number is dialled in. */
export type MemberEditType = EditType | 'phoneCountry';

type SignUpForm = typeof signUpValidationModel;

/** What an input of a member's form reports. Pickers have no kind of edit. */
export type MemberEdit = { text: string; type: keyof SignUpForm; editType?: MemberEditType };

/** The form of who joins after an edit, the very same form when that changes nothing */
export function answerSignUpEdit(before: SignUpForm, edit: MemberEdit): SignUpForm {
  const form = answered(before, edit);
  const { newPassword, reTypePassword } = form;
  const areBothTyped = newPassword.value.length > 3 && reTypePassword.value.length > 3;
  if (isTyping(edit) && areBothTyped && newPassword.value !== reTypePassword.value) reTypePassword.error = true;
  return equal(form, before) ? before : form;
}

/** The same for a member's profile, where a new PIN is asked for only once one of its two fields has something in it */
export function answerProfileEdit(before: PersonalInfo, edit: MemberEdit): PersonalInfo {
  const form = answered(before, edit);
  const { newPassword, reTypePassword } = form;
  if (isTyping(edit) && edit.type === 'reTypePassword') reTypePassword.error = newPassword.value !== edit.text;
  const isChanging = newPassword.value !== '' || reTypePassword.value !== '';
  for (const field of [newPassword, reTypePassword]) {
    field.mandatory = isChanging;
    field.error &&= isChanging;
  }
  return equal(form, before) ? before : form;
}

const isTyping = ({ editType }: MemberEdit) => editType !== 'endEdit' && editType !== 'onFocus';

function answered<Form extends SignUpForm>(before: Form, edit: MemberEdit): Form {
  const form = cloneObject(before);
  const field: ValidationField = form[edit.type];
  if (edit.editType === 'onFocus') field.error = false;
  else if (edit.editType === 'endEdit') judge(form, edit);
  else change(field, edit);
  const { newPassword, reTypePassword } = form;
  // Either of the two can be the one that was mistyped
  const isCorrected = edit.type === 'newPassword' && isTyping(edit) && newPassword.value === reTypePassword.value;
  if (isCorrected) reTypePassword.error = false;
  return form;
}

/** The traveller has left the field. */
function judge(
  { gender, phoneNumber, newPassword, reTypePassword, ...others }: SignUpForm,
  { type, text }: MemberEdit,
) {
  if (type === 'gender') Object.assign(gender, { value: text, error: false });
  else if (type === 'phoneNumber') {
    phoneNumber.error = !phoneNumber.validation(phoneNumber.value, phoneNumber.countryCode);
  } else if (type === 'newPassword') newPassword.error = text !== '' && !newPassword.validation(text);
  else if (type === 'reTypePassword') reTypePassword.error ||= newPassword.value !== reTypePassword.value;
  else others[type].error = !others[type].validation(text);
}

function change(field: ValidationField, { type, text, editType }: MemberEdit) {
  // A number is judged once it's left: while it's being typed, it's always wrong
  if (type !== 'phoneNumber') field.error = false;
  if (editType === 'countryCode') field.countryCode = text;
  else if (editType === 'phoneCountry') {
    // Another country's number: what was typed is none there
    field.value = '';
    field.countryCode = getCountryByShortCode(text)?.dialCode ?? settings.home.dialCode;
    field.countryShortcode = text;
  } else field.value = text;
}

/** The profile while nobody edits it: nothing is marked, and there's no PIN in it. */
export function atRest(before: PersonalInfo): PersonalInfo {
  const form = cloneObject(before);
  for (const field of Object.values(form)) field.error = false;
  for (const field of [form.newPassword, form.reTypePassword]) Object.assign(field, { value: '', mandatory: false });
  return form;
}
