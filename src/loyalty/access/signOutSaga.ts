import { call, delay } from 'typed-redux-saga';
import { hasEndedToken } from '../../gateway/GatewayError';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { contained } from '../../store/contained';
import { endSession } from '../../store/orAsGuest';
import { put } from '../../store/put';
import { loyaltyInitialState } from '../loyaltySlice';
import { forgetToken } from './signInSaga';

const { memberData, memberCardData, relatedMembers, requestedRelationshipList, isFamilyHead } = loyaltyInitialState;

/** Else the next member could meet what was this one's */
const farewell: AppAction[] = [
  { type: actionTypes.LY_RESET_PERSONAL_VALIDATION_MODEL },
  { type: actionTypes.LY_SET_LOGGED_IN, payload: false },
  { type: actionTypes.LY_SET_LOGOUT_MODEL_OPEN, payload: false },

  { type: actionTypes.LY_RESET_LOGIN_VALUES },
  { type: actionTypes.LY_RESET_MISSING_POINTS_DATA },
  { type: actionTypes.LY_RESET_MY_TICKETS_PROPS },
  { type: actionTypes.LY_RESET_FAMILY_INVITE_VALIDATION_MODEL },

  { type: actionTypes.LY_SET_MEMBER_DATA, payload: memberData },
  { type: actionTypes.LY_SET_MEMBER_CARD_DATA, payload: memberCardData },
  {
    type: actionTypes.LY_GET_MY_POINTS_SUCCESS,
    payload: { earnedPoints: [], spendPoints: [], totalEarnedPoints: 0, totalSpendPoints: 0 },
  },
  { type: actionTypes.LY_SET_RESERVATION_LIST_RESPONSE, payload: { pastFlights: [], upcomingFlights: [] } },
  { type: actionTypes.LY_SET_RELATED_MEMBERS, payload: relatedMembers },
  { type: actionTypes.LY_SET_REQUESTED_RELATIONSHIPS, payload: requestedRelationshipList },
  { type: actionTypes.LY_IS_MEMBER_FAMILY_HEAD, payload: isFamilyHead },
];

/** Whoever has no token any more is a guest: on the screens, and on the next start. */
export function* forgetMember({ payload: token }: AppAction<'LY_SET_LOYALTY_TOKEN'>) {
  if (token) return;
  for (const action of farewell) yield* put(action);
  yield* call(forgetToken);
}

/** At the member's own wish: what they were about to search for goes, too. */
export const signOut = contained(function* ({ payload: menu }: AppAction<'LY_LOG_OUT_OPERATIONS'>) {
  yield* put({ type: actionTypes.LY_SET_LOYALTY_TOKEN, payload: '' });
  yield* put({ type: actionTypes.SET_ARR_PORT_LIST, payload: [] });
  yield* put({ type: actionTypes.SET_DEP_PORT_LIST, payload: [{}] });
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
