import type {
  BookingContact,
  BookingPassenger,
  BookingRecord,
  Money,
  PriceItem,
  SpecialRequestItem,
} from '../../src/gateway/bookingRecord.ts';
import type { TravelDocument } from '../../src/gateway/checkinRecords.ts';
import type { Airline } from '../Airline.ts';
import { gatewayTime, type WallTime } from '../calendar.ts';
import { flightRecord, type Journey, type Leg } from '../network/flights.ts';
import { sum } from '../network/money.ts';
import type { Family } from '../network/World.ts';
import type { Exceptions } from './actions.ts';

export type Booking = {
  /** What the traveller knows it by */
  reference: string;
  /** What a phone registers under for its messages */
  pushReference: string;
  created: WallTime;
  /** Until when its flights can be paid; missing: they're paid. A service that isn't costs nobody the booking. */
  heldUntil?: WallTime;
  cancelled: boolean;
  currency: string;
  journeys: BookedJourney[];
  passengers: BookingPassenger[];
  contacts: BookingContact[];
  /** Flights, fees and bundles. What a service costs stands with the service. */
  charges: Charge[];
  /** What the same flights would cost today, where that differs */
  chargesToday?: Charge[];
  services: SpecialRequestItem[];
  insurance?: Insurance;
  /** Of the member who made it */
  membershipId?: string;
  /** To the rules of what may be done with it */
  exceptions?: Exceptions;
  /** Answers leave out whatever they may. */
  terse?: boolean;
  checkin: {
    /** Only at the counter */
    counterOnly?: boolean;
    /** Passengers who can't check in yet */
    notEligible?: string[];
    /** The seats of those who have, by service key. Infants have none: "" */
    done: Record<string, string>;
    /** Seats that were proposed, by service key. Nobody holds them yet. */
    proposed: Record<string, string>;
    /** Those on file, by passenger */
    documents: Record<string, TravelDocument[]>;
  };
};

export type BookedJourney = { legs: Journey; family: Family; bundle?: { id: string; name: string } };

export type Charge = { line: PriceItem; paid: boolean };

export type Insurance = { policyCode: string; price: Money; paid: boolean };

export const legsOf = ({ journeys }: Booking): Leg[] => journeys.flatMap(({ legs }) => legs);

/** The key of a passenger's services on a leg */
export const serviceKey = (passengerId: string, legId: string): string => `${passengerId}_${legId}`;

/** Booked, or given at check-in */
export function seatOf({ services, checkin }: Booking, passengerId: string, legId: string): string | undefined {
  const booked = services.find(
    (one) => one.code === 'SEAT' && one.passengerId === passengerId && one.segmentId === legId,
  );
  return booked ? String(booked.selectedValue) : checkin.done[serviceKey(passengerId, legId)] || undefined;
}

/** Infants sit on a lap. */
export const seatsTaken = ({ passengers }: Booking): number =>
  passengers.filter(({ passengerType }) => passengerType !== 'INFT').length;

/** Takes seats from the flights, or with a negative number gives them back. */
export function sellSeats({ seatsSold }: Airline, legs: readonly Leg[], seats: number): void {
  for (const { id } of legs) seatsSold.set(id, (seatsSold.get(id) ?? 0) + seats);
}

export function cancel(airline: Airline, booking: Booking): void {
  if (booking.cancelled) return;
  booking.cancelled = true;
  sellSeats(airline, legsOf(booking), -seatsTaken(booking));
}

/** Who doesn't pay in time loses the seats. */
export function cancelOverdue(airline: Airline): void {
  for (const booking of airline.bookings.values()) {
    if (booking.heldUntil && booking.heldUntil < airline.clock.wall()) cancel(airline, booking);
  }
}

/** All charges, those of services and insurance included, at the prices of the day of booking or at today's */
export function chargesOf({ charges, chargesToday, services, insurance }: Booking, today: boolean): Charge[] {
  const sold = services.flatMap(({ code, price, free, isBundle, needPayment }): Charge[] =>
    price && !free && !isBundle
      ? [{ line: { isSsr: true, ssr: { code }, totalAmount: price }, paid: !needPayment }]
      : [],
  );
  const insured: Charge[] = insurance
    ? [{ line: { isSsr: true, ssr: { code: 'INS' }, totalAmount: insurance.price }, paid: insurance.paid }]
    : [];
  return [...((today && chargesToday) || charges), ...sold, ...insured];
}

/** Everything owed is paid now. */
export function settle(booking: Booking, today: boolean): void {
  booking.charges = ((today && booking.chargesToday) || booking.charges).map(({ line }) => ({ line, paid: true }));
  booking.services = booking.services.map((service) => ({ ...service, needPayment: false }));
  if (booking.insurance) booking.insurance = { ...booking.insurance, paid: true };
  booking.chargesToday = undefined;
  booking.heldUntil = undefined;
}

export function statusOf({ cancelled, charges }: Booking): 'TICKETED' | 'RESERVED' | 'CANCELLED' {
  if (cancelled) return 'CANCELLED';
  return charges.every(({ paid }) => paid) ? 'TICKETED' : 'RESERVED';
}

const amountOf = (line: PriceItem): number => {
  const parts = line.isSsr
    ? [line.totalAmount]
    : [line.baseFare, line.taxTotal, line.surchargeTotal, line.feeTotal, line.discountTotal];
  return sum(parts.map((part) => part?.value ?? 0));
};

export const owedOf = (booking: Booking, today: boolean): number =>
  sum(
    chargesOf(booking, today)
      .filter(({ paid }) => !paid)
      .map(({ line }) => amountOf(line)),
  );

export const bookingRecord = ({ world }: Airline, booking: Booking, today = false): BookingRecord => {
  const { currency, journeys, passengers, contacts, services } = booking;
  const owed = owedOf(booking, today);
  const specialRequests: Record<string, SpecialRequestItem[]> = {};
  for (const service of services) {
    const key = serviceKey(service.passengerId, service.segmentId);
    specialRequests[key] = [...(specialRequests[key] ?? []), service];
  }
  const bundles = journeys.map(({ bundle }) => bundle ?? { id: '', name: '' });

  return {
    bookingId: booking.reference,
    pnrReferenceId: booking.pushReference,
    needPayment: owed > 0,
    flights: journeys.map(({ legs, family }) => flightRecord(world, legs, family)),
    passengers,
    contacts,
    priceDetails: chargesOf(booking, today)
      .filter(({ paid }) => paid === !owed)
      .map(({ line }) => line),
    ...(!booking.terse && {
      priceOverview: { totalAmount: [{ value: owed, currency }] },
      ticketTimeLimit: booking.heldUntil === undefined ? undefined : gatewayTime(booking.heldUntil),
      bookingCreateDate: gatewayTime(booking.created),
      specialRequests,
      packages: bundles.some(({ id }) => id) ? bundles : undefined,
      insurance: booking.insurance && { policyCode: booking.insurance.policyCode },
    }),
  };
};
