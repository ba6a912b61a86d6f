import { expect, test } from 'vitest';
import { progressOf } from './flightStatusLook';

test.each([
  ['VOL', '2024-03-10 10:00', '2024-03-10 12:00', '2024-03-10T10:30Z', 0.25],
  ['VOL', '2024-03-10 10:00', '2024-03-10 12:00', '2024-03-10T12:30Z', 1],
  ['VOL', '2024-03-10 10:00', '2024-03-10 12:00', '2024-03-10T09:59Z', 0],
  ['VOL', '2024-03-10 23:00', '2024-03-11 01:30', '2024-03-11T00:30Z', 0.6],
  ['VOL', undefined, '2024-03-11 01:30', '2024-03-11T00:30Z', 0],
  ['RET', '2024-03-10 10:00', '2024-03-10 12:00', '2024-03-10T10:30Z', 0],
  ['ARR', '2024-03-10 10:00', '2024-03-10 12:00', '2024-03-10T10:30Z', 1],
])('%s from %s to %s, at %s', (flightStatus, updDepDateTimeUtc, updArrDateTimeUtc, now, flown) => {
  const flight = { flightStatus, updDepDateTimeUtc, updArrDateTimeUtc, updDepDateTimeLt: '2024-03-10 11:00' };
  expect(progressOf(flight, new Date(now))).toBeCloseTo(flown);
});
