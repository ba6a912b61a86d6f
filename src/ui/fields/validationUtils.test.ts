import { expect, test } from 'vitest';
import {
  answerFieldEvent,
  checkButtonisEnabled,
  checkForFalsy,
  datePickerValdition,
  emailValidation,
  engCharValidation,
  nameWithSpaceValidation,
  passengerIINValidation,
  passwordValidation,
  phoneNumberValidation,
  pnrValidation,
  updateValidationModel,
  type ValidationField,
} from './validationUtils';

type Verdicts = [field: string, rule: (value: string | undefined) => boolean, right: string[], wrong: string[]];
test.each<Verdicts>([
  ['booking reference', pnrValidation, ['ABC123', 'abc123', 'ABC1234'], ['ABC12', 'ABC 12', 'ABC-12', 'ÀBC123']],
  [
    'name',
    nameWithSpaceValidation,
    ['AB', "O'NEIL", 'JEAN-PAUL', 'A. B', 'A- B', 'AB  ', 'Van der Berg'],
    ['A', 'A -B', 'AB-', 'AB ', ' AB', 'Élodie', 'Zoé', 'AB2', `${'a'.repeat(50_000)}!`],
  ],
  ['membership number', engCharValidation, ['A1'], ['A', 'A B', 'É1']],
  [
    'e-mail',
    emailValidation,
    ['a@b.co', 'first.last+tag@mail.example.org', '"a b"@b.co', 'a@[999.0.0.1]', 'élodie@b.co'],
    ['a@b.c', 'a..b@b.co', '.a@b.co', 'a b@b.co', 'a@b', 'a@é.co', 'a@b.co ', 'a@[1.2.3]', `a@${'a.'.repeat(50_000)}`],
  ],
  ['date', datePickerValdition, ['05.03.2024', ' '], []],
  ['password', passwordValidation, ['1234'], ['123']],
  ['identity number', passengerIINValidation, ['123456789012'], ['12345678901', '1234567890123']],
  [
    'phone, 216',
    (number) => phoneNumberValidation(number, '216'),
    ['71 234 567'],
    ['71 234', '6 12 34 56 78', '+33 6 12 34 56 78'],
  ],
  ['phone, +39', (number) => phoneNumberValidation(number, '+39'), ['312 345 6789'], ['312']],
  ['phone without dial code', (number) => phoneNumberValidation(number, ''), [], ['+21671234567']],
  ['phone, unknown dial code', (number) => phoneNumberValidation(number, '999'), [], ['+21671234567']],
])('%s', (_, rule, right, wrong) => {
  expect(right.filter((value) => !rule(value))).toEqual([]);
  expect(['', undefined, ...wrong].filter(rule)).toEqual([]);
});

test('a value is there unless it is empty, false or the text of nothing', () => {
  expect([0, ' ', true, {}, []].filter((value) => !checkForFalsy(value))).toEqual([]);
  expect(['', false, undefined, null, Number.NaN, 'undefined'].filter(checkForFalsy)).toEqual([]);
});

const field = (value: string, more: Partial<ValidationField> = {}): ValidationField => ({
  value,
  error: false,
  errorMessage: 'input_error',
  mandatory: true,
  validation: passwordValidation,
  ...more,
});
const phone = (value: string, mandatory = false) =>
  field(value, { mandatory, countryCode: '216', countryShortcode: 'tn', validation: phoneNumberValidation });

test.each([
  ['a form without fields', {}, true],
  ['a mandatory field against its rule', { city: field('abc') }, false],
  ['an optional field against its rule', { city: field('abc', { mandatory: false }) }, true],
  ['an empty optional phone number', { phoneNumber: phone('') }, false],
  ['an empty optional second phone number', { secondPhoneNumber: phone('') }, true],
  ['a user name never judged', { username: field('abc') }, true],
  ['a user name in error', { username: field('abcd', { error: true }) }, false],
  ['two new passwords', { newPassword: field('1234'), reTypePassword: field('12345') }, false],
  ['one new password twice', { newPassword: field('1234'), reTypePassword: field('1234') }, true],
])('%s', (_, form, maySend) => {
  expect(checkButtonisEnabled(form)).toBe(maySend);
});

test('a judged form shows every error, and is a copy', () => {
  const optional = { mandatory: false };
  const form = {
    empty: field(''),
    emptyOptional: field('', { ...optional, error: true }),
    corrected: field('abcd', { error: true }),
    secondPhoneNumber: { ...phone('71 234 567'), error: true },
    newPassword: field('1234', optional),
    reTypePassword: field('', optional),
  };
  const judged = updateValidationModel(form);
  expect(Object.entries(judged).filter(([, { error }]) => error)).toEqual([
    ['empty', { ...form.empty, error: true }],
    ['emptyOptional', form.emptyOptional],
    ['reTypePassword', { ...form.reTypePassword, error: true }],
  ]);
  expect(form.empty.error).toBe(false);
});

test('a field is judged when it is left and forgiven when it is entered or changed', () => {
  const form = { password: field('123'), city: field('') };
  const left = answerFieldEvent(form, 'password', '123', 'endEdit');
  expect(left.password.error).toBe(true);
  expect(answerFieldEvent(left, 'password', '123', 'onFocus')).toEqual(form);
  expect(answerFieldEvent(left, 'password', '12', 'endEdit').password).toEqual(field('12'));
  expect(answerFieldEvent(left, 'password', '123', 'onChange')).toBe(left);
  expect(answerFieldEvent(form, 'password', '123', 'onFocus')).toBe(form);
});
