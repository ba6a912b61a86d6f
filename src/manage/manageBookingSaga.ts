import { all, call } from 'typed-redux-saga';
import { actionTypes } from '../store/actionTypes';
import { newest } from '../store/watch';
import { bundleWatcher } from './bundle/manageBundleSaga';
import { cancelWatcher } from './cancel/cancelBookingSaga';
import { changeWatcher } from './change/flightChangeSaga';
import { contactWatcher } from './contact/modifyContactSaga';
import { purchaseWatcher } from './purchase/purchaseSaga';
import {
  editSearchForm,
  forgetEndedBooking,
  goToCheckin,
  mbkRetrieveBooking,
  openDetails,
  openFromServices,
  resetSearchForm,
} from './search/retrieveBookingSaga';
import { servicesWatcher } from './services/addServicesSaga';

/** Each errand with a booking has a folder, and a watcher there. */
export function* manageBookingWatcher() {
  yield* newest(actionTypes.MBK_RETRIEVE_BOOKING, mbkRetrieveBooking);
  yield* newest(actionTypes.MBK_VALUE_CHAGED, editSearchForm);
  yield* newest(actionTypes.MBK_RESET_SEARCH_VALUES, resetSearchForm);
  yield* newest(actionTypes.MBK_TO_CHECKIN, goToCheckin);
  yield* newest(actionTypes.MBK_SERVICE_PLUS_CHECK_AND_NAVIGATE, openFromServices);
  yield* newest(actionTypes.MBK_RESERVATION_DETAILS, openDetails);
  yield* newest(actionTypes.ERROR_HANDLE, forgetEndedBooking);
  yield* all([
    call(changeWatcher),
    call(cancelWatcher),
    call(contactWatcher),
    call(servicesWatcher),
    call(bundleWatcher),
    call(purchaseWatcher),
  ]);
}
