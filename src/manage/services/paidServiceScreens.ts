import { lazyScreen } from '../../app/lazyScreen';
import { type ServiceRoutes, serviceScreens } from '../../services/flow/serviceStacks';
import { screenRoutes } from '../../store/screenRoutes';
import type { PaymentPageParams } from '../../trip/payment/PaymentWebView';

const AdditionalServicesSummaryScreen = lazyScreen(
  async () => (await import('./AdditionalServicesSummaryScreen')).AdditionalServicesSummaryScreen,
);
const PaymentWebView = lazyScreen(async () => (await import('../../trip/payment/PaymentWebView')).PaymentWebView);
const AdditionalServicesResultScreen = lazyScreen(
  async () => (await import('./AdditionalServicesResultScreen')).AdditionalServicesResultScreen,
);

export type PaidServiceRoutes = ServiceRoutes & {
  AdditionalServicesSummaryScreen: undefined;
  MbkServicesPaymentWebView: PaymentPageParams;
  /** After a payment, with what the payment says of itself */
  AdditionalServicesResultScreen: object | undefined;
};

/** From the choice of services to their payment */
export const paidServiceScreens = [
  ...serviceScreens,
  { name: screenRoutes.ADDITIONAL_SERVICES_SUMMARY_SCREEN, component: AdditionalServicesSummaryScreen },
  { name: screenRoutes.MBK_SERVICES_PAYMENT_WEBVIEW, component: PaymentWebView },
  { name: screenRoutes.ADDITIONAL_SERVICES_RESULT_SCREEN, component: AdditionalServicesResultScreen },
] as const;
