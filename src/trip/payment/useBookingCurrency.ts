import type { BookingRecord } from '../../gateway/bookingRecord';
import { actionTypes } from '../../store/actionTypes';
import { put } from '../../store/put';

/** Whatever was searched for meanwhile: the booking is changed and paid in its own currency. */
export function* useBookingCurrency({ priceOverview }: Partial<BookingRecord>) {
  const currency = priceOverview?.totalAmount?.[0]?.currency;
  if (currency && typeof currency === 'string')
    yield* put({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: currency });
}
