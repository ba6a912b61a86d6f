import type { NavigationState, PartialState } from '@react-navigation/native';
import { navigationRef } from '../../store/navigationRef';

type Route = { name: string; state?: NavigationState | PartialState<NavigationState> };

/** Whether a screen is open within a route, shown or beneath others */
export const holdsScreen = (screen: string, { name, state }: Route): boolean =>
  name === screen || Boolean(state?.routes.some((route) => holdsScreen(screen, route)));

/** The same for the flow that shows */
export function isScreenOpen(screen: string): boolean {
  const shown = navigationRef.getRootState()?.routes.at(-1);
  return Boolean(shown && holdsScreen(screen, shown));
}
