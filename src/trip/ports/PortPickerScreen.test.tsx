// @vitest-environment happy-dom
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { actionTypes } from '../../store/actionTypes';
import type { Navigation } from '../../store/navigationRef';
import { testStore } from '../../store/testStore';
import { useActions, useSlices } from '../../store/useStore';
import { enter, mountForTest, pass, press } from '../../ui/mountForTest';
import { PortPicker } from './PortPicker';
import { type PortPickerParams, PortPickerScreen } from './PortPickerScreen';

beforeEach(() => {
  vi.useFakeTimers();
});
// Both tests press Djerba's star. If the first one's favourite were still stored, the press in the
// second would take it away.
afterEach(() => {
  localStorage.clear();
});

/**
 * Shows the first pair of the booking form from the store, so the labels of its buttons tell what
 * has really been chosen.
 */
function Form({ navigation }: { navigation: Navigation }) {
  const { depPortList, arrPortList } = useSlices(({ port }) => port);
  const { componentToPortPickerScreen, switchPorts } = useActions();
  return (
    <PortPicker
      depPort={depPortList[0]}
      arrPort={arrPortList[0]}
      index={0}
      screen="BOOKING"
      navigation={navigation}
      isPortPickerChangeable
      componentToPortPickerScreen={componentToPortPickerScreen}
      switchPorts={switchPorts}
    />
  );
}

type Screens = { Form: undefined; PortPickerScreen: PortPickerParams };
const Stack = createNativeStackNavigator<Screens>();

/**
 * The lists are built from portMatrix, so the reference data has to be dispatched before the lists
 * are asked for.
 */
async function openForm() {
  const store = testStore();
  // The code is the start of the name: Djerba becomes DJE. City and airport share one name, so a
  // row's whole text is "DjerbaDJE - Djerba".
  const ports = ['Djerba', 'Paris', 'Tunis'].map((cityName) => ({
    code: cityName.slice(0, 3).toUpperCase(),
    cityName,
    portName: cityName,
    countryName: '',
  }));
  const portMatrix = ports.map(({ code, ...names }) => ({
    ...names,
    port: code,
    arrPorts: ports.filter((other) => other.code !== code).map((other) => ({ port: other.code })),
  }));
  const payload = { ...store.getState().initial, ports, portMatrix, ageLimits: {} };
  store.dispatch({ type: actionTypes.INITIAL_SET_INITIAL_DATA, payload });
  store.dispatch({ type: actionTypes.SHOW_PORT_LIST_OPERATIONS, payload: { needUpdate: true } });
  // Lets the sagas' promises settle as well as the timers, so that the lists are there before
  // anything is mounted.
  await vi.advanceTimersByTimeAsync(1);
  const navigation = createNavigationContainerRef<Screens>();
  mountForTest(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Form" component={Form} />
          <Stack.Screen name="PortPickerScreen" component={PortPickerScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return { store, navigation };
}

/** What a screen reader finds to press there */
const buttons = () =>
  [...document.querySelectorAll('[role=button]')].map((each) => each.getAttribute('aria-label') ?? each.textContent);

/**
 * 20 ms are enough for the next screen and its list, but far from a row's 600 ms, so an airport
 * pressed this way isn't chosen yet.
 */
const open = (button: string) => {
  press(button);
  pass(20);
};

test('of several taps the first airport counts, and the form shows it', async () => {
  const { navigation } = await openForm();
  // Without a departure, neither the arrival's button nor the swap leads away from the form.
  open('TOSELECT');
  open('Swap departure and arrival');
  expect(navigation.getCurrentRoute()?.name).toBe('Form');

  open('FROMSELECT');
  press('Favourites, Djerba');
  press('TunisTUN - Tunis');
  // The second tap on Tunis, at 300 ms, moves its choice from 600 to 900. The check after another
  // 599 ms, at 899, would find the picker closed if the wait hadn't started anew.
  pass(300);
  press('TunisTUN - Tunis');
  press('ParisPAR - Paris');
  pass(599);
  expect(navigation.getCurrentRoute()?.name).toBe('PortPickerScreen');
  // Now the waits of both rows run out. Tunis was tapped first and is reported first, and Paris no
  // longer counts.
  pass(1000);
  expect(navigation.getCurrentRoute()?.name).toBe('Form');
  expect(buttons()).toEqual(['FROMTUNIS - TUN', 'TOSELECT', 'Swap departure and arrival']);

  open('TOSELECT');
  enter('Search for an airport', 'par');
  open('ParisPAR - Paris');
  pass(600);
  open('Swap departure and arrival');
  expect(buttons()).toEqual(['FROMPARIS - PAR', 'TOTUNIS - TUN', 'Swap departure and arrival']);
});

test('who goes back has chosen nothing, and finds all airports the next time', async () => {
  await openForm();
  open('FROMSELECT');
  press('Favourites, Djerba');
  enter('Search for an airport', 'pa');
  expect(buttons()).toContain('ParisPAR - Paris');
  expect(buttons()).not.toContain('DjerbaDJE - Djerba');
  enter('Search for an airport', 'pax');
  expect(document.body.textContent).toContain('No airport found');
  // The space at the end doesn't keep Paris from being found.
  enter('Search for an airport', 'Paris ');
  press('ParisPAR - Paris');
  // The picker is left 20 ms after the tap at the latest, with the row's wait still running.
  // FROMSELECT below shows that the choice was dropped with it.
  open('Back');
  pass(600);

  open('FROMSELECT');
  // Djerba comes twice, as a favourite and among all airports. The stars are checkboxes, so
  // buttons() doesn't list them.
  const [djerba, paris, tunis] = ['DjerbaDJE - Djerba', 'ParisPAR - Paris', 'TunisTUN - Tunis'];
  expect(buttons().slice(-4)).toEqual([djerba, djerba, paris, tunis]);
});
