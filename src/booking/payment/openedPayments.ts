import { call } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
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

/** Whether one of them went through. Only the airline knows that: without its answer, this fails. */
export function* isApproved(payments: readonly OpenedPayment[]) {
  const { key, memberToken, language, currency } = yield* callContext();
  for (const { referenceId, conversationToken } of payments) {
    const { status } = yield* call(
      apiService.retrievePaymentResult,
      key,
      { referenceId },
      currency,
      language,
      conversationToken,
      memberToken,
    );
    if (status === 'APPROVED') return true;
  }
  return false;
}
