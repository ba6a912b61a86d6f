// @vitest-environment happy-dom
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { PaymentResultScreen } from '../../booking/summary/PaymentResultScreen';
import { apiService } from '../../gateway/apiService';
import { KeyboardProvider } from '../../platform/keyboard';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { mountForTest, pass, press } from '../../ui/mountForTest';
import { type PaymentPageParams, PaymentWebView } from './PaymentWebView';

const bank = vi.hoisted(() => ({ url: '', onMessage: (_text: string) => {}, onEnded: () => {}, onFailed: () => {} }));
vi.mock('../../platform/WebPage', () => ({
  WebPage: (page: typeof bank) => {
    Object.assign(bank, page);
    return null;
  },
}));
const device = vi.hoisted(() => ({ listeners: [] as (() => boolean)[] }));
vi.mock('../../platform/back', () => ({
  onBackKey: (listener: () => boolean) => {
    device.listeners.unshift(listener);
    return { remove: () => device.listeners.splice(device.listeners.indexOf(listener), 1) };
  },
}));

beforeEach(() => {
  vi.useFakeTimers();
});

type Screens = {
  Summary: undefined;
  CheckinPaymentWebview: PaymentPageParams;
  PaymentResultScreen: { reservation?: boolean };
};

function openFlow() {
  const store = testStore();
  const raised = vi.spyOn(store, 'dispatch');
  const Stack = createNativeStackNavigator<Screens>();
  const navigation = createNavigationContainerRef<Screens>();
  mountForTest(
    <Provider store={store}>
      <KeyboardProvider>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="Summary">{() => null}</Stack.Screen>
            <Stack.Screen name="CheckinPaymentWebview" component={PaymentWebView} />
            <Stack.Screen name="PaymentResultScreen" component={PaymentResultScreen} />
          </Stack.Navigator>
        </NavigationContainer>
      </KeyboardProvider>
    </Provider>,
  );
  return { store, raised, navigation, screen: () => navigation.getCurrentRoute()?.name };
}

test('the page alone says whether it may be left, and when the payment has ended', () => {
  const { raised, navigation, screen } = openFlow();
  act(() => navigation.navigate('CheckinPaymentWebview', { url: 'https://bank.example/1', flow: 'checkin' }));
  expect(bank.url).toBe('https://bank.example/1');
  const say = (text: string) => act(() => bank.onMessage(text));

  for (const text of ['HideBack', 'hideBack ', 'paymentResult ', '']) say(text);
  expect(document.querySelector('[aria-label=Back]')).not.toBeNull();
  say('hideBack');
  expect(document.querySelector('[aria-label=Back]')).toBeNull();
  expect([device.listeners.some((listener) => listener()), screen()]).toEqual([true, 'CheckinPaymentWebview']);

  expect(raised).not.toHaveBeenCalled();
  say('paymentResult');
  const payload = { nav: expect.objectContaining({ pop: expect.any(Function) }), flow: 'checkin' };
  expect(raised.mock.calls).toEqual([[{ type: actionTypes.PAY_RETRIEVE_PAYMENT_RESULT, payload }]]);

  say('showBack');
  press('Back');
  pass(20);
  expect(screen()).toBe('Summary');
});

test.each([
  ['leads to one that can’t be loaded', () => bank.onFailed()],
  ['says that the payment has ended', () => bank.onMessage('paymentResult')],
])('a page that has hidden the way back, and then %s, can be left', (_, end) => {
  const { navigation } = openFlow();
  act(() => navigation.navigate('CheckinPaymentWebview', { url: 'https://bank.example/1', flow: 'checkin' }));
  act(() => bank.onMessage('hideBack'));
  act(end);
  expect(document.querySelector('[aria-label=Back]')).not.toBeNull();
});

test('a page that the phone has ended can be left, and the airline is asked before anybody pays on it again', () => {
  const { raised, navigation } = openFlow();
  act(() => navigation.navigate('CheckinPaymentWebview', { url: 'https://bank.example/1', flow: 'checkin' }));
  act(() => bank.onMessage('hideBack'));
  act(() => bank.onEnded());
  expect(document.querySelector('[aria-label=Back]')).not.toBeNull();
  act(() => navigation.setParams({ isBegunAnew: true }));
  act(() => bank.onEnded());
  expect(raised.mock.calls).toMatchObject([[{ payload: { page: 'ended' } }], [{ payload: { page: 'endedAgain' } }]]);
});

test('the end of a booking never cancels it, whatever the app still holds of it', async () => {
  const cancel = vi.spyOn(apiService, 'cancelBooking').mockResolvedValue({ passengers: [] });
  vi.spyOn(apiService, 'getBookingByPnrAndSurname').mockRejectedValue(new Error('No network'));
  const { store, navigation } = openFlow();
  act(() => navigation.navigate('PaymentResultScreen', { reservation: true }));
  act(() => void store.dispatch({ type: actionTypes.BK_SET_CONVERSATION_TOKEN, payload: 'held' }));
  press('GO TO HOME PAGE');
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(store.getState().booking.x_conversation_token).toBe(0);
  expect(cancel).not.toHaveBeenCalled();
});
