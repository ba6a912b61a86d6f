// @vitest-environment happy-dom
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import type { OfferedFlight } from '../../trip/flights/journeyList';
import { fareOf, flightOf, stripOf } from '../../trip/flights/testFlights';
import { mountForTest, pass, press } from '../../ui/mountForTest';
import type { BookingRoutes } from '../BookingNavigator';
import { CurrencyModal } from './CurrencyModal';
import { SelectFlightScreen } from './SelectFlightScreen';

// Under the name "test", animations end before they begin.
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));

// The screen fills only after an animation frame. With faked timers that frame comes when a test
// lets time pass, so the state before it can be checked as well.
beforeEach(() => {
  vi.useFakeTimers();
});

const Stack = createNativeStackNavigator<Pick<BookingRoutes, 'SelectFlightScreen'>>();
const outbound = flightOf('401', [fareOf('PROMO', 120)]);
const back = flightOf('402', [fareOf('PROMO', 100)]);

/**
 * Each argument is one leg's flights, so one array makes a one-way strip and two make a round
 * trip. The state is dispatched straight into the store instead of being searched for, and it has
 * to be there before mounting. The store is returned so that a test can change it under the
 * mounted screens.
 */
function openFlights(...legs: OfferedFlight[][]) {
  const store = testStore();
  for (const action of [
    { type: actionTypes.SET_DEP_PORT_LIST, payload: [{ port: 'AAA', cityName: 'Alphaville' }] },
    { type: actionTypes.SET_ARR_PORT_LIST, payload: [{ port: 'BBB', cityName: 'Betatown' }] },
    { type: actionTypes.PAY_SWITCH_CURRENCY, payload: 'EUR' },
    { type: actionTypes.BK_SET_JOURNEY_LIST, payload: legs.map(stripOf) },
  ])
    store.dispatch(action);
  mountForTest(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen
            name="SelectFlightScreen"
            component={SelectFlightScreen}
            initialParams={{ depPort: 'Alphaville', arrPort: 'Betatown' }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return store;
}

/**
 * Text nodes are joined without spaces, which is why the expected strings below run together.
 */
const shown = () => document.body.textContent;
const card = (price: string) => `10:00AAA2:00mNon-stop23:00BBB${price}`;
const first = `ALPHAVILLEBETATOWNSat 03.05.251 flightCalendarCurrency EUR${card('120 EUR')}`;

test('the flight back is chosen on a screen of its own, from which the way out can be changed', () => {
  const store = openFlights([outbound], [back, back]);
  expect(shown()).toBe('ALPHAVILLEBETATOWN');
  // One frame fits into 20 ms, after which the loading sign gives way to the flights.
  pass(20);
  expect(shown()).toBe(first);

  press(card('120 EUR'));
  pass(400);
  const wayOut = 'Departure 03 May, SatAAABBB10:002:00m23:00Edit';
  const wayBack = `2 flightsCalendarCurrency EUR${card('100 EUR')}${card('100 EUR')}`;
  // The first screen stays mounted under the second, so its text still comes first, with its own
  // price and header.
  expect(shown()).toBe(`${first}BETATOWNALPHAVILLESelect your return flightSat 03.05.25${wayOut}${wayBack}`);
  // Both screens have a currency button, but just one is disabled: the currency can be changed on
  // the first leg, not on the way back.
  expect([...document.querySelectorAll('[aria-disabled=true]')].map((each) => each.textContent)).toEqual([
    'Currency EUR',
  ]);

  // A search for the way back brings newer prices for the way out, too. They wait until it's seen again.
  const dearer = [flightOf('401', [fareOf('PROMO', 130)])];
  act(() => {
    store.dispatch({ type: actionTypes.BK_SET_JOURNEY_LIST, payload: [dearer, [back]].map(stripOf) });
  });
  // The store holds 130 by now, yet the covered screen must go on showing 120.
  expect(shown()).toContain(first);
  press('Edit');
  pass(400);
  expect(shown()).toBe(first.replace('120', '130'));
  // Nothing dispatches this directly: it is the leaving of the second screen that sets the leg
  // back.
  expect(store.getState().booking).toMatchObject({ screenIndex: 0, selectionType: 'dep' });
});

test('another currency is searched for at once, before a flight can be pressed at its old price', () => {
  const [closeModal, flightSearch] = [vi.fn(), vi.fn()];
  const currencies = ['EUR', 'USD'].map((code) => ({ code }));
  mountForTest(<CurrencyModal isVisible selectedCurrency="EUR" {...{ currencies, closeModal, flightSearch }} />);
  // Pressing the currency already in use just closes the sheet. The single USD call at the end
  // proves that no search was made for EUR.
  press('EUR');
  expect(closeModal).toHaveBeenCalledTimes(1);
  press('USD');
  expect(closeModal).toHaveBeenCalledTimes(2);
  expect(flightSearch.mock.calls).toEqual([['USD']]);
});
