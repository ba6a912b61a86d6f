import type { SagaGenerator } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import type { PricedBooking } from '../../gateway/bookingParts';
import type { Money } from '../../gateway/bookingRecord';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { translate } from '../../texts/localization';

/**
 * The booking, priced once more at the press that pays it: its price may have stood on the screen for a while. None
 * where the traveller first has to see what is due.
 */
export function* bookingAtShownPrice(
  price: () => SagaGenerator<PricedBooking>,
  wasShown = true,
): SagaGenerator<PricedBooking | undefined> {
  const agreed = yield* shownPrice();
  const booking = yield* price();
  const isAgreed = booking.needPayment === false || (wasShown && (yield* isStillAgreed(agreed, yield* shownPrice())));
  return isAgreed ? booking : undefined;
}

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
