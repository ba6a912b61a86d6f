import dayjs, { type Dayjs } from 'dayjs';
import { now } from '../../platform/clock';
import { readDate } from '../../ui/dateUtils';
import type { JourneyList } from '../flights/journeyList';
import type { DateLists, TripType } from './tripDates';

/** The strips of days above the flights: in the search, the flight change and the timetable */

/** Days before and after the chosen one, on every strip */
export const RANGE = 6;

type Strip = JourneyList[number];

const DAY = 'YYYY-MM-DD';

/**
 * One strip a leg, without flights yet: `range` days before the chosen day and as many after it, but none before today,
 * or on the way back before the departure.
 */
export const generateDateArrayForScrollable = (
  range: number,
  departureDateList: DateLists['departureDateList'],
  returnDateList: DateLists['returnDateList'],
  tripType: TripType,
): JourneyList => {
  const today = dayjs(now()).startOf('day');
  const strips = departureDateList.map((departure) => stripAround(departure, today, range));
  return tripType === 'ROUND_TRIP' ? [strips[0], returnStrip(range, departureDateList, returnDateList)] : strips;
};

const returnStrip = (range: number, [departure]: string[], [back]: string[]): Strip =>
  stripAround(back, readDate(departure, DAY), range);

function stripAround(chosen: string, earliest: Dayjs, range: number): Strip {
  const day = readDate(chosen, DAY);
  const isFar = day.diff(earliest, 'day') >= range;
  const start = isFar ? day.subtract(range, 'day') : earliest;
  const dates = Array.from({ length: 2 * range + 1 }, (_, position) => start.add(position, 'day').format(DAY));
  return {
    journeys: dates.map((date) => (date === chosen ? { date, focused: true } : { date })),
    currentIndex: Math.max(0, dates.indexOf(chosen)),
  };
}

/**
 * The same strips with another day of a leg focused. A new departure of a round trip also begins a new strip for the way
 * back.
 */
export const updateJourneyList = (
  departureDateList: DateLists['departureDateList'],
  returnDateList: DateLists['returnDateList'],
  tripType: TripType,
  journeyList: JourneyList,
  leg: number,
  day: number,
  range: number,
): JourneyList =>
  journeyList.map((strip, position) => {
    if (position === leg) return focusOn(strip, day);
    const isWayBack = tripType === 'ROUND_TRIP' && position === 1;
    return isWayBack && leg === 0 ? returnStrip(range, departureDateList, returnDateList) : strip;
  });

const focusOn = ({ journeys }: Strip, day: number): Strip => ({
  journeys: journeys.map(({ focused, ...journey }, position) =>
    position === day ? { ...journey, focused: true } : journey,
  ),
  currentIndex: day,
});

/** A return before the departure moves to the day of the departure. */
export const decideReturnDate = (departure: string, back: string) => ({
  decidedDepartureDate: departure,
  decidedReturnDate: readDate(back, DAY).isBefore(readDate(departure, DAY)) ? departure : back,
});
