import { expect, test } from 'vitest';
import type { BookingRecord, Money } from '../../gateway/bookingRecord';
import type { JourneyList, OfferedFlight } from '../../trip/flights/journeyList';
import { checkForFareExistance, priceOfChange } from './reissue';

const euros = (value: number) => ({ value, currency: 'EUR' });
const total = (value: number): Partial<BookingRecord> => ({ priceOverview: { totalAmount: [euros(value)] } });
const refund = (value: number): Partial<BookingRecord> => ({
  refundPriceOverview: { refundableAmount: [euros(value)] },
});

test.each([
  ['a total', total(120.456), 120.456, false],
  ['a total beside a refund', { ...total(12), ...refund(-5) }, 12, false],
  ['a refund beside a total of 0', { ...total(0), ...refund(-5) }, -5, true],
  ['a total below 0', total(-35.5), -35.5, true],
  ['nothing to pay', total(0), 0, false],
  ['neither', {}, 0, false],
])('%s is paid or returned', (_, answer, value, isRefund) => {
  expect(priceOfChange(answer, 'EUR')).toEqual({ amount: euros(value), isRefund });
});

test.each([
  [[]],
  [undefined],
  [[{ currency: 'EUR' }]],
  [[{ value: '35.5', currency: 'EUR' }]],
  [[{ value: 35.5, currency: {} }]],
])('a price that can’t be read, %j, isn’t 0', (totalAmount) => {
  const priceOverview = { totalAmount: totalAmount as unknown as Money[] };
  expect(() => priceOfChange({ priceOverview }, 'EUR')).toThrow('without its price');
});

test.each([
  ['-BC', 'bc', 'cc'],
  ['A-', 'a', 'aa'],
  ['-B', 'b', 'bb'],
  ['AB', 'ab', 'ab'],
])('where a flight isn’t sold in a family (%s), a neighbour’s fare stands in', (sold, fares, filled) => {
  const named = (referenceId: string) => ({ referenceId });
  const option = {
    fareTypes: [...sold].map((name) => (name === '-' ? {} : named(name))),
    fares: [...fares].map(named),
  };
  const day = { date: '2025-07-03', data: [option as OfferedFlight] };
  const journeyList: JourneyList = [{ journeys: [day], currentIndex: 0 }];
  const [found] = checkForFareExistance(journeyList, [0, -1])[0].journeys[0].data ?? [];
  expect(found.fares.map(({ referenceId }) => referenceId).join('')).toBe(filled);
});
