import { lazyScreen } from '../../app/lazyScreen';
import type { PaymentPageParams } from '../../trip/payment/PaymentWebView';
import { createStack } from '../../ui/page/createStack';
import { PurchaseReservationResultScreen } from './PurchaseReservationResultScreen';

const PaymentWebView = lazyScreen(async () => (await import('../../trip/payment/PaymentWebView')).PaymentWebView);

export type PurchaseReservationRoutes = {
  PurchaseReservationPaymentWebView: PaymentPageParams;
  /** After a payment, with what the payment says of itself */
  PurchaseReservationResultScreen: object | undefined;
};

const Stack = createStack<PurchaseReservationRoutes>();

/** The payment of a booking that was held. Going back from its page leads to the booking. */
export const PurchaseReservationNavigation = () => (
  <Stack.Navigator>
    <Stack.Screen name="PurchaseReservationPaymentWebView" component={PaymentWebView} />
    <Stack.Screen name="PurchaseReservationResultScreen" component={PurchaseReservationResultScreen} />
  </Stack.Navigator>
);
