import { actionTypes } from '../../store/actionTypes';
import { newest } from '../../store/watch';
import { getBestPrices } from './bestPriceSaga';
import { bkCancelReservation } from './cancelReservationSaga';
import { bkFlightSearchValidation } from './searchFormSaga';

export function* bookingWatcher() {
  yield* newest(actionTypes.BK_FLIGHT_SEARCH_VALIDATION, bkFlightSearchValidation);
  yield* newest(actionTypes.BK_GET_BEST_PRICES, getBestPrices);
  yield* newest(actionTypes.BK_CANCEL_RESERVATION, bkCancelReservation);
}
