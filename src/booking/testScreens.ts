import { vi } from 'vitest';
import { flowsBeneath, returnTo } from '../app/flows/flowsBeneath';
import { testNavigation } from '../app/testNavigation';
import { navigationRef } from '../store/navigationRef';
import type { testStore } from '../store/testStore';
import { updateDefaultPortConditionally } from '../trip/ports/portActions';
import { bkCancelReservation, bkHandleBackPressForSelectScreen, bkUpdatePropsFromDeepLinking } from './bookingActions';

type Params = { screen?: string; params?: Params; cancelBookingEnabled?: boolean; [other: string]: unknown };
export type Screen = { name: string; params?: Params };

const HOME = 'HomeScreen';

/** The screen that nested routes lead to */
const innermost = ({ name, params }: Screen): Screen =>
  params?.screen ? innermost({ name: params.screen, params: params.params }) : { name, params };

/**
 * For tests: a new booking's screens, one on top of the other, without their pictures. They say what the app's own
 * ones say as they come and go, and workflows find their way through them.
 */
export function testScreens(store: Pick<ReturnType<typeof testStore>, 'dispatch' | 'getState'>) {
  /** What was opened above another flow lies on top of it. */
  let flows: { key: string; screens: Screen[] }[] = [{ key: 'main-0', screens: [{ name: HOME }] }];
  let opened = 0;
  const flow = () => flows[flows.length - 1];
  const top = () => flow().screens[flow().screens.length - 1];

  const show = (screen: Screen) => {
    flow().screens.push(screen);
    if (screen.name !== 'SearchFlightScreen') return;
    if (screen.params?.cancelBookingEnabled !== false) store.dispatch(bkCancelReservation());
    store.dispatch(updateDefaultPortConditionally('BOOKING'));
  };
  const leave = ({ name }: Screen) => {
    if (name === 'SelectFlightScreen') store.dispatch(bkHandleBackPressForSelectScreen());
  };
  const focus = () => {
    if (top().name === 'SearchFlightScreen') store.dispatch(bkUpdatePropsFromDeepLinking());
  };

  const open = (name: string, params?: Params) => {
    show(innermost({ name, params }));
    focus();
  };
  /** The last screen of a flow takes the flow with it. */
  const goBack = (count = 1) => {
    const left = flow().screens.splice(-count).reverse();
    for (const screen of left) leave(screen);
    if (!flow().screens.length) {
      flows.pop();
      returnTo(flow().key, store);
    }
    focus();
  };
  const replaceAll = (screens: Screen[]) => {
    const left = flow().screens;
    flow().screens = [];
    for (const screen of screens) show(screen);
    for (const screen of left.reverse()) leave(screen);
    focus();
  };
  const isHomeBeneath = () => flow().screens[0].name === HOME;

  vi.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  vi.spyOn(navigationRef, 'getCurrentRoute').mockImplementation(() => ({ key: '', ...top() }));
  const routesOf = (screens: Screen[]) => screens.map(({ name }) => ({ name: name === HOME ? HOME : 'Book' }));
  const rootState = () => ({
    routes: flows.map(({ key, screens }) => ({ key, name: 'MainNavigation', state: { routes: routesOf(screens) } })),
  });
  vi.spyOn(navigationRef, 'getRootState').mockImplementation(() => rootState() as never);
  vi.spyOn(navigationRef, 'navigate').mockImplementation(((to: Screen | string, params?: Params) => {
    if (typeof to === 'string') return open(to, params);
    const covered = flows.flatMap(({ screens }) => screens);
    const target = innermost(to);
    opened += 1;
    flows = [{ key: `main-${opened}`, screens: [{ name: HOME }] }];
    if (target.name === 'SearchFlightScreen') show(target);
    for (const screen of covered.reverse()) leave(screen);
    focus();
  }) as never);
  vi.spyOn(navigationRef, 'dispatch').mockImplementation(((action: { type: string; payload: Params }) => {
    if (action.type === 'POP') return goBack(Number(action.payload.count));
    opened += 1;
    flows.push({ key: `main-${opened}`, screens: [] });
    open(String(action.payload.name), action.payload.params);
  }) as never);

  return {
    top,
    open,
    goBack,
    /** How many flows lie on top of each other */
    depth: () => flows.length,
    /** What a flow shows, be it beneath others, and its state */
    flowAt: (depth: number) => {
      const { key, screens } = flows[depth - 1];
      return { screen: screens[screens.length - 1].name, state: flowsBeneath.get(key)?.held ?? store.getState() };
    },
    /** The booking's, by their names' first words */
    stack: () =>
      flow()
        .screens.filter(({ name }) => name !== HOME)
        .map(({ name }) => name.replace(/(Flight|Information)?Screen$/, ''))
        .join(' '),
    /** What a screen hands to workflows */
    navigationOf: (screen = top()) => {
      const own = flow();
      // Once its flow has closed, it leads nowhere
      const ifOpen =
        <Args extends unknown[]>(step: (...args: Args) => void) =>
        (...args: Args) => {
          if (own === flow()) step(...args);
        };
      return testNavigation({
        isFocused: () => screen === top(),
        navigate: ifOpen(open),
        push: ifOpen(open),
        pop: ifOpen(() => goBack()),
        goBack: ifOpen(() => goBack()),
        popToTop: ifOpen(() => (isHomeBeneath() ? replaceAll([{ name: HOME }]) : goBack(flow().screens.length))),
        reset: ifOpen(({ routes }: { routes: Screen[] }) =>
          replaceAll([...(isHomeBeneath() ? [{ name: HOME }] : []), ...routes]),
        ),
      });
    },
  };
}
