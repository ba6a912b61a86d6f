import { expect, test, vi } from 'vitest';
import { testNavigation } from '../../app/testNavigation';
import { apiService } from '../../gateway/apiService';
import { secureStore } from '../../platform/secureStore';
import { settings } from '../../platform/settings';
import { MEMBER_TOKEN } from '../../platform/storage';
import { actionTypes } from '../../store/actionTypes';
import { testAirline } from '../../store/testAirline';
import { testStore } from '../../store/testStore';
import { lyLogoutOperations } from '../loyaltyActions';
import { signInScreen } from '../testMember';

const airline = await testAirline({ now: '2030-05-06T09:00' });

async function signIn(username: string, password: string) {
  const { loyaltyToken } = await apiService.authenticateUser(settings.keys.gatewayIos, { username, password });
  await secureStore.set(MEMBER_TOKEN, loyaltyToken);
}

/** Opens the app on this device, as the end of the launch does. */
async function comeBack() {
  const store = testStore();
  const visited: string[] = [];
  const navigation = testNavigation({ replace: (_route, { screen }) => visited.push(screen) });
  store.dispatch({ type: actionTypes.LY_AUTO_LOGGED_IN, payload: navigation });
  await vi.waitUntil(() => visited.length);
  return { store, visited, loyalty: store.getState().loyalty };
}

test('a member who has signed in before is known again', async () => {
  await signIn('1000234567', '1234');
  const { visited, loyalty } = await comeBack();
  expect(visited).toEqual(['MainDrawerNavigation']);
  expect(loyalty).toMatchObject({ loggedIn: true, x_loyalty_token: 'tok-1', memberData: { awardMiles: 24_850 } });
  const { givenName, address, phoneNumber } = loyalty.personalInfoValidationModel;
  expect([givenName.value, address.value, phoneNumber.value]).toEqual(['AMINA', '12 RUE DE MARSEILLE', '20 123 456']);
});

test.each([
  ['no phone', '1000234568', '2345', { value: '', countryCode: '216', countryShortcode: 'tn' }],
  ['an unknown dial code', '1000234570', '4567', { value: '20123456', countryCode: '999', countryShortcode: '' }],
])('%s keeps nobody out', async (_, number, pin, phoneNumber) => {
  await signIn(number, pin);
  const { loyalty } = await comeBack();
  expect(loyalty).toMatchObject({ loggedIn: true, personalInfoValidationModel: { phoneNumber } });
});

test('a token that is over signs the member out; a network that is down does not', async () => {
  await signIn('1000234567', '1234');
  airline.next({ call: 'getMemberInformations', cut: 'before' });
  const offline = await comeBack();
  expect([offline.visited, offline.loyalty.loggedIn]).toEqual([['MainDrawerNavigation'], false]);
  await vi.waitUntil(() => offline.store.getState().initial.mainInfoModalVisibility);

  airline.clock({ add: 31 * 24 * 3600 });
  const late = await comeBack();
  expect([late.visited, late.loyalty.loggedIn]).toEqual([['MainDrawerNavigation'], false]);
  expect((await comeBack()).visited).toEqual(['GuestNavigator']);
});

test.each([
  { status: 429 },
  { status: 401, body: { error: 'ERR010', source: 'GATEWAY' } },
  { status: 502, body: { error: 'ERR003', source: 'ERRRES' } },
  { status: 400, body: { error: 'ERR007', source: 'ERRRES' } },
])('a refusal that says nothing about the token keeps it: %j', async (refusal) => {
  await signIn('1000234567', '1234');
  airline.next({ call: 'getMemberInformations', ...refusal });
  expect((await comeBack()).loyalty.loggedIn).toBe(false);
  expect((await comeBack()).loyalty.loggedIn).toBe(true);
});

/** Amina's app starts again, and the airline says who she is only when the start has stopped waiting for it. */
async function comeBackUnanswered() {
  await signIn('1000234567', '1234');
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  airline.next({ call: 'getMemberInformations', delay: 300 });
  const opened = comeBack();
  await vi.advanceTimersByTimeAsync(5000);
  vi.useRealTimers();
  return await opened;
}

test('an airline that keeps silent holds nobody up, and its late answer still signs in', async () => {
  const { store, visited, loyalty } = await comeBackUnanswered();
  expect([visited, loyalty.loggedIn]).toEqual([['MainDrawerNavigation'], false]);
  await vi.waitFor(() => expect(store.getState().loyalty.memberData.givenName).toBe('Amina'));
});

test('a late answer signs nobody in who has signed in by hand and out again', async () => {
  const { store } = await comeBackUnanswered();
  const { navigation, press } = signInScreen('1000234568', '2345', store);
  press();
  await vi.waitUntil(() => navigation.navigate.mock.calls.length);
  store.dispatch(lyLogoutOperations({ closeDrawer: () => {} }));
  await new Promise((later) => setTimeout(later, 500));
  expect(store.getState().loyalty).toMatchObject({ loggedIn: false, x_loyalty_token: '' });
});
