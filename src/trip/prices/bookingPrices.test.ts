/*
 * Checks how the price rows of a booking are built, changed and labelled. One booking, priced once
 * at the top, is the starting point for most cases: services and seats are changed on it, and the
 * rows and the total are compared. Its numbers hang together, so a change to one item moves the
 * expected sums of several tests.
 */
import { expect, test } from 'vitest';
import type { PriceItem, SpecialRequestItem } from '../../gateway/bookingRecord';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import {
  generatePriceDetailDataForSimpleDisplay,
  generatePriceDetailDataWithSeat,
  generatePriceDetailDataWithSpecialRequest,
  getPriceLabel,
  type SimplePriceDetailData,
} from './bookingPrices';

const eur = (value: number) => ({ value, currency: 'EUR' });
const service = (code: string, value: number): PriceItem => ({ isSsr: true, ssr: { code }, totalAmount: eur(value) });
/**
 * Stands for a service that is to be paid, unless the rest says otherwise. Without a value it has
 * no price at all, which isn't the same as a price of 0.
 */
const request = (code: string, value?: number, rest: Partial<SpecialRequestItem> = {}): SpecialRequestItem => ({
  code,
  group: code,
  explanation: code,
  passengerId: '1',
  segmentId: 'S1',
  selectedValue: 1,
  price: value === undefined ? undefined : eur(value),
  free: false,
  isBundle: false,
  needPayment: true,
  ...rest,
});

/**
 * The fare rows come to 150.3 + 5 + 10 + 4 + 15 - 20 = 164.3, the bundle included. Insurance adds
 * 18 and the seats 20, which makes 202.3.
 */
const items: PriceItem[] = [
  { isSsr: false, baseFare: eur(100.1), taxTotal: eur(5), surchargeTotal: eur(10), feeTotal: eur(4) },
  { isSsr: false, baseFare: eur(50.2), discountTotal: eur(-20) },
  ...[service('BNDL', 15), service('INS', 9), service('INS', 9), service('SEAT', 8), service('SEAT', 12)],
];

/**
 * Shared by the tests below, so the functions under test mustn't change it.
 */
const toPay = generatePriceDetailDataForSimpleDisplay(items);

/** Each row that has a price as "number × name: amount" */
const shown = (prices: SimplePriceDetailData) =>
  Object.entries(prices).flatMap(([name, { amount, count }]) => (amount ? `${count} × ${name}: ${amount}` : []));

const fare = [
  '0 × totalTicketPrice: 150.3',
  '0 × totalTax: 5',
  '0 × totalSurcharge: 10',
  '0 × totalServiceFee: 4',
  '0 × totalBundlePrice: 15',
  '0 × totalDiscount: -20',
];

// Two insurances give 18 without a number, while two seats are counted. The bundle is a fare row
// here and has no row of its own among the services.
test('a booking to pay lists its fare, then its services', () => {
  expect(shown(toPay)).toEqual([...fare, '0 × INS: 18', '2 × SEAT: 20']);
  expect(Object.keys(toPay).filter((key) => toPay[key].isSsr)).toEqual(['INS', 'SEAT']);
});

const bag = request('XBAG', 15);

test.each<[string, SimplePriceDetailData, SpecialRequestItem[], string[], number]>([
  ['services are built anew', toPay, [bag, bag], [...fare, '0 × INS: 18', '2 × XBAG: 30'], 212.3],
  ['insurance counts once', toPay, [request('INS', 9), request('INS', 9)], [...fare, '0 × INS: 18'], 182.3],
  ['insurance that only the requests know', {}, [request('INS', 9), request('INS', 9)], ['0 × INS: 18'], 18],
  [
    'neither bundles, nor their parts, nor what is free',
    {},
    [request('BNDL', 15), request('WFHM', 8, { isBundle: true }), request('CBAG', 12, { needPayment: false })],
    [],
    0,
  ],
  ['a service without a price', {}, [request('PBOR'), bag], ['1 × XBAG: 15'], 15],
])('after a change of services: %s', (_, before, requests, rows, totalAmount) => {
  // The requests are spread over two travellers, so the lists of both have to be gone through.
  const changed = generatePriceDetailDataWithSpecialRequest(before, {
    '1_S1': requests.slice(0, 1),
    '2_S1': requests.slice(1),
  });
  expect(shown(changed.newPriceBody)).toEqual(rows);
  expect(changed.totalAmount).toBe(totalAmount);
  // The result is fed in as the former price: insurance that came from the requests is now carried
  // over and mustn't be added a second time.
  const again = generatePriceDetailDataWithSpecialRequest(changed.newPriceBody, { '1_S1': requests });
  expect(again.totalAmount).toBe(totalAmount);
});

const seat = (value: number, needPayment = true) => ({ needPayment, price: eur(value) });

// The former seats are taken off the total and the new ones put on: 202.3 - 20 + 5.5 = 187.8. A
// seat that needs no payment changes neither the row nor the total.
test.each<[string, SimplePriceDetailData, number, ReturnType<typeof seat>[], string | undefined, number]>([
  ['another seat', toPay, 202.3, [seat(5.5), seat(9, false)], '1 × SEAT: 5.5', 187.8],
  ['several', toPay, 202.3, [seat(5), seat(6), seat(7)], '3 × SEAT: 18', 200.3],
  ['no seat', toPay, 202.3, [], undefined, 182.3],
  ['one more, beside paid ones', {}, 0, [seat(20, false), seat(15)], '1 × SEAT: 15', 15],
])('after a change of seats: %s', (_, before, totalBefore, seats, row, newTotal) => {
  const { newPriceBody, newTotalAmount } = generatePriceDetailDataWithSeat(before, seats, totalBefore);
  expect(shown(newPriceBody).find((line) => line.includes('SEAT'))).toBe(row);
  expect(newTotalAmount).toBe(newTotal);
});

test('a row is labelled by the content service, by the app or by its code', () => {
  setI18nConfig('en', JSON.stringify(enTranslations));
  const content = {
    CATERING: { ssrContentList: { WFHM: { ssrText: 'Warm meal' } } },
    SEAT: { ssrContentList: { SEAT: {} } },
    PET: {},
  };
  // An entry without a text and a group without a list are both passed over. A code that nobody
  // words is shown as it is.
  expect(['WFHM', 'SEAT', 'totalTax', 'ZZZZ'].map((key) => getPriceLabel(key, content))).toEqual([
    'Warm meal',
    'SEAT',
    'TOTAL TAX',
    'ZZZZ',
  ]);
});
