/*
 * Builds the stack that belongs to a found booking, with its overview screen first and the errands
 * beside it. The overview is imported directly, while the errands are wrapped so that their code
 * loads later. What is needed of their modules up here are route types, and `import type` vanishes
 * at runtime, so it doesn't pull that code in early. The paid services bring their own list of
 * screens, which is spread into the end of the stack.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import { lazyScreen } from '../app/lazyScreen';
import { screenRoutes } from '../store/screenRoutes';
import { createStack } from '../ui/page/createStack';
import type { ManageBundleRoutes } from './bundle/ManageBundleNavigation';
import type { CancelReservationRoutes } from './cancel/CancelReservationNavigation';
import type { FlightChangeRoutes } from './change/FlightChangeNavigation';
import { ManageBookingScreen } from './overview/ManageBookingScreen';
import type { PurchaseReservationRoutes } from './purchase/PurchaseReservationNavigation';
import { type PaidServiceRoutes, paidServiceScreens } from './services/paidServiceScreens';

// One line an errand. `lazyScreen` loads it when the traveller first opens it.
const CheckinNavigator = lazyScreen(async () => (await import('../checkin/CheckinNavigator')).CheckinNavigator);
/**
 * These wrappers are made once, outside the component. Made during a render, each would be a new
 * component type to React, which would unmount the open screen and lose its state.
 */
const FlightChangeNavigation = lazyScreen(
  async () => (await import('./change/FlightChangeNavigation')).FlightChangeNavigation,
);
/**
 * The loader returns the component itself and not its module, so a renamed export has to be
 * changed here as well.
 */
const CancelReservationNavigation = lazyScreen(
  async () => (await import('./cancel/CancelReservationNavigation')).CancelReservationNavigation,
);
const ChangeContactScreen = lazyScreen(async () => (await import('./contact/ChangeContactScreen')).ChangeContactScreen);
const ReservationDetailsScreen = lazyScreen(
  async () => (await import('./details/ReservationDetailsScreen')).ReservationDetailsScreen,
);
const ServicesNavigation = lazyScreen(async () => (await import('./services/ServicesNavigation')).ServicesNavigation);
const ManageBundleNavigation = lazyScreen(
  async () => (await import('./bundle/ManageBundleNavigation')).ManageBundleNavigation,
);
const PurchaseReservationNavigation = lazyScreen(
  async () => (await import('./purchase/PurchaseReservationNavigation')).PurchaseReservationNavigation,
);

/**
 * A new errand needs a key here, a component above and a screen in the stack below. The
 * intersection adds the routes for `paidServiceScreens`.
 */
export type ManageBookingRoutes = PaidServiceRoutes & {
  ManageBookingScreen: undefined;
  /**
   * With `undefined` allowed, the nested stack can be opened without parameters and starts on its
   * initial screen. With parameters, a caller can name the inner screen to land on.
   */
  FlightChangeNavigation: NavigatorScreenParams<FlightChangeRoutes> | undefined;
  CancelReservationNavigation: NavigatorScreenParams<CancelReservationRoutes> | undefined;
  ChangeContactScreen: undefined;
  /**
   * The name is written out here and again at its screen, not taken from `screenRoutes`, so both
   * places must change together.
   */
  MBK_ReservationDetailsScreen: undefined;
  /**
   * Typed with the same routes that this stack takes in itself, so a paid service has a name both
   * here and inside the nested stack.
   */
  ServicesNavigation: NavigatorScreenParams<PaidServiceRoutes> | undefined;
  ManageBundleNavigation: NavigatorScreenParams<ManageBundleRoutes> | undefined;
  /**
   * Looser than its neighbours: with `object`, the compiler doesn't check which inner screen a
   * caller names.
   */
  Checkin: object | undefined;
  /**
   * Without `undefined`, the parameters can't be left out when this one is opened.
   */
  PurchaseReservationNavigation: NavigatorScreenParams<PurchaseReservationRoutes>;
};

const Stack = createStack<ManageBookingRoutes>();

/** A booking that was found, with every errand that begins there */
export const ManageBookingNavigator = () => (
  <Stack.Navigator>
    <Stack.Screen name={screenRoutes.MANAGE_BOOKING_SCREEN} component={ManageBookingScreen} />
    <Stack.Screen name={screenRoutes.FLIGHT_CHANGE_NAVIGATION} component={FlightChangeNavigation} />
    <Stack.Screen name={screenRoutes.CANCEL_RESERVATION_NAVIGATION} component={CancelReservationNavigation} />
    <Stack.Screen name={screenRoutes.CHANGE_CONTACT_SCREEN} component={ChangeContactScreen} />
    <Stack.Screen name="MBK_ReservationDetailsScreen" component={ReservationDetailsScreen} />
    <Stack.Screen name={screenRoutes.MBK_SERVICES_NAVIGATION} component={ServicesNavigation} />
    <Stack.Screen name={screenRoutes.MANAGE_BUNDLE_NAVIGATION} component={ManageBundleNavigation} />
    <Stack.Screen name={screenRoutes.CHECKIN_SCREEN} component={CheckinNavigator} />
    <Stack.Screen name="PurchaseReservationNavigation" component={PurchaseReservationNavigation} />
    {paidServiceScreens.map((screen) => (
      <Stack.Screen key={screen.name} {...screen} />
    ))}
  </Stack.Navigator>
);
