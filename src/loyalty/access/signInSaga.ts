import { call } from 'typed-redux-saga';
import { takeFirstForm } from '../../booking/passengers/memberFormSaga';
import { apiService } from '../../gateway/apiService';
import type { MemberToken } from '../../gateway/callArguments';
import { isMemberRefused } from '../../gateway/GatewayError';
import type { MemberData } from '../../gateway/memberRecords';
import { logFailure } from '../../platform/logFailure';
import { secureStore } from '../../platform/secureStore';
import { isRecord, MEMBER_TOKEN } from '../../platform/storage';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { appConstants } from '../../store/appConstants';
import { callContext } from '../../store/callContext';
import { patiently } from '../../store/patiently';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { checkButtonisEnabled, updateValidationModel } from '../../ui/fields/validationUtils';
import type { LoyaltyState } from '../loyaltySlice';
import { generateLoginBody } from '../memberBodies';
import { updatePersonalInfoValidationModal } from '../personalInfo';

const { GUEST_NAVIGATOR, MAIN_DRAWER_NAVIGATION_SCREEN, MAIN_NAVIGATION } = screenRoutes;

// A device that can't keep the token, or give it back, keeps nobody out
const storedToken = () => secureStore.get(MEMBER_TOKEN).catch(logFailure);
export const keepToken = (token: MemberToken) => secureStore.set(MEMBER_TOKEN, token).catch(logFailure);
export const forgetToken = () => secureStore.remove(MEMBER_TOKEN).catch(logFailure);

export function* signIn({ payload }: AppAction<'LY_LOGIN'>) {
  const { logInValidationModel: form } = yield* slice('loyalty');
  if (checkButtonisEnabled(form)) yield* authenticate(form, payload);
  else yield* put({ type: actionTypes.LY_SET_LOGIN_VALIDATION, payload: updateValidationModel(form) });
}

const authenticate = underLoader(function* (
  form: LoyaltyState['logInValidationModel'],
  { navigation, flow }: AppAction<'LY_LOGIN'>['payload'],
) {
  const { key, currency, language } = yield* callContext();
  const body = generateLoginBody(form);
  const { data, loyaltyToken } = yield* call(apiService.authenticateUser, key, body, currency, language);
  yield* welcomeMember(data, loyaltyToken);
  yield* put({ type: actionTypes.LY_SET_LOGIN_VALIDATION, payload: { ...form, pin: { ...form.pin, value: '' } } });
  yield* call(keepToken, loyaltyToken);
  // The member area has taken the sign-in screen's place by now, but not above the welcome for guests
  if (flow === appConstants.BOOKING_ACTION) {
    yield* takeFirstForm();
    navigation.pop();
  } else navigation.navigate(MAIN_DRAWER_NAVIGATION_SCREEN);
});

/** From here on the app knows the member. */
export function* welcomeMember(memberData: MemberData, loyaltyToken: MemberToken) {
  if (!isRecord<MemberData>(memberData) || !memberData.membershipId) throw new Error('The answer is no member');
  const { personalInfoValidationModel } = yield* slice('loyalty');
  yield* put({
    type: actionTypes.LY_SET_AUTH_DATA,
    payload: {
      personalInfoValidationModel: updatePersonalInfoValidationModal(personalInfoValidationModel, memberData),
      memberData,
      loyaltyToken,
      loggedIn: true,
    },
  });
}

/** Opens the app for a member who has signed in before, the welcome for anybody else. */
export function* autoLoggedIn({ payload: navigation }: Pick<AppAction<'LY_AUTO_LOGGED_IN'>, 'payload'>) {
  const open = (screen: 'GuestNavigator' | 'MainDrawerNavigation') => navigation.replace(MAIN_NAVIGATION, { screen });
  const token = yield* call(storedToken);
  if (!token) return open(GUEST_NAVIGATOR);
  // Who opens the app may use it as a guest until the airline has answered. A late answer still signs in
  yield* patiently(() => comeBack(token));
  open(MAIN_DRAWER_NAVIGATION_SCREEN);
}

/** Signs in with the token of an earlier visit, unless somebody has signed in by hand before the answer, or even out again. */
function* comeBack(token: MemberToken) {
  const isAwaited = function* () {
    return !(yield* slice('loyalty')).loggedIn && (yield* call(storedToken)) === token;
  };
  try {
    const { key, currency, language } = yield* callContext();
    const memberData = yield* call(apiService.getMemberInformations, key, token, currency, language);
    if (yield* isAwaited()) yield* welcomeMember(memberData, token);
  } catch (failure) {
    logFailure(failure);
    if (!(yield* isAwaited())) return;
    if (isMemberRefused(failure)) yield* call(forgetToken);
    yield* put({ type: actionTypes.ERROR_HANDLE, payload: failure });
  }
}
