import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { lazyScreen } from '../../app/lazyScreen';
import type { PaymentPageParams } from '../../trip/payment/PaymentWebView';
import { PurchaseReservationResultScreen } from './PurchaseReservationResultScreen';

const PaymentWebView = lazyScreen(async () => (await import('../../trip/payment/PaymentWebView')).PaymentWebView);

export type PurchaseReservationRoutes = {
  PurchaseReservationPaymentWebView: PaymentPageParams;
  /** After a payment, with what the payment says of itself */
  PurchaseReservationResultScreen: object | undefined;
};

const Stack = createNativeStackNavigator<PurchaseReservationRoutes>();

/** The payment of a booking that was held. Going back from its page leads to the booking. */
export const PurchaseReservationNavigation = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
    <Stack.Screen name="PurchaseReservationPaymentWebView" component={PaymentWebView} />
    <Stack.Screen name="PurchaseReservationResultScreen" component={PurchaseReservationResultScreen} />
  </Stack.Navigator>
);
