import { isList, isRecord } from '../platform/storage';
import type { BookingRecord } from './bookingRecord';
import { UnreadableAnswer } from './GatewayError';

/** A text, a list of such entries, or a record with such fields */
type Kind = 'text' | readonly [Kind] | { readonly [field: string]: Kind };

const way = { depPort: 'text', arrPort: 'text', depDateTime: 'text', arrDateTime: 'text' } as const;
const aircraft = { type: 'text' } as const;
const segment = { ...way, airline: 'text', flightNumber: 'text', aircraft, stopLocationList: [way] } as const;

/** What screens draw. Amounts aren't among it: one that can't be read must not look like nothing to pay. */
const drawn = {
  ticketTimeLimit: 'text',
  flights: [{ ...way, segments: [segment] }],
  passengers: [{}],
  contacts: [{}],
} as const satisfies { [field in keyof BookingRecord]?: Kind };

/**
 * A booking that is there stays, whatever is odd about it: where a text or a list is missing, or something else stands,
 * there's an empty one. Other fields are left as they came.
 */
export function readBooking(answer: BookingRecord): BookingRecord {
  // Without flights there would be no booking
  if (answer.flights && !isList(answer.flights)) throw new UnreadableAnswer();
  const known = Object.entries(drawn).filter(([field]) => field in answer);
  return fitted(answer, Object.fromEntries(known)) as BookingRecord;
}

function fitted(value: unknown, kind: Kind): unknown {
  if (kind === 'text') return typeof value === 'string' || typeof value === 'number' ? String(value) : '';
  if (isList<Kind>(kind)) return isList(value) ? value.flatMap((entry) => fitted(entry, kind[0]) ?? []) : [];
  if (!isRecord<Record<string, unknown>>(value)) return undefined;
  const fields = Object.entries(kind).map(([name, inner]) => [name, fitted(value[name], inner)]);
  return { ...value, ...Object.fromEntries(fields) };
}
