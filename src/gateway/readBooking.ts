import { isList } from '../platform/storage';
import type { BookingRecord } from './bookingRecord';
import { UnreadableAnswer } from './GatewayError';
import { readAs, type Sample } from './readAs';

const way = { depPort: '', arrPort: '', depDateTime: '', arrDateTime: '' } as const;
const stop = { port: '', arrDateTime: '', depDateTime: '' } as const;

/** What screens draw. Amounts aren't among it: one that can't be read must not look like nothing to pay. */
const drawn: Partial<Sample<BookingRecord>> = {
  ticketTimeLimit: '',
  flights: [
    { ...way, segments: [{ ...way, airline: '', flightNumber: '', aircraft: { type: '' }, stopLocationList: [stop] }] },
  ],
  passengers: [{}],
  contacts: [{}],
};

/**
 * A booking that is there stays, whatever is odd about it: where a text or a list is missing, or something else stands,
 * there's an empty one. Other fields are left as they came.
 */
export function readBooking<Answer extends Partial<BookingRecord>>(answer: Answer): Answer {
  // Without flights there would be no booking
  if (answer.flights && !isList(answer.flights)) throw new UnreadableAnswer();
  const known = Object.entries(drawn).filter(([field]) => field in answer);
  return readAs(Object.fromEntries(known), answer, true) as Answer;
}
