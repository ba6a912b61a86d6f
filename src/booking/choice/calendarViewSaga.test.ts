/*
 * Runs the calendar's sagas in a whole store against the sandbox airline, from opening through
 * turning months to choosing a day. A helper first makes a real round-trip search, then returns
 * functions that dispatch one step and wait until the store is settled. Each step reports what the
 * calendar shows beside the dates it last asked for, since the two may differ. The sandbox is
 * shared by all tests and has to be reset before each.
 */
import { afterAll, beforeEach, expect, test } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { testNavigation } from '../../app/testNavigation';
import { setClock } from '../../platform/clock';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { testStore } from '../../store/testStore';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';

const airline = await startSandbox();
afterAll(airline.stop);
// Answers queued with airline.next and the log of calls belong to the shared sandbox, so every
// test starts from a fresh world at the same time of day.
beforeEach(() => {
  airline.reset({ world: 'plain', now: '2025-01-20T09:00' });
  setClock(airline.time);
  setI18nConfig('en', JSON.stringify(enTranslations));
});

/** The flights of a round trip, on the way out or back */
async function openFlights(screenIndex: 0 | 1, departure = '2025-01-31', back = '2025-03-12') {
  const store = testStore();
  const navigation = testNavigation();
  // The initial state names the age limits differently from the action that sets them, so they are
  // renamed on the way in.
  const { initialAgeLimits: ageLimits, ...initial } = store.getState().initial;
  const ports = [
    { code: 'AAA', cityName: 'Alphaville', portName: '', countryName: '' },
    { code: 'BBB', cityName: 'Betatown', portName: '', countryName: '' },
  ];
  const dates = { departureDateList: [departure], returnDateList: [back] };
  const searched: AppAction[] = [
    { type: actionTypes.INITIAL_SET_INITIAL_DATA, payload: { ...initial, ageLimits, ports } },
    { type: actionTypes.SET_DEP_PORT_LIST, payload: [{ port: 'AAA' }] },
    { type: actionTypes.SET_ARR_PORT_LIST, payload: [{ port: 'BBB' }] },
    { type: actionTypes.PAY_SWITCH_CURRENCY, payload: 'EUR' },
    { type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST, payload: dates },
    { type: actionTypes.BK_FLIGHT_SEARCH, payload: { type: 'create', navigation } },
  ];
  // The search reads ports, currency and dates from the store, which is why it is dispatched last.
  for (const action of searched) store.dispatch(action);
  await store.settled();
  const selectionType = screenIndex ? 'arr' : 'dep';
  // The leg is set by hand, which spares choosing a flight to get to the way back.
  store.dispatch({
    type: actionTypes.BK_SET_SELECT_TYPE_AND_SCREEN_INDEX,
    payload: { selectionType, screenIndex },
  });
  // The search has navigated already. Forgetting that leaves only the calendar's own calls to be
  // counted.
  navigation.navigate.mockClear();

  const booking = () => store.getState().booking;
  /** What the calendar shows and has asked for */
  const act = async (action: AppAction) => {
    store.dispatch(action);
    await store.settled();
    const { calendarViewCurrentMonth: month, cheapestFlightList } = booking();
    // The last logged request is taken, whether it was answered well or not.
    const asked = JSON.stringify(airline.log('getCheapestFlights').at(-1)?.body);
    const firstDay = cheapestFlightList[screenIndex]?.fares[0].depDate;
    // The result is the month, the first day shown and then the dates found in the request,
    // departure before return. For the first opening that gives Jan 2025, 01.01.2025, 31.01.2025,
    // 12.03.2025.
    return [month, firstDay, ...(asked.match(/\d\d\.\d\d\.\d{4}/g) ?? [])];
  };
  return {
    store,
    navigation,
    booking,
    open: () => act({ type: actionTypes.BK_NAVIGATE_CALENDAR_VIEW, payload: { navigation } }),
    turn: (monthSelection: 1 | -1) =>
      act({ type: actionTypes.BK_CALENDAR_VIEW_CHANGE_MONTH, payload: { monthSelection } }),
    choose: (date: string) =>
      act({ type: actionTypes.BK_CALENDAR_VIEW_SELECT_DATE, payload: { type: 'calendar', date, navigation } }),
  };
}

test('the calendar goes from month to month, and begins with the search’s own each time', async () => {
  const { open, turn, navigation } = await openFlights(0);
  const opened = ['Jan 2025', '01.01.2025', '31.01.2025', '12.03.2025'];
  expect(await open()).toEqual(opened);
  const params = { depPort: 'Alphaville', arrPort: 'Betatown' };
  expect(navigation.navigate.mock.calls).toEqual([['CalendarViewScreen', params]]);

  // A month after 31 January is cut to the 28th, as February 2025 has no 31st. The return on 12
  // March still comes later and is left alone.
  expect(await turn(1)).toEqual(['Feb 2025', '01.02.2025', '28.02.2025', '12.03.2025']);
  // From 28 February the next step is 28 March. That is past the return on 12 March, so the
  // request asks for 28 March both ways.
  expect(await turn(1)).toEqual(['Mar 2025', '01.03.2025', '28.03.2025', '28.03.2025']);
  // The way back was only moved to be able to ask
  expect(await turn(-1)).toEqual(['Feb 2025', '01.02.2025', '28.02.2025', '12.03.2025']);
  // Opening starts again from the dates of the search, so it asks for the 31st and not for the
  // 28th that turning left behind.
  expect(await open()).toEqual(opened);
});

test('a month that can’t be had leaves the one before', async () => {
  const { store, open, turn } = await openFlights(0);
  await open();
  airline.next({ call: 'getCheapestFlights', status: 500 });
  // Only what is shown is compared, since the rest of the result tells what was asked for.
  expect((await turn(1)).slice(0, 2)).toEqual(['Jan 2025', '01.01.2025']);
  expect(store.getState().initial.mainInfoModalVisibility).toBe(true);
  // The next turn leads to February and not to March, so the failed one has left no dates behind.
  expect((await turn(1))[0]).toBe('Feb 2025');
});

test('a day without its date or its price drops out alone', async () => {
  const { booking, open } = await openFlights(0);
  const day = { depDate: '02.01.2025', best: false, noFlight: false, price: { value: 5, currency: 'EUR' } };
  // A day without flights needs no price and has to be kept.
  const closed = { depDate: '01.01.2025', noFlight: true };
  // Each entry spoils the good day in one way: no price, a price without a value, no date, and a
  // date that can't be read.
  const odd = [{ price: undefined }, { price: { currency: 'EUR' } }, { depDate: undefined }, { depDate: 'soon' }];
  const fares = [closed, ...odd.map((field) => ({ ...day, ...field })), day];
  // The null stands where the second leg's answer would be. It has to become an empty month
  // instead of failing the whole answer.
  airline.next({ call: 'getCheapestFlights', body: [{ fares }, null] });
  await open();
  expect(booking().cheapestFlightList).toEqual([{ fares: [closed, day] }, { fares: [] }]);
});

// Whatever the spelling, the stored day has to come out as DD.MM.YYYY, because choosing a day
// reads it in that form.
test.each(['20-02-2025', '20.02.2025 00:00', '2025-02-20T00:00'])('a day written as %s', async (depDate) => {
  const { booking, open, choose } = await openFlights(0);
  const fares = [{ depDate, best: true, noFlight: false, price: { value: 5, currency: 'EUR' } }];
  airline.next({ call: 'getCheapestFlights', body: [{ fares }] });
  expect((await open())[1]).toBe('20.02.2025');
  await choose(booking().cheapestFlightList[0].fares[0].depDate);
  expect(booking().departureDateList).toEqual(['2025-02-20']);
});

test('on the way back, the calendar is that of the return, and moves nothing else', async () => {
  const { open, choose, booking, navigation } = await openFlights(1);
  // The month follows the return on 12 March, while the request still has both dates of the
  // search.
  expect(await open()).toEqual(['Mar 2025', '01.03.2025', '31.01.2025', '12.03.2025']);
  // The cities are turned round, as the way back leaves from Betatown.
  const params = { depPort: 'Betatown', arrPort: 'Alphaville' };
  expect(navigation.navigate.mock.calls).toEqual([['CalendarViewScreen', params]]);

  // The flag has no meaning in its value. It is flipped once for a chosen day, so the test
  // compares it with what it was before.
  const { scrollerTriggered } = booking();
  await choose('20.03.2025');
  expect(navigation.pop).toHaveBeenCalledOnce();
  const shown = { departureDateList: ['2025-01-31'], returnDateList: ['2025-03-20'] };
  expect(booking()).toMatchObject({ ...shown, scrollerTriggered: !scrollerTriggered });

  // Where the search fails, the calendar stays open over the day before
  airline.next({ call: 'getAvailability', status: 500 });
  await choose('25.03.2025');
  // The chosen day is written before its flights are searched for, so after a failure 20 March has
  // to be back in place of the 25th.
  expect(booking()).toMatchObject(shown);
  expect(navigation.pop).toHaveBeenCalledOnce();
});
