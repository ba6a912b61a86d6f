import { type Booking, legsOf } from '../bookings/Booking.ts';
import { wrongField } from '../desk/Refusal.ts';
import type { Leg } from '../network/flights.ts';

/** The leg of the booking that a request names */
export function bookedLeg(booking: Booking, segmentId: string): Leg {
  const legs = legsOf(booking);
  const leg = legs.find(({ id }) => id === segmentId);
  if (!leg) throw wrongField('segmentId', `The booking's legs are ${legs.map(({ id }) => id)}`);
  return leg;
}

/** An adult or a child of the booking: infants hold nothing of their own. */
export function servedPassenger(booking: Booking, passengerId: string) {
  const passenger = booking.passengers.find(({ id }) => id === passengerId);
  if (!passenger || passenger.passengerType === 'INFT') {
    throw wrongField('passengerId', 'passengerId must name an adult or a child of the booking');
  }
  return passenger;
}
