import { type NavigatorScreenParams, StackActions } from '@react-navigation/native';
import { call, delay, race, setContext, take } from 'typed-redux-saga';
import { isConversing } from '../../gateway/call';
import { actionTypes } from '../../store/actionTypes';
import { navigationRef, withoutSheets } from '../../store/navigationRef';
import type { RootState } from '../../store/rootReducer';
import { screenRoutes } from '../../store/screenRoutes';
import { select } from '../../store/select';
import { slice } from '../../store/slice';
import { isOverlayClosing } from '../../store/switchOverlay';
import { untilActed } from '../../ui/debounce';
import type { MainAppRoutes } from '../MainAppStackNavigator';
import type { RootRoutes } from '../RootStack';
import { coverFlow } from './flowsBeneath';

const {
  LANDING_SCREEN,
  MAIN_NAVIGATION,
  CONFIG_NAVIGATOR,
  GUEST_NAVIGATOR,
  MAIN_DRAWER_NAVIGATION_SCREEN,
  MAIN_APP_STACK_NAVIGATOR,
  BOOKING_SCREEN,
  SEARCH_FLIGHT_SCREEN,
  PAYMENT_RESULT_SCREEN,
  CHECKIN_RESULT_SCREEN,
  ADDITIONAL_SERVICES_RESULT_SCREEN,
  FLIGHT_CHANGE_RESULT_SCREEN,
} = screenRoutes;

/** What's opened while one of these shows would go with it: the app is still on its way to the first screen. */
const passing: (string | undefined)[] = [
  undefined,
  LANDING_SCREEN,
  MAIN_NAVIGATION,
  CONFIG_NAVIGATOR,
  GUEST_NAVIGATOR,
  MAIN_DRAWER_NAVIGATION_SCREEN,
  MAIN_APP_STACK_NAVIGATOR,
];

const currentRoute = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined);

/** Whether the first run's questions are being answered; one of them opens the airport picker. */
export const isFirstRun = (): boolean =>
  navigationRef.getRootState()?.routes.at(-1)?.state?.routes.at(-1)?.name === CONFIG_NAVIGATOR;

/**
 * Something is under way that the flow on the screen waits for, be it without the loader: another one couldn't take the
 * answer. All of it ends, with an answer or without.
 */
export const isBusy = ({ initial, booking, manageBooking, checkin }: RootState): boolean =>
  [initial.loading, ...booking.scrollerLoading, ...manageBooking.scrollerLoading, checkin.mrzLoading].includes(true) ||
  isConversing() ||
  isOverlayClosing() ||
  untilActed() > 0;

function* untilAnswered() {
  while (yield* select(isBusy)) {
    if ((yield* slice('initial')).loading) yield* take(actionTypes.INITIAL_SHOW_HIDE_LOADING);
    else yield* delay(50);
  }
}

function* untilIdle() {
  while (yield* select(isBusy)) {
    yield* untilAnswered();
    // It opens its screen, or says what went wrong, up to 600 ms after that
    yield* delay(700);
  }
}

/** Milliseconds. No press keeps the airline busy for longer, however weak the network is. */
const PATIENCE = 120_000;

/**
 * Waits until the traveller has come to a screen, and tells which one. The workflow goes on in the flow that shows there.
 * Whatever hasn't ended by then writes into its own.
 */
export function* currentScreen() {
  yield* setContext({ flow: undefined });
  while (passing.includes(currentRoute())) yield* delay(50);
  yield* race([call(untilIdle), delay(PATIENCE)]);
  return currentRoute();
}

/** Who leaves a payment page never learns whether the payment went through. */
export const isPaying = (screen?: string): boolean => Boolean(screen?.includes('PaymentWeb'));

const paymentResults: (string | undefined)[] = [
  PAYMENT_RESULT_SCREEN,
  CHECKIN_RESULT_SCREEN,
  ADDITIONAL_SERVICES_RESULT_SCREEN,
  FLIGHT_CHANGE_RESULT_SCREEN,
  'PurchaseReservationResultScreen',
];

/** Who has to update can't read any more what came of the payment. */
export const showsPayment = (screen?: string): boolean => isPaying(screen) || paymentResults.includes(screen);

const inMainStack = (route: NavigatorScreenParams<MainAppRoutes>): RootRoutes['MainNavigation'] => ({
  screen: MAIN_DRAWER_NAVIGATION_SCREEN,
  params: { screen: MAIN_APP_STACK_NAVIGATOR, params: route },
});

/**
 * Opens a flow above all that's open. The way back leads there again, to the very booking, price and passengers: the
 * slices are kept until then, and no booking that's begun above goes on with this one. The workflow goes on in the new
 * flow, if it steps through this with `yield*`: `call` would leave it in the one beneath.
 */
export function* openFlow(route: NavigatorScreenParams<MainAppRoutes>) {
  yield* call(() => new Promise<void>(withoutSheets));
  const shown = navigationRef.getRootState()?.routes.at(-1);
  if (!shown) return;
  yield* coverFlow(shown.key);
  navigationRef.dispatch(StackActions.push(MAIN_NAVIGATION, inMainStack(route)));
}

/** As it was just prepared */
const searchForm = { screen: SEARCH_FLIGHT_SCREEN, params: { cancelBookingEnabled: false } } as const;

/** Opens the search form above all that's open. */
export const openFlightSearchAbove = () => openFlow({ screen: BOOKING_SCREEN, params: searchForm });

/** Opens the search form above the home screen, and closes all else. It leaves the booking as it is. */
export const openFlightSearch = (): void =>
  navigationRef.navigate({
    name: MAIN_NAVIGATION,
    params: inMainStack({ screen: BOOKING_SCREEN, initial: false, params: searchForm }),
    key: 'flight search',
  });
