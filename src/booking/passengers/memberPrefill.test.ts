import { expect, test } from 'vitest';
import { personalInfoValidationModel as empty } from '../../loyalty/personalInfo';
import { generatePassengerListWithPreFilledData } from './memberPrefill';

test('a member’s profile fills the first form and the last, and empties nothing', () => {
  const member = {
    ...empty,
    givenName: { ...empty.givenName, value: 'JANE' },
    phoneNumber: { ...empty.phoneNumber, value: '20 123 456', countryCode: '216', countryShortcode: 'tn' },
  };
  const form = {
    inputs: { givenName: { value: '', error: true }, surname: { value: 'DOE' }, email: { value: 'a@b.tn' } },
  };
  const forms = [form, form, form];

  const filled = generatePassengerListWithPreFilledData(forms, true, member);
  expect(filled.map(({ inputs }) => inputs)).toEqual([
    { ...form.inputs, givenName: { value: 'JANE', error: true } },
    form.inputs,
    { ...form.inputs, phoneNumber: { value: '20 123 456', countryCode: '216', countryShortcode: 'tn' } },
  ]);
  expect(generatePassengerListWithPreFilledData(forms, false, member)).toEqual(forms);
});
