import { call } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import { isRefusal } from '../../gateway/GatewayError';
import { callContext } from '../../store/callContext';
import { slice } from '../../store/slice';
import type { PaymentFlow } from './paymentActions';
import type { OpenedPayment } from './paymentSlice';

/**
 * The payments whose pages were opened for what a flow pays. A new booking is paid once, by whichever of them. What the
 * other flows pay for may come again: there, only the last one counts.
 */
export function* openedPayments(flow: PaymentFlow) {
  const payments = (yield* slice('payment')).openedPayments.filter((payment) => payment.flow === flow);
  return flow === 'booking' ? payments : payments.slice(0, 1);
}

/**
 * Whether one of them went through. Only the airline knows that: without its answer, this fails. Where it refuses to
 * speak of one, another may still have gone through.
 */
export function* isApproved(payments: readonly OpenedPayment[]) {
  let refusal: unknown;
  for (const payment of payments) {
    try {
      if ((yield* statusOf(payment)) === 'APPROVED') return true;
    } catch (failure) {
      if (!isRefusal(failure)) throw failure;
      refusal = failure;
    }
  }
  if (refusal) throw refusal;
  return false;
}

/** The same, but a payment that the airline knows nothing of is one that nobody went through with. */
export function* isKnownAsApproved(payments: readonly OpenedPayment[]) {
  try {
    return yield* isApproved(payments);
  } catch (failure) {
    if (isRefusal(failure)) return false;
    throw failure;
  }
}

function* statusOf({ referenceId, conversationToken }: OpenedPayment) {
  const { key, memberToken, language, currency } = yield* callContext();
  const { retrievePaymentResult } = apiService;
  const body = { referenceId };
  return (yield* call(retrievePaymentResult, key, body, currency, language, conversationToken, memberToken)).status;
}
