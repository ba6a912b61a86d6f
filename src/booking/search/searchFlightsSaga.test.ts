/*
 * Drives the flight search through a real test store against a sandbox airline, and checks what
 * ends up in the booking state, in the airline's request log and in the navigation mock. fillForm
 * gives each test its own store with a route, dates and EUR, plus helpers that start a search and
 * wait for it. The airline is shared by the tests, so it is reset before each one. An answer
 * prepared with airline.next has to be set before the search that is to receive it, and the store
 * has to settle before its final state is read.
 */
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { testNavigation } from '../../app/testNavigation';
import { setClock } from '../../platform/clock';
import { actionTypes } from '../../store/actionTypes';
import { navigationRef } from '../../store/navigationRef';
import { testStore } from '../../store/testStore';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import { chosenFare } from '../../trip/flights/chosenFlight';
import { bkHandleBackPressForSelectScreen, type FlightSearch } from '../bookingActions';

const airline = await startSandbox();
afterAll(airline.stop);
beforeEach(() => {
  airline.reset({ world: 'plain', now: '2025-05-01T09:00' });
  // The app takes its time from the airline, so moving airline.clock in a test also moves the day
  // that the saga takes for today.
  setClock(airline.time);
  setI18nConfig('en', JSON.stringify(enTranslations));
});
// The spies on navigationRef sit on an object shared by the whole module and would otherwise reach
// into later tests.
afterEach(() => vi.restoreAllMocks());

/** The form with a way out on 3 May and back on 7 May */
function fillForm() {
  const store = testStore();
  const ports = [
    { port: 'AAA', cityName: 'Alphaville' },
    { port: 'BBB', cityName: 'Betatown' },
  ];
  store.dispatch({ type: actionTypes.SET_DEP_PORT_LIST, payload: [ports[0]] });
  store.dispatch({ type: actionTypes.SET_ARR_PORT_LIST, payload: [ports[1]] });
  store.dispatch({
    type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST,
    payload: { departureDateList: ['2025-05-03'], returnDateList: ['2025-05-07'] },
  });
  // With a currency already selected, settleCurrency has nothing to fill in and the default
  // currency stays out of these tests.
  store.dispatch({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: 'EUR' });
  const navigation = testNavigation();

  const search = (payload: FlightSearch) =>
    store.dispatch({ type: actionTypes.BK_FLIGHT_SEARCH, payload: { navigation, ...payload } });
  // Reads the state anew at each call. A result that is kept, such as found or before, stays a
  // picture of that moment.
  const booking = () => store.getState().booking;
  const strip = (leg: number) => booking().journeyList[leg];
  return {
    store,
    navigation,
    booking,
    strip,
    search,
    /** Until the answer is shown */
    async searched(payload: FlightSearch) {
      // Each answer is stored as a new object, so identity tells whether this search was answered.
      // A failed first search leaves null, which also differs from an earlier answer, hence the
      // second check for a truthy value.
      const before = booking().answeredSearch;
      search(payload);
      await store.settled();
      expect(booking().answeredSearch).not.toBe(before);
      expect(booking().answeredSearch).toBeTruthy();
    },
    // The saga undoes its own changes and throws the failure on, so the visible message shows that
    // it got through to whoever reports it.
    async failed(payload: FlightSearch, answer: { status?: number; body?: unknown } = { status: 500 }) {
      airline.next({ call: 'getAvailability', ...answer });
      search(payload);
      await store.settled();
      expect(store.getState().initial.mainInfoModalVisibility).toBe(true);
    },
    /** What the traveller sees of a leg: its day, what that costs, and where else there are prices */
    shown(leg = 0) {
      const { journeys, currentIndex } = strip(leg);
      const { date, info } = journeys[currentIndex];
      // The day of the month is enough to name a priced day: '2025-05-03' becomes 3.
      const priced = journeys.filter((day) => day.info?.priceLabel).map((day) => Number(day.date.slice(-2)));
      const focused = journeys.filter((day) => day.focused).map((day) => day.date);
      // Exactly one day may be focused, and it has to be the one currentIndex points to.
      expect(focused).toEqual([date]);
      return [date, info?.label, priced];
    },
    currency: () => store.getState().payment.selectedCurrency,
    choose(leg: number) {
      const { flightSelectionIndexList: flights, fareIndexList: fares, bundleIndexList: bundles } = booking();
      store.dispatch({ type: actionTypes.BK_SET_FLIGHT_SELECTION_INDEX, payload: [...flights.slice(0, leg), 0] });
      store.dispatch({ type: actionTypes.BK_UPDATE_FARE_INDEX_LIST, payload: [...fares.slice(0, leg), 0] });
      // The bundle differs by leg, 1 on the way out and 0 on the way back, so a mix-up of legs
      // would show. Choosing both legs gives flights [0, 0] and bundles [1, 0].
      store.dispatch({ type: actionTypes.BK_UPDATE_BUNDLE_INDEX_LIST, payload: [...bundles.slice(0, leg), 1 - leg] });
    },
    // Only the state moves to the second leg. The saga reads screenIndex to know which leg a
    // pressed day belongs to and which choices to keep.
    goToWayBack: () =>
      store.dispatch({
        type: actionTypes.BK_SET_SELECT_TYPE_AND_SCREEN_INDEX,
        payload: { selectionType: 'arr', screenIndex: 1 },
      }),
  };
}

const requests = () => airline.log('getAvailability');

test('the form’s search opens the first flights, among the days around them', async () => {
  const { searched, booking, strip, navigation } = fillForm();
  await searched({ type: 'create' });

  const [{ headers, body }] = requests();
  // Compared as text, so the order of the keys counts too, and so does any key that is added.
  expect(JSON.stringify(body)).toBe(
    '{"tripType":"ROUND_TRIP","adultCount":1,"childCount":0,"infantCount":0,"currency":"EUR","isReissue":false,' +
      '"dateOffset":2,"cabinClass":"ECONOMY","flightRequestList":[' +
      '{"depPort":"AAA","arrPort":"BBB","date":"03.05.2025"},{"depPort":"BBB","arrPort":"AAA","date":"07.05.2025"}]}',
  );
  expect(headers).not.toHaveProperty('x-conversation-token');
  // The strip out starts today, 1 May, so 3 May is at index 2. The strip back starts on the day of
  // departure, 3 May, so 7 May is at index 4.
  expect(strip(0)).toMatchObject({ currentIndex: 2, journeys: { 0: { date: '2025-05-01' }, length: 13 } });
  expect(strip(1)).toMatchObject({ currentIndex: 4, journeys: { 0: { date: '2025-05-03' }, length: 13 } });
  expect(booking().x_conversation_token).toBe('c1');
  const params = { depPort: 'Alphaville', arrPort: 'Betatown' };
  expect(navigation.navigate.mock.calls).toEqual([['Book', { screen: 'SelectFlightScreen', params }]]);
});

test('a day that has passed since it was chosen is searched as today', async () => {
  const { searched, shown } = fillForm();
  // Both chosen dates, 3 and 7 May, are now in the past. The departure is lifted to 8 May, and the
  // return follows because it can't come before it.
  airline.clock({ now: '2025-05-08T09:00' });
  await searched({ type: 'create' });
  const today = '2025-05-08';
  expect([shown(0)[0], shown(1)[0]]).toEqual([today, today]);
  expect(requests()[0].body).toMatchObject({ flightRequestList: [{ date: '08.05.2025' }, { date: '08.05.2025' }] });

  airline.clock({ now: '2025-05-10T00:10' });
  // The strip still offers 9 May at index 1, but midnight has passed. The saga looks up the
  // corrected day by its date, so the index sent along doesn't decide.
  await searched({ type: 'update', date: '2025-05-09', index: 1 });
  expect(shown(0)[0]).toBe('2025-05-10');
});

test('of two days pressed in a row, only the second one’s flights stay', async () => {
  const { searched, search, shown, booking } = fillForm();
  await searched({ type: 'create' });
  // The request asks for two days on either side, so 3 May brings prices for 1 to 5 May.
  expect(shown()).toEqual(['2025-05-03', '120 EUR', [1, 2, 3, 4, 5]]);

  // The first would also move the return
  airline.next({ call: 'getAvailability', delay: 100 });
  search({ type: 'update', date: '2025-05-10', index: 9 });
  // Dates and loading mark are set before the request goes out, so they can be checked without
  // waiting.
  expect(booking()).toMatchObject({ returnDateList: ['2025-05-10'], scrollerLoading: [true, false] });
  // The delay belongs to the next request that arrives. Without this wait the second press might
  // come before the first request was sent.
  await vi.waitFor(() => expect(requests()).toHaveLength(2));
  await searched({ type: 'update', date: '2025-05-05', index: 4 });

  // The prices for 3 to 7 May join the 1 to 5 May already there. None come from the overtaken
  // search around 10 May.
  expect(shown()).toEqual(['2025-05-05', '120 EUR', [1, 2, 3, 4, 5, 6, 7]]);
  // The second press starts from the last answered dates, so the return is 7 May again and not the
  // 10 May of the first press.
  expect(shown(1)).toEqual(['2025-05-07', '100 EUR', [5, 6, 7, 8, 9]]);
  expect(booking()).toMatchObject({
    departureDateList: ['2025-05-05'],
    returnDateList: ['2025-05-07'],
    x_conversation_token: 'c3',
    scrollerLoading: [false, false],
  });
});

test('another currency prices the same days, and nothing stays in the old one', async () => {
  const { searched, shown, currency } = fillForm();
  await searched({ type: 'create' });
  await searched({ type: 'update', date: '2025-05-08', index: 7 });
  expect(shown()).toEqual(['2025-05-08', '120 EUR', [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]]);
  await searched({ type: 'update', currency: 'USD' });
  // Only the days of the new answer, 8 May and two on either side, keep a price. The EUR prices of
  // 1 to 5 May are dropped, not merged.
  expect(shown()).toEqual(['2025-05-08', '120 USD', [6, 7, 8, 9, 10]]);
  expect(currency()).toBe('USD');
});

test.each<[string, FlightSearch[]]>([
  ['another day', [{ type: 'update', date: '2025-05-08', index: 7 }]],
  ['another currency', [{ type: 'update', currency: 'USD' }]],
  [
    'a day after a currency whose answer nobody awaited',
    [
      { type: 'update', currency: 'USD' },
      { type: 'update', date: '2025-05-08', index: 7 },
    ],
  ],
  ['a day of the calendar', [{ type: 'calendar' }]],
])('a failed search for %s leads back to what was found last', async (_, searches) => {
  const { store, searched, search, failed, shown, booking, currency, navigation } = fillForm();
  await searched({ type: 'create' });
  const found = booking();

  // All but the last search are only started. For rows with a single search the slice is empty and
  // the loop does nothing.
  for (const overtaken of searches.slice(0, -1)) {
    airline.next({ call: 'getAvailability', delay: -1 });
    search(overtaken);
    await vi.waitFor(() => expect(requests()).toHaveLength(2));
  }
  // The calendar writes its dates to the store before it asks for a search, so a failure has to
  // take these back as well.
  if (searches[0].type === 'calendar')
    store.dispatch({
      type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST,
      payload: { departureDateList: ['2025-05-20'], returnDateList: ['2025-05-07'] },
    });
  await failed(searches[searches.length - 1]);

  expect(shown()).toEqual(['2025-05-03', '120 EUR', [1, 2, 3, 4, 5]]);
  expect(currency()).toBe('EUR');
  const { departureDateList, returnDateList, journeyList, x_conversation_token, scrollerLoading } = found;
  expect(booking()).toMatchObject({
    departureDateList,
    returnDateList,
    journeyList,
    x_conversation_token,
    scrollerLoading,
    // The strip scrolls back to its day
    scrollerTriggered: !found.scrollerTriggered,
  });
  // The failure is thrown before the saga gets to close the calendar.
  expect(navigation.pop).not.toHaveBeenCalled();
});

test.each([{ status: 500 }, { body: '' }])(
  'a first search that fails with %j leaves the form as it is',
  async (answer) => {
    const { failed, booking, navigation } = fillForm();
    await failed({ type: 'create' }, answer);
    // A new search clears answeredSearch first, so there is nothing to return to and the dates of
    // the form stay.
    expect(booking()).toMatchObject({ departureDateList: ['2025-05-03'], journeyList: [], x_conversation_token: 0 });
    expect(navigation.navigate).not.toHaveBeenCalled();
  },
);

test('another day for the way back keeps the flight out, at its new reference', async () => {
  const { searched, booking, choose, goToWayBack, shown, navigation } = fillForm();
  await searched({ type: 'create' });
  choose(0);
  goToWayBack();
  choose(1);
  // Patches the first fare of the first flight out on 3 May, which is index 2 of the answered days
  // 1 to 5 May.
  airline.next({
    call: 'getAvailability',
    patch: { 0: { dates: { 2: { journeys: { 0: { fares: { 0: { referenceId: 'OUT-2' } } } } } } } },
  });
  await searched({ type: 'update', date: '2025-05-09', index: 6 });

  expect(shown(0)[0]).toBe('2025-05-03');
  expect(shown(1)[0]).toBe('2025-05-09');
  expect(requests()[1].body).toMatchObject({ flightRequestList: [{ date: '03.05.2025' }, { date: '09.05.2025' }] });
  // The choice on the shown leg is taken back and reads -1, while the leg before it keeps its
  // flight and bundle.
  expect(booking()).toMatchObject({ flightSelectionIndexList: [0, -1], bundleIndexList: [1, -1] });
  expect(chosenFare(booking(), 0)?.referenceId).toBe('OUT-2');

  // The calendar's strips begin anew
  await searched({ type: 'calendar' });
  // The one pop closes the calendar. A second would mean that the flight out was taken for lost.
  expect(navigation.pop).toHaveBeenCalledOnce();
  expect(booking().flightSelectionIndexList).toEqual([0, -1]);
  expect(chosenFare(booking(), 0)?.referenceId).toBe('OUT-1');
});

test('who leaves the way back while another day is searched finds the flights out as they were', async () => {
  const { store, searched, search, choose, goToWayBack, booking } = fillForm();
  await searched({ type: 'create' });
  choose(0);
  goToWayBack();
  const { departureDateList, returnDateList, journeyList, x_conversation_token, fareIndexList } = booking();
  // Holds the answer back long enough for the traveller to leave first.
  airline.next({ call: 'getAvailability', delay: 50 });
  search({ type: 'update', date: '2025-05-09', index: 6 });
  store.dispatch(bkHandleBackPressForSelectScreen());
  await store.settled();
  expect(booking()).toMatchObject({
    screenIndex: 0,
    scrollerLoading: [false, false],
    departureDateList,
    returnDateList,
    journeyList,
    x_conversation_token,
    fareIndexList,
  });
});

test('who leaves the form at once asks for nothing, and who leaves the flights keeps no message waiting', async () => {
  const { store, navigation, searched, search, booking } = fillForm();
  // Back to what may be another booking
  navigation.isFocused.mockReturnValueOnce(false);
  search({ type: 'create' });
  await store.settled();
  expect(booking().journeyList).toEqual([]);

  await searched({ type: 'create' });
  search({ type: 'update', date: '2025-05-05', index: 4 });
  store.dispatch(bkHandleBackPressForSelectScreen());
  await store.settled();
  expect(booking().scrollerLoading).toEqual([false, false]);
});

test.each([
  ['SelectFlightScreen', 1],
  ['CalendarViewScreen', 2],
])('where the flight out is gone, it has to be chosen again: from %s', async (name, count) => {
  const { store, searched, choose, goToWayBack, booking } = fillForm();
  await searched({ type: 'create' });
  choose(0);
  goToWayBack();
  // The saga only pops screens once the navigation is ready. The mocked dispatch records the
  // action instead of carrying it out.
  vi.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  vi.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: name, name });
  const dispatch = vi.spyOn(navigationRef, 'dispatch').mockReturnValue();
  // Leaves 3 May without any flight out, so the chosen one can't be found again.
  airline.next({ call: 'getAvailability', patch: { 0: { dates: { 2: { journeys: [] } } } } });
  await searched({ type: 'update', date: '2025-05-09', index: 6 });

  expect(booking().flightSelectionIndexList).toEqual([-1, -1]);
  expect(dispatch.mock.calls).toEqual([[{ type: 'POP', payload: { count } }]]);
  expect(store.getState().initial.mainInfoModalText).toBe(enTranslations.select_flight_gone);
});

test.each([200, 500])('once the booking is left, nobody waits for its answer %i', async (status) => {
  const { store, searched, search, booking } = fillForm();
  await searched({ type: 'create' });
  // Spreading false adds nothing, so the 200 row gets the ordinary answer, only late.
  airline.next({ call: 'getAvailability', delay: 50, ...(status === 500 && { status }) });
  search({ type: 'update', date: '2025-05-05', index: 4 });
  // The reset replaces the date lists, and a search whose lists are no longer in the store drops
  // its answer and its failure alike.
  store.dispatch({ type: actionTypes.BK_RESET_BOOKING_REDUCER });
  await store.settled();
  expect(booking()).toMatchObject({ journeyList: [], departureDateList: [], x_conversation_token: 0 });
  expect(store.getState().initial.mainInfoModalVisibility).toBe(false);
});
