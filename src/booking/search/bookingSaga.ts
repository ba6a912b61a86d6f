import { actionTypes } from '../../store/actionTypes';
import { newest } from '../../store/watch';
import { bkFlightSearchValidation } from './searchFormSaga';

export function* bookingWatcher() {
  yield* newest(actionTypes.BK_FLIGHT_SEARCH_VALIDATION, bkFlightSearchValidation);
}
