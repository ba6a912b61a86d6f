/*
 * Offers, sells and takes back travel insurance for the conversation's booking. Both policies and
 * their fees come from one table, so the price that `policies` shows for a traveller is the one
 * that `insure` adds up. The booking holds its policy in `insurance`, where the `paid` flag
 * decides whether it can still be replaced or dropped.
 */
import type { BookingRecord } from '../../src/gateway/bookingRecord.ts';
import type { InsurancePolicy } from '../../src/gateway/serviceRecords.ts';
import { bookingRecord } from '../bookings/Booking.ts';
import { livingBooking } from '../bookings/retrieve.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { againstRule } from '../desk/Refusal.ts';
import { filled, list, oneOf, optional, record } from '../desk/shapes.ts';
import { price, sum } from '../network/money.ts';
import { servedPassenger } from './place.ts';

/** In euros for each adult and child */
const fees = { BASIC: 9, PLUS: 14 };

const policyCode = oneOf('BASIC', 'PLUS');
const insureBody = record({
  policyCode,
  passengers: list(record({ passengerId: filled, passengerIIN: optional(filled) })),
});
const uninsureBody = record({ policyCode });

export function policies({ airline: { world }, conversation }: ConversationVisit): InsurancePolicy[] {
  const { currency } = livingBooking(conversation);
  return Object.entries(fees).map(([code, euros]) => ({
    policyCode: code,
    description: `TRAVEL INSURANCE ${code}`,
    prices: (['ADLT', 'CHLD'] as const).map((passengerType) => ({
      passengerType,
      price: price(world, euros, currency),
    })),
  }));
}

/** A booking has one policy: another one takes its place as long as it isn't paid. */
export function insure({ airline, conversation, read }: ConversationVisit): BookingRecord {
  const { policyCode: code, passengers } = read(insureBody);
  const booking = livingBooking(conversation);
  // A set, so a traveller named twice is charged once. An infant or an unknown id is refused here,
  // before the booking changes.
  const insured = new Set(passengers.map(({ passengerId }) => servedPassenger(booking, passengerId)));
  if (booking.insurance?.paid && booking.insurance.policyCode !== code) {
    throw againstRule('You are not allowed to add This SSR');
  }
  // The same policy, once paid, is left as it is, even if the request names other travellers.
  if (!booking.insurance?.paid) {
    // The fee is converted before it is added up: BASIC for two travellers in euros is 9 + 9 = 18.
    const { value, currency } = price(airline.world, fees[code], booking.currency);
    booking.insurance = {
      policyCode: code,
      price: { value: sum([...insured].map(() => value)), currency },
      paid: false,
    };
  }
  return bookingRecord(airline, booking, conversation.todaysPrices);
}

export function uninsure({ conversation, read }: ConversationVisit) {
  const { policyCode: code } = read(uninsureBody);
  const booking = livingBooking(conversation);
  // With no policy, or another one than named, nothing happens and the answer is the same.
  if (booking.insurance?.policyCode === code) {
    if (booking.insurance.paid) throw againstRule('You are not allowed to Delete This SSR');
    booking.insurance = undefined;
  }
  return {};
}
