import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { testNavigation } from '../../app/testNavigation';
import { setClock } from '../../platform/clock';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import { openHeldBooking } from '../../trip/travellers/testBooking';
import { addVipServiceToBasketAction, getVipData } from '../items/itemActions';
import {
  getAvailableSsrs,
  handleSsrNavigation,
  type SsrActionType,
  ssrContinuePress,
  ssrTabPressed,
} from './ssrActions';
import { openServices } from './testServices';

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
    open(actionType: SsrActionType) {
      store.dispatch(getAvailableSsrs({ navigation, actionType }));
      return store.settled();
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
  await store.settled();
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
  expect(message()).toBe(text);
  expect([...navigation.navigate.mock.calls.flat(), ...navigation.replace.mock.calls, ...reset.mock.calls]).toEqual(
    led,
  );
  expect(state().summary.bookingId).toBe(actionType === 'BOOKING' ? 'ABC123' : '');
});

test('two quick presses lead to the second flight, and no further; there, they save once', async () => {
  const { store, dispatch, state, navigation, segmentList } = await openServices({
    bookingId: 'AB12C3',
    surname: 'Martin',
  });
  const [out, back] = segmentList.map(({ id }) => id);
  dispatch(handleSsrNavigation('VIP', 0, navigation, out, { params: { actionType: 'MANAGE' } }));
  const opened = { screen: 'VipScreen', params: { navPrefix: true, actionType: 'MANAGE' } };
  expect(navigation.navigate).toHaveBeenLastCalledWith('NavigatorVipScreen', opened);

  // A save begins by asking what the booking holds
  const saves = () => airline.log('getBooking').length;
  const pressTwice = async () => {
    for (const _ of [1, 2]) {
      const { currentIndex } = state().vip;
      dispatch(ssrContinuePress('VIP', navigation, 'VIP', currentIndex, 2, true, back, 'MANAGE', false));
    }
    await store.settled();
  };
  await pressTwice();
  expect([state().vip.currentIndex, saves(), navigation.pop.mock.calls]).toEqual([1, 0, []]);
  await pressTwice();
  expect([saves(), navigation.pop.mock.calls]).toEqual([1, [[]]]);
});

test('a lounge whose answer was lost, and the network with it, is there after the summary has read the booking', async () => {
  const { open, store, state, navigation, segmentList } = await heldBooking();
  const { dispatch, settled } = store;
  await open('BOOKING');
  const [{ id }] = segmentList;
  dispatch(getVipData(id, 0));
  await settled();
  const [lounge] = state().vip.vipList[0]?.availSsrList ?? [];
  dispatch(addVipServiceToBasketAction(0, lounge, 0, 0));
  const leave = async () => {
    dispatch(ssrContinuePress('VIP', navigation, 'VIP', 0, 1, true, id, 'BOOKING', true));
    await settled();
    const { quantityList, passengerBySegment } = state().ssr;
    return [quantityList.VIP?.totalQuantity, passengerBySegment[0][0].LNGE?.length, state().payment.totalAmount];
  };
  airline.next({ call: 'addBatchSsr', cut: 'after' });
  airline.next({ call: 'getBookingByPnrAndSurname', status: 500 });
  expect((await leave()).slice(0, 2)).toEqual([undefined, 0]);

  dispatch({ type: 'SSR_SHOW_SUMMARY' });
  await vi.waitFor(() => expect(state().summary.flightList).toHaveLength(1));
  await settled();
  expect(await leave()).toEqual([1, 1, 270]);
  expect(airline.log('deleteBatchSsr')).toEqual([]);
});

test('a session that ends during the save has led home: nothing more is closed', async () => {
  const { store, open, navigation } = await heldBooking();
  await open('MANAGE');
  navigation.isFocused.mockReturnValue(false);
  store.dispatch(ssrContinuePress('BAG', navigation, 'BAG', 0, 1, true, undefined, 'MANAGE', true));
  await store.settled();
  expect(navigation.pop).not.toHaveBeenCalled();
});

test('a flight pressed in a list of them shows once the choice on the phone is saved', async () => {
  const { store, dispatch, state, segmentList } = await openServices({ bookingId: 'AB12C3', surname: 'Martin' });
  dispatch(getVipData(segmentList[0].id, 0));
  await store.settled();
  const [lounge] = state().vip.vipList[0]?.availSsrList ?? [];
  dispatch(addVipServiceToBasketAction(0, lounge, 0, 0));
  await store.settled();
  const scrollToIndex = vi.fn();
  dispatch(ssrTabPressed('VIP', { current: { scrollToIndex } }, 1));
  await store.settled();
  expect([state().vip.currentIndex, airline.log('addBatchSsr').length]).toEqual([1, 1]);
  expect(scrollToIndex).toHaveBeenCalledWith({ index: 1, animated: true, viewPosition: 1 });
});
