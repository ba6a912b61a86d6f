import { call } from 'typed-redux-saga';
import type { Navigation } from '../../app/navigationRef';
import { setModalVisibility } from '../../app/setModalVisibility';
import { apiService } from '../../gateway/apiService';
import { actionTypes } from '../../store/actionTypes';
import { callContext } from '../../store/callContext';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { slice } from '../../store/slice';

type Leave = { payload?: { navigation?: Pick<Navigation, 'popToTop'>; hidePrevModal?: boolean } };

/**
 * Gives up the booking in progress, so that a new search starts from nothing. A screen that it's called from waits, and
 * closes its flow.
 */
export const bkCancelReservation = contained(function* ({ payload = {} }: Leave = {}) {
  const { navigation, hidePrevModal } = payload;
  const isOnScreen = Boolean(navigation || hidePrevModal);
  if (hidePrevModal) yield* setModalVisibility(false, 'BOOKING_END_MODAL');
  if (isOnScreen) yield* setModalVisibility(true, 'MAIN');

  yield* releaseBooking();
  yield* resetBooking();

  if (isOnScreen) yield* setModalVisibility(false, 'MAIN');
  navigation?.popToTop();
});

/** The airline frees the seats. Where it can't be asked, they come free when the time to pay is over. */
const releaseBooking = contained(function* () {
  const { key, conversationToken, memberToken, language, currency } = yield* callContext();
  if (!conversationToken) return;
  const body = { purpose: 'PERSIST' as const };
  yield* call(apiService.cancelBooking, key, conversationToken, body, memberToken, language, currency);
});

function* resetBooking() {
  const { selectedCurrency } = yield* slice('payment');
  yield* put({ type: actionTypes.BK_RESET_BOOKING_REDUCER });
  yield* put({ type: actionTypes.SET_ARR_PORT_LIST, payload: [] });
  yield* put({ type: actionTypes.PAY_SET_DISPLAY_TYPE, payload: 'detailed' });
  yield* put({ type: actionTypes.BK_SET_FLIGHT_SELECTION_INDEX, payload: [] });
  yield* put({ type: actionTypes.PASS_RESET_PASSENGER_PROPS });
  yield* put({ type: actionTypes.SUM_RESET_SUMMARY_PROPS });
  yield* put({ type: actionTypes.PAY_RESET_PAYMENT_PROPS, payload: selectedCurrency });
  yield* put({ type: actionTypes.SET_DATE_PICKER_VISIBILITY, payload: false });
  yield* put({ type: actionTypes.BK_FLIGHT_SEARCH_VALIDATION });
}
