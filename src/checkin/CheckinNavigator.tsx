import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { lazyScreen } from '../app/lazyScreen';
import { type ServiceRoutes, serviceScreens } from '../services/flow/serviceStacks';
import { screenRoutes } from '../store/screenRoutes';
import type { PaymentPageParams } from '../trip/payment/PaymentWebView';
import { createStack } from '../ui/page/createStack';
import { CheckinFlightList } from './CheckinFlightList';
import { CheckinPassengerScreen } from './CheckinPassengerScreen';
import { CheckinSearchScreen } from './CheckinSearchScreen';

export type CheckinRoutes = ServiceRoutes & {
  CheckinSearchScreen: undefined;
  CheckinFlightList: undefined;
  CheckinPassengerScreen: undefined;
  /** The travel documents of the passenger at this place */
  CheckinApisModal: { index: number; title: string };
  CheckinDangerousGoodsScreen: undefined;
  CheckinSummaryScreen: { title?: string; actionType?: string } | undefined;
  CheckinPaymentWebview: PaymentPageParams;
  CheckinResult: undefined;
};

// One line a screen. `lazyScreen` loads those of the later steps when the traveller gets there.
const CheckinApisModal = lazyScreen(async () => (await import('./documents/CheckinApisModal')).CheckinApisModal);
const CheckinDangerousGoodsScreen = lazyScreen(
  async () => (await import('./CheckinDangerousGoodsScreen')).CheckinDangerousGoodsScreen,
);
const CheckinSummaryScreen = lazyScreen(async () => (await import('./CheckinSummaryScreen')).CheckinSummaryScreen);
const PaymentWebView = lazyScreen(async () => (await import('../trip/payment/PaymentWebView')).PaymentWebView);
const CheckinResult = lazyScreen(async () => (await import('./passes/CheckinResult')).CheckinResult);

const Stack = createStack<CheckinRoutes>();

const fromBottom: NativeStackNavigationOptions = { presentation: 'card', animation: 'slide_from_bottom' };

/** From the search for a booking to its boarding passes */
export const CheckinNavigator = () => (
  <Stack.Navigator initialRouteName={screenRoutes.CHECKIN_SEARCH_SCREEN}>
    <Stack.Screen name={screenRoutes.CHECKIN_SEARCH_SCREEN} component={CheckinSearchScreen} />
    <Stack.Screen name={screenRoutes.CHECKIN_FLIGHT_LIST} component={CheckinFlightList} />
    <Stack.Screen name={screenRoutes.CHECKIN_PASSENGER_SCREEN} component={CheckinPassengerScreen} />
    <Stack.Screen name={screenRoutes.CHECKIN_APIS_MODAL} component={CheckinApisModal} />
    <Stack.Screen
      name={screenRoutes.CHECKIN_DANGEROUS_GOODS_SCREEN}
      component={CheckinDangerousGoodsScreen}
      options={fromBottom}
    />
    {serviceScreens.map((screen) => (
      <Stack.Screen key={screen.name} {...screen} />
    ))}
    <Stack.Screen name={screenRoutes.CHECKIN_SUMMARY_SCREEN} component={CheckinSummaryScreen} />
    <Stack.Screen name={screenRoutes.CHECKIN_PAYMENT_WEBVIEW} component={PaymentWebView} />
    <Stack.Screen name={screenRoutes.CHECKIN_RESULT_SCREEN} component={CheckinResult} />
  </Stack.Navigator>
);
