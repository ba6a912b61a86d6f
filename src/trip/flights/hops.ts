import type { AvailabilityFlight } from '../../gateway/availabilityRecords';
import type { Segment } from '../../gateway/bookingRecord';
import { rewriteDate } from '../../ui/dateUtils';

/** A journey as bookings and searches give it. One that a booking has just priced again may be a flight itself. */
export type ShownJourney = AvailabilityFlight & Partial<FlightData> & { journeyDuration?: number };

type FlightData = Pick<Segment, 'airline' | 'flightNumber' | 'aircraft' | 'stopLocationList'>;

export type Place = { port: string; dateTime?: string };

/** One stretch in the air, from a take-off to the next landing */
export type Hop = { from: Place; to: Place; flight: Partial<FlightData> };

/** A flight that lands on the way makes two hops, as a connection of two flights does. */
export const hopsOf = (journey: ShownJourney, isRepriced = false): Hop[] =>
  isRepriced || !journey.segments.length ? [hopOf(journey)] : journey.segments.flatMap(splitAtStop);

const hopOf = (flight: Pick<Segment, 'depPort' | 'arrPort' | 'depDateTime' | 'arrDateTime'> & Partial<FlightData>) => ({
  from: { port: flight.depPort, dateTime: flight.depDateTime },
  to: { port: flight.arrPort, dateTime: flight.arrDateTime },
  flight,
});

function splitAtStop(segment: ShownJourney['segments'][number]): Hop[] {
  const hop = hopOf(segment);
  const stop = segment.stopLocationList?.[0];
  if (!stop) return [hop];
  return [
    { ...hop, to: { port: stop.port, dateTime: stop.arrDateTime } },
    { ...hop, from: { port: stop.port, dateTime: stop.depDateTime } },
  ];
}

/** "03.04.2027 07:10:00" → "07:10" */
export const timeOf = (dateTime = ''): string => dateTime.slice(11, 16);

/** "03.04.2027 07:10:00" → "Apr 03, 2027" */
export const dateOf = (dateTime = ''): string => rewriteDate(dateTime, 'DD.MM.YYYY', 'MMM DD, YYYY');
