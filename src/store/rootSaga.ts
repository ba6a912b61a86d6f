import { all, call } from 'typed-redux-saga';
import { firebaseWatcher } from '../app/firebaseSaga';
import { getInitialServicesWatcher } from '../app/initialSaga';
import { bookingWatcher } from '../booking/bookingSaga';
import { passValueChangedWatcher } from '../booking/passengers/passengerSaga';
import { callCheckinWatcher } from '../checkin/checkinSaga';
import { callApisWatcher } from '../checkin/documents/apisSaga';
import { pointsOfSaleWatcher } from '../flightinfo/offices/pointsOfSaleSaga';
import { flightStatusWatcher } from '../flightinfo/status/flightStatusSaga';
import { timetableWatcher } from '../flightinfo/timetable/timetableSaga';
import { cmWatcher } from '../loyalty/cmSaga';
import { loyaltyWatcher } from '../loyalty/loyaltySaga';
import { manageBookingWatcher } from '../manage/manageBookingSaga';
import { baggageWatcher } from '../services/baggage/baggageSaga';
import { callSsrWatcher } from '../services/flow/ssrSaga';
import {
  callCateringWatcher,
  callPetServiceWatcher,
  callSpeqServiceWatcher,
  callVipServiceWatcher,
} from '../services/items/itemSaga';
import { seatMapWatcher } from '../services/seats/seatMapSaga';
import { dateSagaWatcher } from '../trip/dates/dateSaga';
import { callPaymentWatcher } from '../trip/payment/paymentSaga';
import { portWatcher } from '../trip/ports/portSaga';
import { callSummaryWatcher } from '../trip/prices/summarySaga';
import { callErrorWatcher } from './errorSaga';

const watchers = [
  bookingWatcher,
  manageBookingWatcher,
  callCheckinWatcher,
  callApisWatcher,
  callSsrWatcher,
  passValueChangedWatcher,
  loyaltyWatcher,
  seatMapWatcher,
  callPaymentWatcher,
  portWatcher,
  callSummaryWatcher,
  callCateringWatcher,
  getInitialServicesWatcher,
  callVipServiceWatcher,
  cmWatcher,
  baggageWatcher,
  callErrorWatcher,
  callSpeqServiceWatcher,
  callPetServiceWatcher,
  flightStatusWatcher,
  pointsOfSaleWatcher,
  timetableWatcher,
  dateSagaWatcher,
  firebaseWatcher,
];

/** Starts every feature's watcher; they listen for as long as the process lives. */
export function* rootSaga() {
  yield* all(watchers.map((watcher) => call(watcher)));
}
