/*
 * Builds the stack of screens that a booking goes through, and the type that says what each of its
 * routes takes. The search, choice and review screens are imported with the stack; those from the
 * passengers on come through `lazyScreen`, apart from the service and insurance screens, which
 * `serviceStacks` brings. The stack hands one thing down itself: `cancelBookingEnabled` goes from
 * its own route into the search form's initial params. A new screen needs an entry in
 * `BookingRoutes` as well as a `Stack.Screen`.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { lazyScreen } from '../app/lazyScreen';
import { type SharedRoutes, WebviewScreen } from '../app/sharedScreens';
import { InsuranceScreen, type ServiceRoutes, serviceScreens } from '../services/flow/serviceStacks';
import { screenRoutes } from '../store/screenRoutes';
import type { PaymentPageParams } from '../trip/payment/PaymentWebView';
import { createStack } from '../ui/page/createStack';
import { isAndroid } from '../ui/styleUtils';
import { BundleScreen } from './bundles/BundleScreen';
import { CalendarViewScreen } from './choice/CalendarViewScreen';
import { SelectFlightScreen } from './choice/SelectFlightScreen';
import { PreInformationScreen } from './review/PreInformationScreen';
import { SearchFlightScreen } from './search/SearchFlightScreen';

/**
 * Route names with their params; `undefined` stands for none. `ServiceRoutes` is merged in because
 * `serviceScreens` are registered in this stack too, and of the shared routes only the web page
 * is.
 */
export type BookingRoutes = ServiceRoutes &
  Pick<SharedRoutes, 'WebviewScreen'> & {
    SearchFlightScreen: { cancelBookingEnabled?: boolean; targetflow?: string } | undefined;
    /** City names for the header */
    SelectFlightScreen: { depPort: string; arrPort: string };
    CalendarViewScreen: { depPort: string; arrPort: string };
    PreInformationScreen: undefined;
    /**
     * Needs all three: unlike the search form's, these params can't be left out.
     */
    BundleScreen: { depPort: string; arrPort: string; fareType: 'Regular' | 'Promo' };
    PassengerInformation: undefined;
    InsuranceScreen: undefined;
    FlightSummarySSR: { title?: string; actionType?: string } | undefined;
    ReservationScreen: undefined;
    PaymentWebView: PaymentPageParams;
    PaymentResultScreen: { reservation?: boolean; title?: string; flow?: string };
  };

// One line a screen. `lazyScreen` loads those of the later steps when the traveller gets there.
const PassengerInformation = lazyScreen(
  async () => (await import('./passengers/PassengerInformation')).PassengerInformation,
);
const FlightSummarySSR = lazyScreen(async () => (await import('./summary/FlightSummarySSR')).FlightSummarySSR);
const ReservationScreen = lazyScreen(async () => (await import('./summary/ReservationScreen')).ReservationScreen);
const PaymentWebView = lazyScreen(async () => (await import('../trip/payment/PaymentWebView')).PaymentWebView);
const PaymentResultScreen = lazyScreen(async () => (await import('./summary/PaymentResultScreen')).PaymentResultScreen);

const Stack = createStack<BookingRoutes>();

const fromRight: NativeStackNavigationOptions = { animation: 'slide_from_right' };
/**
 * For screens that lie over the step beneath: on Android an ordinary card, elsewhere a modal that
 * rises from the bottom. The bundles and the web page use it.
 */
const card: NativeStackNavigationOptions = isAndroid
  ? { presentation: 'card' }
  : { presentation: 'modal', animation: 'slide_from_bottom' };

type Own = { cancelBookingEnabled?: boolean };

/**
 * Either the flag alone, or with it the `screen` and `params` by which React Navigation opens a
 * step inside this stack. The navigator below reads the flag only; the nested part is handled by
 * the library.
 */
export type BookParams = Own | (Own & NavigatorScreenParams<BookingRoutes>);

/**
 * `params` is missing when the stack is opened by name alone. The form's flag is then `undefined`,
 * not `false`.
 */
type Props = { route: { params?: BookParams } };

/** From the search form to the payment's result. Links may tell the form through this stack to leave the booking alone. */
export const BookingNavigator = ({ route }: Props) => (
  <Stack.Navigator initialRouteName={screenRoutes.SEARCH_FLIGHT_SCREEN}>
    <Stack.Screen
      name={screenRoutes.SEARCH_FLIGHT_SCREEN}
      component={SearchFlightScreen}
      initialParams={{ cancelBookingEnabled: route.params?.cancelBookingEnabled }}
    />
    <Stack.Screen name={screenRoutes.SELECT_FLIGHT_SCREEN} component={SelectFlightScreen} />
    <Stack.Screen name={screenRoutes.CALENDAR_VIEW_SCREEN} component={CalendarViewScreen} />
    <Stack.Screen name={screenRoutes.PRE_INFORMATION_SCREEN} component={PreInformationScreen} />
    <Stack.Screen name={screenRoutes.BUNDLE_SCREEN} component={BundleScreen} options={card} />
    {/* The main stack's would open beneath an iPhone's sheet */}
    <Stack.Screen name={screenRoutes.WEBVIEW_SCREEN} component={WebviewScreen} options={card} />
    <Stack.Screen name={screenRoutes.PASSENGER_INFORMATIONS_NAV} component={PassengerInformation} />
    {serviceScreens.map((screen) => (
      <Stack.Screen key={screen.name} {...screen} options={fromRight} />
    ))}
    <Stack.Screen name={screenRoutes.INSURANCE_SCREEN} component={InsuranceScreen} />
    <Stack.Screen name={screenRoutes.SUMMARY_SCREEN} component={FlightSummarySSR} />
    <Stack.Screen name={screenRoutes.RESERVATION_SCREEN} component={ReservationScreen} />
    <Stack.Screen name={screenRoutes.PAYMENT_WEBVIEW_SCREEN} component={PaymentWebView} />
    <Stack.Screen name={screenRoutes.PAYMENT_RESULT_SCREEN} component={PaymentResultScreen} />
  </Stack.Navigator>
);
