import { actionChannel, call, delay, race, take } from 'typed-redux-saga';
import { type ActionType, actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { put } from '../../store/put';
import { reportedAs } from '../../store/reportedAs';
import { slice } from '../../store/slice';
import type { ValidationField } from '../../ui/fields/validationUtils';
import { appConstants } from '../appConstants';
import { navigationRef } from '../navigationRef';
import { screenRoutes } from '../screenRoutes';
import { currentScreen, isPaying, openFlightSearch, openFlow } from './deepNavigation';

const { BOOKING, CHECKIN, MANAGE_BOOKING } = appConstants.DEEP_LINK_ACTION_TYPES;

/** Opens what a message is about. */
export const handleNotificationTap = reportedAs(
  'Notifications/User Tap Action',
  function* ({ payload }: Pick<AppAction<'FB_HANDLE_NOTIFICATION_USER_INTERACTION'>, 'payload'>) {
    const { notificationEvent } = payload;
    if (!notificationEvent) return;
    const { actionType, tripType, depPort, arrPort, depDate, arrDate, ...data } = notificationEvent.data ?? {};
    const screen = yield* currentScreen();
    const namesBooking = Boolean(data.pnr && data.surname);
    if (actionType === CHECKIN) {
      yield* openSearch(screenRoutes.CHECKIN_SCREEN, actionTypes.CI_RESET);
      const { validationModel } = yield* slice('checkin');
      yield* put({ type: actionTypes.CI_SET_PNR_SEARCH_MODAL, payload: filled(validationModel, data) });
      if (namesBooking) yield* put({ type: actionTypes.CI_CALL_CHECKIN, payload: { navigation: navigationRef } });
    } else if (actionType === MANAGE_BOOKING) {
      yield* openSearch(screenRoutes.MANAGE_BOOKING_SEARCH, actionTypes.MBK_RESET_SEARCH_VALUES);
      const { mbkValidationModel } = yield* slice('manageBooking');
      yield* put({ type: actionTypes.MBK_SET_VALIDATION, payload: filled(mbkValidationModel, data) });
      if (namesBooking) yield* put({ type: actionTypes.MBK_RETRIEVE_BOOKING, payload: navigationRef });
    } else if (actionType === BOOKING) {
      if (isPaying(screen)) return;
      // The form takes them when it shows
      const payload = {
        targetflow: BOOKING,
        firstparam: tripType,
        secondparam: depPort,
        thirdparam: arrPort,
        fourthparam: depDate,
        fifthparam: arrDate,
      };
      yield* put({ type: actionTypes.FB_SET_DEEP_LINK_PARAMS, payload });
      yield* call(openFlightSearch);
    } else if (screen !== screenRoutes.NOTIFICATION_SCREEN) {
      yield* call(openFlow, screenRoutes.NOTIFICATION_SCREEN_NAVIGATION);
    }
  },
);

/** Opens a form that finds bookings, and waits until it has emptied itself, as it does whenever it shows. */
function* openSearch(screen: 'Checkin' | 'ManageBookingSearch', reset: ActionType) {
  const resets = yield* actionChannel(reset);
  yield* call(openFlow, screen);
  yield* race([take(resets), delay(3000)]);
  resets.close();
}

type Form = Record<'bookingId' | 'name' | 'surname', ValidationField>;

const filled = (form: Form, { pnr = '', surname = '' }: Record<string, string>): Form => ({
  ...form,
  bookingId: { ...form.bookingId, value: pnr },
  surname: { ...form.surname, value: surname },
});
