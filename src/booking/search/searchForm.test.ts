import { expect, test } from 'vitest';
import type { TripType } from './bookingSlice';
import { isSearchComplete } from './searchForm';

test.each<[TripType, from: string, to: string, out: string, back: string, isComplete: boolean]>([
  ['ROUND_TRIP', 'TUN', 'CDG', '3 May', '7 May', true],
  // A new departure has cleared the return
  ['ROUND_TRIP', 'TUN', 'CDG', '3 May', '', false],
  ['ROUND_TRIP', 'TUN', 'CDG', '', '7 May', false],
  ['ONE_WAY', 'TUN', 'CDG', '3 May', '', true],
  ['ONE_WAY', 'TUN', '', '3 May', '', false],
  ['ONE_WAY', '', 'CDG', '3 May', '', false],
  ['MULTI_DIRECTIONAL', 'TUN', 'CDG', '3 May', '', false],
  ['MULTI_DIRECTIONAL', 'TUN CDG', 'CDG LYS', '3 May, 5 May', '', true],
  ['MULTI_DIRECTIONAL', 'TUN CDG', 'CDG LYS', '3 May', '', false],
])('%s from "%s" to "%s" on "%s", back on "%s": %s', (tripType, from, to, out, back, isComplete) => {
  const airports = (codes: string) => codes.split(' ').map((port) => ({ port }));
  const dates = { departureDateList: out.split(', '), returnDateList: [back] };
  const ports = { depPortList: airports(from), arrPortList: airports(to) };
  expect(isSearchComplete({ tripType, ...dates }, ports)).toBe(isComplete);
});
