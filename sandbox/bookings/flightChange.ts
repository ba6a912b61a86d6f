import type { Money, PriceItem } from '../../src/gateway/bookingRecord.ts';
import type { Airline } from '../Airline.ts';
import type { Conversation } from '../desk/conversations.ts';
import type { Offer } from '../network/fares.ts';
import type { Leg } from '../network/flights.ts';
import { price } from '../network/money.ts';
import { isSeatFree } from '../services/seats.ts';
import { type Booking, legsOf, seatsTaken, sellSeats } from './Booking.ts';

/** A flight that takes the place of another one as soon as it's paid or ticketed */
export type FlightChange = {
  /** The request that asked for it */
  request: string;
  /** The legs that it removes */
  removed: readonly string[];
  offer: Offer;
  /** "replaced": by another one in the same conversation */
  state: 'waiting' | 'done' | 'replaced';
};

/** In euros, to a later day; to an earlier one as much comes back */
const FEE = 35.5;

export const waitingChange = ({ booking, change }: Conversation): FlightChange | undefined =>
  booking && change && canTakeEffect(booking, change) ? change : undefined;

/** Another change may have been quicker. */
export const canTakeEffect = (booking: Booking, { removed, state }: FlightChange): boolean =>
  state === 'waiting' && removed.every((id) => legsOf(booking).some((leg) => leg.id === id));

/** The booking as the change would leave it, with what that costs still to pay. Services go along to the new flight. */
export function changedBooking(airline: Airline, booking: Booking, { removed, offer }: FlightChange): Booking {
  const { world } = airline;
  const isRemoved = ({ id }: Leg) => removed.includes(id);
  const journeys = booking.journeys.map((journey) => {
    const [first, ...others] = journey.legs.flatMap((leg) => {
      if (!isRemoved(leg)) return [leg];
      return leg.id === removed[0] ? offer.journey : [];
    });
    const isWhole = journey.legs.every(isRemoved);
    return { ...journey, legs: [first, ...others] as const, family: isWhole ? offer.family : journey.family };
  });

  const services = booking.services.flatMap((service) => {
    const place = removed.indexOf(service.segmentId);
    if (place < 0) return [service];
    const leg = offer.journey[place];
    const seat = service.code === 'SEAT' && String(service.selectedValue);
    if (!leg || (seat && !isSeatFree(airline, booking, leg, seat))) return [];
    return [{ ...service, segmentId: leg.id }];
  });

  const oldDay = legsOf(booking).find(({ id }) => id === removed[0])?.day ?? '';
  const sign = Math.sign(Date.parse(offer.journey[0].day) - Date.parse(oldDay));
  const cost = sign ? [{ line: feeLine(price(world, sign * FEE, booking.currency)), paid: false }] : [];
  return {
    ...booking,
    journeys,
    services,
    charges: [...booking.charges, ...cost],
  };
}

function feeLine(fee: Money): PriceItem {
  const nothing = { value: 0, currency: fee.currency };
  const line = { isSsr: false as const, baseFare: nothing, taxTotal: nothing, surchargeTotal: nothing };
  return fee.value > 0 ? { ...line, feeTotal: fee } : { ...line, feeTotal: nothing, discountTotal: fee };
}

/** The seats on the planes are exchanged, too. Who had checked in has to do it again. */
export function takeEffect(airline: Airline, booking: Booking, change: FlightChange): void {
  const { removed, offer } = change;
  const left = legsOf(booking).filter(({ id }) => removed.includes(id));
  Object.assign(booking, changedBooking(airline, booking, change));
  sellSeats(airline, left, -seatsTaken(booking));
  sellSeats(airline, offer.journey, seatsTaken(booking));
  for (const seats of [booking.checkin.done, booking.checkin.proposed]) {
    for (const key of Object.keys(seats)) if (removed.some((id) => key.endsWith(`_${id}`))) delete seats[key];
  }
  change.state = 'done';
}
