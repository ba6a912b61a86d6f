import { call, delay } from 'typed-redux-saga';
import { GatewayError } from '../../gateway/GatewayError';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { loyaltyInitialState } from '../loyaltySlice';
import { forgetToken } from './signInSaga';

const { memberData, memberCardData, relatedMembers, requestedRelationshipList, isFamilyHead } = loyaltyInitialState;

/** Else the next member could meet what was this one's */
const farewell: AppAction[] = [
  { type: actionTypes.LY_RESET_PERSONAL_VALIDATION_MODEL },
  { type: actionTypes.LY_SET_LOGGED_IN, payload: false },
  { type: actionTypes.LY_SET_LOYALTY_TOKEN, payload: '' },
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

function* forgetMember() {
  for (const action of farewell) yield* put(action);
  yield* call(forgetToken);
}

/** At the member's own wish: what they were about to search for goes, too. */
export const signOut = contained(function* ({ payload: menu }: AppAction<'LY_LOG_OUT_OPERATIONS'>) {
  yield* forgetMember();
  yield* put({ type: actionTypes.SET_ARR_PORT_LIST, payload: [] });
  yield* put({ type: actionTypes.SET_DEP_PORT_LIST, payload: [{}] });
  // Time to see that the menu is a guest's again
  yield* delay(800);
  menu.closeDrawer();
});

/** How the gateway calls a member's token that it no longer takes */
const endedTokens = ['X-Loyalty-Token has expired', 'X-Loyalty-Token is invalid'];

export const hasEndedToken = (failure: unknown): failure is GatewayError =>
  failure instanceof GatewayError &&
  endedTokens.includes(failure.response?.data?.detail?.message?.replace(/\.$/, '') ?? '');

/**
 * With such a token every call is refused, those of guests as well. Without it the traveller goes on where they are, and
 * may sign in again. The message about it is shown like any other.
 */
export const signOutWithEndedToken = contained(function* ({ payload }: AppAction<'ERROR_HANDLE'>) {
  if (!hasEndedToken(payload)) return;
  const { x_loyalty_token } = yield* slice('loyalty');
  // Meanwhile the member may have got another one
  if (x_loyalty_token !== '' && payload.memberToken === x_loyalty_token) yield* forgetMember();
});
