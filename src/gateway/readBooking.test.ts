import { expect, test } from 'vitest';
import type { BookingRecord } from './bookingRecord';
import { readBooking } from './readBooking';

const read = (answer: object) => readBooking(answer as BookingRecord);

test('a booking stays whatever is odd about it, and shows what can be read', () => {
  const flight = { depPort: 'TUN', arrPort: 5, depDateTime: {}, segments: 'none', flightDuration: 9000 };
  expect(read({ bookingId: 'MNG111', flights: [flight, 'odd'], passengers: 7 })).toEqual({
    bookingId: 'MNG111',
    flights: [{ depPort: 'TUN', arrPort: '5', depDateTime: '', arrDateTime: '', segments: [], flightDuration: 9000 }],
    passengers: [],
  });
});

test('of a stop, nothing but texts reaches the screen', () => {
  const stopLocationList = [{ port: 'LYS' }, { port: {}, arrDateTime: 5 }];
  const [{ segments }] = read({ flights: [{ segments: [{ stopLocationList }] }] }).flights;
  expect(segments[0].stopLocationList).toEqual([
    { port: 'LYS', arrDateTime: '', depDateTime: '' },
    { port: '', arrDateTime: '5', depDateTime: '' },
  ]);
});

test('an answer that can’t be read doesn’t say that there is no booking, or nothing to pay', () => {
  expect(() => read({ flights: 'none' })).toThrow();
  expect(read({ priceOverview: 'none' })).toEqual({ priceOverview: 'none' });
});
