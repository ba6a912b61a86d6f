import { expect, test } from 'vitest';
import { memberProfile, pointsTransactions } from './memberResults';

const answered = <Body>(body: unknown) => ({ status: 200, headers: {}, address: '', data: body as Body });

test('what isn’t the text or the number that a traveller would read is missing', () => {
  const flight = { departureDate: '07.05.2030', miles: 120 };
  const odd = { departureDate: {}, bookingId: true, depPort: [], miles: 'many' };
  expect(pointsTransactions(answered([null, 5, flight, { bookingId: 123, miles: '12.5' }, odd]))).toEqual([
    flight,
    { bookingId: '123', miles: 12.5 },
    {},
  ]);
});

test('a member’s profile keeps what goes back to the airline', () => {
  const whole = {
    membershipId: '1000234567',
    title: null,
    preferences: { seat: 'WINDOW', newsletter: true },
    emails: [{ email: 'amina@members.example', useType: 'PERSONAL', preferred: true }],
    addressList: [{ cityCode: 'TUNIS', lines: ['12 RUE DE MARSEILLE', null], active: true }],
  };
  expect(memberProfile(answered(whole))).toEqual(whole);
  expect(memberProfile(answered({ ...whole, givenName: {}, tierMile: 'GOLD' }))).toEqual(whole);
});
