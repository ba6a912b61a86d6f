// @vitest-environment happy-dom
import { NavigationContainer } from '@react-navigation/native';
import { act } from 'react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { setClock } from '../../platform/clock';
import { KeyboardProvider } from '../../platform/keyboard';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { mountForTest, pass, press } from '../../ui/mountForTest';
import { FlightStatusNavigator, type FlightStatusRoutes } from './FlightStatusNavigator';
import { flightsIn, separateFSDataByDate } from './flightStatusDays';

// Under the name "test", animations end before they begin.
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));

const flight = (flightNumber: string, day: string, flightStatus?: string) => ({
  flightNumber,
  flightStatus,
  updDepDateTimeLt: `2024-03-${day} 07:10`,
  updArrDateTimeLt: `2024-03-${day} 09:45`,
  depAirport: 'TUN',
  arrAirport: 'XXX',
  flightTime: 155,
});

const cards = () => [...document.querySelectorAll('[aria-expanded]')].map(({ textContent }) => textContent);
const open = () => document.querySelectorAll('[aria-expanded=true]').length;
const pressed = (name: string) => {
  press(name);
  pass(1000);
};

const threeDays = [flight('QV401', '10', 'RET'), flight('QV403', '10', 'ANN'), flight('QV401', '11', 'PRG')];

/** Shows the flights that an answer lists on one of the stack's screens. */
function show(name: keyof FlightStatusRoutes, result: object[] = threeDays) {
  vi.useFakeTimers();
  setClock(() => new Date(2024, 2, 10, 12).getTime());
  const days = separateFSDataByDate(flightsIn(result), '09-03-2024', '11-03-2024', 'INITIAL_NUMBER', []);
  const store = testStore();
  const ports = [{ code: 'TUN', cityName: 'Tunis', portName: 'Tunis Carthage', countryName: 'Tunisia' }];
  const payload = { ...store.getState().initial, ports, ageLimits: {} };
  store.dispatch({ type: actionTypes.INITIAL_SET_INITIAL_DATA, payload });
  store.dispatch({ type: actionTypes.FS_SET_FLIGHT_LIST, payload: days.newFlightStatusList });
  store.dispatch({ type: actionTypes.FS_SET_SCROLLABLE_DATA, payload: days.newScrollableData });
  mountForTest(
    <Provider store={store}>
      <KeyboardProvider>
        <NavigationContainer initialState={{ routes: [{ name }] }}>
          <FlightStatusNavigator />
        </NavigationContainer>
      </KeyboardProvider>
    </Provider>,
  );
  pass(1000);
  return store;
}

test('a flight unfolds with what is known of it, and another day begins with all closed', () => {
  const store = show('FlightStatusSearchScreen');
  const late = '07:10Tunis02:35Status: Delayed09:45XXX';
  expect(cards()).toEqual([late, '07:10Tunis02:35Status: 09:45XXX']);
  pressed(late);
  expect(document.body.textContent).toContain(
    'FLIGHT NUMBERQV401DATE10.03.2024DELAYED07:10TUN09:45XXXTunis CarthageXXXFLIGHT DURATION02:35OPERATED BYQUILVARA',
  );
  // A new search that finds the same
  const payload = structuredClone(store.getState().flightStatus.flightList);
  act(() => void store.dispatch({ type: actionTypes.FS_SET_FLIGHT_LIST, payload }));
  expect(open()).toBe(0);
  pressed(late);
  expect(open()).toBe(1);
  pressed('11-03-2024Tomorrow');
  expect([cards(), open()]).toEqual([['07:10Tunis02:35Status: Scheduled09:45XXX'], 0]);
  pressed('09-03-2024Yesterday');
  expect(document.body.textContent).toContain('Oops, we could not find any flights');
});

test('a flight of which the service knows only the departure shows that', () => {
  const { flightNumber, flightStatus, updDepDateTimeLt, arrAirport } = flight('QV401', '10', 'VOL');
  show('FlightStatusSearchScreen', [{ flightNumber, flightStatus, updDepDateTimeLt, arrAirport, flightTime: 0 }]);
  pressed('07:10Status: FlyingXXX');
  expect(document.body.textContent).toContain('DATE10.03.2024FLYING07:10XXXXXXOPERATED BY');
});

test('the list of all days has them one after the other', () => {
  show('FlightStatusListScreen');
  expect(document.body.textContent?.match(/QV\d+DATE\d\d/g)).toEqual(['QV401DATE10', 'QV403DATE10', 'QV401DATE11']);
});
