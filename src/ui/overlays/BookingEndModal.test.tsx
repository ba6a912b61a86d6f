// @vitest-environment happy-dom
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import type { Navigation } from '../../store/navigationRef';
import { mountForTest, press } from '../mountForTest';
import { BookingEndModal } from './BookingEndModal';

const Stack = createNativeStackNavigator<ParamListBase>();
const closeModal = vi.fn();
const cancelBooking = vi.fn();

afterEach(() => {
  vi.clearAllMocks();
});

/** The app's stacks, three deep as in a new booking, with the question over the second passenger screen. */
async function askOverPassengers(inputs: { callbackAction?: typeof cancelBooking; flow?: string }) {
  const container = createNavigationContainerRef<ParamListBase>();
  const Question = ({ navigation }: { navigation: Navigation }) => (
    <BookingEndModal isVisible closeModal={closeModal} navigation={navigation} {...inputs} />
  );
  const Passengers = () => (
    <Stack.Navigator>
      <Stack.Screen name="First">{() => null}</Stack.Screen>
      <Stack.Screen name="Second" component={Question} />
    </Stack.Navigator>
  );
  const Booking = () => (
    <Stack.Navigator>
      <Stack.Screen name="Passengers" component={Passengers} />
    </Stack.Navigator>
  );
  mountForTest(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="Book" component={Booking} />
        <Stack.Screen name="HomeScreen">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () =>
    container.navigate('Book', { screen: 'Passengers', params: { screen: 'Second', initial: false } }),
  );
  return () => container.getCurrentRoute()?.name;
}

test.each([
  ['cancels the booking and leaves the rest to its workflow', { callbackAction: cancelBooking }, 1, 0, 'Second'],
  ['also closes and goes home from a sheet', { callbackAction: cancelBooking, flow: 'medical' }, 1, 1, 'HomeScreen'],
  ['goes back to the first screen when there is nothing to cancel', {}, 0, 1, 'First'],
])('Yes %s', async (_, inputs, cancelled, closed, screen) => {
  const currentScreen = await askOverPassengers(inputs);
  expect(currentScreen()).toBe('Second');
  press('Yes');
  expect(cancelBooking).toHaveBeenCalledTimes(cancelled);
  // Once more when its screen goes
  expect(new Set(closeModal.mock.calls.flat())).toEqual(new Set(closed ? [false] : []));
  expect(currentScreen()).toBe(screen);
});
