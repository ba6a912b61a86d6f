import type { TimetableFlight } from '../../gateway/flightRecords';
import { isList, isRecord } from '../../platform/storage';
import type { JourneyList } from '../../trip/flights/journeyList';
import { setEntry } from '../../trip/flights/setEntry';

const isTime = (value: unknown): boolean => typeof value === 'string' && /^.{11}\d\d:\d\d/.test(value);

const isFlight = (entry: unknown): entry is TimetableFlight =>
  isRecord<TimetableFlight>(entry) &&
  typeof entry.flightNumber === 'string' &&
  isTime(entry.depDateTime) &&
  isTime(entry.arrDateTime);

/** The flights in an answer. An odd entry drops out alone. */
export function flightsIn(answer: unknown): TimetableFlight[] {
  if (!isList(answer)) throw new Error('The answer is no list of flights');
  return answer.filter(isFlight);
}

/**
 * The strips with what was answered for each way's focused day. A way that wasn't asked for stays as it is, and a day on
 * which nobody flies has no list.
 */
export const updateJourneyListWithTTResponse = (
  journeyList: JourneyList,
  answers: readonly (TimetableFlight[] | undefined)[],
): JourneyList =>
  journeyList.map((strip, way) => {
    const answer = answers[way];
    if (!answer) return strip;
    const { flights, ...day } = strip.journeys[strip.currentIndex];
    const answered = answer.length ? { ...day, flights: answer } : day;
    return { ...strip, journeys: setEntry(strip.journeys, strip.currentIndex, answered) };
  });
