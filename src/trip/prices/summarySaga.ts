/*
 * Prices a booking again through the gateway and spreads the answer over the payment, the summary
 * and the services. The saga reads the booking's reference and its travellers from the store,
 * makes one call, and puts the results only after the answer is there. It also hands the booking
 * to its caller. A second handler lets check-in go on from the summary when nothing is left to
 * pay.
 */
import { call, type SagaGenerator } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import type { PricedBooking } from '../../gateway/bookingParts';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { appConstants } from '../../store/appConstants';
import { callContext } from '../../store/callContext';
import { navigationRef } from '../../store/navigationRef';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { newest } from '../../store/watch';
import { buildSummaryPassengers } from '../travellers/buildSummaryPassengers';
import { showPrice } from './showPrice';

export function* callSummaryWatcher() {
  // Both handlers are constants declared further down, so this generator may run only after the
  // whole module has been loaded.
  yield* newest(actionTypes.SUM_RE_CALCULATE, reCalculate);
  yield* newest(actionTypes.SUM_ON_CONTINUE_PRESSED, continueFromSummary);
}

const reCalculate = underLoader(function* ({ payload: otherCurrency }: AppAction<'SUM_RE_CALCULATE'>) {
  yield* priceAgain(otherCurrency);
});

/** Reads the booking again, at today's price: what is shown is what will be paid. */
export function* priceAgain(otherCurrency?: string): SagaGenerator<PricedBooking> {
  // These lists are read before the call and used after it, so a change made in the meantime isn't
  // seen.
  const { segmentList, bookingId, flightList } = yield* slice('summary');
  const { passengerList } = yield* slice('passenger');
  const { key, conversationToken, memberToken, language, currency } = yield* callContext('booking');
  // The surname is worked out before the call: without one nothing is sent.
  const body = { bookingId, surname: surnameOf(passengerList), recalculate: true };
  // A currency that is given counts for this call; otherwise the one from the context is used.
  const answer = yield* call(
    apiService.getBookingByPnrAndSurname,
    key,
    body,
    memberToken,
    otherCurrency ?? currency,
    language,
    conversationToken,
  );
  // First among the steps that store something, since it throws when the total is missing. The
  // summary then keeps its former content.
  yield* showPrice(answer.data);
  // If the answer brings no new token, the conversation goes on with the one that was sent.
  const payment = { x_conversation_token: answer.conversationToken ?? conversationToken, bookingId };
  yield* put({ type: actionTypes.PAY_INIT_PAYMENT, payload: payment });
  const passengerInfo = buildSummaryPassengers(answer.data, segmentList, passengerList);
  yield* put({ type: actionTypes.SUM_PASS_INFO, payload: passengerInfo });
  // Missing flights keep the former ones, but missing packages mean that there are none. The
  // defaults stand in for undefined only, not for null.
  const { flights = flightList, packages = [] } = answer.data;
  yield* put({ type: actionTypes.SUM_SET_RECALCULATE_RESPONSE, payload: { flights, packages } });
  yield* put({ type: actionTypes.SSR_SHOW_BOOKING, payload: answer.data });
  return answer.data;
}

function surnameOf([passenger]: { surname?: string }[]): string {
  // Covers an empty list as well as a first passenger with an empty surname.
  if (!passenger?.surname) throw new Error('Nobody flies');
  return passenger.surname.toUpperCase();
}

/** Check-in goes on from its summary at once when nothing is due. */
const continueFromSummary = underLoader(function* ({ payload: { navigation } }: AppAction<'SUM_ON_CONTINUE_PRESSED'>) {
  const { totalAmount, needPayment } = yield* slice('payment');
  const params: { actionType?: string } = navigationRef.getCurrentRoute()?.params ?? {};
  // Both have to hold: a booking that needs payment but has a total of 0 counts as settled.
  const isPaymentDue = needPayment && totalAmount > 0;
  if (params.actionType === appConstants.CHECKIN_ACTION && !isPaymentDue)
    yield* put({ type: actionTypes.CI_PERFORM_CHECKIN, payload: navigation });
});
