// @vitest-environment happy-dom
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from 'react';
import { Linking, Platform } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { alert } from '../../platform/alert';
import { KeyboardProvider } from '../../platform/keyboard';
import { mountForTest, pass, press } from '../mountForTest';
import { type WebviewParams, WebviewScreen } from './WebviewScreen';

const page = vi.hoisted(() => ({ onRefused: (_address: string) => {}, shown: {} }));
vi.mock('../../platform/WebPage', () => ({
  WebPage: ({ onRefused, ...shown }: typeof page) => {
    Object.assign(page, { onRefused, shown });
    return null;
  },
}));
vi.mock('../../platform/alert', () => ({ alert: vi.fn() }));

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.restoreAllMocks();
  Platform.OS = 'web';
});

type Screens = { Menu: undefined; WebviewScreen: WebviewParams };

test('a page leads to other apps on iOS, says what fails, and is left by one press', async () => {
  const Stack = createNativeStackNavigator<Screens>();
  const navigation = createNavigationContainerRef<Screens>();
  mountForTest(
    <KeyboardProvider>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="Menu">{() => null}</Stack.Screen>
          <Stack.Screen name="WebviewScreen" component={WebviewScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </KeyboardProvider>,
  );
  act(() => navigation.navigate('WebviewScreen', { url: '<p>No refund', title: 'Rules', htmlBody: true }));
  expect(page.shown).toEqual({ html: '<p>No refund' });

  const open = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  page.onRefused('mailto:help@example.org');
  page.onRefused('file:///etc/hosts');
  expect(open).not.toHaveBeenCalled();
  Platform.OS = 'ios';
  page.onRefused('mailto:help@example.org');
  expect(open.mock.calls).toEqual([['mailto:help@example.org']]);
  expect(alert).not.toHaveBeenCalled();

  open.mockRejectedValue(new Error('No such app'));
  page.onRefused('tel:+21671234567');
  await Promise.resolve();
  await Promise.resolve();
  page.onRefused('blob:https://example.org/1');
  expect(alert).toHaveBeenCalledTimes(2);

  press('Back');
  pass(20);
  expect(navigation.getCurrentRoute()?.name).toBe('Menu');
});
