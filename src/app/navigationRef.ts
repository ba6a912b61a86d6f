import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { BookingRoutes } from '../booking/BookingNavigator';
import type { ContactRoutes } from '../booking/contact/ContactInformation';
import type { PassengerRoutes } from '../booking/passengers/PassengerInformation';
import type { CheckinRoutes } from '../checkin/CheckinNavigator';
import type { PointOfSaleRoutes } from '../flightinfo/offices/PointOfSaleNavigator';
import type { FlightStatusRoutes } from '../flightinfo/status/FlightStatusNavigator';
import type { TimetableRoutes } from '../flightinfo/timetable/TimetableNavigator';
import type { NotificationRoutes } from '../home/NotificationNavigator';
import type { ServicesPlusRoutes } from '../home/ServicesPlus';
import type { ConfigRoutes } from '../home/welcome/ConfigNavigator';
import type { GuestRoutes } from '../home/welcome/GuestNavigator';
import type { LoginRoutes } from '../loyalty/access/LoginStackNavigator';
import type { MemberRoutes } from '../loyalty/card/LoyaltyMemberNavigator';
import type { LoyaltyRoutes } from '../loyalty/LoyaltyNavigator';
import type { ManageBundleRoutes } from '../manage/bundle/ManageBundleNavigation';
import type { CancelReservationRoutes } from '../manage/cancel/CancelReservationNavigation';
import type { FlightChangeRoutes } from '../manage/change/FlightChangeNavigation';
import type { ManageBookingRoutes } from '../manage/ManageBookingNavigator';
import type { PurchaseReservationRoutes } from '../manage/purchase/PurchaseReservationNavigation';
import type { BaggageRoutes } from '../services/baggage/BaggageNavigator';
import type { SsrRoutes } from '../services/flow/SsrNavigator';
import type { ItemRoutes } from '../services/items/itemNavigators';
import type { SeatRoutes } from '../services/seats/SeatNavigator';
import type { MainAppRoutes } from './MainAppStackNavigator';
import type { DrawerRoutes } from './MainDrawerNavigation';
import type { MainRoutes } from './MainNavigation';
import type { RootRoutes } from './RootStack';
import { screenRoutes } from './screenRoutes';

/**
 * Where the app can lead, and with what. Each stack says it in the file that registers its screens, one line a route:
 * `export type CheckinRoutes = { CheckinResult: undefined; … }`. A new stack also takes a line here, and its own route
 * in the stack around it says `NavigatorScreenParams<CheckinRoutes>`. Names are written out: taken from a table with
 * `typeof`, they would lead back here.
 */
type Stacks =
  | BaggageRoutes
  | BookingRoutes
  | CancelReservationRoutes
  | CheckinRoutes
  | ConfigRoutes
  | ContactRoutes
  | DrawerRoutes
  | FlightChangeRoutes
  | FlightStatusRoutes
  | GuestRoutes
  | ItemRoutes
  | LoginRoutes
  | LoyaltyRoutes
  | MainAppRoutes
  | MainRoutes
  | ManageBookingRoutes
  | ManageBundleRoutes
  | MemberRoutes
  | NotificationRoutes
  | PassengerRoutes
  | PointOfSaleRoutes
  | PurchaseReservationRoutes
  | RootRoutes
  | SeatRoutes
  | ServicesPlusRoutes
  | SsrRoutes
  | TimetableRoutes;

/** Several stacks may have a route of one name. */
type Merged<Stack, Each = Stack> = {
  [Name in Stack extends unknown ? keyof Stack : never]: Each extends { [Same in Name]: infer Params } ? Params : never;
};

export type Routes = Merged<Stacks>;

type ParamsOf<Name extends keyof Routes> = undefined extends Routes[Name]
  ? [params?: Routes[Name]]
  : [params: Routes[Name]];

/** The navigation object that a screen hands to a workflow */
export type Navigation = Omit<NativeStackNavigationProp<Routes>, 'navigate'> & {
  navigate: <Name extends keyof Routes>(name: Name, ...params: ParamsOf<Name>) => void;
};

type FreshRoute = { [Name in keyof Routes]: { name: Name; params?: Routes[Name]; key: string } }[keyof Routes];

const container = createNavigationContainerRef<ParamListBase>();
const { navigate } = container;

/** The innermost navigator around the current screen that has a route of this name */
function navigatorOf(name: string, outer: NavigationState | undefined): NavigationState | undefined {
  if (!outer) return undefined;
  const inner = outer.routes[outer.index].state;
  const found = inner?.stale === false ? navigatorOf(name, inner) : undefined;
  return found ?? (outer.routeNames.includes(name) ? outer : undefined);
}

let opened = 0;

/** Without a navigator that has the route, nothing happens: the app is still starting. */
function openAfresh({ name, params, key }: FreshRoute): void {
  const stack = navigatorOf(name, container.getRootState());
  if (!stack) return;
  const place = stack.routes.findIndex((route) => route.name === name);
  const below = place === -1 ? stack.routes : stack.routes.slice(0, place);
  // A key that was there before would bring back what stood under it
  opened += 1;
  const routes = [...below, { name, params, key: `${key}-${opened}` }];
  container.dispatch({ ...CommonActions.reset({ ...stack, routes, index: below.length }), target: stack.key });
}

const open: Navigation['navigate'] & ((to: FreshRoute) => void) = (to: string | FreshRoute, params?: object): void => {
  if (typeof to === 'string') navigate(to, params);
  else openAfresh(to);
};

/**
 * The root navigation container, for code outside the screens. Its `navigate`, given a key, opens the route afresh in
 * the place of the one with that name: nothing of what was open there stays.
 */
export const navigationRef: Omit<typeof container, 'navigate'> & { navigate: typeof open } = Object.assign(container, {
  navigate: open,
});

/**
 * Closes an errand that a message has opened above another, which then shows again: from a home screen up here there
 * would be no way to it. Tells whether there was one.
 */
export function closeFlowAbove(): boolean {
  const root = container.isReady() ? container.getRootState() : undefined;
  const flows = root?.routes.filter(({ name }) => name === screenRoutes.MAIN_NAVIGATION) ?? [];
  if (flows.length < 2) return false;
  container.dispatch({ ...StackActions.pop(), target: root?.key });
  return true;
}

/** Ends an errand: it leads home, or to the one beneath. Tells whether it's home. */
export function goHome(mainStack: Pick<Navigation, 'reset'> | undefined): boolean {
  if (closeFlowAbove()) return false;
  mainStack?.reset({ index: 0, routes: [{ name: screenRoutes.HOME_SCREEN }] });
  return true;
}
