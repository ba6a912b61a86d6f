/*
 * Connects the actions of the passenger and contact forms to the sagas that answer them. One run
 * of the watcher registers them in turn, so each registration has to return before the next is
 * made. Sending and confirming use `first`, the others `newest`.
 */
import { actionTypes } from '../../store/actionTypes';
import { first, newest } from '../../store/watch';
import { chooseContactPerson } from '../contact/contactFormSaga';
import {
  checkPassengers,
  continueAfterAssistance,
  getFreeServices,
  initializeServices,
  sendPassengers,
} from '../contact/sendPassengersSaga';
import { changeField, confirmPassenger, leavePassenger, openPassenger, stepBack } from './passengerFormSaga';
import { chooseStoredPassenger, removeStoredPassenger, storePassengers } from './storedPassengersSaga';

export function* passValueChangedWatcher() {
  yield* newest(actionTypes.PASS_INFO_CHANGED, changeField);
  yield* newest(actionTypes.SET_CONTACT_PERSON_FROM_PASS, chooseContactPerson);
  // Sent twice, the same assistance would be booked twice
  yield* first(actionTypes.PASS_POST_PASSENGER_INFO, sendPassengers);
  yield* newest(actionTypes.PASS_CHECK_AND_NAVIGATE, checkPassengers);
  yield* newest(actionTypes.PASS_PRESSED, openPassenger);
  // `confirmPassenger` ends with a pause of 600 ms, which only keeps a second press out because of
  // `first`.
  yield* first(actionTypes.PASS_NEXT_SCREEN, confirmPassenger);
  yield* newest(actionTypes.PASS_RESET_INDEX, stepBack);
  // Closes the open form as well as marking the list; `confirmPassenger` also sends it once
  // `flowEnd` is set.
  yield* newest(actionTypes.PASS_UPDATE_ERROR_LIST, leavePassenger);
  yield* newest(actionTypes.INITIALIZE_SSR, initializeServices);
  yield* newest(actionTypes.PASS_DISABLED_MODAL_CONTINUE_PRESSED, continueAfterAssistance);
  yield* newest(actionTypes.PASS_GET_FREE_SSR, getFreeServices);
  yield* newest(actionTypes.PASS_UPDATE_STORE_PASSENGER_DATA, storePassengers);
  yield* newest(actionTypes.PASS_ON_STORED_PRESSED, chooseStoredPassenger);
  yield* newest(actionTypes.PASS_REMOVE_STORED_PASSENGER, removeStoredPassenger);
}
