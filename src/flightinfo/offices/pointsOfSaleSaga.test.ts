/*
 * Runs the real saga, reducer and store against the sandbox's service, then checks the search,
 * failed loads, odd entries and the reading of coordinates. Each call of open() makes a new store,
 * while one running sandbox serves all tests. An answer planned with next() holds for one request,
 * after which the usual offices come again.
 */
import { afterAll, expect, test } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { testNavigation } from '../../app/testNavigation';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { placeOf } from './officeRules';
import { pointsOfSaleOperations, pointsOfSaleSearch } from './pointsOfSaleActions';

const airline = await startSandbox();
afterAll(airline.stop);

/**
 * The language is set before any load, since the offices are asked for in it.
 */
function open(language = 'en') {
  const store = testStore();
  store.dispatch({ type: actionTypes.INITIAL_SET_DEFAULT_LANGUAGE, payload: language });
  const { navigate, ...navigation } = testNavigation();
  return {
    load: async () => {
      // Without this a second load would also report the first one's navigation.
      navigate.mockClear();
      store.dispatch(pointsOfSaleOperations({ ...navigation, navigate }));
      // The store has to come to rest before its state tells the outcome.
      await store.settled();
      // Checked on each load, failed ones too: the loader is gone and no message is up.
      const { loading, mainInfoModalVisibility } = store.getState().initial;
      expect([loading, mainInfoModalVisibility]).toEqual([false, false]);
      return navigate.mock.calls.flat();
    },
    search: (text: string) => store.dispatch(pointsOfSaleSearch(text)),
    all: () => store.getState().pointsOfSale.pointsOfSaleArray.length,
    shown: () => store.getState().pointsOfSale.pointsOfSaleSearchedArray.map(({ title }) => title),
  };
}

test('the search finds names, towns and countries, until the offices are opened anew', async () => {
  const { load, search, all, shown } = open('fr');
  expect(await load()).toEqual(['PointOfSaleNavigator']);
  const offices = shown();
  expect(offices).toHaveLength(6);
  // Each search begins from all six offices, not from the last result, or "AURELIA" would find
  // nothing after "tun". "a p" matches across the blank in "QUILVARA PARIS".
  for (const [text, found] of [
    ['tun', ['Quilvara Tunis', 'Aéroport Tunis-Carthage', 'Djerba Voyages']],
    ['AURELIA', ['Viaggi Aurelia']],
    // As typed
    ['a p', ['Quilvara Paris']],
    ['nowhere', []],
  ] as const) {
    search(text);
    expect([shown(), all()]).toEqual([found, 6]);
  }
  // The last search left nothing, so only a reset by the load can bring all offices back.
  await load();
  expect(shown()).toEqual(offices);
});

test.each([
  ['a refusal', { status: 500 }],
  ['a page in the place of the list', { body: '<html></html>' }],
])('%s says nothing, opens nothing, and the earlier list stays', async (_, plan) => {
  const { load, shown } = open();
  await load();
  airline.next({ call: 'getPointsOfSale', ...plan });
  expect(await load()).toEqual([]);
  expect(shown()).toHaveLength(6);
  expect(await load()).toEqual(['PointOfSaleNavigator']);
});

test('an odd entry drops out alone', async () => {
  const { load, search, shown } = open();
  // A number for a title and an entry without name or town are refused; Sfax passes by its town,
  // Agency by its title. The undefined expected below is Sfax's missing title.
  const body = [null, { title: 7 }, {}, { city: 'Sfax', title: null }, { title: 'Agency', city: '' }];
  airline.next({ call: 'getPointsOfSale', body });
  await load();
  expect(shown()).toEqual([undefined, 'Agency']);
  search('sfax');
  expect(shown()).toEqual([undefined]);
});

// Zero is a place, but blank text isn't, though Number(' ') gives 0. 368 is over the limit of 90,
// and 1018 over that of 180.
test.each([
  ['33.8756', 10.8575, { latitude: 33.8756, longitude: 10.8575 }],
  [0, '0', { latitude: 0, longitude: 0 }],
  ['', ' ', undefined],
  [undefined, 10, undefined],
  ['36° N', 10, undefined],
  [368, 10, undefined],
  [36, 1018, undefined],
])('an office at latitude %j and longitude %j', (latitude, longitude, place) => {
  expect(placeOf({ title: 'Agency', latitude, longitude })).toEqual(place);
});
