/*
 * Lists a member's bookings in the gateway's form. Bookings are matched by membership number,
 * ordered by departure and then turned into records whose flight details come from the shared
 * world, so nothing is stored or changed here.
 */
import type { MemberReservation } from '../../src/gateway/memberRecords.ts';
import { type Booking, statusOf } from '../bookings/Booking.ts';
import { gatewayTime, MINUTE } from '../calendar.ts';
import type { MemberVisit } from '../desk/Call.ts';
import { departure, segmentRecord } from '../network/flights.ts';

/** What was booked under the membership, the next to leave after those that have left */
export function reservations({ airline, member }: MemberVisit): MemberReservation[] {
  const { world, clock, bookings } = airline;
  // A booking's place in the list depends on the first leg of its first journey, even when that
  // has left and a return is still ahead.
  const leaves = ({ journeys }: Booking) => departure(world, journeys[0].legs[0]);
  // Minutes to departure are rounded down: 90 seconds ahead give 1, and 30 seconds after departure
  // give -1.
  return [...bookings.values()]
    .filter(({ membershipId }) => membershipId === member.profile.membershipId)
    .sort((a, b) => leaves(a) - leaves(b))
    .map((booking) => ({
      referenceIds: [booking.reference],
      creationDate: gatewayTime(booking.created),
      bookingStatus: statusOf(booking),
      passengers: booking.passengers.map(({ givenName, surname }) => ({ givenName, surname })),
      itineraries: booking.journeys.map(({ legs, family }) => ({
        segments: legs.map((leg) => ({
          ...segmentRecord(world, leg, family),
          timeToDeparture: Math.floor((departure(world, leg) - clock.now()) / MINUTE),
        })),
      })),
    }));
}
