/*
 * Ties the booking's action types to the workflows that answer them. `bookingWatcher` goes down
 * its list and sets up one watcher after another, so each line has to hand control back for the
 * next to be reached. The workflows themselves lie with the step of the booking they serve. Some
 * share their name with an action creator in `bookingActions`; those imported here are the
 * generators.
 */
import { fork } from 'typed-redux-saga';
import { actionTypes } from '../store/actionTypes';
import { first, newest } from '../store/watch';
import { bkFlightSearchValidation } from '../trip/ports/searchValidation';
import { changeCalendarMonth, openCalendarView, selectCalendarDay } from './choice/calendarViewSaga';
import {
  closeBundleScreen,
  getExtraCharges,
  handleSelectScreenBackPress,
  handleSelectScreenContinue,
  selectBundle,
  selectFlight,
  showNextFlightSelectionScreen,
} from './choice/selectFlightSaga';
import { createReservation } from './passengers/createReservationSaga';
import { goToPreInfoScreen } from './review/preInformationSaga';
import { bestPriceWatcher, searchFromBestPrice } from './search/bestPriceSaga';
import { bkCancelReservation } from './search/cancelReservationSaga';
import { populateFromDeepLink } from './search/linkPrefillSaga';
import { resetAvailProps, searchFlights } from './search/searchFlightsSaga';
import { bkModifyPassengerCounts, setBookingDate, switchTripType } from './search/searchFormSaga';

/**
 * Each line watches a type of its own, so their order doesn't matter.
 */
export function* bookingWatcher() {
  yield* newest(actionTypes.BK_FLIGHT_SEARCH_VALIDATION, bkFlightSearchValidation);
  yield* newest(actionTypes.BK_FLIGHT_SEARCH, searchFlights);
  yield* newest(actionTypes.BK_BUNDLE_SELECTED, selectBundle);
  // A booking that is being made is neither made twice nor given up half-way
  yield* first(actionTypes.BK_RESERVATION_BOOKING_CREATE, createReservation);
  yield* newest(actionTypes.BK_FLIGHT_SELECTED, selectFlight);
  yield* newest(actionTypes.BK_EXTRA_CHARGES, getExtraCharges);
  yield* newest(actionTypes.BK_SWITCH_TRIP_TYPE, switchTripType);
  yield* newest(actionTypes.BK_RESET_AVAIL_PROPS, resetAvailProps);
  yield* newest(actionTypes.BK_SET_DATE, setBookingDate);
  yield* newest(actionTypes.BK_MODIFY_PASSENGER_COUNTS, bkModifyPassengerCounts);
  yield* newest(actionTypes.BK_SHOW_NEXT_FLIGHT_SELECTION_SCREEN, showNextFlightSelectionScreen);
  yield* newest(actionTypes.BK_HANDLE_BACK_PRESS_FOR_SELECT_SCREEN, handleSelectScreenBackPress);
  yield* newest(actionTypes.BK_HANDLE_CONTINUE_BUTTON_FOR_SELECT_SCREEN, handleSelectScreenContinue);
  yield* newest(actionTypes.BK_CANCEL_RESERVATION, bkCancelReservation);
  yield* newest(actionTypes.BK_HANDLE_BUNDLE_SCREEN_CLOSE, closeBundleScreen);
  yield* newest(actionTypes.BK_GO_TO_PRE_INFO_SCREEN, goToPreInfoScreen);
  yield* newest(actionTypes.BK_NAVIGATE_CALENDAR_VIEW, openCalendarView);
  yield* newest(actionTypes.BK_CALENDAR_VIEW_CHANGE_MONTH, changeCalendarMonth);
  yield* newest(actionTypes.BK_CALENDAR_VIEW_SELECT_DATE, selectCalendarDay);
  yield* newest(actionTypes.BK_POPULATE_PROPS_FROM_DEEP_LINKING, populateFromDeepLink);
  // Itself a watcher, so it's forked: run in place with `yield*`, it would keep the line beneath
  // from being reached until it ended. The fork is attached, so an error that escapes it also ends
  // `bookingWatcher`.
  yield* fork(bestPriceWatcher);
  yield* newest(actionTypes.BK_HANDLE_BEST_PRICE_SELECTED, searchFromBestPrice);
}
