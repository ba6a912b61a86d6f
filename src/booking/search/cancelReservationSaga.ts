import { call, spawn } from 'typed-redux-saga';
import { wasDealtWith } from '../../app/flows/bookingsDealtWith';
import { flowsBeneath } from '../../app/flows/flowsBeneath';
import { showHideMainInfoModal } from '../../app/initialActions';
import { setModalVisibility } from '../../app/setModalVisibility';
import { apiService } from '../../gateway/apiService';
import type { ConversationToken } from '../../gateway/callArguments';
import { actionTypes } from '../../store/actionTypes';
import { callContext } from '../../store/callContext';
import { contained } from '../../store/contained';
import { isFlowShown } from '../../store/flow';
import { closeFlowAbove, type Navigation } from '../../store/navigationRef';
import { orAsGuest } from '../../store/orAsGuest';
import { put } from '../../store/put';
import type { RootState } from '../../store/rootReducer';
import { select } from '../../store/select';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { translate } from '../../texts/localization';
import { outcomeOf, paymentsFor } from '../../trip/payment/openedPayments';

type Leave = { payload?: { navigation?: Pick<Navigation, 'popToTop'>; hidePrevModal?: boolean } };

/**
 * Gives up the booking in progress, so that a new search starts from nothing. A screen that it's called from waits, and
 * ends the errand. A form that begins anew doesn't: the airline hears of it beside.
 */
export const bkCancelReservation = contained(function* ({ payload = {} }: Leave = {}) {
  const { navigation, hidePrevModal } = payload;
  const given = yield* select((state) => state);
  // Asked now: a flow that closes with this press counts as dealt with, too
  const isKept = mayBePaidAbove(given);
  if (!navigation && !hidePrevModal) {
    yield* resetBooking();
    if (!isKept) yield* spawn(release, given);
    return;
  }
  if (hidePrevModal) yield* setModalVisibility(false, 'BOOKING_END_MODAL');
  const isShown = yield* underLoader(function* () {
    if (!isKept) yield* release(given);
    yield* resetBooking();
    // It may have closed above another booking
    return yield* isFlowShown();
  })();
  // In a flow above others, the top would be the lowest of them
  if (isShown && navigation && !closeFlowAbove()) navigation.popToTop();
});

/** With the booking in progress, also those that wait beneath it: who follows a link comes back to none of them. */
export function* cancelAllReservations() {
  for (const { held } of flowsBeneath.values()) if (held && !mayBePaidAbove(held)) yield* spawn(release, held);
  yield* bkCancelReservation();
}

/** Such a booking stays, also where it couldn't be read again. */
const mayBePaidAbove = ({ passenger }: RootState): boolean => wasDealtWith(passenger.bookingId);

/**
 * The airline frees the seats, unless it knows of a payment: who has left the payment's page may have paid. Where it
 * can't be asked, the booking stays, and the seats come free when the time to pay is over.
 */
const release = contained(function* ({ booking, payment }: RootState) {
  const { x_conversation_token: conversationToken } = booking;
  const payments = paymentsFor('booking', payment);
  if (!conversationToken) return;
  const outcome = yield* outcomeOf(payments);
  if (outcome === 'unknown') return;
  if (outcome === 'paid') {
    const reference = `${translate('payment_result_success_pnr_code')} ${payments[0].bookingId}`;
    yield* put(showHideMainInfoModal(`${translate('payment_result_success_text')} ${reference}`, true, 'success'));
    return;
  }
  yield* cancelBooking(conversationToken);
});

export const cancelBooking = orAsGuest(function* (conversationToken: ConversationToken) {
  const { key, memberToken, language, currency } = yield* callContext();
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
