import { vi } from 'vitest';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { initialLanguageOperations } from '../initialActions';
import { testNavigation } from '../testNavigation';

/**
 * For tests: opens the app as a tap on its icon does, up to its first screen. Another start on the same device finds
 * what the last one has stored. As with `testStore`, one more workflow may watch.
 */
export async function testStart(workflow?: () => Generator) {
  const store = testStore(workflow);
  const initial = () => store.getState().initial;
  store.dispatch(initialLanguageOperations());
  await vi.waitUntil(() => initial().appCanLaunch, { interval: 5 });

  /** What took the landing screen's place, in order */
  const visited: string[] = [];
  const navigation = testNavigation({ replace: (_route, { screen }) => visited.push(screen) });

  const onwards = async (type: 'INITIAL_APP_LAUNCH_OPERATIONS' | 'INITIAL_PRESSED_LATER') => {
    store.dispatch({ type, payload: navigation });
    await vi.waitUntil(() => !initial().appLaunchLoading || initial().isVersionCheckModalOpen, {
      interval: 5,
    });
  };
  return {
    store,
    initial,
    navigation,
    visited,
    /** The splash video has ended. Completes with the launch, or when that asks for an update. */
    launch: () => onwards(actionTypes.INITIAL_APP_LAUNCH_OPERATIONS),
    pressLater: () => onwards(actionTypes.INITIAL_PRESSED_LATER),
  };
}
