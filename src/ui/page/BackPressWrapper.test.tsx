// @vitest-environment happy-dom
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { CustomButton } from '../CustomButton';
import { mountForTest, pass, press } from '../mountForTest';
import { BackPressWrapper } from './BackPressWrapper';

// The device asks its newest listener first, and goes back by itself when none has handled the press
const device = vi.hoisted(() => ({ listeners: [] as (() => boolean)[] }));
// Vitest lifts this call above the imports, so `device` has to come from `vi.hoisted` to exist by
// then.
vi.mock('../../platform/back', () => ({
  onBackKey: (listener: () => boolean) => {
    // Newest first, the order in which `pressDeviceBack` asks.
    device.listeners.unshift(listener);
    // Looks the place up only on removal, since later listeners shift the earlier ones along.
    return { remove: () => device.listeners.splice(device.listeners.indexOf(listener), 1) };
  },
}));
/**
 * Stops at the first listener that returns true. False would mean that nobody handled the press
 * and the device goes back by itself.
 */
const pressDeviceBack = () => device.listeners.some((listener) => listener());

beforeEach(() => {
  vi.useFakeTimers();
});

test("the device's back button runs the newest handler of the screen in front, and never leaves a screen by itself", () => {
  const leave = vi.fn();
  const Form = () => {
    const [typed, setTyped] = useState('nothing');
    return (
      <BackPressWrapper onBack={() => leave(typed)}>
        <CustomButton label="Type" onPress={() => setTyped('a name')} />
      </BackPressWrapper>
    );
  };
  // Has no way back of its own, so its wrapper has to swallow the press.
  const Result = () => <BackPressWrapper />;
  const Stack = createNativeStackNavigator<{ Form: undefined; Result: undefined }>();
  const navigation = createNavigationContainerRef<{ Form: undefined; Result: undefined }>();
  mountForTest(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Form" component={Form} />
        <Stack.Screen name="Result" component={Result} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  pass(0);
  // Redraws the form with a new `onBack` after the listener was registered. A listener that kept
  // the first handler would report "nothing" below.
  press('Type');
  expect(pressDeviceBack()).toBe(true);
  expect(leave.mock.calls).toEqual([['a name']]);

  act(() => navigation.navigate('Result'));
  expect(pressDeviceBack()).toBe(true);
  // Still the one call from before: the form lies beneath and must not hear a press meant for the
  // screen in front.
  expect(leave).toHaveBeenCalledOnce();
  expect(navigation.getCurrentRoute()?.name).toBe('Result');

  // The form regains the focus without being mounted again, so its listener has to be registered
  // by focus, not by mounting alone.
  act(() => navigation.goBack());
  expect(pressDeviceBack()).toBe(true);
  expect(leave).toHaveBeenCalledTimes(2);
});
