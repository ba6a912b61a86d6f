import type { BookingRecord } from '../../src/gateway/bookingRecord.ts';
import type { Airline } from '../Airline.ts';
import { type Booking, bookingRecord, legsOf } from '../bookings/Booking.ts';
import { livingBooking } from '../bookings/retrieve.ts';
import { HOUR } from '../calendar.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { againstRule, notForUs, wrongField } from '../desk/Refusal.ts';
import { count, filled, optional, record } from '../desk/shapes.ts';
import { departure } from '../network/flights.ts';
import { bookedService, type Service, services } from './catalogue.ts';

const changeBody = record({
  segmentId: filled,
  passengerId: filled,
  ssrCode: filled,
  quantity: count,
  explanation: optional(filled),
  seatNumber: optional(filled),
});

export function addService({ airline, conversation, read }: ConversationVisit): BookingRecord {
  const { segmentId, passengerId, ssrCode, quantity, explanation } = read(changeBody);
  const booking = livingBooking(conversation);
  const service = offeredService(airline, booking, { segmentId, passengerId, ssrCode });
  if (service.type !== 'OTH') throw notForUs(501, 'ERR501', `${ssrCode} can't be added yet`);
  if (!explanation) throw wrongField('explanation', 'explanation is missing');
  if (quantity !== 1) throw wrongField('quantity', 'Assistance is booked once');

  const place = { passengerId, segmentId };
  const held = booking.services.some(
    (one) => one.code === ssrCode && one.passengerId === passengerId && one.segmentId === segmentId,
  );
  if (!held) booking.services.push(bookedService(airline.world, booking.currency, ssrCode, place));
  return bookingRecord(airline, booking, conversation.todaysPrices);
}

type Place = { segmentId: string; passengerId: string; ssrCode: string };

/** The service, if this passenger can have it on this leg */
export function offeredService(
  airline: Airline,
  booking: Booking,
  { segmentId, passengerId, ssrCode }: Place,
): Service {
  const { world, clock } = airline;
  const leg = legsOf(booking).find(({ id }) => id === segmentId);
  if (!leg) throw wrongField('segmentId', `The booking's legs are ${legsOf(booking).map(({ id }) => id)}`);
  const passenger = booking.passengers.find(({ id }) => id === passengerId);
  if (!passenger || passenger.passengerType === 'INFT') {
    throw wrongField('passengerId', 'passengerId must name an adult or a child of the booking');
  }
  const service = services.find(({ code, on }) => code === ssrCode && (on?.(world, leg) ?? true));
  if (!service) throw wrongField('ssrCode', `${ssrCode} isn't offered on ${segmentId}`);
  if (departure(world, leg) - clock.now() < HOUR) throw againstRule('It is too late to add ssr');
  return service;
}
