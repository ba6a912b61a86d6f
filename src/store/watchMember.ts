import { call, fork, race, type SagaGenerator, take } from 'typed-redux-saga';
import { actionTypes } from './actionTypes';

const isSigningOut = ({ type, payload }: { type: string; payload?: unknown }) =>
  type === actionTypes.LY_SET_LOYALTY_TOKEN && !payload;

/**
 * Watchers of what members ask for themselves. Signing out ends all that they run, wherever it is: no late answer
 * reaches the next member or a guest, and the next one's presses find them free.
 */
export const watchMember = (watcher: () => SagaGenerator<void>) =>
  fork(function* () {
    while (true) yield* race([call(watcher), take(isSigningOut)]);
  });
