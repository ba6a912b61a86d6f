import { call } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import { callContext } from '../../store/callContext';
import { slice } from '../../store/slice';
import type { OpenedPayment } from './paymentSlice';

/** The payments whose pages were opened for the booking in progress. Other flows' payments may lie between them. */
export function* openedPayments() {
  const { bookingId } = yield* slice('passenger');
  return (yield* slice('payment')).openedPayments.filter((payment) => payment.bookingId === bookingId);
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
