import { all, call } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { apiService } from '../../gateway/apiService';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { appConstants } from '../../store/appConstants';
import { contained } from '../../store/contained';
import type { Navigation } from '../../store/navigationRef';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { newest } from '../../store/watch';
import { translate } from '../../texts/localization';
import { today } from '../../ui/dateUtils';
import { answerFieldEvent, checkButtonisEnabled, updateValidationModel } from '../../ui/fields/validationUtils';
import { flightsIn, type ListedFlight, separateFSDataByDate } from './flightStatusDays';

/** From home to today's flights */
function* openFlightStatus({ payload: { navigation } }: AppAction<'FS_GET_FLIGHT_LIST'>) {
  const isAnyFound = yield* loadDays();
  // Who has left home meanwhile isn't called back
  if (!navigation.isFocused()) return;
  yield* call(() => navigation.navigate('FlightStatus'));
  if (!isAnyFound) yield* tellNoneFound();
}

const loadDays = underLoader(function* () {
  const { FLIGHT_SEARCH_START_DATE: first, FLIGHT_SEARCH_END_DATE: last } = appConstants;
  const { result } = yield* call(apiService.getExternalFlightByDate, first, last);
  const flights = flightsIn(result);
  yield* showDays(flights, first, last, 'INITIAL_NUMBER');
  return flights.length > 0;
});

/** The strip, its flights and the chosen day change together. */
function* showDays(flights: ListedFlight[], first: string, last: string, selected: number | 'INITIAL_NUMBER') {
  const { scrollableData } = yield* slice('flightStatus');
  const days = separateFSDataByDate(flights, first, last, selected, scrollableData);
  const chosen = days.newScrollableData.findIndex(({ focused }) => focused);
  yield* put({ type: actionTypes.FS_SET_FLIGHT_LIST, payload: days.newFlightStatusList });
  yield* put({ type: actionTypes.FS_SET_SELECTED_DATE, payload: chosen });
  yield* put({ type: actionTypes.FS_SET_SCROLLABLE_DATA, payload: days.newScrollableData });
}

const tellNoneFound = () => put(showHideMainInfoModal(translate('timetable_we_could_not_find'), true, 'error'));

/** From the filter to the flights that it asks for */
function* searchFlights({ payload: { navigation } }: AppAction<'FS_ON_SEARCH_BUTTON_PRESSED'>) {
  const { selectedSearchType, flightStatusFlightNumberValidation: form } = yield* slice('flightStatus');
  const isByNumber = selectedSearchType === 'flightNumber';
  if (isByNumber && !checkButtonisEnabled(form)) {
    yield* put({ type: actionTypes.FS_SET_VALIDATION_MODEL, payload: updateValidationModel(form) });
    return;
  }
  const isAnyFound = yield* narrowDays(
    navigation,
    isByNumber ? flightsByNumber(form.flightNumber.value) : yield* flightsByRoute(),
  );
  if (!navigation.isFocused()) return;
  if (isAnyFound || isByNumber) navigation.pop();
  if (!isAnyFound) yield* tellNoneFound();
}

type DayQuery = (day: string) => Promise<{ result?: unknown }>;

/** Tickets write "QV 401", and not every keyboard gives capitals. */
const flightsByNumber = (typed: string): DayQuery => {
  const flightNumber = typed.replaceAll(/\s/g, '').toUpperCase();
  return (day) => apiService.getExternalFlightByFlightNumber(flightNumber, day);
};

function* flightsByRoute() {
  const { statusDepPortList, statusArrPortList } = yield* slice('port');
  const [depPort = '', arrPort = ''] = [statusDepPortList, statusArrPortList].map(([airport]) => airport?.port);
  const query: DayQuery = (day) => apiService.getExternalFlightByRoute(depPort, arrPort, day);
  return query;
}

/** A search that finds nothing leaves the flights as they are, and so does one whose filter has been left. */
const narrowDays = underLoader(function* (navigation: Pick<Navigation, 'isFocused'>, query: DayQuery) {
  const { FLIGHT_SEARCH_START_DATE: first, FLIGHT_SEARCH_END_DATE: last } = appConstants;
  const answers = yield* all([first, today('DD-MM-YYYY'), last].map((day) => call(query, day)));
  const flights = answers.flatMap(({ result }) => flightsIn(result ?? []));
  const { selectedDateIndex } = yield* slice('flightStatus');
  if (flights.length > 0 && navigation.isFocused()) yield* showDays(flights, first, last, selectedDateIndex);
  return flights.length > 0;
});

function* selectDay({ payload: { index } }: AppAction<'FS_FLIGHT_DATE_SELECTION'>) {
  const { scrollableData } = yield* slice('flightStatus');
  const payload = scrollableData.map((day) => ({ ...day, focused: day.index === index }));
  yield* put({ type: actionTypes.FS_SET_SELECTED_DATE, payload: index });
  yield* put({ type: actionTypes.FS_SET_SCROLLABLE_DATA, payload });
}

const editForm = contained(function* ({ payload: { text, type, editType } }: AppAction<'FS_VALUE_CHANGED'>) {
  const { selectedSearchType, ...forms } = yield* slice('flightStatus');
  if (selectedSearchType === 'route') {
    // A field that goes with the other kind of search still reports that it was left
    if (type !== 'date') return;
    const payload = answerFieldEvent(forms.flightStatusRouteValidation, type, text, 'onChange');
    yield* put({ type: actionTypes.FS_SET_ROUTE_VALIDATION_MODEL, payload });
    return;
  }
  const payload = answerFieldEvent(forms.flightStatusFlightNumberValidation, type, text, editType);
  yield* put({ type: actionTypes.FS_SET_VALIDATION_MODEL, payload });
  yield* put({ type: actionTypes.FS_FLIGHT_SEARCH_VALIDATION });
});

/** What the chosen kind of search can't do without */
function* checkSearch() {
  const { statusDepPortList, statusArrPortList } = yield* slice('port');
  const { flightStatusFlightNumberValidation, selectedSearchType, searchValidated } = yield* slice('flightStatus');
  const isLocked =
    selectedSearchType === 'route'
      ? !statusDepPortList[0]?.port || !statusArrPortList[0]?.port
      : flightStatusFlightNumberValidation.flightNumber.value === '';
  const payload = { ...searchValidated, [selectedSearchType]: isLocked };
  yield* put({ type: actionTypes.FS_SEARCH_VALIDATED, payload });
}

export function* flightStatusWatcher() {
  yield* newest(actionTypes.FS_GET_FLIGHT_LIST, openFlightStatus);
  yield* newest(actionTypes.FS_ON_SEARCH_BUTTON_PRESSED, searchFlights);
  yield* newest(actionTypes.FS_FLIGHT_DATE_SELECTION, selectDay);
  yield* newest(actionTypes.FS_VALUE_CHANGED, editForm);
  yield* newest(actionTypes.FS_FLIGHT_SEARCH_VALIDATION, checkSearch);
}
