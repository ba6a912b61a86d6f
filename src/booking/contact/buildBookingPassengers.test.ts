import { expect, test } from 'vitest';
import type { PassengerType } from '../../gateway/bookingRecord';
import { cloneObject } from '../../store/cloneObject';
import { contactPersonValidationForm } from '../../trip/travellers/contactPersonForm';
import { emptyForms } from '../passengers/newForms';
import type { PassengerModel } from '../passengers/passengerModels';
import { passengersOf } from '../passengers/testPassengers';
import { buildBookingContact, buildBookingPassengers } from './buildBookingPassengers';

type Answers = Partial<Record<keyof PassengerModel, string>>;

function fill(types: PassengerType[], answers: Answers[]) {
  const passengers = passengersOf(...types);
  const forms = emptyForms(passengers);
  for (const [index, answer] of answers.entries()) {
    for (const [name, value] of Object.entries(answer)) Object.assign(forms[index], { [name]: { value } });
  }
  return { forms, passengers };
}

test('an infant belongs to the adult whose number it names, children not counted', () => {
  const lopez = { surname: 'LOPEZ' };
  const { forms, passengers } = fill(
    ['ADLT', 'CHLD', 'ADLT', 'INFT'],
    [
      { ...lopez, givenName: 'ANA', gender: 'F', membershipId: '1000', nationality: 'TN' },
      { ...lopez, givenName: 'BEN', gender: 'M', birthDate: '05.03.2020', passengerIIN: '200305500123' },
      { ...lopez, givenName: 'CARL', gender: 'M' },
      { ...lopez, givenName: 'DORA', birthDate: '05.03.2025', parentId: 'Passager 2' },
    ],
  );
  const built = buildBookingPassengers(forms, passengers);
  expect(built).toStrictEqual([
    {
      id: '1',
      givenName: 'ANA',
      ...lopez,
      passengerType: 'ADLT',
      country: 'TN',
      gender: 'F',
      hasInfant: false,
      membershipId: '1000',
    },
    {
      id: '2',
      givenName: 'BEN',
      ...lopez,
      passengerType: 'CHLD',
      birthDate: '05.03.2020',
      passengerIIN: '200305500123',
      gender: 'M',
      hasInfant: false,
    },
    { id: '3', givenName: 'CARL', ...lopez, passengerType: 'ADLT', gender: 'M', hasInfant: true },
    { id: '3INFT', givenName: 'DORA', ...lopez, passengerType: 'INFT', birthDate: '05.03.2025', parentId: '3' },
  ]);
  // Who comes back and goes on again builds them from what was built
  expect(buildBookingPassengers(forms, built)).toStrictEqual(built);
});

test.each([
  ['20 123 456', '20', '123456'],
  ['06 12 34 56 78', '6', '12345678'],
  ['020 123 456', '20', '123456'],
  ['2012', '', '2012'],
  // Corrected, and sent before their field was left
  ['20173 456', '20', '173456'],
  ['20123456', '20', '123456'],
])('the phone number %s has the area code "%s"', (value, areaCode, number) => {
  const form = cloneObject(contactPersonValidationForm);
  Object.assign(form.phoneNumber, { value, countryCode: '216' });
  expect(buildBookingContact(form, true)).toMatchObject({
    phoneNumber: { areaCode, number, countryCode: '216' },
    shareMarketInd: true,
  });
});
