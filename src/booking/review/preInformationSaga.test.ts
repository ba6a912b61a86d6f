/*
 * Drives the saga that opens the review against a sandbox airline, from a store in which flights,
 * fares, a bundle and travellers are already chosen. `choose` prepares that store, and its
 * `review` dispatches the action and waits for the navigation. The tests then look at the prepared
 * flights and at the share link, both when the link service answers and when it doesn't.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { testNavigation } from '../../app/testNavigation';
import { apiService } from '../../gateway/apiService';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { testStore } from '../../store/testStore';
import { fareOf, flightOf, stripOf } from '../../trip/flights/testFlights';

/**
 * One sandbox serves the whole file, so it is reset before each test and stopped after the last.
 */
const airline = await startSandbox();
afterAll(airline.stop);
// The clock stands at 1 May 2025, which puts the flights of 3 and 7 May ahead.
beforeEach(() => airline.reset({ world: 'plain', now: '2025-05-01T09:00' }));

/** A way out with a bundle and a way back without one, chosen for two adults and a child */
function choose() {
  const store = testStore();
  const out = flightOf('101', [
    fareOf('LIGHT', 120, [
      { name: 'BASE', value: 0 },
      { name: 'PLUS', value: 15 },
    ]),
  ]);
  // With no bundles given, this leg shows what becomes of a leg without one.
  const back = flightOf('102', [fareOf('PROMO', 100)], '07.05.2025 18:00');
  const chosen: AppAction[] = [
    { type: actionTypes.BK_SET_JOURNEY_LIST, payload: [stripOf([out]), stripOf([back])] },
    { type: actionTypes.BK_SET_FLIGHT_SELECTION_INDEX, payload: [0, 0] },
    { type: actionTypes.BK_UPDATE_FARE_INDEX_LIST, payload: [1, 0] },
    { type: actionTypes.BK_UPDATE_BUNDLE_INDEX_LIST, payload: [1] },
    { type: actionTypes.BK_SET_PASSENGER_COUNT, payload: { adultCount: 2, childCount: 1, infantCount: 0 } },
    { type: actionTypes.INITIAL_SET_DEFAULT_LANGUAGE, payload: 'fr' },
    { type: actionTypes.PAY_SWITCH_CURRENCY, payload: 'EUR' },
    { type: actionTypes.SET_CMS_BUNDLE, payload: { PLUS: { bundleName: 'Comfort', bundleSsrList: [] } } },
    { type: actionTypes.SET_DYNAMIC_LINK, payload: { dynamicLink: 'https://flights.before' } },
  ];
  // The bundle list holds a single index: 1 picks PLUS, second after BASE, for the way out. The
  // way back has no entry.
  for (const action of chosen) store.dispatch(action);

  const navigation = testNavigation();
  return {
    /** Opens the review, and gives the link that's ready there */
    async review() {
      store.dispatch({ type: actionTypes.BK_GO_TO_PRE_INFO_SCREEN, payload: { navigation } });
      await vi.waitFor(() => expect(navigation.navigate).toHaveBeenCalledWith('PreInformationScreen'));
      // Read right after the navigation, because the saga deals with the link first and navigates
      // afterwards.
      return store.getState().firebase.dynamicLink;
    },
    store,
  };
}

test('the review shows what is chosen, with a link to it ready', async () => {
  const { review, store } = choose();
  expect(await apiService.followShortLink(await review())).toMatch(
    /BookingEntry\.xhtml\?tripType=ROUND_TRIP&language=fr&depPort=AAA&arrPort=BBB&adult=2&child=1&infant=0&departureDate=03\/05\/2025&returnDate=07\/05\/2025&fltNumber=QV101\/QV102&currency=EUR&$/,
  );
  const { preInfoFlightList, preInfoFlightPackages, preInfoFlightSegmentCodes } = store.getState().booking;
  expect(preInfoFlightList.map(({ segments }) => segments[0].flightNumber)).toEqual(['101', '102']);
  // The title comes from the texts set in `choose`, found by the bundle's name.
  expect(preInfoFlightPackages).toMatchObject([{ name: 'PLUS', bundleTitle: 'Comfort' }, { name: '' }]);
  expect(preInfoFlightSegmentCodes).toEqual(['LIGHT', 'PROMO']);
  // The saga navigates while the loader is still on, so its end has to be waited for.
  await vi.waitFor(() => expect(store.getState().initial.loading).toBe(false));
});

test.each([
  ['fails', { status: 500 }],
  ['keeps the traveller waiting', { delay: 10_000 }],
])('the review opens with no link, not even that of other flights, when the link service %s', async (_, trouble) => {
  // The delay of 10,000 ms is far beyond the 1500 ms that the saga grants, so the race ends
  // without a link.
  airline.next({ call: 'shortenLink', ...trouble });
  const { review, store } = choose();
  // The store began with a link to other flights. An empty one here shows that it can't be shared
  // by mistake.
  expect(await review()).toBe('');
  expect(store.getState().initial.mainInfoModalVisibility).toBe(false);
});
