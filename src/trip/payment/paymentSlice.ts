import type { PricedBooking } from '../../gateway/bookingParts';
import type { BookingFlight, BookingPassenger, SpecialRequestMap } from '../../gateway/bookingRecord';
import type { ConversationToken, CurrencyCode } from '../../gateway/callArguments';
import { sliceReducer } from '../../store/sliceReducer';
import type { SimplePriceDetailData } from '../prices/bookingPrices';
import type { PriceDetailData } from '../prices/farePrices';
import type { PaymentFlow } from './paymentActions';

/** Whatever became of its page, this payment may have gone through. */
export type OpenedPayment = {
  flow: PaymentFlow;
  bookingId: string;
  referenceId: string;
  amount: number;
  /** As they were chosen when its page opened */
  services?: SpecialRequestMap;
  /** Its result was shown, or its errand has ended. It doesn't count for what the same flow pays next */
  isOver?: boolean;
  conversationToken: ConversationToken;
  /** Of a traveller: with it, the booking can be read once the conversation has ended */
  surname?: string;
};

/** Prices and pays the booking in hand. */
export type PaymentState = {
  mainPriceDetailModalVisible: boolean;
  /** The reference of the booking to pay */
  bookingId: string;
  /** Goes with the calls that pay */
  x_conversation_token: ConversationToken;
  /** Code of the currency in which prices are shown and asked for; empty until it's chosen */
  selectedCurrency: CurrencyCode;
  /** A flight change shows its price */
  paymentFooterVisible: boolean;
  /** What the booking in hand still costs; NaN while that can't be told */
  totalAmount: number;
  needPayment: boolean;
  /** How the price details are shown: "detailed" while flights are being chosen, "simple" for a booking */
  displayType: 'detailed' | 'simple';
  // The booking as it was read again after payment
  retrieveFlight: BookingFlight[];
  retrievePassengers: BookingPassenger[];
  retrievePNR: string;
  requiredMiles: number;
  totalMiles: number;
  isCurrencyModalOpen: boolean;
  priceDetailModalData: Partial<PriceDetailData>;
  priceDetailModalDataForSimpleDisplay: SimplePriceDetailData;
  // The payment that was started last, and its page
  payReferenceId: string;
  payUrl: string;
  /** Of all flows and bookings; the newest first */
  openedPayments: OpenedPayment[];
  paymentResultRetrieveData: Partial<PricedBooking>;
  conditionsOfSaleChecked: boolean;
};

const initialState: PaymentState = {
  mainPriceDetailModalVisible: false,
  bookingId: '',
  x_conversation_token: '',
  selectedCurrency: '',
  paymentFooterVisible: false,
  totalAmount: 0,
  needPayment: false,
  displayType: 'detailed',
  retrieveFlight: [],
  retrievePassengers: [],
  retrievePNR: '',
  requiredMiles: 0,
  totalMiles: 0,
  isCurrencyModalOpen: false,
  priceDetailModalData: {},
  priceDetailModalDataForSimpleDisplay: {},
  payReferenceId: '',
  payUrl: '',
  openedPayments: [],
  paymentResultRetrieveData: {},
  conditionsOfSaleChecked: false,
};

export const paymentReducer = sliceReducer(initialState, {
  PAY_SWITCH_CURRENCY: 'selectedCurrency',
  PAY_SHOW_HIDE_CURRENCY_MODAL: 'isCurrencyModalOpen',
  PAY_SHOW_PAYMENT_FOOTER: 'paymentFooterVisible',

  // The price
  PAY_SET_TOTAL_AMOUNT: 'totalAmount',
  PAY_SET_DISPLAY_TYPE: 'displayType',
  PAY_SET_PRICE_DETAIL_MODAL_DATA: ['priceDetailModalData', 'totalAmount'],
  PAY_SET_PRICE_DETAIL_MODAL_DATA_FOR_SIMPLE_DISPLAY: (prices: SimplePriceDetailData): Partial<PaymentState> => ({
    priceDetailModalDataForSimpleDisplay: prices,
    displayType: 'simple',
  }),
  PAY_SHOW_HIDE_MAIN_PRICE_DETAIL_MODAL: 'mainPriceDetailModalVisible',

  // The payment
  PAY_INIT_PAYMENT: ['x_conversation_token', 'bookingId'],
  PAY_SET_INITIALIZE_PAYMENT_RESPONSE: (
    { flow, surname, services, ...page }: StartedPayment,
    payment: PaymentState,
  ) => ({
    ...page,
    openedPayments: withOpened(payment, { flow, surname, services, referenceId: page.payReferenceId }),
  }),
  // The last one's result was shown, and with it that of all of its booking
  PAY_CLOSE_PAYMENTS: (flow: PaymentFlow, { openedPayments }: PaymentState) => {
    const paid = openedPayments.find((one) => one.flow === flow && !one.isOver)?.bookingId;
    return {
      openedPayments: openedPayments.map((one) =>
        one.flow === flow && one.bookingId === paid ? { ...one, isOver: true } : one,
      ),
    };
  },
  // Of a booking that changes: what it loses by that, as with a flight, is paid anew
  PAY_FORGET_PAYMENTS: (bookingId: string, { openedPayments }: PaymentState) => ({
    openedPayments: openedPayments.filter((one) => one.bookingId !== bookingId),
  }),
  PAY_SET_REQUIRED_POINTS_RESPONSE: ['requiredMiles', 'totalMiles'],
  PAY_SET_CONDITIONS_OF_SALE_CHECKED: 'conditionsOfSaleChecked',
  PAY_SET_RETRIEVE_FOR_PAYMENT_RESULT: 'paymentResultRetrieveData',
  PAY_SET_FLIGHT_FROM_RETRIEVE: ['retrieveFlight', 'retrievePassengers', 'retrievePNR'],

  // The same booking may be found again before it has heard of its payment
  PAY_RESET_PAYMENT_PROPS: (selectedCurrency: string, { openedPayments }: PaymentState) => ({
    ...initialState,
    selectedCurrency,
    openedPayments: openedPayments.map((one) => ({ ...one, isOver: true })),
  }),
});

type StartedPayment = Pick<PaymentState, 'payReferenceId' | 'payUrl'> &
  Pick<OpenedPayment, 'flow' | 'surname' | 'services'>;

function withOpened(
  { openedPayments, ...payment }: PaymentState,
  opened: Pick<OpenedPayment, 'flow' | 'surname' | 'services' | 'referenceId'>,
) {
  const { bookingId, totalAmount: amount, x_conversation_token: conversationToken } = payment;
  // A payment that is still open comes again
  const others = openedPayments.filter((one) => one.referenceId !== opened.referenceId);
  return [{ ...opened, bookingId, amount, conversationToken }, ...others];
}
