import { showHideMainInfoModal } from '../../app/initialActions';
import type { Money } from '../../gateway/bookingRecord';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { translate } from '../../texts/localization';

/** The total as it stands on the screen */
export function* shownPrice() {
  const { totalAmount: value, selectedCurrency: currency } = yield* slice('payment');
  return { value, currency };
}

/** Nobody agrees to a price that wasn't shown: after another answer, this tells so, and the next press goes on. */
export function* isStillAgreed(agreed: Partial<Money>, { value, currency }: Money) {
  if (agreed.value === value && agreed.currency === currency) return true;
  yield* put(showHideMainInfoModal(translate('payment_amount_changed'), true, 'error'));
  return false;
}
