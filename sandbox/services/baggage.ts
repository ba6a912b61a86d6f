/*
 * Offers extra baggage per traveller and leg, and adds the chosen weight to the booking. Both
 * sides use the same steps and the same limit, counted from the bags already among the booking's
 * services, so an offer and a later addition agree. Paid bags stay as they are, while unpaid
 * weight is gathered in one item that is replaced with each addition.
 */
import type { SpecialRequestItem } from '../../src/gateway/bookingRecord.ts';
import type { PassengerBaggageFare } from '../../src/gateway/serviceRecords.ts';
import type { Airline } from '../Airline.ts';
import type { Booking } from '../bookings/Booking.ts';
import { livingBooking } from '../bookings/retrieve.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { againstCodedRule, wrongField } from '../desk/Refusal.ts';
import { price, sum } from '../network/money.ts';
import { bookedService } from './catalogue.ts';
import { bookedLeg } from './place.ts';

type Place = { passengerId: string; segmentId: string };

/** Kilograms, and what they cost in euros */
const steps = [
  { weight: 10, euros: 15 },
  { weight: 20, euros: 28 },
  { weight: 30, euros: 40 },
];

/** Kilograms of one traveller on one leg */
const MOST = 60;

/**
 * Reads the leading number, so '20KG' gives 20.
 */
export const weightOf = ({ selectedValue }: SpecialRequestItem): number => Number.parseInt(String(selectedValue), 10);

const bagsOf = ({ services }: Booking, { passengerId, segmentId }: Place) =>
  services.filter((one) => one.code === 'XBAG' && one.passengerId === passengerId && one.segmentId === segmentId);

/**
 * Paid and unpaid bags both count. With 40 kg booked, 20 are left, and the offer ends at the 20 kg
 * step.
 */
const roomLeft = (booking: Booking, place: Place): number => MOST - sum(bagsOf(booking, place).map(weightOf));

/** What each traveller can still add */
export function baggageFares({ airline, conversation, headers, path }: ConversationVisit): PassengerBaggageFare[] {
  // An empty header passes, as only a missing one is undefined.
  if (headers['x-loyalty-token'] === undefined) {
    throw wrongField('x-loyalty-token', 'x-loyalty-token must come, empty for guests');
  }
  const booking = livingBooking(conversation);
  const { id: segmentId } = bookedLeg(booking, path.leg);
  // Infants get no entry. A traveller at the limit keeps one, with an empty list.
  return booking.passengers
    .filter(({ passengerType }) => passengerType !== 'INFT')
    .map(({ id: passengerId }) => ({
      passengerId,
      availableBaggages: steps
        .filter(({ weight }) => weight <= roomLeft(booking, { passengerId, segmentId }))
        .map(({ weight, euros }) => ({ weight, price: price(airline.world, euros, booking.currency) })),
    }));
}

/** What isn't paid yet is one item. Each weight in it costs what it was offered at. */
export function addBaggage({ world }: Airline, booking: Booking, place: Place, weight: number): void {
  const step = steps.find((one) => one.weight === weight);
  if (!step) throw wrongField('quantity', `quantity must be one of ${steps.map((one) => one.weight)}`);
  // Checked against the added weight alone, since `roomLeft` has already taken off what is held.
  if (weight > roomLeft(booking, place)) {
    throw againstCodedRule('CHECK_PAX_SSR_COUNT', 'Pax cannot add this SSR more! SSR Code: {0}', 'XBAG');
  }
  const held = bagsOf(booking, place).find(({ needPayment }) => needPayment);
  // 20 kg on top of an unpaid 10 gives '30KG'.
  const value = `${weight + (held ? weightOf(held) : 0)}KG`;
  const bag = bookedService(world, booking.currency, 'XBAG', place, { euros: step.euros, value });
  // In euros at a rate of 1, that item costs 15 + 28 = 43, not the 40 of the 30 kg step.
  if (held?.price && bag.price) bag.price.value = sum([held.price.value, bag.price.value]);
  // A new array takes the place of the old one, without the held item, so its weight isn't counted
  // twice.
  booking.services = [...booking.services.filter((one) => one !== held), bag];
}
