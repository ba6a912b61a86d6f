/*
 * Puts the price of a booking into the store: its rows, its total and then its currency.
 */
import type { BookingPrice } from '../../gateway/bookingParts';
import { actionTypes } from '../../store/actionTypes';
import { put } from '../../store/put';
import { useBookingCurrency } from '../payment/useBookingCurrency';
import { airlineTotal } from './airlineTotal';
import { generatePriceDetailDataForSimpleDisplay } from './bookingPrices';

/** What the booking still costs, in its own currency, and for what */
export function* showPrice(booking: BookingPrice) {
  // This throws when the total isn't named, so it comes before the first put: the price in the
  // store then stays whole.
  const totalAmount = airlineTotal(booking);
  // Without items each fare row is 0, in line with a total of 0.
  const prices = generatePriceDetailDataForSimpleDisplay(booking.needPayment === false ? [] : booking.priceDetails);
  yield* put({ type: actionTypes.PAY_SET_PRICE_DETAIL_MODAL_DATA_FOR_SIMPLE_DISPLAY, payload: prices });
  yield* put({ type: actionTypes.PAY_SET_TOTAL_AMOUNT, payload: totalAmount });
  yield* useBookingCurrency(booking);
}
