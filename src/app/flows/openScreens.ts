import { type NavigationState, type PartialState, StackActions } from '@react-navigation/native';
import { navigationRef } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';

type Route = { name: string; state?: NavigationState | PartialState<NavigationState> };

/** Whether a screen is open within a route, shown or beneath others */
export const holdsScreen = (screen: string, { name, state }: Route): boolean =>
  name === screen || Boolean(state?.routes.some((route) => holdsScreen(screen, route)));

/** The same for the flow that shows */
export function isScreenOpen(screen: string): boolean {
  const shown = navigationRef.getRootState()?.routes.at(-1);
  return Boolean(shown && holdsScreen(screen, shown));
}

const { MAIN_APP_STACK_NAVIGATOR, HOME_SCREEN, BOOKING_SCREEN } = screenRoutes;

const mainStackIn = ({ name, state }: Route): Route['state'] =>
  name === MAIN_APP_STACK_NAVIGATOR ? state : state?.routes.map(mainStackIn).find(Boolean);

/**
 * Closes what the shown flow's main stack holds above the errand with this screen: a picker, a page or the camera. The
 * errand's own screens can't be opened from there.
 */
export function uncover(screen: string): void {
  const flow = navigationRef.getRootState()?.routes.at(-1);
  const stack = flow && mainStackIn(flow);
  const place = stack?.routes.findIndex((route) => holdsScreen(screen, route)) ?? -1;
  if (!stack || place < 0 || place === stack.routes.length - 1) return;
  navigationRef.dispatch({ ...StackActions.pop(stack.routes.length - 1 - place), target: stack.key });
}

const holdsErrand = ({ name, state }: Route): boolean =>
  Boolean(
    name === MAIN_APP_STACK_NAVIGATOR
      ? state?.routes.some((route) => route.name !== HOME_SCREEN && route.name !== BOOKING_SCREEN)
      : state?.routes.some(holdsErrand),
  );

/** Whether an errand other than a new booking is open, in any flow. A search that comes from outside leaves it alone. */
export const isErrandOpen = (): boolean => Boolean(navigationRef.getRootState()?.routes.some(holdsErrand));
