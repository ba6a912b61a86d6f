import { expect, test } from 'vitest';
import { testNavigation } from '../../app/testNavigation';
import { actionTypes } from '../../store/actionTypes';
import { testAirline } from '../../store/testAirline';
import { testStore } from '../../store/testStore';
import {
  flightStatusValueChanged,
  fsFlightDateSelection,
  fsFlightSearchValidation,
  fsSetSearchType,
  getFsFlights,
  onFsFlightSearch,
} from './flightStatusActions';

const airline = await testAirline({ now: '2024-03-10T12:00' });

const notFound = 'Oops, we could not find any flights, please try again.';
const failed = 'Something went wrong! Please try again.';

async function open() {
  const store = testStore();
  const navigation = testNavigation();
  const settled = async () => {
    await store.settled();
    expect(store.getState().initial.loading).toBe(false);
  };
  const load = async () => {
    store.dispatch(getFsFlights(navigation));
    await settled();
  };
  await load();
  return {
    store,
    navigation,
    load,
    byNumber: async (number: string) => {
      store.dispatch(fsSetSearchType('flightNumber'));
      store.dispatch(flightStatusValueChanged(number, 'flightNumber', 'onChange'));
      store.dispatch(onFsFlightSearch(navigation));
      await settled();
    },
    byRoute: async (from: string, to: string) => {
      store.dispatch(fsSetSearchType('route'));
      store.dispatch({ type: actionTypes.SET_FLIGHT_STATUS_DEP_PORT_LIST, payload: [{ port: from }] });
      store.dispatch({ type: actionTypes.SET_FLIGHT_STATUS_ARR_PORT_LIST, payload: [{ port: to }] });
      store.dispatch(onFsFlightSearch(navigation));
      await settled();
    },
    /** "Yesterday 09-03-2024", the chosen day in capitals */
    strip: () =>
      store.getState().flightStatus.scrollableData.map(({ WeekDay, DateNumeric, focused }) => {
        const day = `${WeekDay} ${DateNumeric}`;
        return focused ? day.toUpperCase() : day;
      }),
    shown: () => {
      const { flightList, selectedDateIndex } = store.getState().flightStatus;
      return flightList[selectedDateIndex].map(({ flightNumber, updDepDateTimeLt }) =>
        [flightNumber, updDepDateTimeLt.slice(8, 10)].join(' '),
      );
    },
    message: () => {
      const { mainInfoModalVisibility, mainInfoModalText } = store.getState().initial;
      return mainInfoModalVisibility && mainInfoModalText;
    },
    isLocked: () => store.getState().flightStatus.searchValidated,
  };
}

const asked = () =>
  airline.log().flatMap(({ call, path }) => (call?.startsWith('getExternal') ? [path.split('?')[1]] : []));

test('the three days load at once, and a search keeps the chosen one, past midnight too', async () => {
  const { navigation, byNumber, strip, shown, store, load } = await open();
  expect(asked()).toEqual(['startdate=09-03-2024&enddate=11-03-2024']);
  expect(navigation.navigate.mock.calls).toEqual([['FlightStatus']]);
  expect(strip()).toEqual(['Yesterday 09-03-2024', 'TODAY 10-03-2024', 'Tomorrow 11-03-2024']);
  expect(shown().length).toBeGreaterThan(10);

  await byNumber('QV');
  expect(store.getState().flightStatus.flightStatusFlightNumberValidation.flightNumber.error).toBe(true);
  expect([asked().length, navigation.pop.mock.calls.length]).toEqual([1, 0]);

  await byNumber('qv 401');
  expect(asked().slice(1)).toEqual(
    ['09', '10', '11'].map((day) => `flightnumber=QV401&startdate=${day}-03-2024&enddate=${day}-03-2024`),
  );
  expect([shown(), navigation.pop.mock.calls.length]).toEqual([['QV401 10'], 1]);

  airline.clock({ now: '2024-03-11T00:10' });
  await byNumber('QV401');
  expect(strip()).toEqual(['YESTERDAY 10-03-2024', 'Today 11-03-2024', 'Tomorrow 12-03-2024']);
  expect([shown(), store.getState().flightStatus.selectedDateIndex]).toEqual([['QV401 10'], 0]);

  airline.clock({ now: '2024-03-12T00:10' });
  await byNumber('QV401');
  expect([strip()[1], shown()]).toEqual(['TODAY 12-03-2024', ['QV401 12']]);

  store.dispatch(fsFlightDateSelection(2));
  expect([strip()[2], shown()]).toEqual(['TOMORROW 13-03-2024', ['QV401 13']]);
  await load();
  expect(strip()[1]).toBe('TODAY 12-03-2024');
});

test('a search that finds nothing, or whose filter has been left, changes nothing', async () => {
  const { navigation, byNumber, byRoute, message, store } = await open();
  store.dispatch(fsFlightDateSelection(0));
  const { scrollableData, flightList, selectedDateIndex } = store.getState().flightStatus;
  const before = { scrollableData, flightList, selectedDateIndex };
  airline.clock({ now: '2024-03-11T00:10' });

  await byNumber('QV999');
  expect([message(), navigation.pop.mock.calls.length]).toEqual([notFound, 1]);
  // Nobody flies there directly
  await byRoute('EPL', 'IST');
  expect([message(), navigation.pop.mock.calls.length]).toEqual([notFound, 1]);
  navigation.isFocused.mockReturnValue(false);
  await byRoute('TUN', 'CDG');
  expect(navigation.pop).toHaveBeenCalledTimes(1);
  expect(store.getState().flightStatus).toMatchObject(before);
});

test('one of the three queries fails the search, and a flight without a departure time drops out alone', async () => {
  const { navigation, byRoute, load, shown, message } = await open();
  airline.next({ call: 'getExternalFlightByRoute', match: 'startdate=11', status: 500 });
  await byRoute('TUN', 'CDG');
  expect([message(), navigation.pop.mock.calls.length]).toEqual([failed, 0]);
  await byRoute('TUN', 'CDG');
  expect(shown()).toEqual(['QV401 10', 'QV403 10', 'QV405 10']);

  const flight = { flightNumber: 'QV1', updDepDateTimeLt: '2024-03-10 07:00', updArrDateTimeLt: null };
  const result = [{ ...flight, updDepDateTimeLt: undefined }, null, { ...flight, updDepDateTimeLt: {} }, flight];
  airline.next({ call: 'getExternalFlightByDate', body: { result } });
  await load();
  expect(shown()).toEqual(['QV1 10']);
});

test.each([
  ['nothing flies', { body: { result: [] } }, notFound, true],
  ['there is no list', { body: {} }, failed, false],
  ['it is refused', { status: 500 }, failed, false],
])('when %s, home says so once', async (_, answer, text, opens) => {
  const { navigation, load, shown, message } = await open();
  const before = shown();
  navigation.navigate.mockClear();
  airline.next({ call: 'getExternalFlightByDate', ...answer });
  await load();
  expect([message(), navigation.navigate.mock.calls.length]).toEqual([text, Number(opens)]);
  expect(shown()).toEqual(opens ? [] : before);
});

test('an answer that comes late opens nothing over another screen', async () => {
  const { navigation, load, message } = await open();
  navigation.navigate.mockClear();
  navigation.isFocused.mockReturnValue(false);
  airline.next({ call: 'getExternalFlightByDate', body: { result: [] } });
  await load();
  expect([navigation.navigate.mock.calls, message()]).toEqual([[], false]);
});

test('the search waits for what it needs', async () => {
  const { store, isLocked } = await open();
  store.dispatch(fsFlightSearchValidation());
  expect(isLocked()).toEqual({ route: true, flightNumber: true });
  store.dispatch(fsSetSearchType('flightNumber'));
  store.dispatch(fsFlightSearchValidation());
  expect(isLocked().flightNumber).toBe(false);
  for (const [text, locked] of [
    ['', true],
    ['Q', false],
  ] as const) {
    store.dispatch(flightStatusValueChanged(text, 'flightNumber', 'onChange'));
    expect(isLocked()).toEqual({ route: true, flightNumber: locked });
  }
  store.dispatch({ type: actionTypes.SET_FLIGHT_STATUS_DEP_PORT_LIST, payload: [{ port: 'TUN' }] });
  store.dispatch({ type: actionTypes.SET_FLIGHT_STATUS_ARR_PORT_LIST, payload: [{ port: 'CDG' }] });
  store.dispatch(fsSetSearchType('route'));
  store.dispatch(fsFlightSearchValidation());
  expect(isLocked().route).toBe(false);
});
