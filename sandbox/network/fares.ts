import type { Fare } from '../../src/gateway/availabilityRecords.ts';
import type { PassengerType } from '../../src/gateway/bookingRecord.ts';
import type { Airline } from '../Airline.ts';
import { MINUTE } from '../calendar.ts';
import { departure, type Journey } from './flights.ts';
import { price, sum } from './money.ts';
import type { Bundle, Family } from './World.ts';

export type Travellers = Record<PassengerType, number>;

/** A fare as it was shown. Only what a search has shown can be booked. */
export type Offer = {
  journey: Journey;
  family: Family;
  /** Of an adult */
  euros: number;
  bundles: Bundle[];
  fare: Fare;
  /** The journey's place in the search, from 0 */
  position: number;
};

type Search = {
  /** The conversation's */
  token: string;
  currency: string;
  travellers: Travellers;
  /** The journey's place in the search, from 0 */
  position: number;
  /** On the very day that was asked for */
  asked: boolean;
};

const SURCHARGE = 10;
const TAX = 5;
/** Of one booking, whatever it holds */
export const EXTRA_CHARGES = 5;

export const PASSENGER_TYPES: readonly PassengerType[] = ['ADLT', 'CHLD', 'INFT'];

/** What one traveller of the type pays, in euros */
export function share(adult: number, type: PassengerType) {
  const base = adult - SURCHARGE - TAX;
  if (type === 'INFT') return { base: base * 0.1, surcharge: 0, tax: 1 };
  return { base: type === 'CHLD' ? base * 0.75 : base, surcharge: SURCHARGE, tax: TAX };
}

export const seatsNeeded = (travellers: Travellers): number => travellers.ADLT + travellers.CHLD;

export const seatsLeft = ({ world, seatsSold }: Airline, journey: Journey): number =>
  Math.max(0, Math.min(...journey.map((leg) => world.seats(leg) - (seatsSold.get(leg.id) ?? 0))));

export const onSale = ({ world, clock }: Airline, journey: Journey): boolean =>
  departure(world, journey[0]) - clock.now() >= world.salesEnd * MINUTE;

/** The fares at which a group can fly, in the order in which the airline lists them */
export function offersOf(airline: Airline, journey: Journey, search: Search): Offer[] {
  const { world } = airline;
  const { currency, travellers, position } = search;
  const seats = seatsLeft(airline, journey);
  if (!onSale(airline, journey) || !seats || seats < seatsNeeded(travellers)) return [];

  return world.families(seats, journey).map((family) => {
    const euros = world.euros(journey, family, position);
    const bundles = world.bundles(journey, family, position);
    const priceDetails = PASSENGER_TYPES.filter((type) => travellers[type]).map((passengerType) => {
      const { base, surcharge, tax } = share(euros, passengerType);
      return {
        passengerType,
        quantity: travellers[passengerType],
        baseFare: price(world, base, currency),
        surchargeTotal: price(world, surcharge, currency),
        taxTotal: price(world, tax, currency),
      };
    });
    const total = sum(
      priceDetails.map((one) => one.quantity * (one.baseFare.value + one.surchargeTotal.value + one.taxTotal.value)),
    );
    return {
      journey,
      family,
      euros,
      bundles,
      position,
      fare: {
        referenceId: world.fareReference({ ...search, search: search.token, journey, family }),
        displayContainer: family,
        lowestPrice: price(world, euros, currency),
        remainingSeats: seats,
        priceDetails,
        priceOverview: { totalAmount: [{ value: total, currency }] },
        ...(bundles.length && {
          packages: bundles.map(({ id, name, euros: extra, category }) => ({
            id,
            name,
            ...price(world, extra, currency),
            category,
          })),
        }),
      },
    };
  });
}
