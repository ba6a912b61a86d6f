/*
 * Drives the airport lists through a test store with the app's own actions, and reads them back as
 * the lines of text a traveller would see, such as "Favourites: LYS* CDG*". Each test begins with
 * startApp, which loads a small network and waits for the lists. Local storage carries the lists
 * over to a second startApp within a test, which stands for a restart of the app.
 */
import { take } from 'typed-redux-saga';
import { beforeEach, expect, test, vi } from 'vitest';
import { emptyDevice } from '../../platform/emptyDevice';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import {
  componentToPortPickerScreen,
  favPortOperations,
  organizeShowPortList,
  searchPorts,
  setPort,
  switchPorts,
  updateDefaultPortConditionally,
} from './portActions';
import { getPortObjectByCodeFromShowList, sectionsOf } from './portListUtils';
import type { ChosenPort, PortSelectionType } from './portSlice';
import type { PortScreen } from './targetPortLists';

/**
 * City and airport names differ, so a search can match either one, and two names have accents.
 */
const ports = [
  { code: 'TUN', cityName: 'Tunis', portName: 'Carthage', countryName: 'Tunisia' },
  { code: 'CDG', cityName: 'Paris', portName: 'Charles de Gaulle', countryName: 'France' },
  { code: 'DJE', cityName: 'Djerba', portName: 'Zarzis', countryName: 'Tunisia' },
  { code: 'LYS', cityName: 'Lyon', portName: 'Saint-Exupéry', countryName: 'France' },
  { code: 'EPL', cityName: 'Épinal', portName: 'Mirecourt', countryName: 'France' },
];

/** From where to where. Nothing leaves from Épinal. */
const network: Record<string, string> = { DJE: 'CDG TUN', LYS: 'TUN', CDG: 'TUN DJE', TUN: 'LYS EPL DJE CDG' };

// Section titles are translated when the sections are built, so the texts have to be set before
// startApp.
beforeEach(() => {
  emptyDevice();
  setI18nConfig('en', JSON.stringify(enTranslations));
});

/** The app as it is once it has its reference data */
async function startApp(routes = network) {
  // Counts how often prices are asked for; the saga below only listens for the action.
  const pricesAsked = vi.fn();
  const store = testStore(function* () {
    while (yield* take(actionTypes.BK_GET_BEST_PRICES)) pricesAsked();
  });
  // The order of the routes is the order of the departures: DJE LYS CDG TUN. Arrivals don't follow
  // the order within a route: TUN's is written LYS EPL DJE CDG, but the picker has DJE LYS CDG
  // EPL.
  const portMatrix = Object.entries(routes).map(([from, places]) => ({
    ...ports.find(({ code }) => code === from),
    port: from,
    arrPorts: places.split(' ').map((port) => ({ port })),
  }));
  const payload = { ...store.getState().initial, ports, portMatrix, ageLimits: {} };
  store.dispatch({ type: actionTypes.INITIAL_SET_INITIAL_DATA, payload });
  store.dispatch({ type: actionTypes.SHOW_PORT_LIST_OPERATIONS, payload: { needUpdate: true } });
  const port = () => store.getState().port;
  const sections = (type: PortSelectionType) => sectionsOf(port().showPortList, type)[0] ?? [];
  // The lists arrive asynchronously, and until then sectionsOf gives no sections.
  await vi.waitUntil(() => sections('departure').length, { interval: 1 });

  // Looks only among the airports now listed, so during a search just those found can be chosen.
  // One that's not there gets a code like "no EPL", which makes a failed expectation easy to read.
  const row = (type: PortSelectionType, code: string) =>
    getPortObjectByCodeFromShowList(sections(type)[2].data, code) ?? { port: `no ${code}` };
  return {
    store,
    pricesAsked,
    port,
    row,
    /** What the traveller sees there, stars included */
    picker: (type: PortSelectionType) =>
      sections(type)
        .filter(({ isDisplay, data }) => isDisplay && data.length)
        .map(({ key, data, showStar }) =>
          [`${key}:`, ...data.map((each) => `${each.port}${showStar && each.starred ? '*' : ''}`)].join(' '),
        ),
    choose: (type: PortSelectionType, code: string, screen: PortScreen = 'BOOKING') =>
      store.dispatch(setPort(row(type, code), type, screen)),
    star: (type: PortSelectionType, code: string) => store.dispatch(favPortOperations(type, row(type, code))),
  };
}

/**
 * Gives null while nothing is stored, so a waitFor around it simply tries again.
 */
const storedPorts = () => JSON.parse(localStorage.getItem('showPortList') ?? 'null');
const codes = (list: ChosenPort[]) => list.map(({ port }) => port);

test('a departure closes the picker, empties the arrival and says where to go from there', async () => {
  const { store, port, picker, row, choose } = await startApp();
  choose('departure', 'DJE');
  choose('return', 'CDG');
  const goBack = vi.fn();
  store.dispatch(setPort(row('departure', 'TUN'), 'departure', 'BOOKING', { goBack }));

  expect(goBack).toHaveBeenCalledOnce();
  expect([port().depPortList, port().arrPortList].map(codes)).toEqual([['TUN'], []]);
  // CDG was chosen as an arrival, but flights leave from there too, so it counts among the recent
  // departures.
  expect(picker('departure')).toEqual(['Recent: TUN CDG DJE', 'All airports: DJE LYS CDG TUN']);
  // The recent arrivals follow the order of the places TUN leads to, hence DJE CDG where the
  // departures have CDG DJE.
  expect(picker('return')).toEqual(['Recent: DJE CDG', 'All airports: DJE LYS CDG EPL']);

  // LYS comes first and pushes out DJE, as three are kept. CDG is already among them and stays
  // where it is.
  choose('departure', 'LYS');
  choose('departure', 'CDG');
  expect(picker('departure')[0]).toBe('Recent: LYS TUN CDG');
});

test('an arrival completes the form before the picker closes', async () => {
  const { store, port, picker, row, choose } = await startApp();
  store.dispatch({ type: actionTypes.BK_SET_TRIPTYPE, payload: 'ONE_WAY' });
  store.dispatch({ type: actionTypes.BK_SET_DEPARTURE_DATE_LIST, payload: ['2030-05-03'] });
  choose('departure', 'TUN');
  store.dispatch(searchPorts('epi', 'return'));
  // The expectations run at the moment the picker closes. If one threw, goBack wouldn't have
  // returned, and toHaveReturned would fail.
  const goBack = vi.fn(() => {
    expect(store.getState().booking.searchValidated).toBe(true);
    expect(port()).toMatchObject({ arrPortList: [{ port: 'EPL' }], isDatePickerVisible: true });
  });
  store.dispatch(setPort(row('return', 'EPL'), 'return', 'BOOKING', { goBack }));
  expect(goBack).toHaveReturned();
  store.dispatch(organizeShowPortList());
  // Nothing leaves from EPL, so addRecent doesn't find it among the departures and adds nothing.
  expect(picker('departure')[0]).toBe('Recent: TUN');

  // A search leaves no trace among the recent ones
  choose('return', 'LYS');
  // Only CDG is listed now. The recent arrivals are still taken from all the places TUN leads to;
  // taken from the searched list, they would lose LYS.
  store.dispatch(searchPorts('paris', 'return'));
  choose('return', 'CDG');
  store.dispatch(organizeShowPortList());
  expect(picker('return')).toEqual(['Recent: LYS CDG', 'All airports: DJE LYS CDG EPL']);
});

test('favourites are the same for departures and arrivals, and outlive the app', async () => {
  const { store, picker, choose, star } = await startApp();
  star('departure', 'CDG');
  star('departure', 'LYS');
  expect(picker('departure')).toEqual(['Favourites: LYS* CDG*', 'All airports: DJE LYS* CDG* TUN']);
  choose('departure', 'TUN');
  // EPL becomes a favourite of the arrivals alone, since it's no departure.
  star('return', 'EPL');
  expect(picker('return')).toEqual(['Favourites: EPL* LYS* CDG*', 'All airports: DJE LYS* CDG* EPL*']);
  expect(picker('departure')[1]).toBe('Favourites: LYS* CDG*');

  // A change from the departures leaves the arrivals' favourites as they are, so LYS needs a
  // second press there. A change from the arrivals reaches both lists.
  star('departure', 'LYS');
  star('return', 'LYS');
  store.dispatch(searchPorts('dje', 'departure'));
  // Starring works during a search too. DJE gets no star among the arrivals, as it was starred
  // from the departures.
  star('departure', 'DJE');
  star('return', 'EPL');
  store.dispatch(organizeShowPortList());
  const lists = ['Recent: TUN', 'Favourites: DJE* CDG*', 'All airports: DJE* LYS CDG* TUN'];
  expect(picker('departure')).toEqual(lists);
  expect(picker('return')).toEqual(['Favourites: CDG*', 'All airports: DJE LYS CDG* EPL']);

  // The lists are stored a little later, and the next start has to find them.
  await vi.waitFor(() =>
    expect(storedPorts()).toMatchObject({ departure: [[{}, { data: [{ port: 'DJE' }, {}] }, {}]] }),
  );
  expect((await startApp()).picker('departure')).toEqual(lists);
});

test('the picker starts with what is left of the stored airports', async () => {
  const first = await startApp();
  for (const code of ['LYS', 'DJE', 'TUN']) {
    first.choose('departure', code);
    first.star('departure', code);
  }
  // The search leaves no departure listed, so the choice of CDG isn't added to the recent ones.
  // What gets stored is a list in the middle of a search, with its favourites hidden and its
  // airports gone.
  first.store.dispatch(searchPorts('zz', 'departure'));
  first.choose('return', 'CDG');
  await vi.waitFor(() =>
    expect(storedPorts()).toMatchObject({ departure: [[{}, { isDisplay: false }, { data: [] }]] }),
  );

  // Without DJE in the network, it drops out of the recent airports TUN DJE LYS and the favourites
  // alike. All airports come from the new network, so nothing of the search is left.
  const { DJE, ...smaller } = network;
  expect((await startApp(smaller)).picker('departure')).toEqual([
    'Recent: TUN LYS',
    'Favourites: TUN* LYS*',
    'All airports: LYS* CDG TUN*',
  ]);
});

// Broken JSON, a record without departures, a pair that isn't made of three sections, and an array
// in place of a record.
test.each(['{"departure": [[', '{}', '{"departure": [["TUN"]]}', '[]'])(
  'stored airports like %s count as none',
  async (text) => {
    localStorage.setItem('showPortList', text);
    expect((await startApp()).picker('departure')).toEqual(['All airports: DJE LYS CDG TUN']);
  },
);

// Accents and capitals make no difference on either side. Épinal is found only among the arrivals,
// because no flight leaves from there.
test.each<[text: string, PortSelectionType, found: string[]]>([
  ['epinal', 'return', ['All airports: EPL']],
  ['ÉPI', 'return', ['All airports: EPL']],
  ['exupery', 'departure', ['All airports: LYS']],
  ['cD', 'departure', ['All airports: CDG*']],
  ['epinal', 'departure', []],
  ['', 'departure', ['Recent: TUN', 'Favourites: CDG*', 'All airports: DJE LYS CDG* TUN']],
])('"%s" among the %s airports finds %j', async (text, type, found) => {
  const { store, picker, choose, star } = await startApp();
  star('departure', 'CDG');
  choose('departure', 'TUN');
  const before = [picker('departure'), picker('return')];
  // The x matches only Exupéry. The second search has to start from the whole list again, or it
  // would look for EPL among LYS alone.
  store.dispatch(searchPorts('x', type));
  store.dispatch(searchPorts(text, type));
  expect(picker(type)).toEqual(found);
  store.dispatch(organizeShowPortList());
  expect([picker('departure'), picker('return')]).toEqual(before);
});

test('after a swap, the way back starts from where the way out led', async () => {
  const { store, port, picker, choose } = await startApp();
  choose('departure', 'TUN');
  // With no arrival to start from, a swap changes nothing.
  store.dispatch(switchPorts(0, 'BOOKING'));
  expect([port().depPortList, port().arrPortList].map(codes)).toEqual([['TUN'], []]);

  choose('return', 'CDG');
  store.dispatch(switchPorts(0, 'BOOKING'));
  expect([port().depPortList, port().arrPortList].map(codes)).toEqual([['CDG'], ['TUN']]);
  // Both the search and its end have to work on the places CDG leads to, DJE and TUN, and no
  // longer on those of TUN.
  store.dispatch(searchPorts('tunis', 'return'));
  expect(picker('return')).toEqual(['All airports: TUN']);
  store.dispatch(organizeShowPortList());
  expect(picker('return')).toEqual(['Recent: TUN', 'All airports: DJE TUN']);
});

test('each form keeps its own airports, and the picker offers what its departure leads to', async () => {
  const { store, port, picker, choose } = await startApp();
  const navigate = vi.fn();
  // Returns the last section shown, which holds all the arrivals offered to that form.
  const open = (screen: PortScreen) => {
    store.dispatch(componentToPortPickerScreen('return', 0, { navigate }, screen));
    return picker('return').at(-1);
  };
  choose('departure', 'TUN', 'TIMETABLE');
  choose('return', 'EPL', 'TIMETABLE');
  choose('departure', 'LYS', 'MISSING_POINTS');
  // A flight change starts from a booked flight, without a choice
  store.dispatch({ type: actionTypes.SET_FLIGHT_CHANGE_DEP_PORT_LIST, payload: [{ ...ports[1], port: 'CDG' }] });

  // The last departure chosen was LYS, for another form, so opening the picker has to work out the
  // arrivals anew from this form's own departure.
  expect(open('TIMETABLE')).toBe('All airports: DJE LYS CDG EPL');
  expect(open('REISSUE')).toBe('All airports: DJE TUN');
  expect(open('MISSING_POINTS')).toBe('All airports: TUN');
  expect(navigate).toHaveBeenLastCalledWith('PortPickerScreen', {
    title: 'SELECT ARRIVAL AIRPORT',
    selectType: 'return',
    screen: 'MISSING_POINTS',
    tabBarVisible: false,
  });
  // The booking form was never touched and still has its one entry without an airport.
  const { depPortList, timetableDepPortList, timetableArrPortList, missingPointsDepPortList } = port();
  expect([depPortList, timetableDepPortList, timetableArrPortList, missingPointsDepPortList].map(codes)).toEqual([
    [undefined],
    ['TUN'],
    ['EPL'],
    ['LYS'],
  ]);
});

test("forms start from the traveller's own airport", async () => {
  const { store, port, choose, pricesAsked } = await startApp();
  store.dispatch(updateDefaultPortConditionally('BOOKING'));
  expect(port()).toMatchObject({ depPortList: [{}], arrPortList: [] });

  // With language and currency set, the airport is all that's left to choose for valid settings.
  // An index of 0 counts as a choice.
  store.dispatch({
    type: actionTypes.INITIAL_SET_CONFIG_ITEM_INDEX,
    payload: { ...store.getState().initial, configLanguageIndex: 0, configCurrencyIndex: 1 },
  });
  choose('departure', 'DJE', 'CONFIG');
  expect(codes(port().configDefaultDepPort)).toEqual(['DJE']);
  expect(store.getState().initial.configValidationStatus).toBe(true);
  await vi.waitUntil(() => pricesAsked.mock.calls.length, { interval: 1 });

  // Route is true here while an airport is missing and false once both are chosen, the reverse of
  // searchValidated in the booking slice.
  const searchIsLocked = () => store.getState().flightStatus.searchValidated;
  // The index points to a third pair, yet the flight status form has to fill its first and only
  // entry.
  store.dispatch({ type: actionTypes.BK_SET_SELECTED_COMPONENT_INDEX, payload: 2 });
  store.dispatch(updateDefaultPortConditionally('FLIGHT_STATUS'));
  expect([codes(port().statusDepPortList), searchIsLocked().route]).toEqual([['DJE'], true]);
  choose('return', 'TUN', 'FLIGHT_STATUS');
  expect(searchIsLocked()).toEqual({ route: false, flightNumber: true });
  // Starting the form again empties the arrival, so the route is incomplete once more.
  store.dispatch(updateDefaultPortConditionally('FLIGHT_STATUS'));
  expect([codes(port().statusArrPortList), searchIsLocked().route]).toEqual([[], true]);

  // A flight change doesn't take the traveller's own airport; its departure stays without one.
  store.dispatch(updateDefaultPortConditionally('REISSUE'));
  expect(codes(port().flightChangeDepPortList)).toEqual([undefined]);
});
