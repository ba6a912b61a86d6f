import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

/** The navigation object that a screen hands to a workflow */
export type Navigation = Omit<NativeStackNavigationProp<ParamListBase>, 'navigate'> & {
  navigate: (name: string, params?: object) => void;
};

type FreshRoute = { name: string; params?: object; key: string };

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

/**
 * The root navigation container, for code outside the screens. Its `navigate`, given a key, opens the route afresh in
 * the place of the one with that name: nothing of what was open there stays.
 */
export const navigationRef = Object.assign(container, {
  navigate: (...to: [FreshRoute] | [name: string, params?: object]): void => {
    const [first, params] = to;
    if (typeof first === 'string') navigate(first, params);
    else openAfresh(first);
  },
});
