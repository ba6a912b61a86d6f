import { sliceReducer } from '../../store/sliceReducer';

export type PaymentState = {
  mainPriceDetailModalVisible: boolean;
  /** Code of the currency in which prices are shown and asked for; empty until it's chosen */
  selectedCurrency: string;
  /** What the booking in hand still costs */
  totalAmount: number;
};

const initialState: PaymentState = {
  mainPriceDetailModalVisible: false,
  selectedCurrency: '',
  totalAmount: 0,
};

export const paymentReducer = sliceReducer(initialState, {
  PAY_SHOW_HIDE_MAIN_PRICE_DETAIL_MODAL: 'mainPriceDetailModalVisible',
  PAY_SWITCH_CURRENCY: 'selectedCurrency',
  PAY_SET_TOTAL_AMOUNT: 'totalAmount',
});
