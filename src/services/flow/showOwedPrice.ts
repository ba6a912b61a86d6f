import type { BookingRecord } from '../../gateway/bookingRecord';
import { actionTypes } from '../../store/actionTypes';
import { put } from '../../store/put';
import {
  generatePriceDetailDataForSimpleDisplay,
  generatePriceDetailDataWithSpecialRequest,
} from '../../trip/prices/bookingPrices';

/** What this booking owes as its services open, whatever was priced before it */
export function* showOwedPrice(booking: Partial<BookingRecord>) {
  const { priceDetails = [], needPayment, specialRequests } = booking;
  const found = generatePriceDetailDataForSimpleDisplay(needPayment === false ? [] : priceDetails);
  const { newPriceBody, totalAmount } = generatePriceDetailDataWithSpecialRequest(found, specialRequests);
  yield* put({ type: actionTypes.PAY_SET_PRICE_DETAIL_MODAL_DATA_FOR_SIMPLE_DISPLAY, payload: newPriceBody });
  yield* put({ type: actionTypes.PAY_SET_TOTAL_AMOUNT, payload: totalAmount });
}
