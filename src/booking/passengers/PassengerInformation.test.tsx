// @vitest-environment happy-dom
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from 'react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { PassengerType } from '../../gateway/bookingRecord';
import { setClock } from '../../platform/clock';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { mountForTest, press, textField } from '../../ui/mountForTest';
import { emptyForms } from './newForms';
import { PassengerInformation } from './PassengerInformation';
import { passValueChanged } from './passengerActions';
import type { TextField } from './passengerEdits';

// Under the name "test", arrows have no place to turn from
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));

// The device asks its newest listener first
const device = vi.hoisted(() => ({ listeners: [] as (() => boolean)[] }));
// Replaces the back key by a list the tests can call. The factory runs before ordinary constants
// exist, which is why device is hoisted too.
vi.mock('../../platform/back', () => ({
  onBackKey: (listener: () => boolean) => {
    device.listeners.unshift(listener);
    // Takes out just this listener, so a screen that has gone no longer answers.
    return { remove: () => device.listeners.splice(device.listeners.indexOf(listener), 1) };
  },
}));
// A plain ScrollView will do, as no keyboard ever covers these forms.
vi.mock('../../platform/keyboard', async () => ({
  KeyboardAwareScrollView: (await import('react-native')).ScrollView,
}));

beforeEach(() => {
  vi.useFakeTimers();
  // Months count from 0, so this is 6 May 2030 at nine, a few days before the flights in the last
  // test.
  setClock(() => new Date(2030, 4, 6, 9).getTime());
});
afterEach(() => setClock());

/**
 * The names of the routes inside the step, as screens() gives them back.
 */
const FORM = 'PassengerScreen';
const LIST = 'PassengerInformationScreen';
const Stack = createNativeStackNavigator();

/** The step of a new booking, above the home screen */
function openForms(...types: PassengerType[]) {
  // Each call has its own store, so no answers pass from one test to the next.
  const store = testStore();
  // Ids start at 1 but indexes at 0: the second passenger has id "2" and index 1.
  const passengers = types.map((passengerType, index) => ({ id: String(index + 1), passengerType }));
  // Its length decides whether an infant's form asks for the parent.
  const adultArray = passengers.filter(({ passengerType }) => passengerType === 'ADLT');
  store.dispatch({ type: actionTypes.PASS_SET_VALIDATION_MODEL, payload: emptyForms(passengers) });
  store.dispatch({ type: actionTypes.PASS_SET_PASSENGER_INIT, payload: { passengers, adultArray, bookingId: 'B' } });
  // Lets screens() read the routes from outside the tree.
  const navigation = createNavigationContainerRef();
  mountForTest(
    <Provider store={store}>
      <NavigationContainer ref={navigation} initialState={{ index: 1, routes: [{ name: 'Home' }, { name: 'Book' }] }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Home">{() => null}</Stack.Screen>
          <Stack.Screen name="Book" component={PassengerInformation} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );

  // Makes a change, then lets 700 ms of fake time pass, with the promises in between, so that
  // timers and transitions are over before the next check.
  const settle = (change: () => unknown) =>
    act(async () => {
      change();
      await vi.advanceTimersByTimeAsync(700);
    });
  // Sends the same action as the fields do, without typing into them. It can therefore also reach
  // a form that isn't on the screen.
  const write = (index: number, type: TextField, text: string, editType?: 'endEdit') =>
    act(() => store.dispatch(passValueChanged(text, index, type, 'passenger', editType)));
  // Gives a form everything but an infant's parent, which giveTo adds where there are two adults.
  const fill = (index: number, givenName: string) => {
    if (types[index] !== 'INFT') write(index, 'gender', 'F', 'endEdit');
    write(index, 'givenName', givenName);
    write(index, 'surname', 'LOPEZ');
    // The same date for every type of passenger, as the tests that call fill don't look at ages.
    write(index, 'birthDate', '05.03.1990');
  };
  return {
    store,
    write,
    fill,
    passenger: () => store.getState().passenger,
    screens: () => {
      // The second route is the step itself; its nested state lists the stacked forms, so two open
      // forms give FORM twice.
      const [, book] = navigation.getRootState()?.routes ?? [];
      return book.state?.routes.map(({ name }) => name);
    },
    /** As often as asked, in a hurry */
    go: (name: string, times = 1) =>
      settle(() => {
        // No time passes between the presses, so the second one comes while the first is still
        // taking effect.
        for (let time = 0; time < times; time += 1) press(name);
      }),
    // Stops at the first listener that returns true, so an older one is asked only if the newer
    // ones decline.
    back: () => settle(() => device.listeners.some((listener) => listener())),
  };
}

test('the forms follow each other, forwards and backwards, and lead to the list of all', async () => {
  const { fill, go, back, passenger, screens } = openForms('ADLT', 'CHLD', 'INFT');
  await go('PASSENGER 2');
  // Nothing has been filled in, so the press marks the first form and stays there. The second, not
  // yet seen, must not be marked.
  const [first, second] = passenger().passengerValidationModel;
  expect([first.gender?.error, first.surname.error, second.surname.error]).toEqual([true, true, false]);
  expect(screens()).toEqual([FORM]);

  fill(0, 'ANNA');
  fill(1, 'LEO');
  // Two quick presses must open one form, not two.
  await go('PASSENGER 2', 2);
  expect(screens()).toEqual([FORM, FORM]);
  await back();
  // The index in the store has to follow the way back, not just the screens.
  expect([screens(), passenger().screenIndex]).toEqual([[FORM], 0]);
  await go('PASSENGER 2');
  await go('PASSENGER 3', 2);
  expect([screens(), passenger().screenIndex]).toEqual([[FORM, FORM, FORM], 2]);

  fill(2, 'MIA');
  await go('DONE');
  // The list takes the place of all three forms instead of lying on top of them.
  expect(screens()).toEqual([LIST]);
  expect(document.body.textContent).toContain('PASSENGER 3: InfantMIA LOPEZ');
});

test('from the list a form leads back there, which tells what is missing', async () => {
  const { write, fill, go, back, passenger, screens } = openForms('ADLT', 'ADLT', 'INFT', 'INFT');
  // Writes the text that the parent menu would: giveTo(2, 2) seats the infant at index 2 with the
  // second adult.
  const giveTo = (infant: number, adult: number) => write(infant, 'parentId', `Passenger ${adult}`);
  // Gives the indexes of the forms with an error; flatMap drops the empty arrays of the others.
  const marked = () => passenger().errorArray.flatMap(({ index, error }) => (error ? index : []));
  ['ANNA', 'LEO', 'MIA', 'TOM'].forEach((name, index) => {
    fill(index, name);
  });
  giveTo(2, 2);
  await go('PASSENGER 2');
  await go('PASSENGER 3');
  await go('PASSENGER 4');
  // Taken from MIA
  giveTo(3, 2);
  await go('DONE');
  // The second adult now holds TOM, so MIA at index 2 lacks a parent. DONE on the last form leads
  // to the list all the same, where she is marked.
  expect([screens(), marked()]).toEqual([[LIST], [2]]);

  await go('PASSENGER 3: InfantPLEASE CHECK THE DETAILS');
  expect(screens()).toEqual([LIST, FORM]);
  // MIA still has no parent, so a form opened from the list doesn't close.
  await go('DONE');
  expect(screens()).toEqual([LIST, FORM]);
  giveTo(2, 1);
  await go('DONE', 2);
  // With the first adult as parent the form closes, and the second quick press must not leave the
  // list as well.
  expect([screens(), marked()]).toEqual([[LIST], []]);

  await go('PASSENGER 1: AdultANNA LOPEZ');
  write(0, 'surname', '');
  await back();
  // Going back is allowed with the surname missing, but it marks form 0, and that mark then holds
  // CONTINUE up.
  expect([screens(), marked()]).toEqual([[LIST], [0]]);
  await go('CONTINUE');
  expect(screens()).toEqual([LIST]);
});

test('a wheelchair without its kind is asked about where it was forgotten', async () => {
  const { store, fill, go, screens } = openForms('ADLT', 'ADLT');
  // What both kinds of wheelchair have in common; only the code tells them apart.
  const free = { ssrType: 'FREE', group: 'FREE', explanation: '', quantityPerPass: 1 };
  const wheelChairList = ['WCHR', 'WCHS'].map((code) => ({
    ...free,
    code,
    free: true,
    isBundle: false,
    needPayment: false,
  }));
  await act(async () =>
    store.dispatch({ type: actionTypes.SSR_SET_WCH_DATA, payload: { wheelChairList, wchList: [] } }),
  );
  fill(0, 'ANNA');
  await go('Choose Special Assistance');
  await go('Wheel Chair');
  // Folds the section again, so that only the error can bring the kinds back into sight.
  await go('Choose Special Assistance');
  expect(document.body.textContent).not.toContain('Wheelchair for steps');
  await go('PASSENGER 2');
  // The failed press has opened the section by itself and shows the message, without moving on.
  expect(document.body.textContent).toContain('At least one sub item must be chosen.');
  expect(screens()).toEqual([FORM]);

  await go('Wheelchair for steps');
  // The error is answered, yet the section stays open, since the press has unfolded it for good.
  expect(document.body.textContent).toContain('Wheelchair for steps');
  await go('PASSENGER 2');
  expect(screens()).toEqual([FORM, FORM]);
});

test('who takes the last place on the phone can give it back, and nobody else is asked', async () => {
  const { store, fill, go, back, passenger } = openForms('ADLT', 'ADLT');
  const keep = 'Save this passenger for later bookings';
  // Splitting gives one piece more than there are boxes: 2 means one box, 3 means two.
  const shown = () => document.body.textContent?.split(keep).length;
  // Leaves one place free, which ANNA takes below.
  act(() => store.dispatch({ type: actionTypes.PASS_SET_STORED_PASSENGER_LENGTH, payload: { currentLength: 9 } }));
  fill(0, 'ANNA');
  await go(keep);
  await go('PASSENGER 2');
  expect(passenger().currentStoredPassengers.currentLength).toBe(10);
  // Once, in the first form, which stands beneath
  expect(shown()).toBe(2);
  await back();
  // The last place is given back by the passenger who took it, so the second form may ask again.
  await go(keep);
  await go('PASSENGER 2');
  expect(shown()).toBe(3);
});

// Both cases store the same return date; only the trip type decides whether it counts.
test.each([
  ['ROUND_TRIP', '2018-05-21'],
  ['ONE_WAY', '2018-05-11'],
] as const)('a child on a %s is one until the last flight', async (tripType, earliest) => {
  const { store, go } = openForms('CHLD');
  const { initialAgeLimits, ...initial } = store.getState().initial;
  // Replaces only the child's limits and keeps those of the other types.
  const ageLimits = { ...initialAgeLimits, CHLD: { DOMESTIC: { min: 2, max: 12 } } };
  const dates = { departureDateList: ['2030-05-10'], returnDateList: ['2030-05-20'] };
  act(() => {
    store.dispatch({ type: actionTypes.INITIAL_SET_INITIAL_DATA, payload: { ...initial, ageLimits } });
    store.dispatch({ type: actionTypes.BK_SET_JOURNEY_IS_DOMESTIC, payload: 'DOMESTIC' });
    store.dispatch({ type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST, payload: dates });
    store.dispatch({ type: actionTypes.BK_SET_TRIPTYPE, payload: tripType });
  });
  await go('DATE OF BIRTH *DD/MM/YYYY\u00a0');
  // The child may turn 12 the day after the last flight at the earliest. Returning on 20 May 2030
  // allows births from 21 May 2018; flying only on 10 May allows them from 11 May 2018.
  expect(textField('DATE OF BIRTH').min).toBe(earliest);
});
