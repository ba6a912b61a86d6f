/** @vitest-environment happy-dom */
import { NavigationContainer, type NavigationState, type PartialState } from '@react-navigation/native';
import { act } from 'react';
import { Platform } from 'react-native';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { GatewayError } from '../gateway/GatewayError';
import { actionTypes } from '../store/actionTypes';
import { navigationRef } from '../store/navigationRef';
import { testStore } from '../store/testStore';
import { enTranslations } from '../texts/enTranslations';
import { setI18nConfig } from '../texts/localization';
import { mountForTest } from '../ui/mountForTest';
import { MainNavigation } from './MainNavigation';

/** What lies on each level of the navigation, down to the screen that shows */
function open() {
  const levels: string[][] = [];
  let level: NavigationState | PartialState<NavigationState> | undefined = navigationRef.getRootState();
  for (; level; level = level.routes[level.index ?? 0].state) levels.push(level.routes.map(({ name }) => name));
  return levels;
}

const settle = (change = () => {}) =>
  act(async () => {
    change();
    await vi.dynamicImportSettled();
    await vi.advanceTimersByTimeAsync(1000);
  });

beforeEach(() => {
  vi.useFakeTimers();
  setI18nConfig('en', JSON.stringify(enTranslations));
});

const cities = { depPort: 'Tunis', arrPort: 'Paris' };
const home = [['MainDrawerNavigation'], ['MainAppStackNavigator'], ['HomeScreen']];

async function openHome() {
  const store = testStore();
  mountForTest(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef} initialState={{ routes: [{ name: 'MainDrawerNavigation' }] }}>
        <MainNavigation />
      </NavigationContainer>
    </Provider>,
  );
  await settle();
  expect(open()).toEqual(home);
  return store;
}

test('a session that ends inside an errand leads home each time, and leaves nothing of the errand', async () => {
  const store = await openHome();
  for (let time = 0; time < 2; time++) {
    await settle(() => navigationRef.navigate('Book', { screen: 'SelectFlightScreen', params: cities }));
    expect(open().slice(2)).toEqual([['HomeScreen', 'Book'], ['SelectFlightScreen']]);

    const refusal = { status: 400, headers: {}, data: { error: 'ERR005' } };
    await settle(() => store.dispatch({ type: actionTypes.ERROR_HANDLE, payload: new GatewayError('400', refusal) }));
    expect(open()).toEqual(home);
    expect(store.getState().initial.mainInfoModalText).toBe('Your session ended.');
  }
});

test('on an iPhone, an errand goes only when the sheet above it has gone', async () => {
  await openHome();
  const flights = { screen: 'SelectFlightScreen', params: cities } as const;
  await settle(() => navigationRef.navigate('Book', flights));
  await settle(() => navigationRef.navigate('BundleScreen', { ...cities, fareType: 'Promo' }));
  expect(open()[3]).toEqual(['SelectFlightScreen', 'BundleScreen']);

  act(() => {
    Platform.OS = 'ios';
    navigationRef.navigate({ name: 'HomeScreen', key: 'cancelled booking' });
    // The screens themselves are the browser's
    Platform.OS = 'web';
  });
  expect(open().slice(2)).toEqual([['HomeScreen', 'Book'], ['SelectFlightScreen']]);
  await settle();
  expect(open()).toEqual(home);
});
