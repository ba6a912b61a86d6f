import type { BookingRecord } from '../../src/gateway/bookingRecord.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { oneOf, record } from '../desk/shapes.ts';
import { cancel } from './Booking.ts';
import { getBooking } from './retrieve.ts';

const purposeBody = record({ purpose: oneOf('CALCULATE', 'PERSIST') });

/** Tells for whom the booking would be cancelled, or cancels it. A conversation without a booking has nothing to lose. */
export function cancelBooking(visit: ConversationVisit): BookingRecord | Record<string, never> {
  const { airline, conversation } = visit;
  const { purpose } = visit.read(purposeBody);
  if (!conversation.booking) return {};
  if (purpose === 'PERSIST') {
    cancel(airline, conversation.booking);
    return {};
  }
  return getBooking(visit);
}
