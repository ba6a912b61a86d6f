import { actionTypes } from '../store/actionTypes';
import { put } from '../store/put';
import { slice } from '../store/slice';
import { first, newest } from '../store/watch';
import { watchMember } from '../store/watchMember';
import { changeSignUpField, resetForgottenPin, resetSignUp, sendPin, signUp } from './access/joinSaga';
import { autoLoggedIn, signIn } from './access/signInSaga';
import { forgetMember, signOut, signOutWithEndedToken } from './access/signOutSaga';
import { answerEdits } from './answerEdits';
import { saveSnapshot } from './card/saveToGallery';
import { chooseDocument, photographDocument } from './family/documentSaga';
import { answerRequest, loadFamily, removeRelationship, submitInvitation } from './family/familySaga';
import { logInValidationModel } from './loyaltyForms';
import { changeClaim, claimPoints } from './points/claimSaga';
import { loadPoints, loadSummary } from './points/pointsSaga';
import { changePin, changeProfileField, reloadProfile, saveProfile } from './profile/profileSaga';
import { loadTickets, openTicket } from './tickets/ticketsSaga';

const changeSignInField = answerEdits('logInValidationModel', (payload) => ({
  type: actionTypes.LY_SET_LOGIN_VALIDATION,
  payload,
}));

const changeForgottenPinField = answerEdits('forgetPasswordValidationModel', (payload) => ({
  type: actionTypes.LY_SET_FORGOT_PASSWORD_VALIDATION,
  payload,
}));

const changePeriodOfTickets = answerEdits('myTicketsValidationModel', (payload) => ({
  type: actionTypes.LY_SET_MY_TICKETS_VALIDATION_MODEL,
  payload,
}));

const changePeriodOfPoints = answerEdits('myPointsValidationModel', (payload) => ({
  type: actionTypes.LY_SET_MY_POINTS_VALIDATION,
  payload,
}));

const changeInvitation = answerEdits('familyInviteValidationModel', (payload) => ({
  type: actionTypes.LY_SET_FAMILY_INVITE_VALIDATION_MODEL,
  payload,
}));

function* resetSignIn() {
  yield* put({ type: actionTypes.LY_SET_LOGIN_VALIDATION, payload: logInValidationModel });
}

function* toggleRememberMe() {
  const { isRememberMeChecked } = yield* slice('loyalty');
  yield* put({ type: actionTypes.LY_SET_REMEMBER_ME_CHECKED, payload: !isRememberMeChecked });
}

export function* loyaltyWatcher() {
  // Signing in and out
  yield* newest(actionTypes.LY_LOGIN_VALUE_CHANGED, changeSignInField);
  yield* newest(actionTypes.LY_LOGIN, signIn);
  yield* newest(actionTypes.LY_AUTO_LOGGED_IN, autoLoggedIn);
  yield* newest(actionTypes.LY_RESET_LOGIN_VALUES, resetSignIn);
  yield* newest(actionTypes.LY_REMEMBER_ME, toggleRememberMe);
  yield* newest(actionTypes.LY_LOG_OUT_OPERATIONS, signOut);
  yield* newest(actionTypes.ERROR_HANDLE, signOutWithEndedToken);
  yield* newest(actionTypes.LY_SET_LOYALTY_TOKEN, forgetMember);

  // Joining, and asking for a new PIN
  yield* newest(actionTypes.LY_SIGNUP_VALUE_CHANGED, changeSignUpField);
  yield* first(actionTypes.LY_SIGN_UP, signUp);
  yield* newest(actionTypes.LY_RESET_SIGN_UP_PROPS, resetSignUp);
  yield* newest(actionTypes.LY_FORGOT_PASSWORD_VALUE_CHANGED, changeForgottenPinField);
  yield* first(actionTypes.LY_FORGET_PASSWORD, sendPin);
  yield* newest(actionTypes.LY_RESET_FORGET_PASSWORD_PROPS, resetForgottenPin);

  yield* watchMember(memberAreaWatcher);
}

function* memberAreaWatcher() {
  // The member's own data. Broken off by a second press, a new PIN's token could get lost.
  yield* newest(actionTypes.LY_MEMBER_INFO_CHANGED, changeProfileField);
  yield* first(actionTypes.LY_SET_MEMBER_INFO, saveProfile);
  yield* first(actionTypes.LY_CHANGE_MEMBER_PIN, changePin);
  yield* newest(actionTypes.LY_VERIFY_PERSONAL_INFO_VALIDATION_MODEL, reloadProfile);

  // Tickets
  yield* newest(actionTypes.LY_GET_RESERVATION_LIST, loadTickets);
  yield* newest(actionTypes.LY_DATE_RESERVATION_LIST_VALUE_CHANGED, changePeriodOfTickets);
  yield* newest(actionTypes.LY_MY_TICKETS_TO_MBK_CHECK_IN, openTicket);

  // Card and points
  yield* newest(actionTypes.SAVE_TO_GALLERY, saveSnapshot);
  yield* newest(actionTypes.LY_MEMBER_CARD_DATA, loadSummary);
  yield* newest(actionTypes.LY_GET_MY_POINTS, loadPoints);
  yield* newest(actionTypes.LY_DATE_MY_POINTS_VALUE_CHANGED, changePeriodOfPoints);
  yield* newest(actionTypes.LY_MISSING_POINTS_VALUE_CHANGED, changeClaim);
  // Broken off by a second press, a claim would be refused the second time
  yield* first(actionTypes.LY_MISSING_POINTS, claimPoints);

  // Family
  yield* newest(actionTypes.LY_LOAD_FAMILY_MANAGEMENT, loadFamily);
  yield* newest(actionTypes.LY_FAMILY_INVITE_VALUE_CHANGED, changeInvitation);
  yield* first(actionTypes.CAPTURE_DOCUMENT_PHOTO, photographDocument);
  yield* newest(actionTypes.CAPTURE_DOCUMENT, chooseDocument);
  yield* first(actionTypes.LY_SUBMIT_INVITATION, submitInvitation);
  yield* first(actionTypes.LY_EVALUATE_RELATIONSHIP, answerRequest);
  yield* first(actionTypes.LY_REMOVE_RELATIONSHIP, removeRelationship);
}
