import { actionTypes } from '../../store/actionTypes';
import { newest } from '../../store/watch';
import { getBestPrices } from './bestPriceSaga';
import { bkFlightSearchValidation } from './searchFormSaga';

export function* bookingWatcher() {
  yield* newest(actionTypes.BK_FLIGHT_SEARCH_VALIDATION, bkFlightSearchValidation);
  yield* newest(actionTypes.BK_GET_BEST_PRICES, getBestPrices);
}
