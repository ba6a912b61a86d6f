import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import type { PaymentPageParams } from './PaymentWebView';
import type { PaymentFlow } from './paymentActions';

type Page =
  | { screen: PaymentPage; inside?: undefined }
  | { screen: 'PurchaseReservationPaymentWebView'; inside: 'PurchaseReservationNavigation' };
type PaymentPage = 'PaymentWebView' | 'MbkPaymentWebView' | 'MbkServicesPaymentWebView' | 'CheckinPaymentWebview';
type PaymentResult =
  | 'PaymentResultScreen'
  | 'FlightChangeResultScreen'
  | 'AdditionalServicesResultScreen'
  | 'PurchaseReservationResultScreen';

/** Where each payment is made, and what an approved one leads to. A check-in is performed instead. */
const flows: Record<PaymentFlow, { page: Page; result?: PaymentResult }> = {
  booking: {
    page: { screen: screenRoutes.PAYMENT_WEBVIEW_SCREEN },
    result: screenRoutes.PAYMENT_RESULT_SCREEN,
  },
  manageBooking: {
    page: { screen: screenRoutes.MBK_PAYMENT_WEBVIEW },
    result: screenRoutes.FLIGHT_CHANGE_RESULT_SCREEN,
  },
  mbkServices: {
    page: { screen: screenRoutes.MBK_SERVICES_PAYMENT_WEBVIEW },
    result: screenRoutes.ADDITIONAL_SERVICES_RESULT_SCREEN,
  },
  mbkPurchaseReservation: {
    page: { screen: 'PurchaseReservationPaymentWebView', inside: 'PurchaseReservationNavigation' },
    result: 'PurchaseReservationResultScreen',
  },
  checkin: { page: { screen: screenRoutes.CHECKIN_PAYMENT_WEBVIEW } },
};

/** A flow that nobody knows, as a route's parameters may name one, leads nowhere. */
export function openPaymentPage(
  navigation: Pick<Navigation, 'navigate'>,
  flow: PaymentFlow,
  params: PaymentPageParams,
): void {
  const page = flows[flow]?.page;
  if (!page) return;
  if (page.inside) navigation.navigate(page.inside, { screen: page.screen, params });
  else navigation.navigate(page.screen, params);
}

export const resultScreenOf = (flow: PaymentFlow): PaymentResult | undefined => flows[flow]?.result;
