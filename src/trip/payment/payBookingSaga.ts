import { call, type SagaGenerator } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import { contained } from '../../store/contained';
import type { Navigation } from '../../store/navigationRef';
import { orAsGuest } from '../../store/orAsGuest';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { translate } from '../../texts/localization';
import { airlineTotal } from '../prices/airlineTotal';
import { priceAgain } from '../prices/summarySaga';
import { generateInitializePaymentBody } from './generateInitializePaymentBody';
import { isPaidAlready, knownOutcomeOf, openedPayments, outcomeOf, readBookingAfresh } from './openedPayments';
import type { PaymentFlow } from './paymentActions';
import { openPaymentPage, resultScreenOf } from './paymentFlows';
import { bookingAtShownPrice } from './shownPrice';

/** Opens the page on which the traveller pays what the booking costs now. */
export function* startPayment({ payload: { nav, flow } }: AppAction<'PAY_INITIALIZE_PAYMENT'>) {
  const url = yield* preparePage(nav, flow);
  if (url) openPaymentPage(nav, flow, { title: translate('header_payment_webview'), url, flow });
}

const preparePage = underLoader(function* (nav: Navigation, flow: PaymentFlow) {
  const isReady = flow !== 'booking' || (yield* prepareBooking(nav));
  return isReady && (yield* initializePayment(flow));
});

/** Whether the booking on the summary can be paid now */
function* prepareBooking(nav: Navigation) {
  // Who left the page before it told how it ended may have paid. Nobody pays twice.
  const outcome = yield* knownOutcomeOf(yield* openedPayments('booking'));
  if (outcome !== 'paid' || (yield* isRestDue())) {
    const { flightList } = yield* slice('summary');
    const booking = yield* bookingAtShownPrice(priceAgain, flightList.length > 0);
    if (booking?.needPayment !== false) return Boolean(booking);
  }
  yield* leadOn(nav, 'booking');
  return false;
}

/** The address of the page on which the priced booking can be paid */
function* initializePayment(flow: PaymentFlow) {
  const { bookingId, totalAmount } = yield* slice('payment');
  if (!bookingId || Number.isNaN(totalAmount)) throw new Error('There is no booking to pay');
  const { key, conversationToken, memberToken, language, currency } = yield* callContext('payment');
  const body = generateInitializePaymentBody(bookingId, totalAmount);
  const ask = apiService.initializePayment;
  const page = yield* call(ask, key, body, currency, language, conversationToken, memberToken);
  const { referenceId: payReferenceId, url: payUrl } = page;
  if (!payReferenceId || !payUrl) throw new Error('The payment comes without its page');
  const { passengers, specialRequests: services } = (yield* knownBooking(bookingId)) ?? {};
  const payload = { payReferenceId, payUrl, flow, services, surname: passengers?.[0]?.surname };
  yield* put({ type: actionTypes.PAY_SET_INITIALIZE_PAYMENT_RESPONSE, payload });
  return payUrl;
}

/** As far as the services know it, or it was found to be managed */
function* knownBooking(bookingId: string) {
  const known = [yield* slice('ssr'), (yield* slice('manageBooking')).retrieveData];
  return known.find((booking) => booking.bookingId === bookingId);
}

/** The payment has ended, or its page has. Only the airline knows whether it went through. */
export const readPaymentResult = underLoader(function* ({ payload }: AppAction<'PAY_RETRIEVE_PAYMENT_RESULT'>) {
  const { nav, page } = payload;
  try {
    yield* followOutcome(payload);
  } catch (failure) {
    // Of a lost page, nothing is left to stay on. Where it was opened, the next press asks again
    if (page && nav.isFocused()) nav.pop();
    throw failure;
  }
});

function* followOutcome({ nav, flow, page }: AppAction<'PAY_RETRIEVE_PAYMENT_RESULT'>['payload']) {
  const payments = yield* openedPayments(flow);
  // The page speaks of the last one. Those before may have gone through all the same.
  const outcome = yield* outcomeOf(payments.slice(0, 1));
  const isPaid = outcome === 'paid';
  const wasPaid = isPaid || (yield* knownOutcomeOf(payments.slice(1))) === 'paid';
  // Who has just paid isn't kept waiting by a network that fails
  const isDone = wasPaid && !(flow === 'booking' && (yield* isPaid ? contained(isRestDue)() : isRestDue()));
  if (isDone) {
    yield* leadOn(nav, flow);
    return;
  }
  // The summary beneath still shows what was due before
  if (wasPaid) yield* contained(orAsGuest(priceAgain))();
  // The page may tell it twice, and has gone by then
  if (!nav.isFocused()) return;
  if (page === 'ended' && outcome === 'unpaid' && !wasPaid) nav.setParams({ isBegunAnew: true });
  else nav.pop();
}

/** What was added since the payment began isn't paid by it. It's priced as the payment was, at today's price. */
function* isRestDue(): SagaGenerator<boolean> {
  const { bookingId, passengerList } = yield* slice('summary');
  const booking = yield* readBookingAfresh(bookingId, passengerList[0]?.surname, true);
  return airlineTotal(booking) > 0 && !(yield* isPaidAlready(booking));
}

/** To what an approved payment is for */
function* leadOn(nav: Navigation, flow: PaymentFlow) {
  if (flow === 'checkin') {
    // The page may tell it twice. Whatever becomes of the check-in, its summary lies beneath.
    if (!nav.isFocused()) return;
    nav.pop();
    yield* put({ type: actionTypes.CI_PERFORM_CHECKIN, payload: nav });
    return;
  }
  yield* showPaymentResult(nav, flow);
}

export function* showPaymentResult(nav: Pick<Navigation, 'navigate'>, flow: Exclude<PaymentFlow, 'checkin'>) {
  // Nothing that gives up a booking in progress reaches this one any more
  if (flow === 'booking') yield* put({ type: actionTypes.BK_SET_CONVERSATION_TOKEN, payload: 0 });
  yield* put({ type: actionTypes.PAY_CLOSE_PAYMENTS, payload: flow });
  const result = resultScreenOf(flow);
  if (result) nav.navigate(result, { title: translate('header_payment_result'), flow });
}

/**
 * Reads the paid booking once more, and registers the phone for its messages. The traveller has its reference, and isn't
 * told when this fails: it would sound as if the payment had.
 */
export const retrievePnrForResult = contained(function* () {
  const { bookingId, passengerList } = yield* slice('summary');
  const data = yield* readBookingAfresh(bookingId, passengerList[0]?.surname, false);
  yield* put({ type: actionTypes.FB_SEND_FCM_TOKEN, payload: data.pnrReferenceId });
  yield* put({ type: actionTypes.PAY_SET_RETRIEVE_FOR_PAYMENT_RESULT, payload: data });
  const { flights: retrieveFlight, passengers: retrievePassengers, bookingId: retrievePNR } = data;
  yield* put({
    type: actionTypes.PAY_SET_FLIGHT_FROM_RETRIEVE,
    payload: { retrieveFlight, retrievePassengers, retrievePNR },
  });
});
