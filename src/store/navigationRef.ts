import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import type { NativeStackNavigationOptions, NativeStackNavigationProp } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import type { Routes } from './routes';
import { screenRoutes } from './screenRoutes';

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

/** Whether an iPhone shows a screen in a layer of its own, above all others */
export const isSheet = ({ presentation = 'card' }: NativeStackNavigationOptions = {}): boolean =>
  Platform.OS === 'ios' && /modal/i.test(presentation);

/** Milliseconds that a sheet takes to open or to close, at most */
const SHEET_MOVES = 700;
let sheetsRestAt = 0;

/** A sheet begins to open or to close. */
export const noteSheetMoves = (): void => {
  sheetsRestAt = performance.now() + SHEET_MOVES;
};

function closeSheets(): void {
  while (container.isReady() && isSheet(container.getCurrentOptions())) {
    const sheet = container.getCurrentRoute()?.key;
    container.goBack();
    // It refuses to go
    if (container.getCurrentRoute()?.key === sheet) return;
    noteSheetMoves();
  }
}

/**
 * Goes on when an iPhone has taken its sheets away. It does that one after the other, and forgets those that still move
 * when their stack goes, or when another one opens a sheet: they would cover the app for good.
 */
export function withoutSheets(goOn: () => void): void {
  closeSheets();
  const wait = sheetsRestAt - performance.now();
  if (wait > 0) setTimeout(() => withoutSheets(goOn), wait);
  else goOn();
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
  else withoutSheets(() => openAfresh(to));
};

/**
 * The root navigation container, for code outside the screens. Its `navigate`, given a key, opens the route afresh in
 * the place of the one with that name: nothing of what was open there stays.
 */
export const navigationRef: Omit<typeof container, 'navigate'> & { navigate: typeof open } = Object.assign(container, {
  navigate: open,
});

/**
 * Closes a flow that a message has opened above another, which then shows again: from a home screen up here there would
 * be no way to it. Tells whether there was one.
 */
export function closeFlowAbove(): boolean {
  const root = container.isReady() ? container.getRootState() : undefined;
  const flows = root?.routes.filter(({ name }) => name === screenRoutes.MAIN_NAVIGATION) ?? [];
  if (flows.length < 2) return false;
  withoutSheets(() => container.dispatch({ ...StackActions.pop(), source: flows.at(-1)?.key, target: root?.key }));
  return true;
}

/** Ends an errand: it leads home, or to the flow beneath. Tells whether it's home. */
export function goHome(mainStack: Pick<Navigation, 'reset'> | undefined): boolean {
  if (closeFlowAbove()) return false;
  withoutSheets(() => mainStack?.reset({ index: 0, routes: [{ name: screenRoutes.HOME_SCREEN }] }));
  return true;
}
