import { lazyScreen } from '../../app/lazyScreen';
import { screenRoutes } from '../../store/screenRoutes';
import type { PaymentPageParams } from '../../trip/payment/PaymentWebView';
import { createStack } from '../../ui/page/createStack';
import { FlightChangeInfoScreen } from './FlightChangeInfoScreen';
import { FlightChangeResultScreen } from './FlightChangeResultScreen';
import { FlightChangeSearchScreen } from './FlightChangeSearchScreen';
import { FlightChangeSelectionScreen } from './FlightChangeSelectionScreen';
import { FlightChangeSelectScreen } from './FlightChangeSelectScreen';

const PaymentWebView = lazyScreen(async () => (await import('../../trip/payment/PaymentWebView')).PaymentWebView);

export type FlightChangeRoutes = {
  FlightChangeSelectionScreen: undefined;
  FlightChangeSearchScreen: undefined;
  /** The names of the cities */
  FlightChangeSelectScreen: { depPort: string; arrPort: string };
  FlightChangeInfoScreen: undefined;
  MbkPaymentWebView: PaymentPageParams;
  /** After a payment, with what the payment says of itself */
  FlightChangeResultScreen: object | undefined;
};

const Stack = createStack<FlightChangeRoutes>();

/** From the flight that is given up to the one in its place */
export const FlightChangeNavigation = () => (
  <Stack.Navigator>
    <Stack.Screen name={screenRoutes.FLIGHT_CHANGE_SELECTION_SCREEN} component={FlightChangeSelectionScreen} />
    <Stack.Screen name={screenRoutes.FLIGHT_CHANGE_SEARCH_SCREEN} component={FlightChangeSearchScreen} />
    <Stack.Screen name={screenRoutes.FLIGHT_CHANGE_SELECT_SCREEN} component={FlightChangeSelectScreen} />
    <Stack.Screen name={screenRoutes.FLIGHT_CHANGE_INFO_SCREEN} component={FlightChangeInfoScreen} />
    <Stack.Screen name={screenRoutes.MBK_PAYMENT_WEBVIEW} component={PaymentWebView} />
    <Stack.Screen name={screenRoutes.FLIGHT_CHANGE_RESULT_SCREEN} component={FlightChangeResultScreen} />
  </Stack.Navigator>
);
