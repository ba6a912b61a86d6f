// @vitest-environment happy-dom
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import type { OfferedBundle } from '../../trip/flights/journeyList';
import { fareOf, flightOf, stripOf } from '../../trip/flights/testFlights';
import { mountForTest, pass, press } from '../../ui/mountForTest';
import type { BookingRoutes } from '../BookingNavigator';
import { BundleScreen } from './BundleScreen';

// Under the name "test", animations end before they begin.
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));

beforeEach(() => {
  vi.useFakeTimers();
});

type Screens = Pick<BookingRoutes, 'SelectFlightScreen' | 'BundleScreen'>;
const Stack = createNativeStackNavigator<Screens>();
const Flights = () => null;

/** The bundles of a fare of 120, over the flights out of a round trip */
function openBundles(packages: Partial<OfferedBundle>[]) {
  const store = testStore();
  const fare = fareOf('PROMO', 120);
  fare.packages = packages.map((bundle) => ({ id: '', name: '', value: 0, currency: 'EUR', ...bundle }));
  const strip = stripOf([flightOf('401', [fare])]);
  store.dispatch({ type: actionTypes.BK_SET_JOURNEY_LIST, payload: [strip, strip] });
  store.dispatch({ type: actionTypes.BK_SET_FLIGHT_SELECTION_INDEX, payload: [0] });
  store.dispatch({ type: actionTypes.BK_UPDATE_FARE_INDEX_LIST, payload: [0] });
  store.dispatch({ type: actionTypes.SET_DEP_PORT_LIST, payload: [{ port: 'AAA' }] });
  store.dispatch({ type: actionTypes.SET_ARR_PORT_LIST, payload: [{ port: 'BBB' }] });

  const navigation = createNavigationContainerRef<Screens>();
  const cities = { depPort: 'Alphaville', arrPort: 'Betatown' };
  mountForTest(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="SelectFlightScreen" component={Flights} initialParams={cities} />
          <Stack.Screen name="BundleScreen" component={BundleScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  act(() => navigation.navigate('BundleScreen', { ...cities, fareType: 'Promo' }));
  return {
    booking: () => store.getState().booking,
    screens: () => navigation.getState()?.routes.map(({ name }) => name),
  };
}

const light = { bundleTitle: 'Light' };
const comfort = {
  bundleTitle: 'Comfort',
  value: 15,
  category: 'CAT1',
  bundleSsrList: [{ label: 'One checked bag, 23 kg' }],
};
const buttons = () =>
  [...document.querySelectorAll('[role=button]')].map(({ textContent }) => textContent).filter(Boolean);

test('every bundle shows what the flight costs with it, and the second one what it holds', () => {
  openBundles([light, comfort, { id: 'PROMO COMFORT PLUS SHORT', value: 40.26 }, { id: 'NEW', value: 0.5 }]);
  const rows = ['Light120.0 EUR', 'ComfortPOPULAR135.0 EUR', 'Comfort Plus160.26 EUR', '120.5 EUR'];
  expect(buttons()).toEqual(rows);
  pass(200);
  expect(buttons()).toEqual([...rows.slice(0, 2), 'SELECT', ...rows.slice(2)]);
  expect(document.body.textContent).toContain('One checked bag, 23 kg');
});

test('whoever selects a bundle in a hurry closes one screen, and takes that bundle', async () => {
  const { booking, screens } = openBundles([light, comfort]);
  pass(200);
  press('SELECT');
  pass(300);
  press('SELECT');
  await act(() => vi.advanceTimersByTimeAsync(1500));
  expect(screens()).toEqual(['SelectFlightScreen', 'SelectFlightScreen']);
  expect(booking()).toMatchObject({ screenIndex: 1, flightSelectionIndexList: [0, -1], bundleIndexList: [1] });
});

test('whoever goes back has selected nothing, not even with a press just before', async () => {
  const { booking, screens } = openBundles([light, comfort]);
  pass(200);
  press('SELECT');
  press('Back');
  await act(() => vi.advanceTimersByTimeAsync(1500));
  expect(screens()).toEqual(['SelectFlightScreen']);
  expect(booking()).toMatchObject({ flightSelectionIndexList: [-1], fareIndexList: [-1], bundleIndexList: [] });
});
