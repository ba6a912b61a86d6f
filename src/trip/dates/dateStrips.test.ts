/*
 * Checks the strips of days by their outcome: where a strip begins and ends, which day is focused,
 * and which strips survive a change. The helper told shortens a strip to one line of text and
 * compares its index with its focused day on the way. The clock is fixed, since no strip may begin
 * before today.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { setClock } from '../../platform/clock';
import type { JourneyList } from '../flights/journeyList';
import { decideReturnDate, generateDateArrayForScrollable, RANGE, updateJourneyList } from './dateStrips';
import type { TripType } from './tripDates';

// Late in the evening: a day is a day, whatever the hour
beforeEach(() => setClock(() => new Date(2025, 4, 1, 23, 30).getTime()));
afterEach(() => setClock());

/**
 * Gives "first last focused" for a strip. Without a focused day the text ends in a space, as in
 * the row for 30 April.
 */
const told = (journeyList: JourneyList) =>
  journeyList.map(({ journeys, currentIndex }) => {
    // Days without focus turn into empty arrays, which flatMap drops, so only the positions of
    // focused days remain.
    const focused = journeys.flatMap((day, position) => (day.focused ? position : []));
    // Fails also if two days are focused. With none, the index has to be 0.
    expect(focused.length ? focused : [0]).toEqual([currentIndex]);
    return [journeys[0].date, journeys[journeys.length - 1].date, focused[0] && journeys[currentIndex].date].join(' ');
  });

// A strip has 2 * 6 + 1 = 13 days. 6 May is five days from today, so its strip begins today; 7 May
// is six, and 7 - 6 is 1 May again; 20 May begins at the 14th. The way back counts from the
// departure: 7 May is four days after 3 May, so that strip begins on the 3rd.
test.each<[TripType, string[], string[], string[]]>([
  ['ONE_WAY', ['2025-05-03'], [], ['2025-05-01 2025-05-13 2025-05-03']],
  ['ONE_WAY', ['2025-05-06'], [], ['2025-05-01 2025-05-13 2025-05-06']],
  ['ONE_WAY', ['2025-05-07'], [], ['2025-05-01 2025-05-13 2025-05-07']],
  ['ONE_WAY', ['2025-05-20'], [], ['2025-05-14 2025-05-26 2025-05-20']],
  // Chosen before midnight, searched after it
  ['ONE_WAY', ['2025-04-30'], [], ['2025-05-01 2025-05-13 ']],
  [
    'ROUND_TRIP',
    ['2025-05-03'],
    ['2025-05-07'],
    ['2025-05-01 2025-05-13 2025-05-03', '2025-05-03 2025-05-15 2025-05-07'],
  ],
  [
    'ROUND_TRIP',
    ['2025-05-03'],
    ['2025-05-20'],
    ['2025-05-01 2025-05-13 2025-05-03', '2025-05-14 2025-05-26 2025-05-20'],
  ],
])('%s on %j, back on %j', (tripType, departures, returns, strips) => {
  expect(told(generateDateArrayForScrollable(RANGE, departures, returns, tripType))).toEqual(strips);
});

test('a new departure begins a new strip for the way back, a new return leaves the way out alone', () => {
  // An empty array stands for loaded flights on every day. It is truthy, so the days that kept
  // theirs can be counted.
  const filled = generateDateArrayForScrollable(RANGE, ['2025-05-03'], ['2025-05-07'], 'ROUND_TRIP').map((strip) => ({
    ...strip,
    journeys: strip.journeys.map((day) => ({ ...day, data: [] })),
  }));
  // Leg 0, position 4: 1 May plus four days is the 5th. The way back then begins on the 5th too,
  // as the 7th is only two days later.
  const out = updateJourneyList(['2025-05-05'], ['2025-05-07'], 'ROUND_TRIP', filled, 0, 4, RANGE);
  expect(told(out)).toEqual(['2025-05-01 2025-05-13 2025-05-05', '2025-05-05 2025-05-17 2025-05-07']);
  // The way out keeps the data of all 13 days, the new strip has none yet.
  expect(out.map(({ journeys }) => journeys.filter(({ data }) => data).length)).toEqual([13, 0]);

  // Leg 1, position 6: 3 May plus six days is the 9th.
  const back = updateJourneyList(['2025-05-03'], ['2025-05-09'], 'ROUND_TRIP', filled, 1, 6, RANGE);
  expect(told(back)[1]).toBe('2025-05-03 2025-05-15 2025-05-09');
  // The very same object, not just an equal one. The line after it makes sure that the strips
  // passed in weren't changed.
  expect(back[0]).toBe(filled[0]);
  expect(told(filled)[1]).toBe('2025-05-03 2025-05-15 2025-05-07');
});

// Only a return before the departure moves. The same day is allowed, and an empty return stays
// empty.
test.each([
  ['2025-05-10', '2025-05-08', '2025-05-10'],
  ['2025-05-10', '2025-05-10', '2025-05-10'],
  ['2025-05-10', '2025-05-12', '2025-05-12'],
  ['2025-05-10', '', ''],
])('out on %s, a return on "%s" becomes "%s"', (out, back, decided) => {
  expect(decideReturnDate(out, back)).toEqual({ decidedDepartureDate: out, decidedReturnDate: decided });
});
