import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { testNavigation } from '../../app/testNavigation';
import { setClock } from '../../platform/clock';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import { openHeldBooking } from '../../trip/travellers/testBooking';
import { getAvailableSsrs, handleSsrNavigation, type SsrActionType, ssrContinuePress } from './ssrActions';

const airline = await startSandbox();
afterAll(airline.stop);
beforeEach(() => {
  airline.reset({ now: '2030-02-01T09:00' });
  setClock(airline.time);
  setI18nConfig('en', JSON.stringify(enTranslations));
});

/** A held booking whose flow is about to open the services */
async function heldBooking() {
  const { store, segmentList } = await openHeldBooking();
  const state = store.getState;
  const reset = vi.fn();
  const navigation = testNavigation({ getParent: () => ({ getParent: () => ({ reset }) }) });
  return {
    store,
    state,
    segmentList,
    navigation,
    reset,
    message: () => state().initial.mainInfoModalVisibility && state().initial.mainInfoModalText,
    /** Until the loader has come and gone */
    async open(actionType: SsrActionType) {
      let isUnderWay = false;
      const stop = store.subscribe(() => {
        isUnderWay ||= state().initial.loading;
      });
      store.dispatch(getAvailableSsrs({ navigation, actionType }));
      await vi.waitUntil(() => isUnderWay && !state().initial.loading);
      stop();
    },
  };
}

test.each<[flow: SsrActionType, method: 'navigate' | 'replace', screen: string]>([
  ['MANAGE', 'navigate', 'SsrNavigation'],
  ['MANAGE_BUNDLE', 'navigate', 'SeatScreen'],
  ['CHECKIN', 'replace', 'SeatScreen'],
])('%s opens its first step', async (actionType, method, screen) => {
  const { open, navigation } = await heldBooking();
  await open(actionType);
  expect(navigation[method].mock.calls).toEqual([[screen, { screen, params: { actionType } }]]);
});

test('a booking goes on from the hub, and nobody gets back to its forms', async () => {
  const { open, store, state, navigation, reset } = await heldBooking();
  await open('BOOKING');
  const params = { title: 'SsrNavigation', actionType: 'BOOKING' };
  const hub = { name: 'SsrNavigation', params: { screen: 'SsrNavigation', params } };
  expect(reset.mock.calls).toEqual([[{ index: 0, routes: [hub] }]]);
  expect(state().ssr.generatedNavigatorRoute).toEqual(['SEAT', 'CATERING', 'BAG', 'VIP', 'SPEQ', 'PET']);

  store.dispatch(ssrContinuePress('NAVIGATOR', navigation, 'NAVIGATOR', 1, 2, false, undefined, 'BOOKING', false));
  await vi.waitFor(() => expect(navigation.navigate).toHaveBeenCalled());
  const summary = { title: 'FlightSummarySSR', actionType: 'BOOKING' };
  expect(navigation.navigate.mock.calls).toEqual([['Book', { screen: 'FlightSummarySSR', params: summary }]]);
});

test.each<[flow: SsrActionType, answer: object, message: string, led: string[]]>([
  ['BOOKING', { status: 500 }, enTranslations.something_went_wrong, ['FlightSummarySSR']],
  ['MANAGE', { status: 500 }, enTranslations.something_went_wrong, []],
  ['CHECKIN', { status: 500 }, enTranslations.something_went_wrong, []],
  ['MANAGE_BUNDLE', { body: [] }, enTranslations.ssr_screen_no_available_ssr, []],
])('%s with nothing on offer says so, and only a booking goes on without', async (actionType, answer, text, led) => {
  const { open, state, navigation, reset, message } = await heldBooking();
  airline.next({ call: 'getSsrs', ...answer });
  await open(actionType);
  await vi.waitFor(() => expect(message()).toBe(text));
  expect([...navigation.navigate.mock.calls.flat(), ...navigation.replace.mock.calls, ...reset.mock.calls]).toEqual(
    led,
  );
  expect(state().summary.bookingId).toBe(actionType === 'BOOKING' ? 'ABC123' : '');
});

test('two quick presses lead to the second flight, and no further', async () => {
  const { store, state, segmentList, open, navigation } = await heldBooking();
  const [out] = segmentList;
  const flights = [out, { ...out, id: 'RET' }];
  store.dispatch({ type: 'SSR_SET_SEGMENTLIST', payload: { ...state().ssr, segmentList: flights } });
  await open('MANAGE');
  store.dispatch(handleSsrNavigation('VIP', 0, navigation, out.id, { params: { actionType: 'MANAGE' } }));
  const opened = { screen: 'VipScreen', params: { navPrefix: true, actionType: 'MANAGE' } };
  expect(navigation.navigate).toHaveBeenLastCalledWith('NavigatorVipScreen', opened);

  const press = () => {
    const { currentIndex } = state().vip;
    store.dispatch(ssrContinuePress('VIP', navigation, 'VIP', currentIndex, 2, true, 'RET', 'MANAGE', false));
  };
  press();
  press();
  expect(state().vip.currentIndex).toBe(1);
  await new Promise((later) => setTimeout(later, 450));
  expect(navigation.pop).not.toHaveBeenCalled();
  press();
  press();
  await vi.waitFor(() => expect(navigation.pop).toHaveBeenCalledTimes(1));
});

test('a session that ends during the save has led home: nothing more is closed', async () => {
  const { store, open, navigation } = await heldBooking();
  await open('MANAGE');
  navigation.isFocused.mockReturnValue(false);
  store.dispatch(ssrContinuePress('BAG', navigation, 'BAG', 0, 1, true, undefined, 'MANAGE', true));
  await new Promise((later) => setTimeout(later, 100));
  expect(navigation.pop).not.toHaveBeenCalled();
});
