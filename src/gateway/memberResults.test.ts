import { expect, test } from 'vitest';
import { cardData, memberProfile, pointsTransactions, tierDetail } from './memberResults';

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

test('points with their thousands parted are shown as they come, and still count', () => {
  const card = { awardMiles: '12,500', tierPoints: 980, tierLevel: 'GOLD', expireDate: '' };
  expect(cardData(answered({ ...card, secret: null }))).toEqual(card);
  expect(cardData(answered({ ...card, tierPoints: {} }))).toEqual({ ...card, tierPoints: undefined });
  expect(tierDetail(answered({ points: '1,012,500', pointsForUpgrade: '980' }))).toEqual({
    points: 1_012_500,
    pointsForUpgrade: 980,
  });
  // Nobody parts a thousand like this
  const odd = ['12,5', '', null, []].map((miles) => ({ miles }));
  expect(pointsTransactions(answered([{ miles: '-1,250.5' }, ...odd]))).toEqual([{ miles: -1250.5 }, {}, {}, {}, {}]);
});

test('a member’s profile keeps what goes back to the airline', () => {
  const whole = {
    membershipId: '1000234567',
    title: null,
    awardMiles: '12,500',
    preferences: { seat: 'WINDOW', newsletter: true },
    emails: [{ email: 'amina@members.example', useType: 'PERSONAL', preferred: true }],
    addressList: [{ cityCode: 'TUNIS', lines: ['12 RUE DE MARSEILLE', null], active: true }],
  };
  expect(memberProfile(answered(whole))).toEqual(whole);
  expect(memberProfile(answered({ ...whole, givenName: {}, tierMile: 'GOLD' }))).toEqual(whole);
});
