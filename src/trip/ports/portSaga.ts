/*
 * Answers the actions about airports: it writes the chosen ones into the lists of a form and keeps
 * the arrivals on offer in step with its departure. A choice goes through setPort to setDeparture
 * or setArrival; a departure then passes through placesFrom and offerArrivals, which work out
 * where it leads. The shared state is in the port slice: arrPortsByDepartureSelection keeps the
 * full arrivals by pair of airports, showPortList what the picker displays. showPortListOperations
 * has to load the latter first, since until then changes to it are dropped. portWatcher ties the
 * actions to their handlers.
 */
import { call } from 'typed-redux-saga';
import { modifyPortMatrix } from '../../app/start/airports';
import { initialConfigSetOption } from '../../app/start/configSaga';
import { storage } from '../../platform/storage';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { reportedAs } from '../../store/reportedAs';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { newest } from '../../store/watch';
import { translate } from '../../texts/localization';
import { setEntry } from '../flights/setEntry';
import type { PortPickerParams } from './PortPickerScreen';
import type { PortPayloads } from './portActions';
import {
  addRecent,
  checkShowPortList,
  getPortObjectByCodeFromShowList,
  isPortInPortList,
  isShowPortList,
  newShowPortList,
  restoreShowPortList,
  type ShowPortList,
  searchSections,
  sectionsOf,
  toggleFavourite,
  withArrivals,
  withRecentArrivals,
} from './portListUtils';
import type { ChosenPort, PortSelectionType } from './portSlice';
import { bkFlightSearchValidation } from './searchValidation';
import { getTargetPortDispatchType, getTargetPortLists, type PortScreen } from './targetPortLists';

/** What the picker shows lies on the device too, for the next start. */
const stored = storage.record('showPortList', isShowPortList);

function* storeShowPortList() {
  const { showPortList } = yield* slice('port');
  // Before loading, the list is an empty array without a 'departure' key. The check keeps that
  // array from replacing what the device holds.
  if ('departure' in showPortList) yield* call(stored.write, showPortList);
}

/** Changes what the picker shows, if that's loaded. */
function* changeShowPortList(change: (lists: ShowPortList) => ShowPortList) {
  // Reads the list afresh for each change, so that changes in a row build on one another: in
  // setDeparture the recent port is added to the lists that offerArrivals has just altered.
  const { showPortList } = yield* slice('port');
  if ('departure' in showPortList) yield* put({ type: actionTypes.SET_SHOW_PORT_LIST, payload: change(showPortList) });
}

export const showPortListOperations = contained(function* ({
  payload: { needUpdate },
}: AppAction<'SHOW_PORT_LIST_OPERATIONS'>) {
  const known = yield* call(stored.read);
  const { portMatrix } = yield* slice('initial');
  const { searchComponentCount } = yield* slice('booking');
  // A stored list is compared with the current matrix only if needUpdate is set. A missing record,
  // or a check that returns null or undefined, leads to a new list on the next line.
  const current = known && needUpdate ? checkShowPortList(known, portMatrix) : known;
  const payload = current ?? newShowPortList(portMatrix, searchComponentCount);
  yield* put({ type: actionTypes.SET_SHOW_PORT_LIST, payload });
  yield* storeShowPortList();
});

type Choice = PortPayloads['SET_PORTS'];

/**
 * Puts an airport into a form. Once a departure is in, the picker's arrivals are the places that it leads to, and an
 * arrival can be looked up there.
 */
export const setPort = contained(function* ({ payload }: { payload: Choice }) {
  if (payload.type === 'departure') yield* setDeparture(payload);
  else yield* setArrival(payload);
  // Has to follow the branch above, because it reads the status lists back from the store and
  // needs the new choice in them.
  if (payload.screen === 'FLIGHT_STATUS') yield* checkStatusRoute();
  // setDeparture and setArrival change the picker's list in the store only, so one write at the
  // end saves the whole outcome.
  yield* storeShowPortList();
});

/**
 * Writes the departure for the selected pair, drops that pair's arrival and then offers new ones.
 * An omitted item becomes an empty record, which stands for a choice still to make.
 */
function* setDeparture({ item = {}, screen, navigation }: Choice) {
  const { selectedComponentIndex } = yield* slice('booking');
  const { targetDepPortList, targetArrPortList } = getTargetPortLists(screen, yield* slice('port'));
  yield* putTargetPortList(screen, 'departure', setEntry(targetDepPortList, selectedComponentIndex, item));
  // The new departure may not lead there
  const otherArrivals = targetArrPortList.filter((_, index) => index !== selectedComponentIndex);
  yield* putTargetPortList(screen, 'return', otherArrivals);
  // A caller without a screen to close, such as applyDefaultDeparture, passes no navigation.
  navigation?.goBack();

  yield* offerArrivals(selectedComponentIndex, yield* placesFrom(item));
  yield* updateRecentPorts({ payload: { type: 'departure', port: item } });
  // Runs for other forms too, but looks at the booking's own lists and dates. It must come after
  // the lists are put: in a one-way search with one pair, the new departure has just emptied the
  // arrivals, so the search is marked incomplete until an arrival is chosen again.
  yield* bkFlightSearchValidation();
  if (screen !== 'CONFIG') return;
  // The payload names no airport. The new one is already in configDefaultDepPort, put there by
  // putTargetPortList above.
  yield* initialConfigSetOption({ payload: { index: 0, type: 'DEFAULT_AIRPORT' } });
  yield* put({ type: actionTypes.BK_GET_BEST_PRICES });
}

function* setArrival({ item = {}, screen, navigation }: Choice) {
  const { selectedComponentIndex } = yield* slice('booking');
  const { targetArrPortList } = getTargetPortLists(screen, yield* slice('port'));
  const arrivals = setEntry(targetArrPortList, selectedComponentIndex, item);
  // For the search form this action also sets isDatePickerVisible, so the form goes on to its
  // dates. The other forms just get their list replaced.
  if (screen === 'BOOKING') yield* put({ type: actionTypes.SET_ARR_PORT_LIST_AND_VISIBILITY, payload: arrivals });
  else yield* putTargetPortList(screen, 'return', arrivals);

  yield* updateRecentPorts({ payload: { type: 'return', port: item } });
  yield* bkFlightSearchValidation();
  navigation?.goBack();
}

function* putTargetPortList(screen: PortScreen, side: PortSelectionType, payload: ChosenPort[]) {
  const { targetDepPortDispatchType, targetArrPortDispatchType } = getTargetPortDispatchType(screen);
  const type = side === 'departure' ? targetDepPortDispatchType : targetArrPortDispatchType;
  // CONFIG has no arrivals list, so its type for 'return' is undefined. When setDeparture clears
  // the arrival there, nothing is dispatched.
  if (type) yield* put({ type, payload });
}

/**
 * Takes the shape of an action because it also answers RECENT_PORTS directly. It doesn't write to
 * the device; setPort does so after its own calls.
 */
function* updateRecentPorts({ payload: { type, port } }: Pick<AppAction<'RECENT_PORTS'>, 'payload'>) {
  const { arrPortsByDepartureSelection } = yield* slice('port');
  yield* changeShowPortList((lists) => {
    const updated = addRecent(lists, port);
    // The arrivals' recent ports are worked out from the lists that already contain the new port,
    // so addRecent has to run first.
    return type === 'return' ? withRecentArrivals(updated, arrPortsByDepartureSelection) : updated;
  });
}

/** The status of a route can be asked for once both its airports are chosen. */
function* checkStatusRoute() {
  const { statusDepPortList, statusArrPortList } = yield* slice('port');
  const { searchValidated } = yield* slice('flightStatus');
  // True means that a list is still empty. After a new departure the lists have lengths 1 and 0,
  // which gives true; once the arrival is in, 1 and 1 give false.
  const route = !statusDepPortList.length || !statusArrPortList.length;
  yield* put({ type: actionTypes.FS_SEARCH_VALIDATED, payload: { ...searchValidated, route } });
}

/** Where a departure leads to. A record from a booking or from the arrivals doesn't say it itself. */
function* placesFrom(departure: ChosenPort | undefined) {
  const { portMatrix } = yield* slice('initial');
  // The matrix entry wins over the record passed in, whose own arrPorts are the fallback. If
  // neither has them the result is an empty list, so callers can read its length without a check.
  return (getPortObjectByCodeFromShowList(portMatrix, departure?.port) ?? departure)?.arrPorts ?? [];
}

/** Makes the picker's arrivals the places that a departure leads to. */
function* offerArrivals(index: number, places: { port: string }[]) {
  // Writes the reachable airports to two places: the full set by pair, from which searching and
  // restoring start, and the picker's list. They have to change together, or a search would bring
  // back places of the former departure.
  const { ports } = yield* slice('initial');
  const { arrPortsByDepartureSelection } = yield* slice('port');
  const reachable = modifyPortMatrix(places, ports);
  const payload = setEntry(arrPortsByDepartureSelection, index, reachable);
  yield* put({ type: actionTypes.UPDATE_ARR_PORTS_BY_DEPARTURE_SELECTION, payload });
  yield* changeShowPortList((lists) => withArrivals(lists, index, reachable));
}

const toggleFavouritePort = reportedAs(
  'Port-Selection/Fav Port Operations',
  function* ({ payload: { type, port } }: AppAction<'FAV_PORT_OPERATIONS'>) {
    yield* changeShowPortList((lists) => toggleFavourite(lists, type, port));
    // A favourite can change without an airport being chosen, so the write in setPort wouldn't
    // cover it.
    yield* storeShowPortList();
  },
);

const swapPorts = contained(function* ({ payload: { index, screen } }: AppAction<'SWITCH_PORTS'>) {
  // Both lists are read before anything is written, so departure and arrival keep their old values
  // while they change places.
  const { targetDepPortList, targetArrPortList } = getTargetPortLists(screen, yield* slice('port'));
  const departure = targetDepPortList[index];
  const arrival = targetArrPortList.at(index);
  // Without an arrival there is nothing to swap, and the form stays as it is.
  if (!arrival) return;
  // The old arrival is the departure from now on, so its destinations must be offered. When TUN to
  // CDG is swapped, the places reached from CDG replace those reached from TUN.
  yield* offerArrivals(index, yield* placesFrom(arrival));
  yield* putTargetPortList(screen, 'departure', setEntry(targetDepPortList, index, arrival));
  yield* putTargetPortList(screen, 'return', setEntry(targetArrPortList, index, departure));
});

const openPortPicker = contained(function* ({
  payload: { type, index, navigation, screen },
}: AppAction<'COMPONENT_TO_PORT_PICKER_SCREEN'>) {
  // Choosing and searching take the pair from selectedComponentIndex, not from their own payload,
  // so it must be set before the picker opens.
  yield* put({ type: actionTypes.BK_SET_SELECTED_COMPONENT_INDEX, payload: index });
  // Arrivals depend on the departure of this form, so they are brought up to date before the
  // picker appears.
  if (type === 'return') yield* refreshArrivals(index, screen);
  const params: PortPickerParams = {
    title: translate(type === 'departure' ? 'header_port_select_departure' : 'header_port_select_return'),
    selectType: type,
    screen,
    tabBarVisible: false,
  };
  navigation.navigate(screenRoutes.PORT_PICKER_SCREEN, params);
});

/** All forms share the picker's arrivals, so those there may come from another form's departure. */
function* refreshArrivals(index: number, screen: PortScreen) {
  const port = yield* slice('port');
  const places = yield* placesFrom(getTargetPortLists(screen, port).targetDepPortList[index]);
  const shown = sectionsOf(port.showPortList, 'return')[index]?.[2].data;
  // Both copies must have as many airports as the departure has places and contain each of them.
  // Three offered against three places with one different fails, and the arrivals are rebuilt. A
  // missing list fails even for zero places, as undefined isn't 0.
  const isCurrent = [shown, port.arrPortsByDepartureSelection[index]].every(
    (offered) => offered?.length === places.length && places.every((place) => isPortInPortList(offered, place)),
  );
  if (!isCurrent) yield* offerArrivals(index, places);
}

const filterPortList = contained(function* ({ payload: { text, type } }: AppAction<'SEARCH_PORTS'>) {
  const { selectedComponentIndex } = yield* slice('booking');
  const { portMatrix } = yield* slice('initial');
  const { arrPortsByDepartureSelection } = yield* slice('port');
  // The search is given the full set for this side, so an airport that an earlier text ruled out
  // can be found again.
  const all = type === 'departure' ? portMatrix : arrPortsByDepartureSelection[selectedComponentIndex];
  // Only the sections of the selected pair are searched; those of other pairs are passed on
  // unchanged.
  yield* changeShowPortList((lists) => ({
    ...lists,
    [type]: lists[type]?.map((sections, index) =>
      index === selectedComponentIndex ? searchSections(sections, all, text) : sections,
    ),
  }));
});

const restorePortSections = contained(function* () {
  // Rebuilds from the full sets in the store, which a search leaves untouched.
  const { portMatrix } = yield* slice('initial');
  const { arrPortsByDepartureSelection } = yield* slice('port');
  yield* changeShowPortList((lists) => restoreShowPortList(lists, portMatrix, arrPortsByDepartureSelection));
});

/** Another flow may have looked at flights from elsewhere, while one showed the places that its own departure leads to. */
const restoreArrivals = contained(function* () {
  // Goes through the pairs in order, each step working on the result of the one before. With two
  // entries, withArrivals runs for index 0 and then for 1; with none, the lists stay as they are.
  const { arrPortsByDepartureSelection } = yield* slice('port');
  yield* changeShowPortList((lists) =>
    arrPortsByDepartureSelection.reduce((all, places, index) => withArrivals(all, index, places), lists),
  );
});

/** A form that opens starts from the traveller's own airport, but for a flight change, which starts from the flight. */
function* applyDefaultDeparture({ payload: { screen } }: AppAction<'UPDATE_DEFAULT_PORT_CONDITIONALLY'>) {
  // The departure of CONFIG is configDefaultDepPort itself, so there is nothing to copy.
  if (screen === 'REISSUE' || screen === 'CONFIG') return;
  // The search may last have asked for a later leg's airports. The other forms have one pair.
  if (screen !== 'BOOKING') yield* put({ type: actionTypes.BK_SET_SELECTED_COMPONENT_INDEX, payload: 0 });
  const { configDefaultDepPort } = yield* slice('port');
  // Takes the same path as a choice in the picker, so the former arrival is dropped and new ones
  // are offered. It relies on the index put above, as setDeparture writes to the selected pair.
  yield* setPort({ payload: { item: configDefaultDepPort[0], type: 'departure', screen } });
}

export function* portWatcher() {
  yield* newest(actionTypes.SET_PORTS, setPort);
  yield* newest(actionTypes.RECENT_PORTS, updateRecentPorts);
  yield* newest(actionTypes.FAV_PORT_OPERATIONS, toggleFavouritePort);
  yield* newest(actionTypes.SHOW_PORT_LIST_OPERATIONS, showPortListOperations);
  yield* newest(actionTypes.SWITCH_PORTS, swapPorts);
  yield* newest(actionTypes.COMPONENT_TO_PORT_PICKER_SCREEN, openPortPicker);
  yield* newest(actionTypes.SEARCH_PORTS, filterPortList);
  yield* newest(actionTypes.ORGANIZE_SHOW_PORT_LIST, restorePortSections);
  // All flows share the lists. Nobody has searched in them yet where one opens
  yield* newest(actionTypes.INITIAL_OPEN_FLOW, restorePortSections);
  yield* newest(actionTypes.INITIAL_RETURN_TO_FLOW, restoreArrivals);
  yield* newest(actionTypes.UPDATE_DEFAULT_PORT_CONDITIONALLY, applyDefaultDeparture);
}
