import { expect, test, vi } from 'vitest';
import type { Fare } from '../../gateway/availabilityRecords';
import type { BookingRecord, PassengerType } from '../../gateway/bookingRecord';
import { testStore } from '../../store/testStore';
import { fareOf, flightOf, stripOf } from '../flights/testFlights';

const eur = (value: number) => ({ value, currency: 'EUR' });
const part = (passengerType: PassengerType, quantity: number, ...amounts: [number, number, number]) => {
  const [baseFare, surchargeTotal, taxTotal] = amounts.map(eur);
  return { passengerType, quantity, baseFare, surchargeTotal, taxTotal };
};
const family: Fare = {
  ...fareOf('PROMO', 241),
  priceDetails: [part('ADLT', 2, 100, 10, 5), part('INFT', 1, 10, 0, 1)],
};
const withBundles = fareOf('PROMO', 120, [
  { name: 'P0', value: 0 },
  { name: 'P15', value: 15 },
]);
const plain = fareOf('PROMO', 100);

/** A flight a leg, with what is chosen of it */
function choosing(fares: Fare[], bundleIndexList: number[], adultCount = 1) {
  const store = testStore();
  store.dispatch({ type: 'BK_SET_PASSENGER_COUNT', payload: { adultCount, childCount: 0, infantCount: 1 } });
  store.dispatch({ type: 'BK_SET_JOURNEY_LIST', payload: fares.map((fare) => stripOf([flightOf('401', [fare])])) });
  store.dispatch({ type: 'BK_SET_FLIGHT_SELECTION_INDEX', payload: fares.map(() => 0) });
  store.dispatch({ type: 'BK_UPDATE_FARE_INDEX_LIST', payload: fares.map(() => 0) });
  store.dispatch({ type: 'BK_UPDATE_BUNDLE_INDEX_LIST', payload: bundleIndexList });
  const price = (charges: number) => {
    const extraChargesResponse = { totalAmount: { ...eur(charges), redeemedMiles: 0 } };
    store.dispatch({ type: 'PAY_SET_SELECTED_FLIGHT_PRICES', payload: { extraChargesResponse } });
    return store.getState().payment;
  };
  return { store, price };
}

test('the price of a family lists each kind of traveller', () => {
  const { priceDetailModalData, totalAmount, displayType } = choosing([family], [0], 2).price(4);
  expect(priceDetailModalData).toEqual({
    adult: { baseFare: 200, surcharge: 20, tax: 10, quantity: 2, currency: 'EUR' },
    infant: { baseFare: 10, surcharge: 0, tax: 1, quantity: 1, currency: 'EUR' },
    bundlePrice: { price: 0, currency: '' },
    extraCharges: { totalAmount: { value: 4, currency: 'EUR', redeemedMiles: 0 } },
    ticketTotalPrice: 241,
  });
  expect([totalAmount, displayType]).toEqual([245, 'detailed']);
});

test.each<[string, Fare[], number[], number, number, number]>([
  ['out with a bundle and back without', [withBundles, plain], [1, 0], 1, 5, 240],
  ['two travellers with a bundle each way', [withBundles, withBundles], [1, 1], 2, 5, 305],
  ['the bundle that is included', [withBundles, plain], [0, 0], 1, 5, 225],
  ['extra charges that could not be read', [withBundles], [1], 1, 0, 135],
])('the total in the footer: %s', (_, fares, bundles, adults, charges, total) => {
  expect(choosing(fares, bundles, adults).price(charges).totalAmount).toBe(total);
});

test('a leg without a flight costs nothing, nor does what an earlier return trip has left', () => {
  const { store, price } = choosing([withBundles, plain], [1, 0]);
  store.dispatch({ type: 'BK_SET_FLIGHT_SELECTION_INDEX', payload: [0, -1] });
  expect(price(5).totalAmount).toBe(140);
  store.dispatch({ type: 'BK_SET_FLIGHT_SELECTION_INDEX', payload: [0, 0] });
  store.dispatch({ type: 'BK_SET_JOURNEY_LIST', payload: [stripOf([flightOf('401', [plain])])] });
  expect(price(5).totalAmount).toBe(105);
});

test('flights whose price can’t be told have none, not the one of the flights before', () => {
  const { store, price } = choosing([plain], [0]);
  expect(price(5).totalAmount).toBe(105);
  const choose = (fare: Partial<Fare>) => {
    const payload = [stripOf([flightOf('401', [{ ...plain, ...fare }])])];
    store.dispatch({ type: 'BK_SET_JOURNEY_LIST', payload });
    return price(5);
  };
  const nothing = { priceOverview: JSON.parse('{"totalAmount":[{"value":null,"currency":"EUR"}]}') };
  expect(choose(nothing)).toMatchObject({ totalAmount: Number.NaN, priceDetailModalData: {} });

  const untaxed = [{ passengerType: 'ADLT' as const, quantity: 1, baseFare: eur(100) }];
  const { totalAmount, priceDetailModalData } = choose({ priceDetails: untaxed });
  expect([totalAmount, priceDetailModalData.adult]).toMatchObject([105, { baseFare: 100, surcharge: 0, tax: 0 }]);
});

const booking: BookingRecord = {
  bookingId: 'ABC123',
  pnrReferenceId: 'R1',
  priceOverview: { totalAmount: [eur(99)] },
  flights: [],
  passengers: [],
  contacts: [],
  priceDetails: [
    { isSsr: false, baseFare: eur(91) },
    { isSsr: true, ssr: { code: 'SEAT' }, totalAmount: eur(8) },
  ],
};

test.each<[string, Partial<BookingRecord>, number]>([
  ['to pay', { needPayment: true }, 99],
  ['that says nothing about paying', {}, 99],
  ['that is paid', { needPayment: false, priceOverview: undefined }, 0],
])('the price of a booking %s, and the rows that add up to it', (_, rest, total) => {
  const store = testStore();
  store.dispatch({ type: 'PAY_SIMPLE_DISPLAY_OPERATIONS', payload: { ...booking, ...rest } });
  const { totalAmount, displayType, priceDetailModalDataForSimpleDisplay: rows } = store.getState().payment;
  const sum = Object.values(rows).reduce((all, { amount }) => all + amount, 0);
  expect([totalAmount, displayType, sum]).toEqual([total, 'simple', total]);
});

test('a booking to pay that comes without its price is reported, and changes no price', async () => {
  const store = testStore();
  store.dispatch({ type: 'PAY_SET_TOTAL_AMOUNT', payload: 99 });
  store.dispatch({ type: 'PAY_SIMPLE_DISPLAY_OPERATIONS', payload: { ...booking, priceOverview: undefined } });
  await vi.waitUntil(() => store.getState().initial.mainInfoModalVisibility);
  expect(store.getState().payment).toMatchObject({ totalAmount: 99, displayType: 'detailed' });
});

test('the end of a booking leaves nothing but the currency', () => {
  const { store, price } = choosing([withBundles], [1]);
  const { payment: fresh } = testStore().getState();
  price(5);
  store.dispatch({ type: 'PAY_SIMPLE_DISPLAY_OPERATIONS', payload: booking });
  store.dispatch({ type: 'PAY_INIT_PAYMENT', payload: { x_conversation_token: 'c1', bookingId: 'ABC123' } });
  store.dispatch({ type: 'PAY_RESET_PAYMENT_PROPS', payload: 'EUR' });
  expect(store.getState().payment).toEqual({ ...fresh, selectedCurrency: 'EUR' });
});
