import { call, delay, race } from 'typed-redux-saga';
import { setModalVisibility } from '../../app/setModalVisibility';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { contained } from '../../store/contained';
import { goHome } from '../../store/navigationRef';
import { orAsGuest } from '../../store/orAsGuest';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { newest } from '../../store/watch';
import { getPortObjectByCode } from '../../trip/ports/portListUtils';
import { rewriteDate } from '../../ui/dateUtils';
import { readFoundBooking } from '../search/foundBooking';
import { rereadBooking } from '../search/retrieveBookingSaga';
import { searchFlight, selectFlight } from './changeSearchSaga';
import { changeFlight, showChangedBooking } from './reissueSaga';

/** Another flight in the place of one that's booked */
export function* changeWatcher() {
  yield* newest(actionTypes.MBK_NAVIGATE_CHANGE_ROUTE, beginChange);
  yield* newest(actionTypes.MBK_ADJUST_FROM_TO_PORTS, openSearchForm);
  yield* newest(actionTypes.MBK_SET_DATE, setChangeDate);
  yield* newest(actionTypes.MBK_SEARCH_FLIGHT, searchFlight);
  yield* newest(actionTypes.MBK_FLIGHT_SELECTED, selectFlight);
  yield* newest(actionTypes.MBK_FLIGHT_CHANGE_OPERATIONS, changeFlight);
  yield* newest(actionTypes.MBK_FLIGHT_CHANGE_END_OPERATIONS, giveUpChange);
  yield* newest(actionTypes.MBK_FLIGHT_CHANGE_RETRIEVE, readChangedBooking);
  yield* newest(actionTypes.MBK_HANDLE_REISSUE_COMPLETE, completeChange);
}

function* beginChange({ payload: navigation }: AppAction<'MBK_NAVIGATE_CHANGE_ROUTE'>) {
  yield* put({ type: actionTypes.MBK_RESET_INDEX_LISTS_FOR_REISSUE });
  navigation.navigate(screenRoutes.FLIGHT_CHANGE_NAVIGATION);
}

/** The form starts from the chosen flight: from its airports, and from its day where that can't be changed. */
function* openSearchForm({ payload: { navigation } }: AppAction<'MBK_ADJUST_FROM_TO_PORTS'>) {
  const { flightChangeSelectionList = [], changeFlightSelectedIndex, ...booking } = yield* slice('manageBooking');
  const { depPort, arrPort, depDateTime } = flightChangeSelectionList[changeFlightSelectedIndex];
  const { ports } = yield* slice('initial');
  const port = (code: string) => [{ ...getPortObjectByCode(ports, code), port: code }];
  yield* put({ type: actionTypes.SET_FLIGHT_CHANGE_DEP_PORT_LIST, payload: port(depPort) });
  yield* put({ type: actionTypes.SET_FLIGHT_CHANGE_ARR_PORT_LIST, payload: port(arrPort) });

  const isDayFree = booking.manageBookingController.changeFlight.changeableData?.depDate;
  const mbkDepartureDateList = isDayFree ? [] : [rewriteDate(depDateTime, 'DD.MM.YYYY', 'YYYY-MM-DD')];
  yield* put({
    type: actionTypes.MBK_SET_DEP_AND_RET_DATE_LIST,
    payload: { mbkDepartureDateList, mbkReturnDateList: [] },
  });
  navigation.navigate(screenRoutes.FLIGHT_CHANGE_SEARCH_SCREEN);
}

function* setChangeDate({ payload }: AppAction<'MBK_SET_DATE'>) {
  yield* put({ type: actionTypes.SET_DATE, payload: { ...payload, screen: 'REISSUE' } });
}

/**
 * Back to the choice of the flight. Who left the payment's page may have paid: then the change stands, and the booking
 * shows it. Without an answer nobody knows, and the price stays on the screen.
 */
function* giveUpChange({ payload: navigation }: AppAction<'MBK_FLIGHT_CHANGE_END_OPERATIONS'>) {
  yield* setModalVisibility(false, 'MBK_CHANGE_FLIGHT_END_MODAL');
  yield* rereadBooking();
  yield* put({ type: actionTypes.MBK_RESET_INDEX_LISTS_FOR_REISSUE });
  navigation.popToTop();
}

/** The result shows the change already. Whoever is told that this failed would think that the change had. */
const readChangedBooking = contained(function* () {
  const booking = yield* readFoundBooking();
  yield* put({ type: actionTypes.FB_SEND_FCM_TOKEN, payload: booking.pnrReferenceId });
  yield* showChangedBooking(booking);
});

/** Milliseconds that the home screen waits for the changed booking */
const PATIENCE = 5000;

/** Home. The stored booking still has the old flights: if it can't be read again, it has to be found again. */
function* completeChange({ payload: { navigation } }: AppAction<'MBK_HANDLE_REISSUE_COMPLETE'>) {
  // What was open beneath has its own booking
  if (!goHome(navigation.getParent())) return;
  yield* put({ type: actionTypes.MBK_SET_RETRIEVE_RESPONSE, payload: {} });
  yield* race([call(contained(orAsGuest(rereadBooking))), delay(PATIENCE)]);
}
