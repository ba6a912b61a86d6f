import { call, spawn } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import type { Navigation } from '../../app/navigationRef';
import { setModalVisibility } from '../../app/setModalVisibility';
import { apiService } from '../../gateway/apiService';
import { actionTypes } from '../../store/actionTypes';
import { callContext } from '../../store/callContext';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { translate } from '../../texts/localization';

type Leave = { payload?: { navigation?: Pick<Navigation, 'popToTop'>; hidePrevModal?: boolean } };

/**
 * Gives up the booking in progress, so that a new search starts from nothing. A screen that it's called from waits, and
 * closes its flow. A form that begins anew doesn't: the airline hears of it beside.
 */
export const bkCancelReservation = contained(function* ({ payload = {} }: Leave = {}) {
  const { navigation, hidePrevModal } = payload;
  const booking = yield* bookingInProgress();
  if (!navigation && !hidePrevModal) {
    yield* resetBooking();
    yield* spawn(release, booking);
    return;
  }
  if (hidePrevModal) yield* setModalVisibility(false, 'BOOKING_END_MODAL');
  yield* setModalVisibility(true, 'MAIN');
  yield* release(booking);
  yield* resetBooking();
  yield* setModalVisibility(false, 'MAIN');
  navigation?.popToTop();
});

/** All that it takes to give it up once the slices are empty */
function* bookingInProgress() {
  const { bookingId } = yield* slice('passenger');
  const payment = yield* slice('payment');
  const isPaying = Boolean(payment.payReferenceId) && payment.bookingId === bookingId;
  return {
    ...(yield* callContext()),
    bookingId,
    payment: isPaying ? { reference: payment.payReferenceId, conversation: payment.x_conversation_token } : undefined,
  };
}

type BookingInProgress = ReturnType<typeof bookingInProgress> extends Generator<unknown, infer Found> ? Found : never;

/** The airline frees the seats. Where it can't be asked, they come free when the time to pay is over. */
const release = contained(function* (booking: BookingInProgress) {
  const { key, conversationToken, memberToken, language, currency, bookingId, payment } = booking;
  if (!conversationToken) return;
  if (payment) {
    // Somebody who has left the payment's page may have paid. Without an answer, the booking stays.
    const body = { referenceId: payment.reference };
    const { status } = yield* call(
      apiService.retrievePaymentResult,
      key,
      body,
      currency,
      language,
      payment.conversation,
      memberToken,
    );
    if (status === 'APPROVED') {
      yield* put(showHideMainInfoModal(`${translate('payment_result_success_text')} ${bookingId}`, true, 'success'));
      return;
    }
  }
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
