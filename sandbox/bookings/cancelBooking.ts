import type { BookingRecord } from '../../src/gateway/bookingRecord.ts';
import type { Visit } from '../desk/Call.ts';
import type { Conversation } from '../desk/conversations.ts';
import { oneOf, record } from '../desk/shapes.ts';
import { bookingRecord, cancel, paidOf } from './Booking.ts';
import { livingBooking } from './retrieve.ts';

const purposeBody = record({ purpose: oneOf('CALCULATE', 'PERSIST') });

/** Tells what cancelling would give back, or cancels. A conversation without a booking has nothing to lose. */
export function cancelBooking({
  airline,
  conversation,
  read,
}: Visit & { conversation: Conversation }): BookingRecord | Record<string, never> {
  const { purpose } = read(purposeBody);
  if (!conversation.booking) return {};
  if (purpose === 'PERSIST') {
    cancel(airline, conversation.booking);
    return {};
  }
  const booking = livingBooking(conversation);
  const { value, currency } = paidOf(booking);
  return {
    ...bookingRecord(airline, booking),
    ...(value && { refundPriceOverview: { refundableAmount: [{ value: -value, currency }] } }),
  };
}
