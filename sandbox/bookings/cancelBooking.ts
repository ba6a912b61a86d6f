import type { BookingRecord } from '../../src/gateway/bookingRecord.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { oneOf, record } from '../desk/shapes.ts';
import { cancel, paidOf } from './Booking.ts';
import { getBooking } from './retrieve.ts';

const purposeBody = record({ purpose: oneOf('CALCULATE', 'PERSIST') });

/** Tells what cancelling would give back, or cancels. A conversation without a booking has nothing to lose. */
export function cancelBooking(visit: ConversationVisit): BookingRecord | Record<string, never> {
  const { airline, conversation } = visit;
  const { purpose } = visit.read(purposeBody);
  if (!conversation.booking) return {};
  if (purpose === 'PERSIST') {
    cancel(airline, conversation.booking);
    return {};
  }
  const quote = getBooking(visit);
  const { value, currency } = paidOf(conversation.booking);
  return {
    ...quote,
    ...(value && { refundPriceOverview: { refundableAmount: [{ value: -value, currency }] } }),
  };
}
