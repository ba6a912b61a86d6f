import { call } from 'typed-redux-saga';
import type { Navigation } from '../app/navigationRef';
import { screenRoutes } from '../app/screenRoutes';
import { apiService } from '../gateway/apiService';
import { isRefusal } from '../gateway/GatewayError';
import { secureStore } from '../platform/secureStore';
import { MEMBER_TOKEN } from '../platform/storage';
import { actionTypes } from '../store/actionTypes';
import { put } from '../store/put';
import { slice } from '../store/slice';
import { newest } from '../store/watch';
import { updatePersonalInfoValidationModal } from './personalInfo';

const { GUEST_NAVIGATOR, MAIN_DRAWER_NAVIGATION_SCREEN, MAIN_NAVIGATION } = screenRoutes;

/** Opens the app for a member who has signed in before, the welcome for anybody else. */
export function* autoLoggedIn({ payload: navigation }: { payload: Navigation }) {
  const open = (screen: 'GuestNavigator' | 'MainDrawerNavigation') => navigation.replace(MAIN_NAVIGATION, { screen });
  const token = yield* call(storedToken);
  if (!token) return open(GUEST_NAVIGATOR);
  try {
    yield* signIn(token);
    open(MAIN_DRAWER_NAVIGATION_SCREEN);
  } catch (failure) {
    if (isRefusal(failure)) yield* call(forgetToken);
    open(MAIN_DRAWER_NAVIGATION_SCREEN);
    yield* put({ type: actionTypes.ERROR_HANDLE, payload: failure });
  }
}

const storedToken = () => secureStore.get(MEMBER_TOKEN).catch(() => null);
const forgetToken = () => secureStore.remove(MEMBER_TOKEN).catch(() => {});

function* signIn(loyaltyToken: string) {
  const { x_key, defaultLanguage } = yield* slice('initial');
  const { selectedCurrency } = yield* slice('payment');
  const memberData = yield* call(
    apiService.getMemberInformations,
    x_key,
    loyaltyToken,
    selectedCurrency,
    defaultLanguage,
  );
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

export function* loyaltyWatcher() {
  yield* newest(actionTypes.LY_AUTO_LOGGED_IN, autoLoggedIn);
}
