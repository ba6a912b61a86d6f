/*
 * Turns the fares picked in a conversation into a booking that holds seats. createBooking runs the
 * checks that can refuse a choice first: the offers, their bundles, the seats left and the order
 * of the flights. Then it cancels the conversation's earlier booking, takes the new seats and
 * stores the booking both in the airline's map and in the conversation. `conversation.made` keeps
 * the choice beside its booking, which is how a repeated request is told from a new one.
 */
import type { BookingPassenger, BookingRecord } from '../../src/gateway/bookingRecord.ts';
import type { Airline } from '../Airline.ts';
import { addDays, HOUR, startOfDay } from '../calendar.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { againstRule, wrongField } from '../desk/Refusal.ts';
import { filled, list, record, text } from '../desk/shapes.ts';
import { chosenOffers, expired } from '../network/availability.ts';
import { type Offer, onSale, seatsLeft, seatsNeeded, type Travellers } from '../network/fares.ts';
import { arrival, departure, type Leg } from '../network/flights.ts';
import type { Bundle, World } from '../network/World.ts';
import { type Booking, bookingRecord, cancel, legsOf, seatsTaken, sellSeats, statusOf } from './Booking.ts';
import { priceLines } from './priceLines.ts';
import { getBooking } from './retrieve.ts';

const choiceBody = list(record({ fareReferenceId: filled, packageId: text }));

type Chosen = { offer: Offer; bundle?: Bundle };

/** Days until departure up to which a booking is held for two hours alone */
const SHORT_NOTICE = 4;

/** Holds the seats of a choice. Another choice in the same conversation takes its place. */
export function createBooking(visit: ConversationVisit): BookingRecord {
  const { airline, conversation, read, member } = visit;
  const { clock, bookings, world } = airline;
  const body = read(choiceBody);
  // The text of the whole body is what's compared, so the same fares in another order count as
  // another choice.
  const choice = JSON.stringify(body);
  const { made } = conversation;
  // A cancelled booking counts as none: the same choice sent after a cancellation books anew.
  const earlier = made?.booking.cancelled ? undefined : made?.booking;
  // A repeated choice gets the booking it already made and takes no second set of seats.
  // getBooking is handed the visit alone, so the booking is set on the conversation first.
  if (earlier && made?.choice === choice) {
    conversation.booking = earlier;
    return getBooking(visit);
  }
  // A ticketed booking never gives way to another choice.
  if (earlier && statusOf(earlier) === 'TICKETED') throw expired();

  const references = body.map(({ fareReferenceId }) => fareReferenceId);
  // Offer and package are paired by position, so the offers must come in the order of the
  // references.
  const chosen = chosenOffers(conversation, references).map(
    (offer, position): Chosen => ({ offer, bundle: chosenBundle(offer, body[position].packageId) }),
  );
  for (const { offer } of chosen) checkOnSale(airline, offer, seatsNeeded(conversation.travellers), earlier);
  checkOrder(
    world,
    chosen.flatMap(({ offer }) => offer.journey),
  );
  // Cancelled only after the checks above, so that a refused choice leaves the earlier booking in
  // place.
  if (earlier) cancel(airline, earlier);

  // With two Q references in the map the next is Q00003, with pushReference 70000003. Named
  // bookings such as ABC123 don't match and aren't counted. Entries must stay in the map, or a
  // number would come up twice.
  const number = [...bookings.keys()].filter((reference) => /^Q\d+$/.test(reference)).length + 1;
  // The very first leg decides. If today is the 1st, a departure on the 5th is close and held for
  // two hours; one on the 6th is held until 18:00 on the 4th.
  const isClose = chosen[0].offer.journey[0].day <= addDays(clock.today(), SHORT_NOTICE);
  const booking: Booking = {
    reference: `Q${String(number).padStart(5, '0')}`,
    pushReference: String(70_000_000 + number),
    created: clock.wall(),
    heldUntil: isClose ? clock.wall() + 2 * HOUR : startOfDay(addDays(clock.today(), 3)) + 18 * HOUR,
    cancelled: false,
    currency: conversation.currency,
    journeys: chosen.map(({ offer, bundle }) => ({
      legs: offer.journey,
      family: offer.family,
      bundle: bundle && { id: bundle.id, name: bundle.name },
    })),
    passengers: unnamedPassengers(conversation.travellers),
    contacts: [],
    charges: priceLines(
      world,
      conversation.currency,
      conversation.travellers,
      chosen.map(({ offer, bundle }) => ({ euros: offer.euros, bundle })),
    ).map((line) => ({ line, paid: false })),
    services: [],
    membershipId: member?.profile.membershipId,
    checkin: { done: {}, proposed: {}, documents: {} },
  };
  sellSeats(airline, legsOf(booking), seatsTaken(booking));
  bookings.set(booking.reference, booking);
  conversation.booking = booking;
  conversation.made = { choice, booking };
  return bookingRecord(airline, booking);
}

/** Somebody may have been quicker. The seats of the booking that gives way count as free. */
export function checkOnSale(airline: Airline, { journey, family }: Offer, seats: number, earlier?: Booking) {
  // The journey's first leg tells whether the earlier booking is on the same flights. If that
  // booking has two seats there and one is left, three count as free.
  const given = earlier && legsOf(earlier).some(({ id }) => id === journey[0].id) ? seatsTaken(earlier) : 0;
  const free = seatsLeft(airline, journey) + given;
  if (!onSale(airline, journey) || free < seats || !airline.world.families(free, journey).includes(family)) {
    throw againstRule('Requested class is closed to sale');
  }
}

/** Nobody leaves before having landed. */
export function checkOrder(world: World, legs: readonly Leg[]) {
  // Legs are compared in pairs, across journeys too. Leaving at the very moment of landing passes.
  if (legs.some((leg, index) => index > 0 && departure(world, leg) < arrival(world, legs[index - 1]))) {
    throw againstRule('Flight departure date can not be before the arrival date of a previuos flight');
  }
}

function chosenBundle({ bundles }: Offer, packageId: string): Bundle | undefined {
  const bundle = bundles.find(({ id }) => id === packageId);
  // An empty packageId passes only where the fare has no bundles; otherwise one of them must be
  // named.
  if (!bundle && (bundles.length || packageId)) {
    throw wrongField('packageId', `The fare's bundles are ${JSON.stringify(bundles.map(({ id }) => id))}`);
  }
  return bundle;
}

/** Adults, children, infants. Each infant sits with an adult of its own. */
export function unnamedPassengers({ ADLT, CHLD, INFT }: Travellers): BookingPassenger[] {
  // Two adults, a child and an infant become 1, 2, 3 and 1INFT, with adult 1 as the parent. There
  // must be no more infants than adults, as the slice drops the rest.
  const numbers = Array.from({ length: ADLT + CHLD }, (_, index) => String(index + 1));
  const adults = numbers.slice(0, ADLT);
  return [
    ...adults.map((id, index): BookingPassenger => ({ id, passengerType: 'ADLT', hasInfant: index < INFT })),
    ...numbers.slice(ADLT).map((id): BookingPassenger => ({ id, passengerType: 'CHLD' })),
    ...adults.slice(0, INFT).map((id): BookingPassenger => ({ id: `${id}INFT`, passengerType: 'INFT', parentId: id })),
  ];
}
