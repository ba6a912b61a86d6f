// @vitest-environment happy-dom
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { setClock } from '../../platform/clock';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { mountForTest, press } from '../../ui/mountForTest';
import type { BookingRoutes } from '../BookingNavigator';
import { CalendarViewScreen } from './CalendarViewScreen';

beforeEach(() => setClock(() => new Date(2025, 4, 2, 23, 30).valueOf()));

const Stack = createNativeStackNavigator<Pick<BookingRoutes, 'CalendarViewScreen'>>();

const month = (price: number) => ({
  fares: [1, 2, 3, 4, 5, 6].map((day) => ({
    depDate: `0${day}.05.2025`,
    price: { value: price + day, currency: 'EUR' },
    best: day === 5,
    noFlight: day === 4,
  })),
});

/** The calendar for a way out on 3 May */
async function openCalendar(payload: { selectionType: 'dep' | 'arr'; screenIndex: 0 | 1 }) {
  const chosen = vi.fn();
  const store = testStore();
  for (const action of [
    {
      type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST,
      payload: { departureDateList: ['2025-05-03'], returnDateList: ['2025-05-06'] },
    },
    { type: actionTypes.BK_SET_SELECT_TYPE_AND_SCREEN_INDEX, payload },
    { type: actionTypes.BK_SET_CHEAPEST_FLIGHT_LIST, payload: [month(100), month(200)] },
    { type: actionTypes.BK_SET_CALENDAR_VIEW_CURRENT_MONTH, payload: 'May 2025' },
  ])
    store.dispatch(action);
  store.subscribe(() => chosen(store.getState().booking.departureDateList, store.getState().booking.returnDateList));
  mountForTest(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen
            name="CalendarViewScreen"
            component={CalendarViewScreen}
            initialParams={{ depPort: 'Alphaville', arrPort: 'Betatown' }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(async () => {});
  return { store, chosen };
}

const page = () => document.body.textContent;
const [second, third, fifth, sixth] = ['Fri, 02 May', 'Sat, 03 May', 'Mon, 05 MayBest price', 'Tue, 06 May'];

test('the calendar prices the days that can still be flown, of the leg that is being chosen', async () => {
  await openCalendar({ selectionType: 'dep', screenIndex: 0 });
  const out = `${second}102.00 €${third}103.00 €${fifth}105.00 €${sixth}106.00 €`;
  expect(page()).toBe(`ALPHAVILLEBETATOWNYour departure flightMay 2025${out}`);
});

test('the way back can’t be before the way out', async () => {
  const { chosen } = await openCalendar({ selectionType: 'arr', screenIndex: 1 });
  expect(page()).toContain(`Your return flightMay 2025${third}203.00 €${fifth}205.00 €${sixth}206.00 €`);
  press(`${fifth}205.00 €`);
  await vi.waitFor(() => expect(chosen).toHaveBeenCalledWith(['2025-05-03'], ['2025-05-05']));
});

test('a month without a flight says so', async () => {
  const { store } = await openCalendar({ selectionType: 'dep', screenIndex: 0 });
  act(() => {
    store.dispatch({ type: actionTypes.BK_SET_CHEAPEST_FLIGHT_LIST, payload: [{ fares: [month(100).fares[0]] }] });
  });
  expect(page()).toContain('There are no flights this month');
});
