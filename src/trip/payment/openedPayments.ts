import { call } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import type { PricedBooking } from '../../gateway/bookingParts';
import type { BookingFlight, SpecialRequestMap } from '../../gateway/bookingRecord';
import { hasSessionEnded, isRefusal } from '../../gateway/GatewayError';
import { logFailure } from '../../platform/logFailure';
import { callContext } from '../../store/callContext';
import { orAsGuest } from '../../store/orAsGuest';
import { slice } from '../../store/slice';
import { airlineTotal } from '../prices/airlineTotal';
import type { PaymentFlow } from './paymentActions';
import type { OpenedPayment, PaymentState } from './paymentSlice';

/**
 * The payments whose pages were opened for what a flow pays. A new booking is paid once, by whichever of them. What the
 * other flows pay for may come again: there, only the last one counts.
 */
export function paymentsFor(flow: PaymentFlow, { openedPayments: all }: Pick<PaymentState, 'openedPayments'>) {
  const payments = all.filter((payment) => payment.flow === flow && !payment.isOver);
  return flow === 'booking' ? payments : payments.slice(0, 1);
}

export function* openedPayments(flow: PaymentFlow) {
  return paymentsFor(flow, yield* slice('payment'));
}

/** "unknown": none is known to have gone through, but the airline doesn't say of each what became of it. */
type Outcome = 'paid' | 'unpaid' | 'unknown';

/**
 * Whether one of them went through. Only the airline knows that: without its answer, this fails. Where it refuses to
 * speak of one, another may still have gone through.
 */
export function* outcomeOf(payments: readonly OpenedPayment[]) {
  let refusal: unknown;
  let outcome: Outcome = 'unpaid';
  for (const payment of payments) {
    try {
      const status = yield* statusOf(payment);
      if (status === 'APPROVED') return 'paid';
      if (!status) outcome = 'unknown';
    } catch (failure) {
      if (!isRefusal(failure)) throw failure;
      refusal = failure;
    }
  }
  if (refusal) throw refusal;
  return outcome;
}

/** The same, but a payment that the airline knows nothing of is one that nobody went through with. */
export function* knownOutcomeOf(payments: readonly OpenedPayment[]) {
  try {
    return yield* outcomeOf(payments);
  } catch (failure) {
    logFailure(failure);
    if (isRefusal(failure)) return 'unpaid';
    throw failure;
  }
}

/**
 * A booking may hear of its payment a moment later than this app. Until then it owes the very amount that was paid, and
 * nobody pays twice. Only where other services were chosen since, such an amount is due: the next bag costs as much.
 */
export function* isPaidAlready(booking: PricedBooking) {
  const { bookingId, specialRequests } = booking;
  const payments = (yield* slice('payment')).openedPayments
    .filter((one) => one.bookingId === bookingId && namesOf(one.services) === namesOf(specialRequests))
    .filter(({ amount }) => amount === airlineTotal(booking));
  return (yield* knownOutcomeOf(payments)) === 'paid';
}

/** Which they are, paid or not */
const namesOf = (services: SpecialRequestMap = {}) =>
  Object.values(services)
    .flat()
    .map(({ passengerId, segmentId, code, selectedValue }) => [passengerId, segmentId, code, selectedValue].join(' '))
    .sort()
    .join();

/** As a guest at need: else a refused member would read that nobody has paid, or pay once more. */
const statusOf = orAsGuest(function* (payment: OpenedPayment) {
  const { key, memberToken, language, currency } = yield* callContext();
  const { retrievePaymentResult } = apiService;
  const { conversationToken } = payment;
  const body = { referenceId: payment.referenceId };
  try {
    return (yield* call(retrievePaymentResult, key, body, currency, language, conversationToken, memberToken)).status;
  } catch (failure) {
    // Whoever took their time on the page may have paid all the same
    if (hasSessionEnded(failure) && (yield* isSettled(payment))) return 'APPROVED';
    throw failure;
  }
});

/**
 * Nothing is owed any more. A booking whose flights are being changed owes nothing before that's paid, either: there, it
 * has the new flights.
 */
export function* isSettled({ flow, bookingId, surname }: Pick<OpenedPayment, 'flow' | 'bookingId' | 'surname'>) {
  if (!surname) return false;
  const { needPayment, flights } = yield* readBookingAfresh(bookingId, surname, false);
  if (flow !== 'manageBooking') return needPayment === false;
  return idsIn(flights) === idsIn((yield* slice('manageBooking')).flightChangeNewFlight);
}

const idsIn = (flights: BookingFlight[]) =>
  flights
    .flatMap(({ segments = [] }) => segments)
    .map(({ id }) => id)
    .join();

/** Outside of all conversations */
export const readBookingAfresh = orAsGuest(function* (
  bookingId: string,
  surname: string | undefined,
  recalculate: boolean,
) {
  const { key, memberToken, language, currency } = yield* callContext();
  const body = { bookingId, surname: surname?.toUpperCase(), recalculate };
  return (yield* call(apiService.getBookingByPnrAndSurname, key, body, memberToken, currency, language)).data;
});
