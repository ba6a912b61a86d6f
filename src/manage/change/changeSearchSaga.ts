import { call } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import { logFailure } from '../../platform/logFailure';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import type { Navigation } from '../../store/navigationRef';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { whileLoading } from '../../store/whileLoading';
import { generateDateArrayForScrollable, RANGE, updateJourneyList } from '../../trip/dates/dateStrips';
import { scrollToFocusedDay } from '../../trip/dates/scrollToFocusedDay';
import { updateJourneyListWithResponse } from '../../trip/flights/availabilityAnswer';
import { generateManageBookingAvailRequest } from '../../trip/flights/availabilityRequests';
import type { JourneyList } from '../../trip/flights/journeyList';
import { setEntry } from '../../trip/flights/setEntry';
import { changeShownFlight, updateSelectedRow } from '../../trip/flights/shownFlight';
import { useBookingCurrency } from '../../trip/payment/useBookingCurrency';

/** What can be flown instead */
export function* searchFlight({ payload }: AppAction<'MBK_SEARCH_FLIGHT'>) {
  const { type, date, index, navigation } = payload;
  yield* put({ type: actionTypes.PAY_SHOW_PAYMENT_FOOTER, payload: false });
  if (type === 'create') yield* searchAnew(navigation);
  // It may be pressed as the price of a change opens
  else if (date && index !== undefined && navigation.isFocused()) yield* searchDay(date, index, navigation);
}

/** From the search form to the flights of its day */
const searchAnew = underLoader(function* (navigation: Navigation) {
  const { mbkDepartureDateList, mbkReturnDateList, mbkTripType } = yield* slice('manageBooking');
  const strips = generateDateArrayForScrollable(RANGE, mbkDepartureDateList, mbkReturnDateList, mbkTripType);
  const journeyList = yield* fillStrips(strips, mbkDepartureDateList);
  // Back was pressed before the loader showed
  if (!navigation.isFocused()) return;
  yield* showFlights(journeyList);

  const { flightChangeDepPortList, flightChangeArrPortList } = yield* slice('port');
  const [depPort, arrPort] = [flightChangeDepPortList, flightChangeArrPortList].map(
    ([{ cityName, port = '' }]) => cityName || port,
  );
  navigation.navigate(screenRoutes.FLIGHT_CHANGE_SELECT_SCREEN, { depPort, arrPort });
});

const markStrip = (isLoading: boolean): AppAction => ({
  type: actionTypes.MBK_SHOW_HIDE_SCROLLER_LOADING,
  payload: [isLoading, false],
});

/** Another day of the strip. Without an answer, the one before shows again. */
const searchDay = whileLoading(markStrip, function* (day: string, position: number, navigation: Navigation) {
  const { journeyList, flightSelectionIndexList, ...change } = yield* slice('manageBooking');
  // The day that was answered last: the strip may stand on another one, whose search this press has ended
  const { mbkTripType, mbkDepartureDateList: answered, mbkReturnDateList } = change;
  const focus = (strips: JourneyList, date: string, place: number) =>
    updateJourneyList([date], mbkReturnDateList, mbkTripType, strips, 0, place, RANGE);

  const unmarked = updateSelectedRow(journeyList, flightSelectionIndexList, 0);
  const moved = focus(unmarked, day, position);
  yield* showFlights(moved, true);
  try {
    const journeyList = yield* fillStrips(moved, [day]);
    // Who has left the flights chooses in the form again
    if (!navigation.isFocused()) return;
    yield* put({
      type: actionTypes.MBK_SET_DEP_AND_RET_DATE_LIST,
      payload: { mbkDepartureDateList: [day], mbkReturnDateList },
    });
    yield* showFlights(journeyList);
  } catch (failure) {
    logFailure(failure);
    if (!navigation.isFocused()) return;
    const place = moved[0].journeys.findIndex(({ date }) => date === answered[0]);
    yield* showFlights(focus(moved, answered[0], place));
    yield* scrollToFocusedDay();
    throw failure;
  }
});

function* fillStrips(strips: JourneyList, departureDateList: string[]) {
  const { retrieveData, mbkTripType: tripType, mbkReturnDateList, cabinClass } = yield* slice('manageBooking');
  yield* useBookingCurrency(retrieveData);
  const { flightChangeDepPortList: depPortList, flightChangeArrPortList: arrPortList } = yield* slice('port');
  const { key, conversationToken, memberToken, currency, language } = yield* callContext('manageBooking');
  const trip = { tripType, cabinClass, departureDateList, returnDateList: mbkReturnDateList };
  const body = generateManageBookingAvailRequest(trip, { depPortList, arrPortList }, currency);
  const ask = apiService.getManageBookingAvailability;
  const { data } = yield* call(ask, key, body, conversationToken, memberToken, currency, language);
  return updateJourneyListWithResponse(strips, data, true);
}

/** None of them is chosen yet. */
function* showFlights(journeyList: JourneyList, areSearched = false) {
  yield* put({
    type: actionTypes.MBK_SET_UPDATE_DATA,
    payload: { scrollerLoading: [areSearched, false], journeyList },
  });
  yield* put({ type: actionTypes.MBK_SET_FLIGHT_SELECTION_INDEX, payload: [-1, -1] });
  yield* put({ type: actionTypes.MBK_UPDATE_FARE_INDEX_LIST, payload: [-1] });
}

/** Marks the flight, at the fare whose price it shows. */
export function* selectFlight({ payload }: AppAction<'MBK_FLIGHT_SELECTED'>) {
  const { index, fareTypeIndex, navigation } = payload;
  const { scrollerLoading, journeyList, ...choice } = yield* slice('manageBooking');
  // The flight has just gone: another day was pressed, or the price of a change was opening
  if (scrollerLoading[0] || !navigation.isFocused()) return;
  const unmarked = updateSelectedRow(journeyList, choice.flightSelectionIndexList, 0);
  yield* put({
    type: actionTypes.MBK_SET_JOURNEY_LIST,
    payload: changeShownFlight(unmarked, 0, index, (option) => ({ ...option, selected: true })),
  });
  yield* put({
    type: actionTypes.MBK_SET_FLIGHT_SELECTION_INDEX,
    payload: setEntry(choice.flightSelectionIndexList, 0, index),
  });
  yield* put({
    type: actionTypes.MBK_UPDATE_FARE_INDEX_LIST,
    payload: setEntry(choice.fareIndexList, 0, fareTypeIndex),
  });
  yield* put({ type: actionTypes.PAY_SHOW_PAYMENT_FOOTER, payload: true });
}
