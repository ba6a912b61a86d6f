import { call } from 'typed-redux-saga';
import { setModalVisibility } from '../../app/setModalVisibility';
import { apiService } from '../../gateway/apiService';
import type { Purpose } from '../../gateway/availabilityRecords';
import type { BookingAnswer } from '../../gateway/bookingParts';
import { isRecord } from '../../platform/storage';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import type { Navigation } from '../../store/navigationRef';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { newest } from '../../store/watch';

/** Gives a booking up, for all who travel on it */
export function* cancelWatcher() {
  yield* newest(actionTypes.MBK_CANCEL_RESERVATION, cancelReservation);
}

function* cancelReservation({ payload: { type, nav } }: AppAction<'MBK_CANCEL_RESERVATION'>) {
  if (type === 'calculate') {
    yield* quoteCancellation(nav);
  } else {
    yield* setModalVisibility(false, 'MBK_CANCEL_RESERVATION_POPUP');
    yield* cancelBooking(nav);
  }
}

const quoteCancellation = underLoader(function* (nav: Navigation) {
  const quote = yield* askToCancel('CALCULATE');
  // Nothing on the screen depends on it: an empty answer will do
  const payload = isRecord<Partial<BookingAnswer<'cancelBooking'>>>(quote) ? quote : {};
  yield* put({ type: actionTypes.MBK_SET_CANCEL_RESERVATION_DATA, payload });
  nav.navigate(screenRoutes.CANCEL_RESERVATION_NAVIGATION);
});

/** Asked once more, the airline agrees: whoever missed the answer presses again. */
const cancelBooking = underLoader(function* (nav: Navigation) {
  yield* askToCancel('PERSIST');
  const { pnrReferenceId } = yield* slice('manageBooking');
  yield* put({ type: actionTypes.FB_SEND_FCM_TOKEN, payload: pnrReferenceId });
  nav.navigate(screenRoutes.CANCEL_RESERVATION_RESULT_SCREEN);
  // There's nothing left to change. The result has flights of its own.
  yield* put({ type: actionTypes.MBK_SET_RETRIEVE_RESPONSE, payload: {} });
});

function* askToCancel(purpose: Purpose) {
  const { key, conversationToken, memberToken, language } = yield* callContext('manageBooking');
  return yield* call(apiService.cancelBooking, key, conversationToken, { purpose }, memberToken, language);
}
