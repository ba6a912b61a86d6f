/** @vitest-environment happy-dom */
import { NavigationContainer } from '@react-navigation/native';
import { act } from 'react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { MainDrawerNavigation } from '../app/MainDrawerNavigation';
import { apiService } from '../gateway/apiService';
import type { MemberData } from '../gateway/memberRecords';
import { settings } from '../platform/settings';
import { actionTypes } from '../store/actionTypes';
import { navigationRef } from '../store/navigationRef';
import { testStore } from '../store/testStore';
import { mountForTest, press } from '../ui/mountForTest';

// The device asks its newest listener first, and leaves the app when none has handled the press
const device = vi.hoisted(() => ({ listeners: [] as (() => boolean)[] }));
// Its scroll view measures what no test lays out
vi.mock('../platform/keyboard', async () => ({
  ...(await vi.importActual<object>('../platform/keyboard')),
  KeyboardAwareScrollView: (await vi.importActual<typeof import('react-native')>('react-native')).ScrollView,
}));
vi.mock('../platform/back', () => ({
  onBackKey: (listener: () => boolean) => {
    device.listeners.unshift(listener);
    return { remove: () => device.listeners.splice(device.listeners.indexOf(listener), 1) };
  },
}));

// The pages themselves aren't asked for
vi.mock('../platform/WebPage', () => ({ WebPage: () => null }));

const settle = (change: () => unknown = () => {}) =>
  act(async () => {
    change();
    await vi.advanceTimersByTimeAsync(1000);
  });

let store: ReturnType<typeof testStore>;
let remove: () => void;

beforeEach(async () => {
  vi.useFakeTimers();
  store = testStore();
  ({ remove } = mountForTest(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <MainDrawerNavigation />
      </NavigationContainer>
    </Provider>,
  ));
  await settle();
});
afterEach(() => {
  remove();
});

const pressed = async (name: string) => {
  press(name);
  // Some screens are loaded first
  await act(() => vi.dynamicImportSettled());
  await settle();
};
const route = () => navigationRef.getCurrentRoute();
const isMenuOpen = () => document.querySelector('[aria-label=Back]')?.closest('[aria-hidden=true]') === null;
const pressBack = async () => {
  let isHandled = false;
  await settle(() => {
    isHandled = device.listeners.some((listener) => listener());
  });
  return isHandled;
};

test("the device's back button closes the menu, and never leaves the home screen", async () => {
  expect(await pressBack()).toBe(true);
  expect(route()?.name).toBe('HomeScreen');

  await pressed('Menu');
  expect(isMenuOpen()).toBe(true);
  expect(await pressBack()).toBe(true);
  expect(isMenuOpen()).toBe(false);
});

test('the menu opens the pages that have an address, and no others', async () => {
  const contactUs = { key: 'contact', title: 'Contact us', link: 'https://pages.example/contact' };
  await settle(() =>
    store.dispatch({ type: actionTypes.SET_CMS_WEBVIEW_CONTENT, payload: { contactUs, privacyPolicy: {} } }),
  );
  await pressed('Menu');
  await pressed('CUSTOMER ASSISTANCE');
  await pressed('Privacy Policy');
  expect([route()?.name, isMenuOpen()]).toEqual(['HomeScreen', true]);

  await pressed('CONTACT US');
  expect(route()).toMatchObject({ name: 'WebviewScreen', params: { title: 'Contact us', url: contactUs.link } });
  expect(isMenuOpen()).toBe(false);
});

test('a list that comes late doesn’t lead away from what was pressed since', async () => {
  const offices = Promise.withResolvers<[]>();
  vi.spyOn(apiService, 'getPointsOfSale').mockReturnValue(offices.promise);
  await pressed('Menu');
  await pressed('POINTS OF SALES');
  await pressed('TIMETABLE');
  const opened = route()?.name;
  expect(opened).not.toBe('HomeScreen');
  await settle(() => offices.resolve([]));
  expect(route()?.name).toBe(opened);
});

test('the home screen asks again for prices that it couldn’t have, and its news wait until it’s on top', async () => {
  const ask = vi.spyOn(apiService, 'getCheapestFlights').mockRejectedValueOnce(new Error('Network Error'));
  const portMatrix = [{ port: 'AAA', arrPorts: [{ port: 'BBB' }] }];
  const campaign = { id: '1', to: 'BBB', country: '', title: 'To Betatown', image: '' };
  const announcement = { status: true, content: { label: ['New lounge'] } };
  await settle(() => navigationRef.navigate('SettingScreen'));
  await settle(() => {
    const payload = { ...store.getState().initial, ageLimits: {}, portMatrix };
    store.dispatch({ type: actionTypes.INITIAL_SET_INITIAL_DATA, payload });
    store.dispatch({ type: actionTypes.SET_CMS_CAMPAIGN, payload: [campaign] });
    store.dispatch({ type: actionTypes.SET_DEFAULT_DEP_PORT, payload: [{ port: 'AAA' }] });
    store.dispatch({ type: actionTypes.BK_GET_BEST_PRICES });
    const notices = { announcement, iosStoreLink: '', androidStoreLink: '' };
    store.dispatch({ type: actionTypes.INITIAL_SET_ANNOUNCEMENT_MAINTENANCE_STORE_LINKS, payload: notices });
  });
  expect([ask.mock.calls.length, store.getState().initial.isBestPriceActive]).toEqual([1, false]);
  expect(document.body.textContent).not.toContain('New lounge');

  const fares = [{ depDate: '07.05.2099', price: { value: 95, currency: 'TND' }, noFlight: false, best: true }];
  ask.mockResolvedValue({ data: [{ fares }] });
  await settle(navigationRef.goBack);
  await settle();
  expect(document.body.textContent).toContain('New lounge');
  expect(store.getState().initial.isBestPriceActive).toBe(true);
});

test('members are called by their initials, where they have a name', async () => {
  const signIn = (memberData: Partial<MemberData>) =>
    settle(() => {
      const { personalInfoValidationModel } = store.getState().loyalty;
      const payload = { loggedIn: true, loyaltyToken: 'tok-1', memberData, personalInfoValidationModel };
      store.dispatch({ type: actionTypes.LY_SET_AUTH_DATA, payload });
    });
  const account = () => {
    const button = document.querySelector('[aria-label^="My account"]');
    return [button?.getAttribute('aria-label'), button?.textContent];
  };

  await signIn({ givenName: 'amina', surname: 'Mansour' });
  expect(account()).toEqual(['My account AM', 'AM']);
  await pressed('Menu');
  await pressed('aMAMINA MANSOUR');
  expect(route()?.name).not.toBe('HomeScreen');

  await signIn({ membershipId: '1000234567' });
  expect(account()).toEqual(['My account', '']);
});

test('a setting unfolds its options, and its tick follows the choice', async () => {
  const currencyList = ['EUR', 'TND'].map((code) => ({ code }));
  const languageList = [{ code: 'EN', name: 'English' }];
  const payload = { ...store.getState().initial, ageLimits: {}, currencyList, languageList };
  await settle(() => store.dispatch({ type: actionTypes.INITIAL_SET_INITIAL_DATA, payload }));
  await pressed('Menu');
  await pressed('SETTINGS');
  const options = () =>
    [...document.querySelectorAll('[role=radio]')].map((option) => [
      option.textContent,
      option.getAttribute('aria-checked'),
    ]);
  expect(options()).toEqual([]);
  await pressed('CurrencyTND');
  expect(options()).toEqual([
    ['EUR', 'false'],
    ['TND', 'true'],
  ]);
  await pressed('EUR');
  expect(options()).toEqual([
    ['EUR', 'true'],
    ['TND', 'false'],
  ]);
  await pressed('CurrencyEUR');
  expect(options()).toEqual([]);

  await settle(() => document.querySelector<HTMLElement>('[role=switch]')?.click());
  expect(store.getState().firebase.pushNotificationsEnabled).toBe(false);

  await pressed('Usual airport');
  expect(route()).toMatchObject({ name: 'PortPickerScreen', params: { screen: 'CONFIG', selectType: 'departure' } });
});

test("partners' pages open in the traveller's language, the airline's own services in a booking", async () => {
  await settle(() => store.dispatch({ type: actionTypes.INITIAL_SET_DEFAULT_LANGUAGE, payload: 'fr' }));
  await pressed('SERVICES+');
  await pressed('TAXI');
  expect(route()).toMatchObject({ name: 'SPWebviewScreen', params: { title: 'TAXI', url: settings.pages.taxi.fr } });
  await settle(navigationRef.goBack);
  await pressed('MEAL SELECTION');
  expect(route()?.name).toBe('ManageBookingSearch');
});
