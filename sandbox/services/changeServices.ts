/*
 * Adds and removes booked services, singly or in batches. Each request is read into lines, and
 * `change` hands them to `addLines` or `removeLines`, which work on the services of the
 * conversation's booking. A refusal puts the earlier services back and goes on to the caller;
 * otherwise the booking's new record is built. Lines run in order, so a later one meets what the
 * earlier ones did.
 */
import type { BookingRecord, SpecialRequestItem } from '../../src/gateway/bookingRecord.ts';
import type { Airline } from '../Airline.ts';
import { type Booking, bookingRecord } from '../bookings/Booking.ts';
import { livingBooking } from '../bookings/retrieve.ts';
import { gatewayDay, HOUR } from '../calendar.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { againstCodedRule, againstRule, wrongField } from '../desk/Refusal.ts';
import { count, filled, list, optional, record } from '../desk/shapes.ts';
import { departure, type Leg } from '../network/flights.ts';
import { addBaggage, weightOf } from './baggage.ts';
import { bookedService, bundleHolds, type Service, services } from './catalogue.ts';
import { bookedLeg, servedPassenger } from './place.ts';
import { freeSeat, isBundleSeat, seatEuros } from './seats.ts';

const line = record({
  segmentId: filled,
  passengerId: filled,
  ssrCode: filled,
  quantity: count,
  explanation: optional(filled),
  seatNumber: optional(filled),
});

type Line = ReturnType<typeof line>;

export const addService = (visit: ConversationVisit) => change(visit, [visit.read(line)], addLines);
export const removeService = (visit: ConversationVisit) => change(visit, [visit.read(line)], removeLines);
export const addBatch = (visit: ConversationVisit) => changeUnits(visit, addLines);
export const removeBatch = (visit: ConversationVisit) => changeUnits(visit, removeLines);

/** A batch has a line for each unit. */
function unitLines(value: unknown, field: string): Line[] {
  const lines = list(line)(value, field);
  // Several units come as repeated lines: two fish meals are two lines of quantity 1.
  if (lines.some(({ quantity }) => quantity !== 1)) throw wrongField('quantity', 'Each line of a batch is one unit');
  return lines;
}

/** The answer about seats doesn't tell what they cost. */
function changeUnits(visit: ConversationVisit, work: Work): Partial<BookingRecord> {
  const lines = visit.read(unitLines);
  const booking = change(visit, lines, work);
  // One seat among the lines cuts the whole answer down to `specialRequests`, even if the
  // booking's total has changed.
  return lines.some(({ ssrCode }) => ssrCode === 'SEAT') ? { specialRequests: booking.specialRequests } : booking;
}

type Work = (airline: Airline, booking: Booking, lines: Line[]) => void;

/** All lines or none */
function change({ airline, conversation }: ConversationVisit, lines: Line[], work: Work): BookingRecord {
  const booking = livingBooking(conversation);
  // Keeping the old array is enough to undo the work as long as the work puts a new array in
  // `services`. Something pushed into the old one would outlast a refusal.
  const before = booking.services;
  try {
    work(airline, booking, lines);
  } catch (refusal) {
    booking.services = before;
    throw refusal;
  }
  return bookingRecord(airline, booking, conversation.todaysPrices);
}

/**
 * Free items count as unpaid, so they can still be removed or, if seats, exchanged.
 */
const isPaid = ({ free, needPayment }: SpecialRequestItem): boolean => !free && !needPayment;

const heldBy = ({ services: held }: Booking, { segmentId, passengerId, ssrCode }: Line) =>
  held.filter((one) => one.code === ssrCode && one.passengerId === passengerId && one.segmentId === segmentId);

/** Travellers who change seats get up first: two may swap theirs. */
function addLines(airline: Airline, booking: Booking, lines: Line[]) {
  // A paid seat stays in place and later counts towards the limit in `add`. Without this step,
  // travellers in 3F and 14C could not swap, as `freeSeat` refuses a seat that another passenger
  // still holds.
  const left = lines
    .filter(({ ssrCode }) => ssrCode === 'SEAT')
    .flatMap((one) => heldBy(booking, one).filter((seat) => !isPaid(seat)));
  booking.services = booking.services.filter((one) => !left.includes(one));
  for (const one of lines) add(airline, booking, one);
}

function add(airline: Airline, booking: Booking, wanted: Line) {
  const { world, clock } = airline;
  const { segmentId, passengerId, ssrCode, quantity } = wanted;
  const leg = bookedLeg(booking, segmentId);
  const passenger = servedPassenger(booking, passengerId);
  const service = offeredService(airline, leg, wanted);
  // Exactly one hour before departure still passes; a leg that has left gives a negative
  // difference and is refused.
  if (departure(world, leg) - clock.now() < HOUR) throw againstRule('It is too late to add ssr');

  const place = { passengerId, segmentId };
  if (ssrCode === 'XBAG') {
    addBaggage(airline, booking, place, quantity);
    return;
  }
  if (quantity !== 1) throw wrongField('quantity', 'Only baggage comes in kilograms');

  const held = heldBy(booking, wanted);
  // Asking again for the same OTH service or the same seat changes nothing and isn't an error.
  // Unpaid seats were given up in `addLines`, so a seat found here is paid or comes from an
  // earlier line of the batch.
  const isSame = service.type === 'OTH' || (wanted.seatNumber && held[0]?.selectedValue === wanted.seatNumber);
  if (held.length && isSame) return;
  // A seat number such as 14C is no number and counts as 1. With one fish meal held, 1 is below
  // the limit of 2 and another fits; with two held it is refused.
  if (held.reduce((all, { selectedValue }) => all + (Number(selectedValue) || 1), 0) >= service.most) {
    throw againstCodedRule('CHECK_PAX_SSR_COUNT', 'Pax cannot add this SSR more! SSR Code: {0}', ssrCode);
  }
  if (ssrCode === 'PETC') checkAnimals(airline, leg);

  let choice: Parameters<typeof bookedService>[4] = { isBundle: bundleHolds(booking, segmentId, ssrCode) };
  if (wanted.seatNumber) {
    const { sellCode } = freeSeat(airline, booking, leg, passenger, wanted.seatNumber);
    // For seats the group decides, not the code alone: with a COMFORT bundle 14C (ST) is bundled,
    // while 10A (WD) costs 9.5.
    choice = {
      value: wanted.seatNumber,
      euros: seatEuros(booking, leg, sellCode),
      isBundle: isBundleSeat(booking, leg, sellCode),
    };
  }
  booking.services = [...booking.services, bookedService(world, booking.currency, ssrCode, place, choice)];
}

/** The service, if it's offered on the leg and named as in its offer */
function offeredService({ world }: Airline, leg: Leg, { ssrCode, explanation, seatNumber }: Line): Service {
  const service = services.find(({ code, on }) => code === ssrCode && (on?.(world, leg) ?? true));
  if (!service) throw wrongField('ssrCode', `${ssrCode} isn't offered on ${leg.id}`);
  if (ssrCode === 'SEAT') {
    if (!seatNumber) throw wrongField('seatNumber', 'seatNumber is missing');
  } else if (seatNumber) {
    throw wrongField('seatNumber', 'Only seats have a seatNumber');
  } else if (explanation !== service.explanation) {
    throw wrongField('explanation', `explanation must be "${service.explanation}"`);
  }
  return service;
}

const MOST_ANIMALS = 2;

/**
 * Counts the leg's animals over all bookings that aren't cancelled. Pets from earlier lines of the
 * same batch are already in `booking.services` and count too.
 */
function checkAnimals({ bookings }: Airline, leg: Leg) {
  const animals = [...bookings.values()]
    .filter(({ cancelled }) => !cancelled)
    .flatMap((booking) => booking.services.filter(({ code, segmentId }) => code === 'PETC' && segmentId === leg.id));
  if (animals.length >= MOST_ANIMALS) {
    throw againstCodedRule(
      'CHECK_FLIGHT_FOR_SSR_LIMIT',
      'Limit has been reached for this SSR{0}! Please control Dep: {1} - Arr:{2} Dep Date: {3}',
      ' PETC',
      leg.from,
      leg.to,
      gatewayDay(leg.day),
    );
  }
}

function removeLines(_: Airline, booking: Booking, lines: Line[]) {
  for (const one of lines) {
    bookedLeg(booking, one.segmentId);
    servedPassenger(booking, one.passengerId);
    const held = heldBy(booking, one).filter((service) => isMeant(service, one));
    // Of equal units an unpaid one goes first. If all that match are paid the removal isn't
    // allowed, and if none matches it is not found.
    const removed = held.find((service) => !isPaid(service));
    if (held.length && !removed) throw againstRule('You are not allowed to Delete This SSR');
    if (!removed) throw againstCodedRule('SSR_CANNOT_BE_FOUND', 'SSR can not be found');
    // Compared by identity, so one of two equal meals stays.
    booking.services = booking.services.filter((service) => service !== removed);
  }
}

/** Seats go by their number; baggage goes whole, by its kilograms or by its own explanation. */
function isMeant(service: SpecialRequestItem, { ssrCode, seatNumber, explanation, quantity }: Line): boolean {
  if (ssrCode === 'SEAT') return service.selectedValue === seatNumber;
  // An item of 40 kilograms goes as XBAG with quantity 40, or as 40KG with quantity 1.
  if (ssrCode === 'XBAG' && explanation === 'XBAG') return weightOf(service) === quantity;
  return service.explanation === explanation && quantity === 1;
}
