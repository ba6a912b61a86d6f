/*
 * Plays the choosing of flights and bundles in a whole store, with a stack of test screens and the
 * sandbox airline, up to the screen before booking. Most tests are about order: presses that come
 * twice or from a closed screen, a day pressed after a flight, somebody leaving while an answer is
 * awaited. Each press therefore carries the navigation of the screen it came from. The sandbox is
 * shared and is reset before every test. Assertions right after a press check what happens at
 * once; the others wait for a screen or for the store to settle.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { apiService } from '../../gateway/apiService';
import { endedSession } from '../../loyalty/testMember';
import { setClock } from '../../platform/clock';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import type { TripType } from '../../trip/dates/tripDates';
import { bkHandleBackPressForSelectScreen } from '../bookingActions';
import { type Screen, testScreens } from '../testScreens';

const airline = await startSandbox();
afterAll(airline.stop);
beforeEach(() => {
  airline.reset({ world: 'plain', now: '2025-05-01T09:00' });
  setClock(airline.time);
  setI18nConfig('en', JSON.stringify(enTranslations));
});

/** The flights of 3 May, and of 7 May for the way back */
async function findFlights(tripType: TripType = 'ROUND_TRIP') {
  const store = testStore();
  const screens = testScreens(store);
  // The stack stands in for the real navigator: stack gives the short names of the open screens,
  // and navigationOf the navigation belonging to one of them.
  const { top, goBack, stack, navigationOf } = screens;
  screens.open('SearchFlightScreen');
  await store.settled();
  store.dispatch({ type: actionTypes.SET_DEP_PORT_LIST, payload: [{ port: 'AAA', cityName: 'Alphaville' }] });
  // This port has no city name on purpose: the screens' params then show its code, BBB.
  store.dispatch({ type: actionTypes.SET_ARR_PORT_LIST, payload: [{ port: 'BBB' }] });
  store.dispatch({ type: actionTypes.BK_SET_TRIPTYPE, payload: tripType });
  store.dispatch({
    type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST,
    payload: { departureDateList: ['2025-05-03'], returnDateList: ['2025-05-07'] },
  });
  store.dispatch({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: 'EUR' });
  store.dispatch({ type: actionTypes.BK_FLIGHT_SEARCH, payload: { type: 'create', navigation: navigationOf() } });
  await store.settled();

  // The screen defaults to the one on top at the moment of pressing. Handing in an earlier one
  // plays a late press on a screen that is covered or closed. The index is 1 for bundles, hence
  // the second bundle, and 0 for flights.
  const press = (type: 'BK_FLIGHT_SELECTED' | 'BK_BUNDLE_SELECTED' | 'BK_HANDLE_BUNDLE_SCREEN_CLOSE', screen = top()) =>
    store.dispatch({
      type,
      payload: { index: type === 'BK_BUNDLE_SELECTED' ? 1 : 0, fareTypeIndex: 0, navigation: navigationOf(screen) },
    });
  const booking = () => store.getState().booking;
  return {
    store,
    booking,
    top,
    goBack,
    stack,
    pressFlight: (screen?: Screen) => press('BK_FLIGHT_SELECTED', screen),
    pressSecondBundle: (screen?: Screen) => press('BK_BUNDLE_SELECTED', screen),
    leaveBundles: (screen?: Screen) => press('BK_HANDLE_BUNDLE_SCREEN_CLOSE', screen),
    opened: (name: string) => vi.waitFor(() => expect(top().name).toBe(name)),
    atRest: store.settled,
    // Looks through all days of the leg, since a mark may sit on a flight of any of them.
    isMarked: (leg: number) =>
      booking().journeyList[leg].journeys.some(({ data }) => data?.some(({ selected }) => selected)),
  };
}

/**
 * One entry for each request, so its length also tells how often the charges were asked for.
 */
const askedCharges = () => airline.log('getAvailabilityExtraCharges').map(({ body }) => body);

test('two flights, one with a bundle, cost together what each was shown at', async () => {
  const { store, stack, top, pressFlight, pressSecondBundle, opened, booking, isMarked } = await findFlights();
  pressFlight();
  expect(top()).toEqual({
    name: 'BundleScreen',
    params: { depPort: 'Alphaville', arrPort: 'BBB', fareType: 'Promo' },
  });
  pressSecondBundle();
  // The bundles close before the next leg opens, which is why no Bundle is left in the stack.
  await vi.waitFor(() => expect(stack()).toBe('Search Select Select'));
  expect(top().params).toEqual({ depPort: 'BBB', arrPort: 'Alphaville' });
  expect(booking()).toMatchObject({ screenIndex: 1, selectionType: 'arr' });

  pressFlight();
  await opened('PreInformationScreen');
  expect(stack()).toBe('Search Select Select Pre');
  // The mark is not the choice: the way out has none here, and yet its fare OUT-1 is among those
  // asked for on the next line.
  expect([isMarked(0), isMarked(1)]).toEqual([false, true]);
  expect(askedCharges()).toEqual([['OUT-1', 'RET-1']]);
  expect(store.getState().payment).toMatchObject({ totalAmount: 240, paymentFooterVisible: true });
});

test.each([
  ['are refused', { status: 500 }],
  ['are lost with the network', { cut: 'before' as const }],
  ['come as nonsense', { body: [{}] }],
])('extra charges that %s count as none, without a word', async (_, trouble) => {
  const { store, pressFlight, pressSecondBundle, opened, atRest } = await findFlights('ONE_WAY');
  // Spoils just the next answer to this call.
  airline.next({ call: 'getAvailabilityExtraCharges', ...trouble });
  pressFlight();
  pressSecondBundle();
  await opened('PreInformationScreen');
  // The same choice costs 140 with its extra charges, so 135 is the price without them.
  expect(store.getState().payment).toMatchObject({ totalAmount: 135, paymentFooterVisible: true });
  // Waiting for rest first makes sure that an error shown late would be noticed too.
  await atRest();
  expect(store.getState().initial.mainInfoModalVisibility).toBe(false);
});

test('a member whose session has ended sees the extra charges of guests', async () => {
  const { store, pressFlight, pressSecondBundle, opened } = await findFlights('ONE_WAY');
  store.dispatch(endedSession);
  pressFlight();
  pressSecondBundle();
  await opened('PreInformationScreen');
  // The total of 140 includes the charges, so they were had in spite of the ended session, and the
  // member is logged out along the way.
  expect(store.getState()).toMatchObject({ payment: { totalAmount: 140 }, loyalty: { loggedIn: false } });
});

test('extra charges that keep silent hold nobody up, and correct the price when they come', async () => {
  const { store, pressFlight, pressSecondBundle, opened } = await findFlights('ONE_WAY');
  // The real call is kept before it is replaced, so that the late answer is a genuine one.
  const { getAvailabilityExtraCharges: ask } = apiService;
  // A promise resolved by hand holds the answer back for as long as the test wants.
  const silence = Promise.withResolvers<void>();
  vi.spyOn(apiService, 'getAvailabilityExtraCharges').mockImplementationOnce(async (...request) => {
    await silence.promise;
    return ask(...request);
  });
  // Only the timeouts are faked. The waiting for the charges can then be run out without spending
  // the time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  pressFlight();
  pressSecondBundle();
  // Goes past the limit after which the saga stops waiting for the charges.
  await vi.advanceTimersByTimeAsync(5500);
  vi.useRealTimers();
  await opened('PreInformationScreen');
  expect(store.getState().payment.totalAmount).toBe(135);
  silence.resolve();
  // The answer is still used after the screen has opened: 135 becomes 140.
  await vi.waitFor(() => expect(store.getState().payment.totalAmount).toBe(140));
});

test('of presses in a row the first counts, and each closes its own screen', async () => {
  const { stack, top, pressFlight, pressSecondBundle, leaveBundles, atRest, booking } = await findFlights();
  const flights = top();
  pressFlight();
  // Comes from the flights' screen, which the bundles cover by now, so it must not open them a
  // second time.
  pressFlight(flights);
  expect(stack()).toBe('Search Select Bundle');

  const bundles = top();
  leaveBundles();
  // Both presses come from the bundles that have just closed. Neither may close another screen or
  // choose anything.
  leaveBundles(bundles);
  pressSecondBundle(bundles);
  await atRest();
  expect(stack()).toBe('Search Select');
  // Leaving the bundles gives up the flight too, so both lists are back at -1.
  expect(booking()).toMatchObject({ flightSelectionIndexList: [-1, -1], fareIndexList: [-1, -1] });

  // Another flight after the bundle, which is given up as well
  pressFlight();
  pressSecondBundle();
  pressFlight();
  leaveBundles();
  await atRest();
  expect(stack()).toBe('Search Select');

  pressFlight();
  pressSecondBundle();
  // This screen was closed long ago. Its press must not undo the choice just made on a newer
  // bundle screen.
  leaveBundles(bundles);
  await vi.waitFor(() => expect(stack()).toBe('Search Select Select'));
  await atRest();
  expect(booking()).toMatchObject({ flightSelectionIndexList: [0, -1], bundleIndexList: [1, -1] });
});

test.each<[string, TripType]>([
  ['the bundles close', 'ROUND_TRIP'],
  ['the price is asked for', 'ONE_WAY'],
])('who leaves the flights while %s is led nowhere', async (_, tripType) => {
  const { stack, pressFlight, pressSecondBundle, goBack, atRest } = await findFlights(tripType);
  // The delay keeps the answer away long enough for the leaving to happen before it.
  airline.next({ call: 'getAvailabilityExtraCharges', delay: 100 });
  pressFlight();
  pressSecondBundle();
  // On a one-way trip the charges follow the bundle. Going back only after they were asked for
  // hits the moment the row is named after.
  if (tripType === 'ONE_WAY') await vi.waitFor(() => expect(askedCharges()).toHaveLength(1));
  goBack();
  await atRest();
  expect(stack()).toBe('Search');
});

test('a day that was pressed right after a flight wins', async () => {
  const { store, stack, pressFlight, pressSecondBundle, opened, atRest } = await findFlights();
  // Without a leg the press counts for the current one. With a leg, it says which screen it came
  // from.
  const pressDay = (date: string, index: number, leg?: number) =>
    store.dispatch({ type: actionTypes.BK_FLIGHT_SEARCH, payload: { type: 'update', date, index, leg } });
  pressFlight();
  pressDay('2025-05-04', 3);
  pressSecondBundle();
  // The day pressed in between has made the flight obsolete, so its bundle leads back to the
  // flights instead of on to the next leg, and a message says why.
  expect(stack()).toBe('Search Select');
  expect(store.getState().initial.mainInfoModalText).toBe(enTranslations.select_flight_gone);
  await vi.waitFor(() => expect(store.getState().booking.scrollerLoading).toEqual([false, false]));

  pressFlight();
  pressSecondBundle();
  await vi.waitFor(() => expect(stack()).toBe('Search Select Select'));
  // On the leg before, which is just being covered. The way back has the same day in the same place.
  const [{ date }] = store.getState().booking.journeyList[1].journeys;
  // Leg 0 is no longer current, so the press is dropped: nothing begins to load, on either leg.
  pressDay(date, 0, 0);
  expect(store.getState().booking.scrollerLoading).toEqual([false, false]);
  await atRest();
  airline.next({ call: 'getAvailabilityExtraCharges', delay: 100 });
  pressFlight();
  await vi.waitFor(() => expect(askedCharges()).toHaveLength(1));
  // The charges are still on their way here. The new day has to win over them, so the screen
  // before booking doesn't open.
  pressDay('2025-05-08', 4);
  await atRest();
  expect(stack()).toBe('Search Select Select');
  // Choosing on the new day works as usual, so nothing of the interrupted choice stands in the
  // way.
  pressFlight();
  await opened('PreInformationScreen');
});

test('the way back is chosen anew after another way out, and its leaving ends with the booking', async () => {
  const { store, booking, stack, pressFlight, pressSecondBundle, goBack, opened, atRest, isMarked } =
    await findFlights();
  // Run twice, to see that the second round starts without the first one's way back.
  const chooseBoth = async () => {
    pressFlight();
    pressSecondBundle();
    await vi.waitFor(() => expect(booking().screenIndex).toBe(1));
    // Checked before the second flight is pressed: neither an index nor a mark may be left from an
    // earlier round.
    expect([booking().flightSelectionIndexList[1], isMarked(1)]).toEqual([-1, false]);
    pressFlight();
    // The newest press counts
    pressFlight();
    await opened('PreInformationScreen');
    await atRest();
  };
  await chooseBoth();
  goBack();
  // The first step back leaves the screen before booking, and the second the flights back, which
  // makes the way out current again.
  goBack();
  expect(booking()).toMatchObject({ screenIndex: 0, selectionType: 'dep' });
  expect(store.getState().payment.paymentFooterVisible).toBe(false);

  await chooseBoth();
  expect(stack()).toBe('Search Select Select Pre');
  // With this reference the booking counts as made. Leaving the screens no longer resets anything,
  // so the leg and the footer stay as they are below.
  store.dispatch({ type: actionTypes.BK_SET_PNR_REFERENCE_ID, payload: 'ABC123' });
  for (let screens = 3; screens > 0; screens--) goBack();
  expect(booking()).toMatchObject({ screenIndex: 1, selectionType: 'arr' });
  expect(store.getState().payment.paymentFooterVisible).toBe(true);

  // A campaign's search begins on the home screen, where nothing says that the booking has ended
  store.dispatch({ type: actionTypes.BK_FLIGHT_SEARCH, payload: { type: 'create' } });
  await atRest();
  // Puts the state back on the way back, so that there is something for the next action to reset.
  store.dispatch({
    type: actionTypes.BK_SET_SELECT_TYPE_AND_SCREEN_INDEX,
    payload: { selectionType: 'arr', screenIndex: 1 },
  });
  store.dispatch(bkHandleBackPressForSelectScreen());
  // The new search has ended the old booking, so going back resets the leg once more.
  expect(booking()).toMatchObject({ screenIndex: 0, selectionType: 'dep' });
});

test('a flight whose day is being left can no longer be pressed', async () => {
  const { store, booking, stack, pressFlight } = await findFlights();
  store.dispatch({ type: actionTypes.BK_FLIGHT_SEARCH, payload: { type: 'update', date: '2025-05-04', index: 3 } });
  // Pressed at once, while the flights of the new day are still being searched for.
  pressFlight();
  expect(stack()).toBe('Search Select');
  // The list is empty and not filled with -1: the search has cleared it, and the press has added
  // nothing.
  expect(booking().flightSelectionIndexList).toEqual([]);
});
