/** @vitest-environment happy-dom */
import { NavigationContainer, type NavigationState, type PartialState, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from 'react';
import { Provider } from 'react-redux';
import { take } from 'typed-redux-saga';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { push } from '../../platform/push';
import { actionTypes } from '../../store/actionTypes';
import { navigationRef } from '../../store/navigationRef';
import { testStore } from '../../store/testStore';
import { enTranslations } from '../../texts/enTranslations';
import { mountForTest, press } from '../../ui/mountForTest';
import { firebaseHandleNotificationUserInteraction } from '../firebaseActions';
import { MainNavigation } from '../MainNavigation';

// Whatever else runs on this machine, the network is cut
vi.stubGlobal('fetch', async () => {
  // Thrown inside an async function, the error becomes a rejected promise, as a real fetch fails
  // without a network.
  throw new TypeError('Failed to fetch');
});

const Stack = createNativeStackNavigator();

let screen: ReturnType<typeof mountForTest>;
let store: ReturnType<typeof testStore>;
/**
 * The types of the actions that reached the store in this test, in their order.
 */
let raised: string[];

beforeEach(() => {
  // With the clock faked, the 200 ms waits of the tap saga pass only when a test moves the time
  // on.
  vi.useFakeTimers();
  raised = [];
  store = testStore(function* () {
    // This saga takes each action as it comes and never ends, so a test can ask afterwards whether
    // one was raised or not.
    while (true) raised.push((yield* take('*')).type);
  });
});
afterEach(() => {
  screen.remove();
});

/**
 * Makes a change and lets its consequences play out: first the modules loaded on demand, then the
 * timers. The default of 1000 ms leaves room for five of the 200 ms rounds in which a tap looks
 * whether the first run is over.
 */
const settle = (change = () => {}, milliseconds = 1000) =>
  act(async () => {
    change();
    await vi.dynamicImportSettled();
    await vi.advanceTimersByTimeAsync(milliseconds);
  });

/** The app's own navigators, with a plain landing screen before them */
function open(first: 'Landing' | 'MainNavigation', within = 'MainDrawerNavigation') {
  // Only the outermost route is given. The navigators within build their own state from
  // params.screen, which means nothing to the plain Landing screen.
  const routes = [{ name: first, params: { screen: within } }];
  screen = mountForTest(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef} initialState={{ routes }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Landing">{() => null}</Stack.Screen>
          <Stack.Screen name="MainNavigation" component={MainNavigation} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return settle();
}

/** What lies on each level of the navigation, down to the screen that shows */
function levels() {
  const names: string[][] = [];
  let level: NavigationState | PartialState<NavigationState> | undefined = navigationRef.getRootState();
  // Lists all the routes of a level, but goes down only into the focused one. A partial state may
  // come without an index; its first route counts then.
  for (; level; level = level.routes[level.index ?? 0].state) names.push(level.routes.map(({ name }) => name));
  return names;
}

const home = ['MainDrawerNavigation', 'MainAppStackNavigator', 'HomeScreen'];
/**
 * The last name of each level, which in a stack is the one on top: ['HomeScreen', 'Book'] gives
 * 'Book'.
 */
const route = () => levels().map((names) => names.at(-1));

const tap = (data: Record<string, string>) =>
  store.dispatch(firebaseHandleNotificationUserInteraction({ identifier: 'm1', data }));

test.each([
  ['checkin', 'Checkin', 'CI_CALL_CHECKIN'],
  ['manage-booking', 'ManageBookingSearch', 'MBK_RETRIEVE_BOOKING'],
] as const)('a tap on a message about %s finds the booking', async (actionType, flow, retrieve) => {
  // The two flows keep their forms in different slices under different names. This brings both
  // down to the same pair of values.
  const forms = () => {
    const { checkin, manageBooking } = store.getState();
    const { bookingId, surname } =
      actionType === 'checkin' ? checkin.validationModel : manageBooking.mbkValidationModel;
    return [bookingId.value, surname.value];
  };
  await open('MainNavigation');
  await settle(() => tap({ actionType, pnr: 'AB12CD', surname: 'DOE' }));
  expect(route()).toContain(flow);
  // The search empties its form whenever it shows. What the message names comes after that
  expect([forms(), raised.includes(retrieve)]).toEqual([['AB12CD', 'DOE'], true]);

  // A single step back has to end at the home screen, which shows that the flow was laid above it
  // and didn't take its place.
  await settle(() => navigationRef.goBack());
  expect(route()).toEqual(['MainNavigation', ...home]);
});

test('a tap on a message that names no booking opens the form, and asks for none', async () => {
  await open('MainNavigation');
  // Without a surname the code still goes into the form, but half a booking isn't looked up.
  await settle(() => tap({ actionType: 'checkin', pnr: 'AB12CD' }));
  expect(store.getState().checkin.validationModel.bookingId.value).toBe('AB12CD');
  expect(raised).not.toContain(actionTypes.CI_CALL_CHECKIN);
});

test('a tap on an offer fills the search form with it, above the home screen', async () => {
  await open('MainNavigation');
  // The state calls the limits initialAgeLimits while the action takes them as ageLimits, hence
  // the new name before everything is sent back with another portMatrix.
  const { initialAgeLimits: ageLimits, ...initial } = store.getState().initial;
  // The offer's route has to be among the known ones, so the matrix holds just TUN to CDG.
  const portMatrix = [{ port: 'TUN', arrPorts: [{ port: 'CDG' }] }];
  store.dispatch({ type: actionTypes.INITIAL_SET_INITIAL_DATA, payload: { ...initial, ageLimits, portMatrix } });
  const data = { actionType: 'booking', tripType: 'ow', depPort: 'TUN', arrPort: 'CDG', depDate: '07-05-2030' };
  await settle(() => tap(data));
  // The first three levels are the navigators around the home screen. The fourth has Book on top
  // of HomeScreen, and the fifth is what Book holds.
  expect(levels().slice(3)).toEqual([['HomeScreen', 'Book'], ['SearchFlightScreen']]);
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ cancelBookingEnabled: false });
  const { booking, port, firebase } = store.getState();
  expect([port.depPortList[0].port, port.arrPortList[0].port]).toEqual(['TUN', 'CDG']);
  // The message writes the day first and the trip in short: '07-05-2030' becomes '2030-05-07', and
  // 'ow' becomes 'ONE_WAY'.
  expect(booking).toMatchObject({ tripType: 'ONE_WAY', departureDateList: ['2030-05-07'], searchValidated: true });
  // Once the form has taken the offer, none is left in the store that could fill a later form.
  expect(firebase.deepLinkParams).toEqual({});
});

test('an offer that’s over opens the empty form, also where an earlier search was left', async () => {
  await open('MainNavigation');
  // The token stands for the earlier search. It has to be gone when the form opens, although the
  // offer itself, with its empty day, can't be used.
  store.dispatch({ type: actionTypes.BK_SET_CONVERSATION_TOKEN, payload: 't-1' });
  await settle(() => tap({ actionType: 'booking', tripType: 'ow', depPort: 'TUN', arrPort: 'CDG', depDate: '' }));
  expect([route().at(-1), store.getState().booking.x_conversation_token]).toEqual(['SearchFlightScreen', 0]);
});

test('a tap that has opened the app waits for the first screen', async () => {
  await open('Landing');
  await settle(() => tap({}));
  expect(route()).toEqual(['Landing']);
  await settle(() =>
    navigationRef.dispatch(StackActions.replace('MainNavigation', { screen: 'MainDrawerNavigation' })),
  );
  // One route is what replaced Landing, the other is what the tap has opened above it.
  expect(levels()[0]).toEqual(['MainNavigation', 'MainNavigation']);
  expect(route()).toContain('NOTIFICATION_SCREEN_NAVIGATION');
});

test('a tap waits until the first run’s questions are answered, also those of the airport picker', async () => {
  // The saga calls push.followed right after its wait for the first run, so the number of calls
  // tells whether a tap is still held back.
  const followed = vi.spyOn(push, 'followed');
  await open('MainNavigation', 'ConfigNavigator');
  await settle(() => tap({}));
  await settle(() =>
    navigationRef.navigate('PortPickerScreen', {
      title: '',
      selectType: 'departure',
      tabBarVisible: false,
      screen: 'CONFIG',
    }),
  );
  // Nothing was opened above the picker, and no call means that the tap still waits.
  expect([levels()[0].length, route().at(-1), followed.mock.calls.length]).toEqual([1, 'PortPickerScreen', 0]);
  await settle(() => navigationRef.navigate({ name: 'MainDrawerNavigation', key: 'home' }));
  await settle();
  expect([levels()[0].length, followed.mock.calls.length]).toEqual([2, 1]);
});

test('any other tap leads to the list, with each message in full behind it', async () => {
  const list = [
    { title: 'Gate B4', message: ' Please hurry', receiveDate: '06.05.2030', timeStamp: 2 },
    { title: 'Djerba', message: 'From 45 €', receiveDate: '05.05.2030', timeStamp: 1 },
  ];
  store.dispatch({ type: actionTypes.FB_SET_NOTIFICATIONS_DATA, payload: list });
  await open('MainNavigation');
  await settle(() => tap({}));
  await act(() => vi.dynamicImportSettled());
  await settle();
  expect(route().at(-1)).toBe('NotificationScreen');
  // The second tap comes while the list shows already. The same depth afterwards means that no
  // second list was put on top.
  const depth = levels()[0].length;
  await settle(() => tap({ actionType: 'news' }));
  expect(levels()[0]).toHaveLength(depth);

  press('Read More: Djerba');
  await settle();
  // The message has no bigPictureUrl, and the detail screen gets null for it.
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'NotificationDetailScreen',
    params: { notificationTitle: 'Djerba', notificationMessage: 'From 45 €', notificationImage: null },
  });
  await settle(() => navigationRef.goBack());

  // Looked for before clearing, too. Otherwise the text found at the end might have been there all
  // along.
  const nothing = enTranslations.notifications_no_notifications;
  expect(document.body.textContent).not.toContain(nothing);
  press('Clear all');
  await settle();
  expect(document.body.textContent).toContain(nothing);
});
