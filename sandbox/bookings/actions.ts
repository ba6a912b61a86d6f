import type { ManageBookingActions } from '../../src/gateway/bookingRecord.ts';
import type { Airline } from '../Airline.ts';
import { HOUR } from '../calendar.ts';
import { departure, type Leg } from '../network/flights.ts';
import { type Booking, legsOf, statusOf } from './Booking.ts';

type Change = NonNullable<ManageBookingActions['changeFlight']>;

/** Where a booking differs from the rules */
export type Exceptions = Omit<ManageBookingActions, 'changeFlight'> & {
  changeFlight?: Partial<Change>;
  /** A second group, which overrides the first */
  secured?: ManageBookingActions;
};

/** Online check-in is open from 48 hours to one hour before departure. */
export const checkinIsOpen = ({ world, clock }: Airline, leg: Leg): boolean => {
  const hours = (departure(world, leg) - clock.now()) / HOUR;
  return hours >= 1 && hours <= 48;
};

/** What may still be done with a booking */
export function manageActions(airline: Airline, booking: Booking): Record<string, ManageBookingActions> {
  const { secured, changeFlight, ...exceptions } = booking.exceptions ?? {};
  const ahead = booking.journeys.filter(({ legs }) => departure(airline.world, legs[0]) > airline.clock.now());
  const actions: ManageBookingActions = {
    changeContact: true,
    changeFlight: {
      available: statusOf(booking) === 'TICKETED' && ahead.length > 0,
      segmentBased: false,
      flights: ahead.map(({ legs }) => ({ depPort: legs[0].from })),
      changeableData: { depPort: false, arrPort: false, depDate: true },
      ...changeFlight,
    },
    cancelReservation: ahead.length > 0,
    ancillary: ahead.length > 0,
    manageBundle: booking.journeys.some(({ bundle }) => bundle?.name.includes('COMFORT')),
    checkin: { available: legsOf(booking).some((leg) => checkinIsOpen(airline, leg)) },
    ...exceptions,
  };
  return { actions, ...(secured && { securedActions: secured }) };
}

/** What can be changed at once, single flights or whole journeys, and what of it has to stay */
export function changeableParts(airline: Airline, booking: Booking) {
  const groups = Object.values(manageActions(airline, booking));
  const change = groups.findLast(({ changeFlight }) => changeFlight)?.changeFlight;
  const ahead = (leg: Leg) => departure(airline.world, leg) > airline.clock.now();
  const parts: (readonly Leg[])[] = change?.segmentBased
    ? legsOf(booking).map((leg) => [leg])
    : booking.journeys.map(({ legs }) => legs);
  return {
    parts: change?.available ? parts.filter(([first]) => ahead(first)) : [],
    mayChange: change?.changeableData ?? { depPort: false, arrPort: false, depDate: false },
  };
}
