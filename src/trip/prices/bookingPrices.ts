import type { Money, PriceItem, SpecialRequestMap } from '../../gateway/bookingRecord';
import type { SsrContent } from '../../gateway/contentRecords';
import { translate } from '../../texts/localization';
import { addUp } from './money';

export type PriceRow = {
  amount: number;
  /** 0: shown without a number */
  count: number;
  /** An additional service, listed after the fare */
  isSsr?: boolean;
};

/**
 * What a booking still costs: by a part of the fare or a service's code, in the order in which it's shown. The rows add
 * up to the total.
 */
export type SimplePriceDetailData = Record<string, PriceRow>;

const BUNDLE = 'BNDL';
const INSURANCE = 'INS';

type FarePart = 'baseFare' | 'taxTotal' | 'surchargeTotal' | 'feeTotal' | 'discountTotal';

/** The price as the answer about a booking that is to be paid tells it */
export function generatePriceDetailDataForSimpleDisplay(items: readonly PriceItem[]): SimplePriceDetailData {
  const fares = items.flatMap((item) => (item.isSsr === false ? item : []));
  const services = items.flatMap((item) => (item.isSsr ? item : []));
  const isPartOfFare = ({ ssr }: { ssr: { code: string } }) => ssr.code === BUNDLE;

  const fareRow = (prices: (Money | undefined)[]) => ({ amount: total(prices), count: 0, isSsr: false });
  const part = (name: FarePart) => fareRow(fares.map((fare) => fare[name]));
  const rows: SimplePriceDetailData = {
    totalTicketPrice: part('baseFare'),
    totalTax: part('taxTotal'),
    totalSurcharge: part('surchargeTotal'),
    totalServiceFee: part('feeTotal'),
    totalBundlePrice: fareRow(services.filter(isPartOfFare).map(({ totalAmount }) => totalAmount)),
    totalDiscount: part('discountTotal'),
  };
  for (const service of services) {
    if (!isPartOfFare(service)) addService(rows, service.ssr.code, service.totalAmount, { isSsr: true });
  }
  return rows;
}

const total = (prices: (Money | undefined)[]) => addUp(...prices.map((price) => price?.value ?? 0));

/** One more of a service. Insurance covers everybody at once and has no number. */
function addService(
  rows: SimplePriceDetailData,
  code: string,
  price: Money | undefined,
  kind?: Pick<PriceRow, 'isSsr'>,
) {
  const row = rows[code] ?? { amount: 0, count: 0, ...kind };
  rows[code] = {
    ...row,
    amount: addUp(row.amount, price?.value ?? 0),
    count: code === INSURANCE ? 0 : row.count + 1,
  };
}

/** What the services that are still to pay don't tell */
const carriedRows = [
  'totalTicketPrice',
  'totalTax',
  'totalSurcharge',
  'totalServiceFee',
  'totalBundlePrice',
  'totalDiscount',
  INSURANCE,
  BUNDLE,
];

const amountOf = (row?: PriceRow): number => row?.amount ?? 0;

/** The price after a service has been added or removed */
export function generatePriceDetailDataWithSpecialRequest(
  prices: SimplePriceDetailData,
  specialRequests: SpecialRequestMap = {},
) {
  const newPriceBody: SimplePriceDetailData = Object.fromEntries(
    carriedRows.map((key) => [key, { amount: amountOf(prices[key]), count: 0 }]),
  );
  // Insurance is among the requests, too, and would be charged twice
  const isCarried = (code: string) => code === BUNDLE || (code === INSURANCE && amountOf(prices[INSURANCE]) > 0);

  for (const { code, isBundle, needPayment, price } of Object.values(specialRequests).flatMap((list) => list ?? [])) {
    if (needPayment && !isBundle && !isCarried(code)) addService(newPriceBody, code, price);
  }
  return { newPriceBody, totalAmount: addUp(...Object.values(newPriceBody).map(({ amount }) => amount)) };
}

type SeatPrice = { needPayment?: boolean; price?: Money };

/** The price after a seat has been chosen, changed or given back on the phone, with all seats that the booking then has */
export function generatePriceDetailDataWithSeat(
  { SEAT: formerSeats, ...prices }: SimplePriceDetailData,
  seats: readonly SeatPrice[],
  totalAmount: number,
) {
  const newPriceBody: SimplePriceDetailData = prices;
  for (const { needPayment, price } of seats) if (needPayment) addService(newPriceBody, 'SEAT', price);
  return { newPriceBody, newTotalAmount: addUp(totalAmount, -amountOf(formerSeats), amountOf(newPriceBody.SEAT)) };
}

/** What a row is for, as the content service words it, else the app's own texts */
export function getPriceLabel(key: string, cmsSsrData: SsrContent): string {
  const contents = Object.values(cmsSsrData).map(({ ssrContentList }) => ssrContentList?.[key]);
  return contents.find((content) => content?.ssrText)?.ssrText ?? (translate(`price_modal_${key}`) || key);
}
