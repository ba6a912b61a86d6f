/*
 * Registers a device for the messages of a booking. The access token is checked before the booking
 * is looked up, and `pnrIsn` is matched with the pushReference, while the phone keeps the
 * booking's reference.
 */
import { settings } from '../../src/platform/settings.ts';
import type { Visit } from '../desk/Call.ts';
import { notForUs, notFound } from '../desk/Refusal.ts';
import { filled, oneOf, record } from '../desk/shapes.ts';

/** A phone that gets a booking's messages */
export type Phone = { booking: string; deviceToken: string; language: string };

const phoneBody = record({ accessToken: filled, pnrIsn: filled, deviceToken: filled, language: oneOf('en', 'fr') });

export function registerPhone({ airline: { bookings, phones }, read }: Visit) {
  const { accessToken, pnrIsn, deviceToken, language } = read(phoneBody);
  if (accessToken !== settings.keys.customerManagement) throw notForUs(401, 'ERR010', 'accessToken is wrong');
  const booking = [...bookings.values()].find(({ pushReference }) => pushReference === pnrIsn);
  if (!booking) throw notFound(pnrIsn);
  // The same device registering again for a booking replaces its entry, language included.
  phones.set(`${pnrIsn} ${deviceToken}`, { booking: booking.reference, deviceToken, language });
  return {};
}
