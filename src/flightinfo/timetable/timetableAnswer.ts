import type { TimetableFlight } from '../../gateway/flightRecords';
import type { JourneyList } from '../../trip/flights/journeyList';
import { calendarDay } from '../../ui/dateUtils';

const departureDay = ({ depDateTime }: TimetableFlight): string => calendarDay(depDateTime, 'YYYY-MM-DD');

const isFlight = (flight: TimetableFlight): boolean =>
  Boolean(flight.flightNumber && departureDay(flight)) &&
  [flight.depDateTime, flight.arrDateTime].every((time) => /^.{11}\d\d:\d\d/.test(time));

/** The flights in an answer. An odd entry drops out alone, but where all are odd, nobody knows what flies. */
export function flightsIn(answer: TimetableFlight[]): TimetableFlight[] {
  const flights = answer.filter(isFlight);
  if (answer.length && !flights.length) throw new Error('The answer has no flight that can be read');
  return flights;
}

/**
 * The strips with what was answered for each way, every flight on the day on which it leaves. A way that wasn't asked
 * for stays as it is, and so do days without an answer. The focused day was asked for: if nobody flies then, it has no
 * list.
 */
export const updateJourneyListWithTTResponse = (
  journeyList: JourneyList,
  answers: readonly (TimetableFlight[] | undefined)[],
): JourneyList =>
  journeyList.map((strip, way) => {
    const answer = answers[way];
    if (!answer) return strip;
    const journeys = strip.journeys.map((journey, place) => {
      const { flights: _, ...day } = journey;
      const flights = answer.filter((flight) => departureDay(flight) === day.date);
      if (flights.length) return { ...day, flights };
      return place === strip.currentIndex ? day : journey;
    });
    return { ...strip, journeys };
  });
