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
  /** Shown, but no longer owed */
  isPaid?: boolean;
};

/** The price of a booking: by a part of the fare or a service's code, in the order in which it's shown */
export type SimplePriceDetailData = Record<string, PriceRow>;

const BUNDLE = 'BNDL';
const INSURANCE = 'INS';

type FarePart = 'baseFare' | 'taxTotal' | 'surchargeTotal' | 'feeTotal' | 'discountTotal';

/** The price as a booking's answer tells it. Of a paid booking only the services are listed. */
export function generatePriceDetailDataForSimpleDisplay(
  items: readonly PriceItem[],
  needsPayment: boolean,
): SimplePriceDetailData {
  const fares = items.flatMap((item) => (item.isSsr === false && needsPayment ? item : []));
  const services = items.flatMap((item) => (item.isSsr ? item : []));
  const isPartOfFare = ({ ssr }: { ssr: { code: string } }) => needsPayment && ssr.code === BUNDLE;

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
    if (!isPartOfFare(service))
      addService(rows, service.ssr.code, service.totalAmount, { isSsr: true, isPaid: !needsPayment });
  }
  return rows;
}

const total = (prices: (Money | undefined)[]) => addUp(...prices.map((price) => price?.value ?? 0));

/** One more of a service. Insurance covers everybody at once and has no number. */
function addService(
  rows: SimplePriceDetailData,
  code: string,
  price: Money | undefined,
  kind?: Pick<PriceRow, 'isSsr' | 'isPaid'>,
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

const owed = (row?: PriceRow): number => (row && !row.isPaid ? row.amount : 0);

/** The price after a service has been added or removed */
export function generatePriceDetailDataWithSpecialRequest(
  prices: SimplePriceDetailData,
  specialRequests: SpecialRequestMap = {},
) {
  const newPriceBody: SimplePriceDetailData = Object.fromEntries(
    carriedRows.map((key) => [key, { amount: owed(prices[key]), count: 0 }]),
  );
  // Insurance is among the requests, too, and would be charged twice
  const isCarried = (code: string) => code === BUNDLE || (code === INSURANCE && owed(prices[INSURANCE]) > 0);

  for (const { code, isBundle, needPayment, price } of Object.values(specialRequests).flatMap((list) => list ?? [])) {
    if (needPayment && !isBundle && !isCarried(code)) addService(newPriceBody, code, price);
  }
  return { newPriceBody, totalAmount: addUp(...Object.values(newPriceBody).map(({ amount }) => amount)) };
}

/** Of the services flow's passengers only their seats are read. */
type SeatedPassenger = { selectedSeat?: { needPayment?: boolean; price?: Money } };

/** The price after a seat has been chosen, changed or given back on the phone */
export function generatePriceDetailDataWithSeat(
  { SEAT: formerSeats, ...prices }: SimplePriceDetailData,
  passengerBySegment: readonly (readonly SeatedPassenger[])[],
  totalAmount: number,
) {
  const newPriceBody: SimplePriceDetailData = prices;
  for (const { selectedSeat } of passengerBySegment.flat()) {
    if (selectedSeat?.needPayment) addService(newPriceBody, 'SEAT', selectedSeat.price);
  }
  return { newPriceBody, newTotalAmount: addUp(totalAmount, -owed(formerSeats), owed(newPriceBody.SEAT)) };
}

/** What a row is for, as the content service words it, else the app's own texts */
export function getPriceLabel(key: string, cmsSsrData: SsrContent): string {
  const contents = Object.values(cmsSsrData).map(({ ssrContentList }) => ssrContentList?.[key]);
  return contents.find((content) => content?.ssrText)?.ssrText ?? (translate(`price_modal_${key}`) || key);
}
