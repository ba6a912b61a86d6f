import { cloneObject } from '../../store/cloneObject';
import { countryOfDialCode, readPhoneNumber } from '../../texts/phoneUtils';

/** One field of a form. */
export type ValidationField<Value = string> = {
  value: Value;
  /** The field shows its error now */
  error: boolean;
  /** Key of the error's text, in a few forms the text itself */
  errorMessage: string;
  mandatory: boolean;
  /** Whether the value is right. Only phone numbers ask for the dial code. A method, so that fields of any value fit a form */
  validation(value: Value, dialCode?: string): boolean;
  /** Phone fields: dial code, and the lower-case code of the country that it was chosen for */
  countryCode?: string;
  countryShortcode?: string;
};

/** The fields of one form by name. */
export type ValidationModel = Record<string, ValidationField<unknown>>;

/** What an input reports with a value: typing, leaving, entering; the phone input adds the number's dial code. */
export type EditType = 'onChange' | 'endEdit' | 'onFocus' | 'countryCode';

type Text = string | null | undefined;

/** A booking reference. */
export const pnrValidation = (value: Text): boolean => /^[A-Za-z0-9]{6,}$/.test(value ?? '');

/**
 * A name in Latin letters. After an apostrophe, comma, full stop, hyphen or space comes a letter or a space. Each
 * character fits one way only, so that a long name is judged as quickly as it's read.
 */
export const nameWithSpaceValidation = (value: Text): boolean =>
  /^[A-Za-z](?:[A-Za-z]|[',. -][A-Za-z ])+$/.test(value ?? '');

export const engCharValidation = (value: Text): boolean => /^[A-Za-z0-9]{2,}$/.test(value ?? '');

const atom = '[^<>()[\\]\\\\.,;:\\s@"]+';
const eMailAddress = new RegExp(
  `^(?:${atom}(?:\\.${atom})*|".+")@(?:\\[\\d{1,3}(?:\\.\\d{1,3}){3}\\]|(?:[A-Za-z0-9-]+\\.)+[A-Za-z]{2,})$`,
);
export const emailValidation = (value: Text): boolean => eMailAddress.test(value ?? '');

/** The general rule that a field is filled in: dates, countries, cities, choices. */
export const datePickerValdition = (value: unknown): boolean => value !== undefined && value !== null && value !== '';
export const genderValidation = datePickerValdition;
export const idValidation = datePickerValdition;

export const passwordValidation = (value: Text): boolean => (value ?? '').length > 3;

/** An identity number of Kazakhstan. */
export const passengerIINValidation = (value: Text): boolean => value?.length === 12;

/** A valid number of the country that stands for the dial code. */
export function phoneNumberValidation(number: Text, dialCode: Text): boolean {
  const country = countryOfDialCode(dialCode ?? '');
  const phone = number && country ? readPhoneNumber(number, country) : undefined;
  // One that's written with another country's code would be sent with this one
  return phone?.countryCallingCode === country?.dialCode && phone?.isValid() === true;
}

/** Whether there is a value: 0 is one, the text "undefined" isn't. */
export const checkForFalsy = (value: unknown): boolean => value === 0 || (Boolean(value) && value !== 'undefined');

export const checkForUndefined = (value: unknown): boolean => value !== undefined && value !== null;

const followsRule = (field: ValidationField<unknown>): boolean =>
  field.countryCode === undefined ? field.validation(field.value) : field.validation(field.value, field.countryCode);

/** Judged as the traveller left them: by their error and by whether they're filled in, not by their rule. */
const judgedByError = new Set([
  'phoneNumber',
  'gender',
  'membershipId',
  'username',
  'destinationPhoneNumber',
  'documentNumber',
  'documentType',
]);
const passwordPair = new Set(['newPassword', 'reTypePassword']);

function passes(name: string, field: ValidationField<unknown>, model: ValidationModel): boolean {
  // An optional phone number is judged too, so an empty one fails
  if (name === 'phoneNumber' && !followsRule(field)) return false;
  if (!field.mandatory) return true;
  if (judgedByError.has(name)) return !field.error && field.value !== '';
  if (!passwordPair.has(name)) return followsRule(field);
  const { newPassword, reTypePassword } = model;
  return followsRule(newPassword) && newPassword.value === reTypePassword.value;
}

/** Whether the form may be sent. */
export const checkButtonisEnabled = (model: ValidationModel): boolean =>
  Object.entries(model).every(([name, field]) => passes(name, field, model));

/** A copy of the form in which every field that's wrong or missing shows its error. */
export function updateValidationModel<Model extends ValidationModel>(model: Model): Model {
  const judged = cloneObject(model);
  const { newPassword, reTypePassword } = judged;
  const passwordsDiffer = newPassword?.value !== reTypePassword?.value;
  for (const [name, field] of Object.entries(judged)) {
    if (field.value) field.error = !followsRule(field) || (name === 'reTypePassword' && passwordsDiffer);
    else if (field.mandatory || (passwordPair.has(name) && passwordsDiffer)) field.error = true;
  }
  return judged;
}

/**
 * The form after an input's report, the very same form when that changes nothing. A field is judged when the traveller
 * leaves it; its error goes as soon as they type or come back.
 */
export function answerFieldEvent<Model extends ValidationModel, Name extends keyof Model>(
  model: Model,
  name: Name,
  value: Model[Name]['value'],
  editType: Exclude<EditType, 'countryCode'>,
): Model {
  const field = model[name];
  const isTyped = value !== field.value;
  const isJudged = editType === 'endEdit' && !isTyped;
  const isCleared = editType === 'onFocus' || isTyped;
  const error = isJudged ? !followsRule(field) : field.error && !isCleared;
  return isTyped || error !== field.error ? { ...model, [name]: { ...field, value, error } } : model;
}
