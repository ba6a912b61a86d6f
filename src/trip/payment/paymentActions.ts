import type { Navigation } from '../../app/navigationRef';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';

/** What is paid for: it decides over the payment page's route and over what follows an approved payment. */
export type PaymentFlow = 'booking' | 'manageBooking' | 'mbkServices' | 'mbkPurchaseReservation' | 'checkin';

export const payInitializePayment = (nav: Navigation, flow: PaymentFlow): AppAction => ({
  type: actionTypes.PAY_INITIALIZE_PAYMENT,
  payload: { nav, flow },
});

export const payRetrievePaymentResult = (nav: Navigation, flow: PaymentFlow): AppAction => ({
  type: actionTypes.PAY_RETRIEVE_PAYMENT_RESULT,
  payload: { nav, flow },
});

export const payShowHideMainPriceDetailModal = (visible: boolean): AppAction => ({
  type: actionTypes.PAY_SHOW_HIDE_MAIN_PRICE_DETAIL_MODAL,
  payload: visible,
});

export const payShowHideCurrencyModal = (open: boolean): AppAction => ({
  type: actionTypes.PAY_SHOW_HIDE_CURRENCY_MODAL,
  payload: open,
});

/** Reads the paid booking for the result screen. */
export const payRetrievePNR = (): AppAction => ({ type: actionTypes.PAY_RETRIEVE_PNR });

export const paySetConditionsOfSaleChecked = (ticked: boolean): AppAction => ({
  type: actionTypes.PAY_SET_CONDITIONS_OF_SALE_CHECKED,
  payload: ticked,
});
