// @vitest-environment happy-dom
import { NavigationContainer } from '@react-navigation/native';
import { act } from 'react';
import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import { apiService } from '../../gateway/apiService';
import { setClock } from '../../platform/clock';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { mountForTest, press } from '../../ui/mountForTest';
import { TimetableNavigator } from './TimetableNavigator';

afterEach(() => setClock());

const pressed = async (name: string) => {
  press(name);
  await act(() => vi.advanceTimersByTimeAsync(1000));
};

test('a complete form leads to the flights, whose airports change places on the way back', async () => {
  vi.useFakeTimers();
  setClock(() => new Date(2024, 2, 1).getTime());
  const ask = vi.spyOn(apiService, 'ttFlightSchedule').mockImplementation(async (_, { date, depPort, arrPort }) => {
    const times = { depDateTime: `${date} 13:00`, arrDateTime: `${date} 15:00` };
    return [{ flightNumber: `QV ${depPort}`, depPort, arrPort, ...times }];
  });
  const store = testStore();
  mountForTest(
    <Provider store={store}>
      <NavigationContainer>
        <TimetableNavigator />
      </NavigationContainer>
    </Provider>,
  );
  const shown = () => document.body.textContent;
  act(() => {
    const ports = { AAA: 'Alphaville Airport', BBB: 'Betatown Airport' };
    const [departure, arrival] = Object.entries(ports).map(([port, portName]) => [{ port, portName }]);
    store.dispatch({ type: actionTypes.SET_TIMETABLE_DEP_PORT_LIST, payload: departure });
    store.dispatch({ type: actionTypes.SET_TIMETABLE_ARR_PORT_LIST, payload: arrival });
    const payload = { timetableDepartureDateList: ['2024-03-20'], timetableReturnDateList: [''] };
    store.dispatch({ type: actionTypes.TT_SET_DATES, payload });
  });
  // The way back has no day yet
  await pressed('SEARCH NOW');
  expect(ask).not.toHaveBeenCalled();

  await pressed('ONE WAY');
  await pressed('SEARCH NOW');
  expect(shown()).toContain('13:00Alphaville AirportQV AAA15:00Betatown Airport');
  expect(shown()).not.toContain('DEPARTURERETURN');

  await pressed('Back');
  await pressed('ROUND TRIP');
  act(() => {
    const payload = { timetableDepartureDateList: ['2024-03-20'], timetableReturnDateList: ['2024-03-25'] };
    store.dispatch({ type: actionTypes.TT_SET_DATES, payload });
  });
  await pressed('SEARCH NOW');
  await pressed('RETURN');
  expect(shown()).toContain('13:00Betatown AirportQV BBB15:00Alphaville Airport');
});
