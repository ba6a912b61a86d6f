/*
 * Leads a tap on a notification to what its data asks for: check-in, an existing booking, an offer
 * in the flight search or, failing these, the list of messages. A tap first waits until the first
 * run is over, and it's dropped while the traveller pays. The two booking forms are opened, then
 * filled, and searched only when the message names a whole booking. An offer goes through the
 * store instead, where the search form picks it up.
 */
import { call, delay } from 'typed-redux-saga';
import { bkCancelReservation } from '../../booking/search/cancelReservationSaga';
import { readWish } from '../../booking/search/readWish';
import { push } from '../../platform/push';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { appConstants } from '../../store/appConstants';
import { navigationRef } from '../../store/navigationRef';
import { put } from '../../store/put';
import { reportedAs } from '../../store/reportedAs';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import {
  currentScreen,
  isFirstRun,
  isPaying,
  openFlightSearch,
  openFlightSearchAbove,
  openFlow,
} from '../flows/deepNavigation';
import { bookingsInProgress } from '../flows/flowsBeneath';
import { isErrandOpen } from '../flows/openScreens';
import { openSearchForm, withBooking } from './bookingSearchForm';
import type { DeepLinkParams } from './sharedLink';

const { BOOKING, CHECKIN, MANAGE_BOOKING } = appConstants.DEEP_LINK_ACTION_TYPES;

/** Opens what a message is about. */
export const handleNotificationTap = reportedAs(
  'Notifications/User Tap Action',
  function* ({ payload }: Pick<AppAction<'FB_HANDLE_NOTIFICATION_USER_INTERACTION'>, 'payload'>) {
    const { notificationEvent } = payload;
    if (!notificationEvent) return;
    const { actionType, tripType, depPort, arrPort, depDate, arrDate, ...data } = notificationEvent.data ?? {};
    const screen = yield* screenAfterFirstRun();
    // Comes before the check for a payment, so it's also called for a tap that is then dropped.
    yield* call(push.followed);
    if (isPaying(screen)) return;
    // Both are needed for a search. A code alone, such as 'AB12CD', only fills the form.
    const namesBooking = Boolean(data.pnr && data.surname);
    if (actionType === CHECKIN) {
      yield* openSearchForm(actionTypes.CI_RESET, () => openFlow({ screen: screenRoutes.CHECKIN_SCREEN }));
      // Read only now, since opening the form resets it. A model taken earlier would bring old
      // entries back.
      const { validationModel } = yield* slice('checkin');
      yield* put({
        type: actionTypes.CI_SET_PNR_SEARCH_MODAL,
        payload: withBooking(validationModel, data.pnr, data.surname),
      });
      if (namesBooking) yield* put({ type: actionTypes.CI_CALL_CHECKIN, payload: { navigation: navigationRef } });
    } else if (actionType === MANAGE_BOOKING) {
      yield* openSearchForm(actionTypes.MBK_RESET_SEARCH_VALUES, () =>
        openFlow({ screen: screenRoutes.MANAGE_BOOKING_SEARCH }),
      );
      const { mbkValidationModel } = yield* slice('manageBooking');
      yield* put({
        type: actionTypes.MBK_SET_VALIDATION,
        payload: withBooking(mbkValidationModel, data.pnr, data.surname),
      });
      if (namesBooking) yield* put({ type: actionTypes.MBK_RETRIEVE_BOOKING, payload: navigationRef });
    } else if (actionType === BOOKING) {
      yield* openOffer({
        targetflow: BOOKING,
        firstparam: tripType,
        secondparam: depPort,
        thirdparam: arrPort,
        fourthparam: depDate,
        fifthparam: arrDate,
      });
    } else if (screen !== screenRoutes.NOTIFICATION_SCREEN) {
      // Opens the navigator around the list, while the condition asks for the list itself: where
      // it shows already, nothing is stacked on it.
      yield* openFlow({ screen: screenRoutes.NOTIFICATION_SCREEN_NAVIGATION });
    }
  },
);

function* screenAfterFirstRun() {
  // Looks again every 200 ms, without a limit. The screen returned is the one after the wait, so
  // the checks for payment and for the list don't rest on an old one.
  while (true) {
    const screen = yield* currentScreen();
    if (!isFirstRun()) return screen;
    yield* delay(200);
  }
}

/**
 * Opens the search form, which takes the offer when it shows: above all that's open. One that's over opens nothing there,
 * and the empty form from the home screen.
 */
function* openOffer(offer: DeepLinkParams) {
  // Either an open errand or a booking in progress is enough. The bookings are looked up only if
  // there's no errand.
  const isAbove = isErrandOpen() || (yield* bookingsInProgress()).length > 0;
  if (isAbove && !readWish(offer, (yield* slice('initial')).portMatrix)) return;
  // Nothing of an earlier search stays in the form
  if (!isAbove) yield* bkCancelReservation();
  // Has to be in the store before the form opens, because the form takes the offer when it shows.
  yield* put({ type: actionTypes.FB_SET_DEEP_LINK_PARAMS, payload: offer });
  if (isAbove) yield* openFlightSearchAbove();
  else yield* call(openFlightSearch);
}
