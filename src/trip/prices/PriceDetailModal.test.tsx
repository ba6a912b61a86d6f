// @vitest-environment happy-dom
import { act } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { expect, test, vi } from 'vitest';
import { rootReducer } from '../../store/rootReducer';
import { mountForTest, press } from '../../ui/mountForTest';
import { type PaymentState, paymentReducer } from '../payment/paymentSlice';
import { PriceDetailModal } from './PriceDetailModal';

/**
 * Mounts the modal already open, on the payment reducer's initial state with the given prices laid
 * over it. The store and the mock are returned so that a test can follow the closing.
 */
function show(prices: Partial<PaymentState>) {
  const onModalHide = vi.fn();
  const store = legacy_createStore(rootReducer, {
    payment: { ...paymentReducer.initial, mainPriceDetailModalVisible: true, selectedCurrency: 'EUR', ...prices },
  });
  mountForTest(
    <Provider store={store}>
      <PriceDetailModal onModalHide={onModalHide} />
    </Provider>,
  );
  return { store, onModalHide };
}
/**
 * Breaks the page's text after each amount. Text without an amount runs into what follows, which
 * is why the header sticks to the first label in the expectations.
 */
const shown = () => document.body.textContent?.replaceAll(' EUR', ' EUR\n').split('\n');

const passenger = { baseFare: 200, surcharge: 20, tax: 10, quantity: 2, currency: 'EUR' };
/**
 * There is no child, the infant has no surcharge and the bundle costs 0, so none of these may show
 * up in the expected lines.
 */
const detailed = {
  adult: passenger,
  infant: { ...passenger, baseFare: 10, surcharge: 0, tax: 1, quantity: 1 },
  extraCharges: { totalAmount: { value: 4, currency: 'EUR', redeemedMiles: 0 } },
  bundlePrice: { price: 0, currency: 'EUR' },
};

test('while flights are being chosen, each kind of traveller has its price', () => {
  show({ priceDetailModalData: detailed, totalAmount: 245 });
  expect(shown()).toEqual([
    'PRICE DETAILS2 × ADULT200 EUR',
    'SURCHARGE20 EUR',
    'TAXES10 EUR',
    '1 × INFANT10 EUR',
    'TAXES1 EUR',
    'TRANSACTION FEE4 EUR',
    'TOTAL245.0 EUR',
    'OK',
  ]);
});

test('a booking lists its fare before its services, and nothing that costs nothing', () => {
  show({
    displayType: 'simple',
    priceDetailModalDataForSimpleDisplay: {
      INS: { amount: 9, count: 0, isSsr: true },
      totalTicketPrice: { amount: 100.5, count: 0 },
      totalTax: { amount: 0, count: 0 },
      SEAT: { amount: 8, count: 2 },
    },
  });
  // INS comes first in the record but last on screen, and the tax of 0 is missing. A count of 2
  // stands before its label, a count of 0 doesn't.
  expect(shown()).toEqual(['PRICE DETAILSTOTAL TICKET PRICE100.5 EUR', '2 × SEAT8 EUR', 'INSURANCE9 EUR', 'OK']);
});

test('its button closes it, and it reports when it has gone', async () => {
  const { store, onModalHide } = show({});
  press('OK');
  expect(store.getState().payment.mainPriceDetailModalVisible).toBe(false);
  // The flag changes at once, but the report comes later, so the page is checked only after the
  // mock has been called.
  await act(() => vi.waitUntil(() => onModalHide.mock.calls.length));
  expect(shown()).toEqual(['']);
});
