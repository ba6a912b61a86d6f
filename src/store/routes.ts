import type { MainAppRoutes } from '../app/MainAppStackNavigator';
import type { DrawerRoutes } from '../app/MainDrawerNavigation';
import type { MainRoutes } from '../app/MainNavigation';
import type { RootRoutes } from '../app/RootStack';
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
