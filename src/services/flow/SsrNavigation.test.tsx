// @vitest-environment happy-dom
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import type { Segment, SpecialRequestItem } from '../../gateway/bookingRecord';
import { testStore } from '../../store/testStore';
import { enTranslations } from '../../texts/enTranslations';
import { mountForTest, pass, press } from '../../ui/mountForTest';
import { SsrNavigation } from './SsrNavigation';

const Stack = createNativeStackNavigator();

const leg = (id: string, depPort: string, arrPort: string) => ({ id, depPort, arrPort }) as Segment;

function openHub(actionType: string, groups: string[]) {
  vi.useFakeTimers();
  const store = testStore();
  const segmentList = [leg('OUT', 'TUN', 'CDG'), leg('RET', 'CDG', 'TUN')];
  const meal = { group: 'CATERING', code: 'WFHM' } as SpecialRequestItem;
  store.dispatch({ type: 'SSR_SET_SPECIAL_REQUESTS', payload: { '1_RET': [meal, meal] } });
  const opened = { path: ['NAVIGATOR'], segmentList, generatedNavigatorRoute: groups };
  store.dispatch({ type: 'SSR_INIT', payload: { ...opened, passengerBySegment: [], generatedRoute: [] } });
  // Where it leads is the workflow's
  const open = vi.fn();
  const { dispatch } = store;
  vi.spyOn(store, 'dispatch').mockImplementation((action) => {
    if (action.type !== 'SSR_HANDLE_NAVIGATION') return dispatch(action);
    open(action.payload);
    return action;
  });
  mountForTest(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="SsrNavigation" component={SsrNavigation} initialParams={{ actionType }} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  pass(800);
  return { store, open };
}

const text = () => document.body.textContent;

// Under the name "test", arrows have no place to turn from
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));

test('the hub tells what is added, and on which flight', () => {
  const { open } = openHub('BOOKING', ['SEAT', 'CATERING']);
  expect(text()).toContain('MEAL SELECTIONADDED X2');
  expect(text()).not.toContain(enTranslations.ssr_screen_no_available_ssr);
  press('MEAL SELECTIONADDED X2');
  press('MODIFY, MEAL SELECTION: CDG TUN');
  press('ADD, MEAL SELECTION: TUN CDG');
  pass(400);
  expect(open.mock.calls).toMatchObject([
    [{ type: 'CATERING', index: 1, segmentId: 'RET' }],
    [{ type: 'CATERING', index: 0, segmentId: 'OUT' }],
  ]);
});

test('the way to the insurances is no part of their row’s own button', () => {
  openHub('BOOKING', ['INSURANCE']);
  const link = document.querySelector('[aria-label="ADD, TRAVEL INSURANCE"]');
  expect(link?.parentElement?.closest('[role=button]')).toBeNull();
});

test('a booking isn’t left without a question', () => {
  const { store } = openHub('BOOKING', []);
  expect(text()).toContain(enTranslations.ssr_screen_no_available_ssr);
  press('Back');
  pass(50);
  expect(store.getState().booking.bookingEndModalVisibility).toBe(true);
});

test('who adds services to a booking pays for some, or is told that there’s nothing to pay', () => {
  const { store } = openHub('MANAGE', ['SEAT']);
  press('CONTINUE');
  expect(store.getState().initial.mainInfoModalText).toBe(enTranslations.ssr_please_choose_an_additional_service);
});
