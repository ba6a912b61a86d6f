import type { NavigatorScreenParams } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { BookParams } from '../booking/BookingNavigator';
import type { CheckinRoutes } from '../checkin/CheckinNavigator';
import type { CameraParams } from '../checkin/documents/CameraScreen';
import type { TimetableRoutes } from '../flightinfo/timetable/TimetableNavigator';
import { HomeScreen } from '../home/HomeScreen';
import type { LoyaltyRoutes } from '../loyalty/LoyaltyNavigator';
import type { ManageBookingRoutes } from '../manage/ManageBookingNavigator';
import { screenRoutes } from '../store/screenRoutes';
import { createStack, leftBySwipe } from '../ui/page/createStack';
import { isAndroid } from '../ui/styleUtils';
import { lazyScreen } from './lazyScreen';
import {
  CountryPickerScreen,
  DatePickerScreen,
  PortPickerScreen,
  type SharedRoutes,
  WebviewScreen,
} from './sharedScreens';

// One line an errand. Once it's built, `lazyScreen` loads its own stack when the traveller first opens it.
const BookingNavigator = lazyScreen(async () => (await import('../booking/BookingNavigator')).BookingNavigator);
const CheckinNavigator = lazyScreen(async () => (await import('../checkin/CheckinNavigator')).CheckinNavigator);
const LoyaltyNavigator = lazyScreen(async () => (await import('../loyalty/LoyaltyNavigator')).LoyaltyNavigator);
const ManageBookingNavigator = lazyScreen(
  async () => (await import('../manage/ManageBookingNavigator')).ManageBookingNavigator,
);
const ManageBookingSearch = lazyScreen(
  async () => (await import('../manage/search/ManageBookingSearch')).ManageBookingSearch,
);
const FlightStatusNavigator = lazyScreen(
  async () => (await import('../flightinfo/status/FlightStatusNavigator')).FlightStatusNavigator,
);
const ServicesPlus = lazyScreen(async () => (await import('../home/ServicesPlus')).ServicesPlus);
const TimetableNavigator = lazyScreen(
  async () => (await import('../flightinfo/timetable/TimetableNavigator')).TimetableNavigator,
);
const PointOfSaleNavigator = lazyScreen(
  async () => (await import('../flightinfo/offices/PointOfSaleNavigator')).PointOfSaleNavigator,
);
const NotificationNavigator = lazyScreen(
  async () => (await import('../home/NotificationNavigator')).NotificationNavigator,
);
const BoardingPassScreen = lazyScreen(
  async () => (await import('../checkin/passes/BoardingPassScreen')).BoardingPassScreen,
);
const SettingScreen = lazyScreen(async () => (await import('../home/SettingScreen')).SettingScreen);
const CameraScreen = lazyScreen(async () => (await import('../checkin/documents/CameraScreen')).CameraScreen);

export type MainAppRoutes = Pick<
  SharedRoutes,
  'PortPickerScreen' | 'DatePickerScreen' | 'CountryPickerScreen' | 'WebviewScreen'
> & {
  HomeScreen: undefined;
  Book: BookParams | undefined;
  Checkin: NavigatorScreenParams<CheckinRoutes> | undefined;
  LoyaltyNavigator: NavigatorScreenParams<LoyaltyRoutes> | undefined;
  ManageBooking: NavigatorScreenParams<ManageBookingRoutes> | undefined;
  ManageBookingSearch: undefined;
  FlightStatus: undefined;
  ServicesPlus: undefined;
  CameraScreen: CameraParams;
  TimetableNavigator: NavigatorScreenParams<TimetableRoutes> | undefined;
  PointOfSaleNavigator: undefined;
  BoardingPassScreen: undefined;
  SettingScreen: undefined;
  NOTIFICATION_SCREEN_NAVIGATION: undefined;
};

const Stack = createStack<MainAppRoutes>();

const picker: NativeStackNavigationOptions = { animation: isAndroid ? 'default' : 'slide_from_bottom' };

/** The home screen, and every errand above it */
export const MainAppStackNavigator = () => (
  <Stack.Navigator initialRouteName={screenRoutes.HOME_SCREEN}>
    <Stack.Screen name={screenRoutes.HOME_SCREEN} component={HomeScreen} />
    <Stack.Screen name={screenRoutes.BOOKING_SCREEN} component={BookingNavigator} />
    <Stack.Screen name={screenRoutes.CHECKIN_SCREEN} component={CheckinNavigator} />
    <Stack.Screen name={screenRoutes.LOGIN_NAVIGATOR} component={LoyaltyNavigator} options={leftBySwipe} />
    <Stack.Screen name={screenRoutes.MANAGE_BOOKING} component={ManageBookingNavigator} />
    <Stack.Screen name={screenRoutes.MANAGE_BOOKING_SEARCH} component={ManageBookingSearch} />
    <Stack.Screen name="FlightStatus" component={FlightStatusNavigator} />
    <Stack.Screen name="ServicesPlus" component={ServicesPlus} />
    <Stack.Screen name={screenRoutes.PORT_PICKER_SCREEN} component={PortPickerScreen} options={picker} />
    <Stack.Screen name={screenRoutes.DATE_PICKER_SCREEN} component={DatePickerScreen} options={picker} />
    <Stack.Screen name={screenRoutes.COUNTRY_PICKER_SCREEN} component={CountryPickerScreen} options={picker} />
    <Stack.Screen name={screenRoutes.CAMERA_SCREEN} component={CameraScreen} />
    <Stack.Screen name={screenRoutes.TIMETABLE_NAV} component={TimetableNavigator} options={leftBySwipe} />
    <Stack.Screen name="PointOfSaleNavigator" component={PointOfSaleNavigator} options={leftBySwipe} />
    <Stack.Screen name="BoardingPassScreen" component={BoardingPassScreen} options={leftBySwipe} />
    <Stack.Screen name="SettingScreen" component={SettingScreen} options={leftBySwipe} />
    <Stack.Screen name={screenRoutes.WEBVIEW_SCREEN} component={WebviewScreen} options={leftBySwipe} />
    <Stack.Screen name={screenRoutes.NOTIFICATION_SCREEN_NAVIGATION} component={NotificationNavigator} />
  </Stack.Navigator>
);
