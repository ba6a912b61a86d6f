import type { BookingRecord } from '../../gateway/bookingRecord';

/**
 * What the airline wants for a fare, or still wants for a booking. An amount that it doesn't name isn't 0: nobody pays
 * before it's asked again.
 */
export function airlineTotal({ needPayment, priceOverview }: Pick<BookingRecord, 'needPayment' | 'priceOverview'>) {
  if (needPayment === false) return 0;
  const value = priceOverview?.totalAmount?.[0]?.value;
  if (typeof value !== 'number') throw new Error('There is no telling what is to be paid');
  return value;
}
