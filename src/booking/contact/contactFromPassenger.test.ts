import { expect, test } from 'vitest';
import { cloneObject } from '../../store/cloneObject';
import { type ContactPersonForm, contactPersonValidationForm } from '../../trip/travellers/contactPersonForm';
import { contactFromPassenger } from './contactFromPassenger';

const ana = { givenName: 'ANA', surname: 'LOPEZ' };
const ben = { givenName: 'BEN', surname: 'HADDAD' };

function typed(before: ContactPersonForm, values: Partial<Record<keyof ContactPersonForm, string>>) {
  const form = cloneObject(before);
  for (const [name, value] of Object.entries(values)) form[name as keyof ContactPersonForm].value = value;
  return form;
}

const valuesOf = ({ givenName, surname, phoneNumber, email }: ContactPersonForm) =>
  [givenName, surname, phoneNumber, email].map(({ value }) => value).join('|');

test('names follow the passenger until they’re typed over, and change with a new choice', () => {
  const first = contactFromPassenger(contactPersonValidationForm, { passenger: ana, isNew: false });
  expect(valuesOf(first)).toBe('ANA|LOPEZ||');
  // The passenger's form was put right
  const corrected = contactFromPassenger(first, { passenger: { ...ana, givenName: 'ANNA' }, isNew: false });
  expect(valuesOf(corrected)).toBe('ANNA|LOPEZ||');

  const reached = typed(corrected, { givenName: 'EVA', phoneNumber: '20 123 456', email: 'eva@example.org' });
  expect(valuesOf(contactFromPassenger(reached, { passenger: ana, isNew: false }))).toBe(
    'EVA|LOPEZ|20 123 456|eva@example.org',
  );
  expect(valuesOf(contactFromPassenger(reached, { passenger: ben, isNew: true }))).toBe(
    'BEN|HADDAD|20 123 456|eva@example.org',
  );
});

test('a member’s number and address come and go with them, but for what was typed', () => {
  const member = typed(contactPersonValidationForm, { phoneNumber: '6 12 34 56 78', email: 'ana@example.org' });
  Object.assign(member.phoneNumber, { countryCode: '33', countryShortcode: 'fr' });

  const own = contactFromPassenger(contactPersonValidationForm, {
    passenger: ana,
    isNew: true,
    profile: member,
    member,
  });
  expect(valuesOf(own)).toBe('ANA|LOPEZ|6 12 34 56 78|ana@example.org');
  expect(own.phoneNumber.countryCode).toBe('33');

  const other = contactFromPassenger(typed(own, { email: 'ben@example.org' }), { passenger: ben, isNew: true, member });
  expect(valuesOf(other)).toBe('BEN|HADDAD||ben@example.org');
  expect(other.phoneNumber).toMatchObject({ countryCode: '216', countryShortcode: 'tn' });
});
