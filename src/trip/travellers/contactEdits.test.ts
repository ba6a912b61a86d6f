import { expect, test } from 'vitest';
import { answerContactEdit, type ContactEdit } from './contactEdits';
import { contactPersonValidationForm } from './contactPersonForm';

const answer = (...edits: ContactEdit[]) => edits.reduce(answerContactEdit, contactPersonValidationForm);

test('a phone number is judged by its country, and goes with it', () => {
  const typed = answer(
    { type: 'phoneNumber', text: '20 123 456', editType: 'onChange' },
    { type: 'phoneNumber', text: '216', editType: 'countryCode' },
    { type: 'phoneNumber', text: '20 123 456', editType: 'endEdit' },
  );
  expect(typed.phoneNumber).toMatchObject({ value: '20 123 456', countryCode: '216', error: false });

  const french = answerContactEdit(typed, { type: 'phoneNumber', text: 'fr', editType: 'phoneCountry' });
  expect(french.phoneNumber).toMatchObject({ value: '', countryCode: '33', countryShortcode: 'fr', error: false });
  expect(french.secondPhoneNumber).toMatchObject({ countryCode: '216', countryShortcode: 'tn' });

  // Whoever goes on without it is told so
  const gone = answerContactEdit(french, { type: 'email', text: 'a@b.tn', editType: 'onChange' });
  expect([gone.phoneNumber.error, gone.email.value]).toEqual([true, 'a@b.tn']);
});

test('a country is chosen, an address typed and left', () => {
  const form = answer(
    { type: 'country', text: 'TN', editType: 'endEdit' },
    { type: 'email', text: 'a@b', editType: 'onChange' },
    { type: 'email', text: 'a@b', editType: 'endEdit' },
  );
  expect(form).toMatchObject({ country: { value: 'TN', error: false }, email: { value: 'a@b', error: true } });
  const back = answerContactEdit(form, { type: 'email', text: 'a@b', editType: 'onFocus' });
  expect(back.email).toMatchObject({ value: 'a@b', error: false });
});
