// @vitest-environment happy-dom
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from 'react';
import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import { apiService } from '../../gateway/apiService';
import { links } from '../../platform/links';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { testStore } from '../../store/testStore';
import { mountForTest, press } from '../../ui/mountForTest';
import { BookingNavigator } from '../BookingNavigator';

// The spies sit on objects that the tests share, so they have to come off after each one.
afterEach(() => vi.restoreAllMocks());

const Stack = createNativeStackNavigator();

/** Opens the search while a booking for three is in progress, whose cancellation takes as long as it likes */
async function openBook(params?: object, ...prepared: AppAction[]) {
  // Stays open until `answerCancel` resolves it, which lets a test act while the cancellation is
  // still under way.
  const { promise, resolve } = Promise.withResolvers<{ passengers: [] }>();
  const cancel = vi.spyOn(apiService, 'cancelBooking').mockReturnValue(promise);
  const store = testStore();
  const before: AppAction[] = [
    { type: actionTypes.SET_DEFAULT_DEP_PORT, payload: [{ port: 'AAA', cityName: 'Alphaville' }] },
    { type: actionTypes.BK_SET_CONVERSATION_TOKEN, payload: 'held' },
    { type: actionTypes.BK_SET_PASSENGER_COUNT, payload: { adultCount: 3, childCount: 0, infantCount: 0 } },
  ];
  // What a test prepares comes after the defaults and can override them.
  for (const action of [...before, ...prepared]) store.dispatch(action);
  mountForTest(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Book" component={BookingNavigator} initialParams={params} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // Lets the effects of mounting, and the promises they start, get through before a test looks.
  await act(async () => {});
  return {
    store,
    cancel,
    // Resolved within `act`, so that whatever the answer sets off is rendered before the test goes
    // on.
    answerCancel: () => act(async () => resolve({ passengers: [] })),
    adults: () => store.getState().booking.adultCount,
  };
}

const page = () => document.body.textContent;

test('the form begins anew at once, and the old booking’s late cancellation wipes nothing of it', async () => {
  const { cancel, answerCancel, adults } = await openBook();
  // One call, with the old booking's token: it has to be read before the fresh form clears it.
  expect(cancel.mock.calls.map(([, token]) => token)).toEqual(['held']);
  expect(adults()).toBe(1);
  expect(page()).toContain('ALPHAVILLE - AAA');
  // Takes the adults from 1 to 2. Were the late answer to reset the form again, the count below
  // would be 1.
  press('ADULTS +1');
  await answerCancel();
  expect(adults()).toBe(2);
});

test('a link’s search that has waited through the first run reaches the fresh form, travellers included', async () => {
  const followed = vi.spyOn(links, 'followed').mockReturnValue();
  // Offers BBB as a destination from AAA, the pair that the link asks for.
  const portMatrix = [{ port: 'AAA', arrPorts: [{ port: 'BBB' }] }];
  const data = { portMatrix, ports: [], currencyList: [], tripTypeList: [], languageList: [], ageLimits: {} };
  // The date lies far ahead, so the wish doesn't run out.
  const wish = {
    targetflow: 'booking',
    firstparam: 'ow',
    secondparam: 'AAA',
    thirdparam: 'BBB',
    fourthparam: '07-05-2099',
  };
  // Without params the form counts as a new booking and is reset. The wish must therefore be
  // applied after that: 3 adults become 1, and then the link's 2 with a child.
  const { store } = await openBook(
    undefined,
    { type: actionTypes.INITIAL_SET_INITIAL_DATA, payload: { ...data, defaultCurrency: { code: 'EUR' } } },
    {
      type: actionTypes.FB_SET_DEEP_LINK_PARAMS,
      payload: { ...wish, counts: { adultCount: 2, childCount: 1, infantCount: 0 } },
    },
  );
  const { booking, port } = store.getState();
  expect([port.arrPortList[0].port, booking.adultCount, booking.childCount]).toEqual(['BBB', 2, 1]);
  expect(followed).toHaveBeenCalledTimes(1);
});

// The flag may lie on the navigator's own params or on those of the nested screen. In the last
// case another screen is opened in place of the form.
test.each([
  ['a link that speaks to the flow', { cancelBookingEnabled: false }],
  ['a link that speaks to the form', { screen: 'SearchFlightScreen', params: { cancelBookingEnabled: false } }],
  ['the flights of a campaign', { screen: 'SelectFlightScreen', params: { depPort: 'Tunis', arrPort: 'Paris' } }],
])('%s keeps what is prepared', async (_, params) => {
  const { cancel, adults } = await openBook(params);
  expect(cancel).not.toHaveBeenCalled();
  // The three adults set in `openBook` are still there, so nothing was reset.
  expect(adults()).toBe(3);
});
