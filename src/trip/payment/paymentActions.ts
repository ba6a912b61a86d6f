import type { ExtraCharges } from '../../gateway/availabilityRecords';
import type { BookingPrice } from '../../gateway/bookingParts';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { Navigation } from '../../store/navigationRef';

export type PaymentPayloads = {
  PAY_INITIALIZE_PAYMENT: { nav: Navigation; flow: PaymentFlow };
  PAY_RETRIEVE_PAYMENT_RESULT: { nav: Navigation; flow: PaymentFlow; page?: LostPage };
  PAY_SET_SELECTED_FLIGHT_PRICES: { extraChargesResponse: ExtraCharges };
  PAY_SIMPLE_DISPLAY_OPERATIONS: BookingPrice;
  PAY_RETRIEVE_PNR: undefined;
  PAY_REQUIRED_POINTS: undefined;
  PAY_GET_OPTIONS_LOADING: boolean;
};

/** How often the phone has ended the payment's page, if it did: to save memory, most of all behind the bank's own app */
export type LostPage = 'ended' | 'endedAgain';

/** What is paid for: it decides over the payment page's route and over what follows an approved payment. */
export type PaymentFlow = 'booking' | 'manageBooking' | 'mbkServices' | 'mbkPurchaseReservation' | 'checkin';

export const payInitializePayment = (nav: Navigation, flow: PaymentFlow): AppAction => ({
  type: actionTypes.PAY_INITIALIZE_PAYMENT,
  payload: { nav, flow },
});

export const payRetrievePaymentResult = (nav: Navigation, flow: PaymentFlow, page?: LostPage): AppAction => ({
  type: actionTypes.PAY_RETRIEVE_PAYMENT_RESULT,
  payload: { nav, flow, page },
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
