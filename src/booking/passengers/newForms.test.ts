import { expect, test } from 'vitest';
import { personalInfoValidationModel as profile } from '../../loyalty/personalInfo';
import { contactPersonValidationForm } from '../../trip/travellers/contactPersonForm';
import { withMember } from './newForms';
import { formsOf } from './testPassengers';

const member = {
  ...profile,
  gender: { ...profile.gender, value: 'F' },
  givenName: { ...profile.givenName, value: 'JANE' },
  surname: { ...profile.surname, value: 'DOE' },
  birthDate: { ...profile.birthDate, value: '05.03.1990' },
  nationality: { ...profile.nationality, value: 'FR' },
  membershipId: { ...profile.membershipId, value: '1234' },
  email: { ...profile.email, value: 'jane@doe.fr' },
  phoneNumber: { ...profile.phoneNumber, value: '6 12 34 56 78', countryCode: '33', countryShortcode: 'fr' },
};

test('a member flies first and is reached as their profile says; the others’ forms stay empty', () => {
  const empty = { forms: formsOf('ADLT', 'ADLT'), contact: contactPersonValidationForm };
  const { forms, contact } = withMember(empty, member);
  expect(forms[0]).toMatchObject({
    gender: { value: 'F' },
    givenName: { value: 'JANE', mandatory: true },
    birthDate: { value: '05.03.1990' },
    membershipId: { value: '1234', mandatory: false },
    passengerIIN: { value: '', mandatory: false },
  });
  expect(forms[1]).toEqual(empty.forms[1]);
  expect(contact).toMatchObject({
    surname: { value: 'DOE' },
    email: { value: 'jane@doe.fr' },
    country: { value: 'FR' },
    phoneNumber: { value: '6 12 34 56 78', countryCode: '33', countryShortcode: 'fr' },
    secondPhoneNumber: { value: '' },
  });
  // The templates serve the next booking
  expect(contactPersonValidationForm.surname.value).toBe('');

  const citizen = { ...member, nationality: { ...member.nationality, value: 'KZ' } };
  expect(withMember(empty, citizen).forms[0].passengerIIN).toMatchObject({ value: '9003054', mandatory: true });
});
