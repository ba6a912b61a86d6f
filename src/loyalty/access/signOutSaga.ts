import { call, delay } from 'typed-redux-saga';
import { hasEndedToken } from '../../gateway/GatewayError';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { contained } from '../../store/contained';
import { endSession } from '../../store/orAsGuest';
import { put } from '../../store/put';
import { forgetToken } from './signInSaga';

/** Whoever has no token any more is a guest: on the screens, and on the next start. */
export function* forgetMember({ payload: token }: AppAction<'LY_SET_LOYALTY_TOKEN'>) {
  if (token) return;
  yield* put({ type: actionTypes.SET_MISSING_POINTS_DEP_PORT_LIST, payload: [{}] });
  yield* put({ type: actionTypes.SET_MISSING_POINTS_ARR_PORT_LIST, payload: [] });
  yield* call(forgetToken);
}

/** At the member's own wish: what they were about to search for goes, too, and so does the booking that they've found. */
export const signOut = contained(function* ({ payload: menu }: AppAction<'LY_LOG_OUT_OPERATIONS'>) {
  yield* put({ type: actionTypes.LY_SET_LOYALTY_TOKEN, payload: '' });
  yield* put({ type: actionTypes.SET_ARR_PORT_LIST, payload: [] });
  yield* put({ type: actionTypes.SET_DEP_PORT_LIST, payload: [{}] });
  yield* put({ type: actionTypes.MBK_SET_RETRIEVE_RESPONSE, payload: {} });
  // Time to see that the menu is a guest's again
  yield* delay(800);
  menu.closeDrawer();
});

/**
 * Without the ended token, the traveller goes on where they are, and may sign in again. The message about it is shown
 * like any other.
 */
export const signOutWithEndedToken = contained(function* ({ payload }: AppAction<'ERROR_HANDLE'>) {
  if (hasEndedToken(payload)) yield* endSession(payload);
});
