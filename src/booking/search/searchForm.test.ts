/*
 * Checks two rules of the search form as tables, without a store: when a search has all it needs,
 * and how the passenger counts react to one traveller more or less.
 */
import { expect, test } from 'vitest';
import type { TripType } from '../../trip/dates/tripDates';
import { isSearchComplete } from '../../trip/ports/searchValidation';
import type { PassengerKind } from '../../trip/travellers/passengerCounts';
import { changeCounts } from './searchForm';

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
  // An empty text still gives one entry, an airport with an empty code, as a field not yet filled
  // in. 'TUN CDG' gives two.
  const airports = (codes: string) => codes.split(' ').map((port) => ({ port }));
  const dates = { departureDateList: out.split(', '), returnDateList: [back] };
  const ports = { depPortList: airports(from), arrPortList: airports(to) };
  expect(isSearchComplete({ tripType, ...dates }, ports)).toBe(isComplete);
});

// Counts are adults, children, infants. A refused change returns them as they were. Taking an
// adult from [2, 0, 2] also takes an infant, since one lap is left.
test.each<[counts: number[], change: 1 | -1, PassengerKind, becomes: number[], message?: string]>([
  [[1, 0, 0], -1, 'adult', [1, 0, 0]],
  [[9, 0, 0], 1, 'adult', [9, 0, 0]],
  [[5, 3, 0], 1, 'adult', [6, 3, 0]],
  [[5, 4, 0], 1, 'child', [5, 4, 0]],
  [[1, 0, 0], -1, 'child', [1, 0, 0]],
  [[1, 8, 1], -1, 'child', [1, 7, 1]],
  [[2, 0, 2], -1, 'adult', [1, 0, 1], 'search_flights_adult_error'],
  [[2, 0, 1], -1, 'adult', [1, 0, 1]],
  [[1, 0, 0], 1, 'infant', [1, 0, 1]],
  [[1, 0, 1], 1, 'infant', [1, 0, 1], 'search_flights_infant_error'],
  [[1, 0, 0], -1, 'infant', [1, 0, 0]],
  [[9, 0, 9], 1, 'infant', [9, 0, 9]],
])('of %j adults, children and infants, %i %s leaves %j', (counts, change, kind, becomes, message) => {
  const named = ([adultCount, childCount, infantCount]: number[]) => ({ adultCount, childCount, infantCount });
  // toEqual treats a missing message like an undefined one, so rows without a message fit both
  // kinds of result.
  expect(changeCounts(named(counts), change, kind)).toEqual({ counts: named(becomes), message });
});
