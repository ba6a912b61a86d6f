// @vitest-environment happy-dom
import { NavigationContainer } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { Linking } from 'react-native';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { offices } from '../../../sandbox/content/offices';
import { KeyboardProvider } from '../../platform/keyboard';
import type { MapView } from '../../platform/MapView.native';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { enter, mountForTest, pass, press } from '../../ui/mountForTest';
import { PointOfSaleNavigator } from './PointOfSaleNavigator';

// There's nothing to draw a map with
vi.mock('../../platform/MapView', () => ({
  MapView: ({ markers }: ComponentProps<typeof MapView>) => <map>{markers.map(({ label }) => label).join('; ')}</map>,
}));

/**
 * Texts of the buttons in document order, leaving out those without any. The texts inside one
 * button run together, so "TUNIS, TUNISIA" and "QUILVARA TUNIS" read as one string.
 */
const rows = () =>
  [...document.querySelectorAll('[role=button]')].map(({ textContent }) => textContent).filter(Boolean);
/**
 * Undefined while no map is mounted.
 */
const map = () => document.querySelector('map')?.textContent;
/**
 * The timers are fake, so what a press sets going moves on only when the clock is moved by hand.
 */
const pressed = (name: string) => {
  press(name);
  pass(1000);
};

/**
 * It has neither town nor country, and its phone number has a blank in front and others inside.
 */
const agency = { title: 'Sousse Voyages', phone: ' +216 73 000 400' };

beforeEach(() => {
  vi.useFakeTimers();
  const store = testStore();
  // The offices go straight into the store, so that no request is needed.
  store.dispatch({ type: actionTypes.SET_POINTS_OF_SALE_TO_PROPS, payload: [...offices('en'), agency] });
  mountForTest(
    <Provider store={store}>
      <KeyboardProvider>
        <NavigationContainer>
          <PointOfSaleNavigator />
        </NavigationContainer>
      </KeyboardProvider>
    </Provider>,
  );
  pass(1000);
});

test('a search thins out the list, not the map, and an office can be called and written to', () => {
  const all = map();
  expect(all?.split('; ')).toHaveLength(5);
  // Djerba is found by its country: "TUN" is in "TUNISIA".
  enter('SEARCH', 'tun');
  expect(rows()).toEqual([
    'TUNIS, TUNISIAQUILVARA TUNIS',
    'TUNIS, TUNISIATUNIS CARTHAGE AIRPORT',
    'DJERBA, TUNISIADJERBA VOYAGES',
  ]);
  // The labels are the same as before the search, in number and order.
  expect(map()).toBe(all);

  const open = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  pressed('TUNIS, TUNISIAQUILVARA TUNIS');
  pressed('CALL US');
  pressed('WRITE US');
  // Each call has one argument, so flattening gives the opened addresses in order.
  expect(open.mock.calls.flat()).toEqual(['tel:+21671000100', 'mailto:tunis@quilvara.example']);
});

test('a phone number is called without the blanks that it is written with', () => {
  const open = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  pressed('SOUSSE VOYAGES');
  pressed('CALL US');
  expect(open).toHaveBeenLastCalledWith('tel:+21673000400');
});

test('an office of which only the name is known offers no more than that', () => {
  pressed('PARTNER AGENCY');
  // The $ lets nothing follow the name, neither a button nor an address.
  expect(document.body.textContent).toMatch(/POINT OF SALEPARTNER AGENCY$/);
  expect(document.querySelectorAll('map')).toHaveLength(1);
});
