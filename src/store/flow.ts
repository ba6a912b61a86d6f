import { getContext } from 'typed-redux-saga';
import type { RootState } from './rootReducer';

/**
 * All that lies on one main navigation: the home screen with the errands opened from there, or what a message has opened
 * above. Its slices lie in the store while it shows. Beneath another flow, and once it has closed, it holds them itself:
 * what its workflows still read and write there is no other booking's.
 */
export type Flow = { held?: RootState };

let shown: Flow = {};

export const shownFlow = (): Flow => shown;

/** Shows another flow, a new one unless it's given, and gives the one before, which holds its slices from now on. */
export function switchFlow(state: RootState, next: Flow = {}): Flow {
  const before = shown;
  before.held = state;
  next.held = undefined;
  shown = next;
  return before;
}

/** Whether the workflow's own flow still shows */
export function* isFlowShown() {
  return !(yield* getContext<Flow | undefined>('flow'))?.held;
}
