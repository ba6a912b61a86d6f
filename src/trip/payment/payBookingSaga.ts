import { call } from 'typed-redux-saga';
import type { Navigation } from '../../app/navigationRef';
import { setModalVisibility } from '../../app/setModalVisibility';
import { apiService } from '../../gateway/apiService';
import { actionTypes } from '../../store/actionTypes';
import { callContext } from '../../store/callContext';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { translate } from '../../texts/localization';
import { priceAgain } from '../travellers/summarySaga';
import { generateInitializePaymentBody } from './generateInitializePaymentBody';
import { isApproved, isKnownAsApproved, openedPayments } from './openedPayments';
import type { PaymentFlow } from './paymentActions';
import { openPaymentPage, resultScreenOf } from './paymentFlows';

type Payment = { payload: { nav: Navigation; flow: PaymentFlow } };

/** Opens the page on which the traveller pays what the booking costs now. */
export function* startPayment({ payload: { nav, flow } }: Payment) {
  yield* setModalVisibility(true, 'MAIN');
  if (flow === 'booking') {
    // Who left the page before it told how it ended may have paid. Nobody pays twice.
    if (yield* isKnownAsApproved(yield* openedPayments(flow))) {
      yield* leadOn(nav, flow);
      yield* setModalVisibility(false, 'MAIN');
      return;
    }
    yield* refreshPrice();
  }

  const url = yield* initializePayment(flow);
  yield* setModalVisibility(false, 'MAIN');
  openPaymentPage(nav, flow, { title: translate('header_payment_webview'), url, flow });
}

/** What the summary shows may be the price of a while ago, or another flow may have priced another booking since. */
function* refreshPrice() {
  const { isPriced, bookingId } = yield* slice('summary');
  const { bookingId: pricedId } = yield* slice('payment');
  if (!isPriced || pricedId !== bookingId) yield* priceAgain();
}

/** The address of the page on which the priced booking can be paid */
function* initializePayment(flow: PaymentFlow) {
  const { bookingId, totalAmount } = yield* slice('payment');
  if (!bookingId) throw new Error('There is no booking to pay');
  const { key, conversationToken, memberToken, language, currency } = yield* callContext('payment');
  const body = generateInitializePaymentBody(bookingId, totalAmount);
  const { referenceId, url } = yield* call(
    apiService.initializePayment,
    key,
    body,
    currency,
    language,
    conversationToken,
    memberToken,
  );
  yield* put({
    type: actionTypes.PAY_SET_INITIALIZE_PAYMENT_RESPONSE,
    payload: { payReferenceId: referenceId, payUrl: url, flow },
  });
  return url;
}

/** The payment has ended, one way or the other. Only the airline knows which. */
export function* readPaymentResult({ payload: { nav, flow } }: Payment) {
  yield* setModalVisibility(true, 'MAIN');
  const payments = yield* openedPayments(flow);
  // The page speaks of the last one. Those before may have gone through all the same.
  const isPaid = (yield* isApproved(payments.slice(0, 1))) || (yield* isKnownAsApproved(payments.slice(1)));
  if (isPaid) yield* leadOn(nav, flow);
  // The page may tell it twice, and has gone by then
  else if (nav.isFocused()) nav.pop();
  yield* setModalVisibility(false, 'MAIN');
}

/** To what an approved payment is for */
function* leadOn(nav: Navigation, flow: PaymentFlow) {
  if (flow === 'checkin') {
    yield* put({ type: actionTypes.CI_PERFORM_CHECKIN, payload: nav });
    return;
  }
  // Nothing that gives up a booking in progress reaches this one any more
  if (flow === 'booking') yield* put({ type: actionTypes.BK_SET_CONVERSATION_TOKEN, payload: 0 });
  const result = resultScreenOf(flow);
  if (result) nav.navigate(result, { title: translate('header_payment_result'), flow });
}

/** Reads the paid booking once more, and registers the phone for its messages. */
export function* retrievePnrForResult() {
  yield* setModalVisibility(true, 'MAIN');
  const { bookingId, passengerList } = yield* slice('summary');
  const { key, memberToken, language, currency } = yield* callContext();
  const body = { bookingId, surname: passengerList[0]?.surname?.toUpperCase(), recalculate: false };
  const { data } = yield* call(apiService.getBookingByPnrAndSurname, key, body, memberToken, currency, language);
  yield* put({ type: actionTypes.FB_SEND_FCM_TOKEN, payload: data.pnrReferenceId });
  yield* put({ type: actionTypes.PAY_SET_RETRIEVE_FOR_PAYMENT_RESULT, payload: data });
  const { flights: retrieveFlight, passengers: retrievePassengers, bookingId: retrievePNR } = data;
  yield* put({
    type: actionTypes.PAY_SET_FLIGHT_FROM_RETRIEVE,
    payload: { retrieveFlight, retrievePassengers, retrievePNR },
  });
  yield* setModalVisibility(false, 'MAIN');
}
