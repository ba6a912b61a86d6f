import { vi } from 'vitest';
import { testNavigation } from '../app/testNavigation';
import type { AppAction } from '../store/appAction';
import { testStore } from '../store/testStore';
import { lyLogin, lyLoginValueChanged } from './loyaltyActions';
import { personalInfoValidationModel } from './personalInfo';

/** For tests: a sign-in screen, with both fields filled in */
export function signInScreen(username: string, pin: string, store = testStore()) {
  const navigation = testNavigation();
  store.dispatch(lyLoginValueChanged(username, 'username', 'onChange'));
  store.dispatch(lyLoginValueChanged(pin, 'pin', 'onChange'));
  return {
    store,
    navigation,
    loyalty: () => store.getState().loyalty,
    message: () => store.getState().initial.mainInfoModalText,
    press: (flow?: string) => store.dispatch(lyLogin(navigation, flow)),
  };
}

/** For tests: the store of a member who has signed in */
export async function signedIn(username: string, pin: string) {
  const screen = signInScreen(username, pin);
  screen.press();
  await vi.waitUntil(() => screen.navigation.navigate.mock.calls.length);
  return screen;
}

/** For tests: signs in a member whose token the gateway no longer takes */
export const endedSession: AppAction = {
  type: 'LY_SET_AUTH_DATA',
  payload: { loggedIn: true, loyaltyToken: 'ended', memberData: {}, personalInfoValidationModel },
};
