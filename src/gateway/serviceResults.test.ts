import { expect, test } from 'vitest';
import { UnreadableAnswer } from './GatewayError';
import { baggageFares, insurances, seatMap, serviceOffers } from './serviceResults';

// As it comes, whatever the types say
const answered = (body: unknown) => ({ status: 200, headers: {}, address: '', data: JSON.parse(JSON.stringify(body)) });

const euros = { value: 12, currency: 'EUR' };
const noPrices = [null, 12, {}, { currency: 'EUR' }, { value: '12', currency: 'EUR' }];

test('what nobody could order drops out, and the others stay', () => {
  const meal = { code: 'VGML', explanation: 'VEGAN', quantityPerPass: 2, price: euros };
  const odd = [null, 'VGML', { ...meal, code: null }, { ...meal, code: '' }, { ...meal, code: 1 }];
  expect(serviceOffers(answered([null, { segmentId: 's1', availSsrs: [...odd, meal], bundleSsrs: null }]))).toEqual([
    { segmentId: 's1', availSsrs: [meal], bundleSsrs: [] },
  ]);

  const step = { weight: 10, price: euros };
  const fares = [{ passengerId: '1', availableBaggages: [null, { price: euros }, step] }, { passengerId: '2' }];
  expect(baggageFares(answered(fares))).toEqual([
    { passengerId: '1', availableBaggages: [step] },
    { passengerId: '2' },
  ]);

  const basic = { policyCode: 'BASIC', description: 'Basic', prices: [{ passengerType: 'ADLT', price: euros }] };
  const unpriced = noPrices.map((price) => ({ ...basic, prices: [{ passengerType: 'ADLT', price }] }));
  expect(insurances(answered([...unpriced, { ...basic, policyCode: null }, basic]))).toEqual([basic]);
});

test('a price is whole or missing, and an offer without its details can still be ordered', () => {
  const availSsrs = noPrices.map((price) => ({ code: 'VGML', price }));
  expect(serviceOffers(answered([{ segmentId: 's1', availSsrs }]))[0].availSsrs).toEqual(
    noPrices.map(() => ({ code: 'VGML', quantityPerPass: 1 })),
  );
});

test('what goes back to the airline stays as it came', () => {
  const price = { ...euros, taxes: [{ code: 'TN', value: 2 }], discount: null };
  const seats = [{ type: 'SEAT', seatNumber: '1A', price }];
  const { cabins } = seatMap(answered({ parts: [], cabins: [{ rows: [{ number: 1, seats }] }] }));
  expect(cabins[0].rows[0].seats).toEqual(seats);
  const availSsrs = [{ code: 'VGML', explanation: '', quantityPerPass: 2 }];
  expect(serviceOffers(answered([{ availSsrs }]))[0].availSsrs).toEqual(availSsrs);
});

test('an unreadable seat leaves its place empty, and moves no other one', () => {
  const seat = (seatNumber: unknown) => ({ type: 'SEAT', seatNumber, sellCode: 'ST', status: 'A', price: euros });
  const columns = [{ number: 2, label: 'B' }, { number: 1 }];
  const seats = [seat('1A'), null, seat(null), { type: 'AISLE' }, seat('1D')];
  const { parts, cabins, seatGroups } = seatMap(
    answered({
      parts: [
        { startingRow: 1, endingRow: 2, columns },
        { startingRow: 3, endingRow: 4, columns: [null, ...columns] },
      ],
      cabins: [null, { rows: [null, { seats }, { number: 1, seats }, { number: 2 }] }],
      seatGroups: [null, { price: euros }, { sellCode: 'ST', price: null }],
    }),
  );
  expect(parts.map((part) => part.columns.map(({ label }) => label))).toEqual([['B', ''], []]);
  expect(cabins[0].rows.map((row) => row.seats.map((cell) => `${cell.type} ${cell.seatNumber}`))).toEqual([
    ['SEAT 1A', ' ', ' ', 'AISLE undefined', 'SEAT 1D'],
    [],
  ]);
  expect(seatGroups).toEqual([{ sellCode: 'ST' }]);
});

test('an answer that isn’t an offer isn’t taken for an empty one', () => {
  for (const form of [serviceOffers, baggageFares, insurances, seatMap])
    expect(() => form(answered({ message: 'Sorry' }))).toThrow(UnreadableAnswer);
});
