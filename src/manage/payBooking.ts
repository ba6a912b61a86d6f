import { showHideMainInfoModal } from '../app/initialActions';
import type { Money } from '../gateway/bookingRecord';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import { put } from '../store/put';
import { slice } from '../store/slice';
import { translate } from '../texts/localization';

/** Opens the payment of what the booking owes. Other errands pay, too: all that a payment goes by is set here, together. */
export function* payBooking(
  bookingId: string,
  { value, currency }: Money,
  payload: AppAction<'PAY_INITIALIZE_PAYMENT'>['payload'],
) {
  if (value <= 0) {
    yield* put(showHideMainInfoModal(translate('ssr_please_choose_an_additional_service'), true, 'error'));
    return;
  }
  const { conversationToken } = yield* slice('manageBooking');
  yield* put({ type: actionTypes.PAY_SET_TOTAL_AMOUNT, payload: value });
  yield* put({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: currency });
  yield* put({
    type: actionTypes.PAY_INIT_PAYMENT,
    payload: { x_conversation_token: conversationToken, bookingId },
  });
  yield* put({ type: actionTypes.PAY_INITIALIZE_PAYMENT, payload });
}
