// @vitest-environment happy-dom
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setClock } from '../../platform/clock';
import { actionTypes } from '../../store/actionTypes';
import type { Navigation } from '../../store/navigationRef';
import { testStore } from '../../store/testStore';
import { useActions, useSlices } from '../../store/useStore';
import { mountForTest, pass, press } from '../../ui/mountForTest';
import { DatePicker } from './DatePicker';
import { DatePickerScreen } from './DatePickerScreen';
import type { DatePickerParams } from './datePickerUtils';
import type { TripType } from './tripDates';

beforeEach(() => {
  vi.useFakeTimers();
  setClock(() => new Date(2025, 4, 2, 9).getTime());
});
afterEach(() => setClock());

function Form({ navigation }: { navigation: Navigation }) {
  const { departureDateList, returnDateList, tripType } = useSlices(({ booking }) => booking);
  const { datePickerHandler } = useActions();
  return (
    <DatePicker
      index={0}
      depDate={departureDateList}
      arrDate={returnDateList}
      tripType={tripType}
      disableRange={tripType === 'ONE_WAY'}
      isDatePickerChangeable
      showCalenderModal={(index) => datePickerHandler(navigation, index, 'BOOKING', 'OPEN', tripType)}
    />
  );
}

type Screens = { Start: undefined; Form: undefined; DatePickerScreen: { data: DatePickerParams } };
const Stack = createNativeStackNavigator<Screens>();

function openForm(tripType: TripType, departureDateList: string[] = [], returnDateList: string[] = []) {
  const store = testStore();
  store.dispatch({ type: actionTypes.BK_SET_TRIPTYPE, payload: tripType });
  store.dispatch({ type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST, payload: { departureDateList, returnDateList } });
  const navigation = createNavigationContainerRef<Screens>();
  mountForTest(
    <Provider store={store}>
      <NavigationContainer ref={navigation} initialState={{ index: 1, routes: [{ name: 'Start' }, { name: 'Form' }] }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Start">{() => null}</Stack.Screen>
          <Stack.Screen name="Form" component={Form} />
          <Stack.Screen name="DatePickerScreen" component={DatePickerScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return { store, navigation };
}

const tap = (button: string) => {
  press(button);
  pass(20);
};

const buttons = () =>
  [...document.querySelectorAll('[role=button]')].map((each) => each.getAttribute('aria-label') ?? each.textContent);

const chosen = () =>
  [...document.querySelectorAll('[aria-pressed=true]')].map((each) => each.getAttribute('aria-label')).join(', ');

test('two taps and DONE put both days into the form', () => {
  const { navigation } = openForm('ROUND_TRIP');
  tap('DEPARTURESELECT');
  // Nothing to confirm yet, and yesterday has gone
  expect(buttons()).not.toContain('DONE');
  expect(buttons()).not.toContain('Thursday 1 May 2025');
  expect(document.body.textContent).toContain('Return date-');

  tap('Saturday 3 May 2025');
  // By a thumb in a hurry
  tap('Saturday 3 May 2025');
  expect(document.body.textContent).toContain('Departure date03.05.2025Return date-');
  tap('Wednesday 7 May 2025');
  expect(document.body.textContent).toContain('Return date07.05.2025');
  expect(chosen()).toMatch(/^Saturday 3 .*, Sunday 4 .*, Wednesday 7 May 2025$/);

  tap('DONE');
  expect(navigation.getCurrentRoute()?.name).toBe('Form');
  expect(buttons()).toEqual(['DEPARTURE03.05.2025', 'RETURN07.05.2025']);
});

test('the day of the departure, pressed again, is that of the return', () => {
  const { store } = openForm('ROUND_TRIP');
  tap('DEPARTURESELECT');
  tap('Saturday 3 May 2025');
  pass(500);
  tap('Saturday 3 May 2025');
  expect(store.getState().booking).toMatchObject({
    departureDateList: ['2025-05-03'],
    returnDateList: ['2025-05-03'],
  });
});

test('a day that has passed since it was chosen begins no new range', () => {
  const { store } = openForm('ROUND_TRIP', ['2025-05-01'], ['2025-05-05']);
  tap('RETURN05.05.2025');
  expect(chosen()).toBe('');
  tap('Tuesday 6 May 2025');
  expect(store.getState().booking).toMatchObject({ departureDateList: ['2025-05-06'], returnDateList: [''] });
});

test('one way has one day', () => {
  const { store } = openForm('ONE_WAY', ['2025-05-10'], ['2025-05-15']);
  expect(buttons()).toEqual(['DEPARTURE10.05.2025']);
  tap('DEPARTURE10.05.2025');
  expect(chosen()).toBe('Saturday 10 May 2025');
  expect(document.body.textContent).not.toContain('Return date');
  tap('Tuesday 6 May 2025');
  tap('Thursday 8 May 2025');
  expect(chosen()).toBe('Thursday 8 May 2025');
  expect(store.getState().booking).toMatchObject({ departureDateList: ['2025-05-08'], returnDateList: [] });
});
