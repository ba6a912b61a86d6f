import { actionTypes } from '../../store/actionTypes';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { isSearchComplete } from './searchForm';

/** Lets the traveller search once the form is complete. */
export function* bkFlightSearchValidation() {
  const payload = isSearchComplete(yield* slice('booking'), yield* slice('port'));
  yield* put({ type: actionTypes.BK_SEARCH_VALIDATED, payload });
}

export function* switchTripType() {}

export function* bkModifyPassengerCounts() {}

export function* setBookingDate() {}
