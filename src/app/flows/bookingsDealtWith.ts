import equal from 'fast-deep-equal';
import { setContactPerson } from '../../manage/contact/bookedContact';
import type { RootState } from '../../store/rootReducer';

/**
 * The references, in capitals, of bookings that may have changed in a flow which has closed. Those beneath it may hold
 * them, too.
 */
export const bookingsDealtWith = new Set<string>();

export const wasDealtWith = (reference: string): boolean =>
  Boolean(reference) && bookingsDealtWith.has(reference.toUpperCase());

/** Notes what a flow that closes has dealt with. Who only looked at a booking has changed nothing. */
export function noteBookings({ manageBooking, checkin, ssr, payment }: RootState): void {
  const { retrieveData, changeFlightAmount, contactPerson } = manageBooking;
  const isAsFound =
    retrieveData.flights &&
    changeFlightAmount.value === undefined &&
    equal(contactPerson, setContactPerson(retrieveData.contacts?.[0]));
  const references = [checkin.bookingId, ssr.bookingId, payment.bookingId, isAsFound ? '' : manageBooking.bookingId];
  for (const reference of references) if (reference) bookingsDealtWith.add(reference.toUpperCase());
}
