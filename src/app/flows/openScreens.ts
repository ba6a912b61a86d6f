import type { NavigationState, PartialState } from '@react-navigation/native';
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

const holdsErrand = ({ name, state }: Route): boolean =>
  Boolean(
    name === MAIN_APP_STACK_NAVIGATOR
      ? state?.routes.some((route) => route.name !== HOME_SCREEN && route.name !== BOOKING_SCREEN)
      : state?.routes.some(holdsErrand),
  );

/** Whether an errand other than a new booking is open, in any flow. A search that comes from outside leaves it alone. */
export const isErrandOpen = (): boolean => Boolean(navigationRef.getRootState()?.routes.some(holdsErrand));
