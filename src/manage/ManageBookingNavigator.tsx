import type { NavigatorScreenParams } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { lazyScreen } from '../app/lazyScreen';
import { plainFlow, plainRoutes } from '../app/plainFlow';
import { screenRoutes } from '../app/screenRoutes';
import {
  BaggageNavigator,
  CateringNavigator,
  PetNavigator,
  SeatNavigator,
  SpeqNavigator,
  SsrNavigator,
  VipNavigator,
} from '../services/flow/serviceStacks';
import type { PaymentPageParams } from '../trip/payment/PaymentWebView';
import type { CancelReservationRoutes } from './cancel/CancelReservationNavigation';
import type { FlightChangeRoutes } from './change/FlightChangeNavigation';
import { ManageBookingScreen } from './overview/ManageBookingScreen';
import type { PurchaseReservationRoutes } from './purchase/PurchaseReservationNavigation';

const { manageBooking } = plainRoutes;

// One line an errand. `lazyScreen` loads it when the traveller first opens it.
const PaymentWebView = lazyScreen(async () => (await import('../trip/payment/PaymentWebView')).PaymentWebView);
const CheckinNavigator = lazyScreen(async () => (await import('../checkin/CheckinNavigator')).CheckinNavigator);
const FlightChangeNavigation = lazyScreen(
  async () => (await import('./change/FlightChangeNavigation')).FlightChangeNavigation,
);
const CancelReservationNavigation = lazyScreen(
  async () => (await import('./cancel/CancelReservationNavigation')).CancelReservationNavigation,
);
const ChangeContactScreen = lazyScreen(async () => (await import('./contact/ChangeContactScreen')).ChangeContactScreen);
const ReservationDetailsScreen = lazyScreen(
  async () => (await import('./details/ReservationDetailsScreen')).ReservationDetailsScreen,
);
const ServicesNavigation = plainFlow('header_manage_booking', manageBooking.ServicesNavigation);
const AdditionalServicesSummaryScreen = plainFlow('header_manage_booking');
const AdditionalServicesResultScreen = plainFlow('header_manage_booking');
const ManageBundleNavigation = plainFlow('header_manage_booking', manageBooking.ManageBundleNavigation);
const PurchaseReservationNavigation = lazyScreen(
  async () => (await import('./purchase/PurchaseReservationNavigation')).PurchaseReservationNavigation,
);

export type ManageBookingRoutes = {
  ManageBookingScreen: undefined;
  FlightChangeNavigation: NavigatorScreenParams<FlightChangeRoutes> | undefined;
  CancelReservationNavigation: NavigatorScreenParams<CancelReservationRoutes> | undefined;
  ChangeContactScreen: undefined;
  MBK_ReservationDetailsScreen: undefined;
  ServicesNavigation: object | undefined;
  ManageBundleNavigation: object | undefined;
  Checkin: object | undefined;
  PurchaseReservationNavigation: NavigatorScreenParams<PurchaseReservationRoutes>;
  SsrNavigation: object | undefined;
  CateringScreen: object | undefined;
  SpeqScreen: object | undefined;
  PetScreen: object | undefined;
  BaggageScreen: object | undefined;
  SeatScreen: object | undefined;
  VipScreen: object | undefined;
  AdditionalServicesSummaryScreen: undefined;
  MbkServicesPaymentWebView: PaymentPageParams;
  AdditionalServicesResultScreen: object | undefined;
};

const Stack = createNativeStackNavigator<ManageBookingRoutes>();

/** A booking that was found, with every errand that begins there */
export const ManageBookingNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
    <Stack.Screen name={screenRoutes.MANAGE_BOOKING_SCREEN} component={ManageBookingScreen} />
    <Stack.Screen name={screenRoutes.FLIGHT_CHANGE_NAVIGATION} component={FlightChangeNavigation} />
    <Stack.Screen name={screenRoutes.CANCEL_RESERVATION_NAVIGATION} component={CancelReservationNavigation} />
    <Stack.Screen name={screenRoutes.CHANGE_CONTACT_SCREEN} component={ChangeContactScreen} />
    <Stack.Screen name="MBK_ReservationDetailsScreen" component={ReservationDetailsScreen} />
    <Stack.Screen name={screenRoutes.MBK_SERVICES_NAVIGATION} component={ServicesNavigation} />
    <Stack.Screen name={screenRoutes.MANAGE_BUNDLE_NAVIGATION} component={ManageBundleNavigation} />
    <Stack.Screen name={screenRoutes.CHECKIN_SCREEN} component={CheckinNavigator} />
    <Stack.Screen name="PurchaseReservationNavigation" component={PurchaseReservationNavigation} />
    <Stack.Screen name={screenRoutes.NAVIGATOR_SCREEN} component={SsrNavigator} />
    <Stack.Screen name={screenRoutes.CATERING_SCREEN} component={CateringNavigator} />
    <Stack.Screen name={screenRoutes.SPEQ_SCREEN} component={SpeqNavigator} />
    <Stack.Screen name={screenRoutes.PET_SCREEN} component={PetNavigator} />
    <Stack.Screen name={screenRoutes.BAGGAGE_SCREEN} component={BaggageNavigator} />
    <Stack.Screen name={screenRoutes.SEAT_SCREEN} component={SeatNavigator} />
    <Stack.Screen name={screenRoutes.VIP_SCREEN} component={VipNavigator} />
    <Stack.Screen name={screenRoutes.ADDITIONAL_SERVICES_SUMMARY_SCREEN} component={AdditionalServicesSummaryScreen} />
    <Stack.Screen name={screenRoutes.MBK_SERVICES_PAYMENT_WEBVIEW} component={PaymentWebView} />
    <Stack.Screen name={screenRoutes.ADDITIONAL_SERVICES_RESULT_SCREEN} component={AdditionalServicesResultScreen} />
  </Stack.Navigator>
);
