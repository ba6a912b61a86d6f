import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { contained } from '../../store/contained';
import { orAsGuest } from '../../store/orAsGuest';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { newest } from '../../store/watch';
import { isPaidAlready } from '../../trip/payment/openedPayments';
import { airlineTotal } from '../../trip/prices/airlineTotal';
import { payBooking } from '../payBooking';
import { priceFoundBooking, readFoundBooking } from '../search/foundBooking';

/** The payment of a booking that was held */
export function* purchaseWatcher() {
  yield* newest(actionTypes.MBK_PURCHASE_RESERVATION, purchaseReservation);
  // The result says already that it's paid. Whoever is told that this failed would think that the payment had.
  yield* newest(actionTypes.MBK_PURCHASE_RESERVATION_RETRIEVE, contained(readPurchase));
}

/** Who left the payment's page may have paid all the same: the airline says what is still owed, and nobody pays twice. */
const purchaseReservation = underLoader(function* ({ payload: nav }: AppAction<'MBK_PURCHASE_RESERVATION'>) {
  const { retrieveData } = yield* slice('manageBooking');
  const booking = yield* orAsGuest(priceFoundBooking)();
  yield* put({ type: actionTypes.MBK_SET_PURCHASE_RESERVATION_RETRIEVE_RESPONSE, payload: booking });
  const isPaid = booking.needPayment === false ? retrieveData.needPayment !== false : yield* isPaidAlready(booking);
  if (isPaid) {
    nav.navigate('PurchaseReservationNavigation', { screen: 'PurchaseReservationResultScreen' });
    return;
  }
  const { selectedCurrency: currency } = yield* slice('payment');
  const owed = { value: airlineTotal(booking), currency };
  // What the services know may be older, and is noted as what is paid
  if ((yield* slice('ssr')).bookingId === booking.bookingId)
    yield* put({ type: actionTypes.SSR_SET_SPECIAL_REQUESTS, payload: booking.specialRequests ?? {} });
  yield* payBooking(booking.bookingId, owed, { nav, flow: 'mbkPurchaseReservation' });
});

/** The booking as it is now, also for the result */
function* readPurchase() {
  const booking = yield* readFoundBooking();
  yield* put({ type: actionTypes.MBK_SET_PURCHASE_RESERVATION_RETRIEVE_RESPONSE, payload: booking });
  return booking;
}
