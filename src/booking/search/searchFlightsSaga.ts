import { StackActions } from '@react-navigation/native';
import { call, race, spawn, take } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { apiService } from '../../gateway/apiService';
import { logFailure } from '../../platform/logFailure';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import { contained } from '../../store/contained';
import { navigationRef } from '../../store/navigationRef';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { whileLoading } from '../../store/whileLoading';
import { translate } from '../../texts/localization';
import { pickableDays } from '../../trip/dates/calendarMonthUtils';
import {
  decideReturnDate,
  generateDateArrayForScrollable,
  RANGE,
  updateJourneyList,
} from '../../trip/dates/dateStrips';
import { scrollToFocusedDay } from '../../trip/dates/scrollToFocusedDay';
import type { DateLists } from '../../trip/dates/tripDates';
import { updateJourneyListWithResponse } from '../../trip/flights/availabilityAnswer';
import { generateAvailRequest } from '../../trip/flights/availabilityRequests';
import { findChoiceAgain } from '../../trip/flights/chosenFlight';
import type { JourneyList } from '../../trip/flights/journeyList';
import { setEntry } from '../../trip/flights/setEntry';
import type { FlightSearch } from '../bookingActions';
import type { BookingState } from '../bookingSlice';
import { citiesOf, dayOf, withDay } from '../choice/legs';
import { cancelBooking } from './cancelReservationSaga';

/** Also called directly, by the calendar and the campaigns. A failure ends them too. */
export function* searchFlights({ payload }: { payload: FlightSearch }) {
  const { type, navigation } = payload;
  if (type === 'update') yield* searchAgain(payload);
  else if (type === 'calendar') yield* searchFromCalendar(navigation);
  else yield* searchAnew(navigation);
}

/** From the search form, or from what stands in its place, to the first leg's flights */
function* searchAnew(navigation: FlightSearch['navigation']) {
  yield* put({
    type: actionTypes.BK_SET_SELECT_TYPE_AND_SCREEN_INDEX,
    payload: { selectionType: 'dep', screenIndex: 0 },
  });
  yield* put({ type: actionTypes.BK_SET_ANSWERED_SEARCH, payload: null });
  // Of an earlier booking, which has ended
  yield* put({ type: actionTypes.BK_SET_PNR_REFERENCE_ID, payload: '' });
  yield* openFlights(navigation);
}

/** They're drawn while the loader goes. */
const openFlights = underLoader(function* (navigation: FlightSearch['navigation']) {
  if (!(yield* searchAround(navigation))) return;
  const params = citiesOf(yield* slice('booking'), yield* slice('port'));
  navigation?.navigate(screenRoutes.BOOKING_SCREEN, { screen: screenRoutes.SELECT_FLIGHT_SCREEN, params });
});

/** The calendar has chosen the day. It closes over the flights. */
function* searchFromCalendar(navigation: FlightSearch['navigation']) {
  if (!(yield* underLoader(searchAround)())) return;
  navigation?.pop();
  yield* returnToLostFlight();
}

/**
 * Searches with strips that begin anew around the chosen dates, and tells whether there's an answer to show. There's
 * none for who has gone back before the loader came: what shows beneath the form may be another booking.
 */
function* searchAround(form?: FlightSearch['navigation']) {
  if (form && !form.isFocused()) return false;
  yield* resetAvailProps();
  const { tripType, ...dates } = yield* slice('booking');
  const { departureDateList, returnDateList } = yield* setDates(dates);
  const strips = generateDateArrayForScrollable(RANGE, departureDateList, returnDateList, tripType);
  return yield* fillStrips(strips);
}

/** Another day of the strip, or another currency, while the flights stay open. Who leaves them waits no longer. */
function* searchAgain(search: FlightSearch) {
  const { screenIndex: leg } = yield* slice('booking');
  // The next leg's flights were just opening over the press
  if (search.leg !== undefined && search.leg !== leg) return;
  const mark = (isLoading: boolean): AppAction => ({
    type: actionTypes.BK_SHOW_HIDE_SCROLLER_LOADING,
    payload: setEntry([false, false], leg, isLoading),
  });
  yield* whileLoading(mark, searchLeg)(leg, search);
}

function* searchLeg(leg: number, { date, currency }: FlightSearch) {
  yield* resetAvailProps();
  yield* put({ type: actionTypes.PAY_SHOW_PAYMENT_FOOTER, payload: false });
  if (currency) yield* put({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: currency });
  if (date) yield* focusDay(date);
  const asked = yield* slice('booking');
  const { isAnswered, isLeft } = yield* race({
    isAnswered: call(fillStrips, asked.journeyList),
    isLeft: take(actionTypes.BK_HANDLE_BACK_PRESS_FOR_SELECT_SCREEN),
  });
  if (isAnswered) yield* returnToLostFlight();
  // The flights of the leg before are shown as they were found. The form keeps the wish.
  if (isLeft && leg > 0 && isAwaited(asked, yield* slice('booking'))) yield* returnToAnsweredSearch();
}

/** Starts from what was answered last: a day that was pressed in between leaves no trace. */
function* focusDay(date: string) {
  const booking = yield* slice('booking');
  const { tripType, screenIndex: leg } = booking;
  const { journeyList, ...dates } = booking.answeredSearch ?? booking;
  const chosen = yield* setDates(withDay(booking, dates, date));
  const { departureDateList, returnDateList } = chosen;
  const searched = dayOf(booking, chosen);
  const day = journeyList[leg].journeys.findIndex((each) => each.date === searched);
  const payload = updateJourneyList(departureDateList, returnDateList, tripType, journeyList, leg, day, RANGE);
  yield* put({ type: actionTypes.BK_SET_JOURNEY_LIST, payload });
}

/** Nobody flies on a day that has passed since it was chosen, or back before the departure. */
function* setDates({ returnDateList, ...chosen }: DateLists) {
  const { tripType } = yield* slice('booking');
  const { minDate: today } = pickableDays();
  const hasPassed = (day: string) => day < today;
  const departureDateList = chosen.departureDateList.map((day) => (hasPassed(day) ? today : day));
  const back = decideReturnDate(departureDateList[0], returnDateList[0]).decidedReturnDate;
  const payload = {
    departureDateList,
    returnDateList: tripType === 'ROUND_TRIP' ? setEntry(returnDateList, 0, back) : returnDateList,
  };
  yield* put({ type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST, payload });
  return payload;
}

/**
 * Asks for the flights of the chosen dates and shows them. Who has left the booking meanwhile, or gone on to other
 * dates, doesn't wait for the answer any more: then nothing happens, and it says so.
 */
function* fillStrips(strips: JourneyList) {
  yield* settleCurrency();
  const { key, memberToken, language, currency } = yield* callContext();
  const asked = yield* slice('booking');
  try {
    const body = generateAvailRequest(asked, yield* slice('port'), currency);
    const answer = yield* call(apiService.getAvailability, key, body, memberToken, currency, language);
    if (!isAwaited(asked, yield* slice('booking'))) return false;
    // Prices in two currencies can't be compared
    const isSameMoney = asked.answeredSearch?.currency === currency;
    const journeyList = updateJourneyListWithResponse(isSameMoney ? strips : strips.map(withoutFlights), answer.data);
    yield* showAnswer(journeyList, currency, answer.conversationToken ?? 0);
    return true;
  } catch (failure) {
    logFailure(failure);
    if (!isAwaited(asked, yield* slice('booking'))) return false;
    yield* returnToAnsweredSearch();
    throw failure;
  }
}

function* settleCurrency() {
  const { selectedCurrency } = yield* slice('payment');
  const { defaultCurrency } = yield* slice('initial');
  if (!selectedCurrency) yield* put({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: defaultCurrency.code });
}

const isAwaited = (asked: DateLists, { departureDateList, returnDateList }: DateLists): boolean =>
  departureDateList === asked.departureDateList && returnDateList === asked.returnDateList;

const withoutFlights = ({ journeys, ...strip }: JourneyList[number]): JourneyList[number] => ({
  ...strip,
  journeys: journeys.map(({ date, focused }) => ({ date, focused })),
});

/** The flights come with the conversation in which they can be booked. What was chosen before is found among them. */
function* showAnswer(
  journeyList: JourneyList,
  currency: string,
  conversationToken: BookingState['x_conversation_token'],
) {
  const booking = yield* slice('booking');
  const { departureDateList, returnDateList, x_conversation_token: former, unsureConversation } = booking;
  // Nobody comes back to what may be booked in the former one: it would hold its seats for days
  if (former && former === unsureConversation) yield* spawn(contained(cancelBooking), former);
  yield* setChoice(findChoiceAgain(booking, journeyList));
  yield* put({
    type: actionTypes.BK_SET_UPDATE_DATA,
    payload: { scrollerLoading: [false, false], conversationToken, journeyList },
  });
  yield* put({
    type: actionTypes.BK_SET_ANSWERED_SEARCH,
    payload: { journeyList, departureDateList, returnDateList, currency },
  });
}

function* returnToAnsweredSearch() {
  const { answeredSearch } = yield* slice('booking');
  if (!answeredSearch) return;
  const { journeyList, currency, ...dates } = answeredSearch;
  yield* put({ type: actionTypes.BK_SET_JOURNEY_LIST, payload: journeyList });
  yield* put({ type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST, payload: dates });
  yield* put({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: currency });
  // Else the day that was pressed would stand above the flights of another one
  yield* scrollToFocusedDay();
}

/** A flight chosen on an earlier leg may be gone. Then that leg is chosen again, on its own screen. */
function* returnToLostFlight() {
  const { flightSelectionIndexList, screenIndex } = yield* slice('booking');
  const lost = flightSelectionIndexList.slice(0, screenIndex).indexOf(-1);
  if (lost === -1) return;
  if (navigationRef.isReady()) {
    // It may have opened over the flights meanwhile
    const isUnderCalendar = navigationRef.getCurrentRoute()?.name === screenRoutes.CALENDAR_VIEW_SCREEN;
    navigationRef.dispatch(StackActions.pop(screenIndex - lost + Number(isUnderCalendar)));
  }
  yield* tellLostFlight();
}

export const tellLostFlight = () => put(showHideMainInfoModal(translate('select_flight_gone'), true, 'error'));

/** Takes back what is chosen on the shown leg and after it. */
export function* resetAvailProps() {
  const { screenIndex, flightSelectionIndexList, fareIndexList, bundleIndexList } = yield* slice('booking');
  yield* setChoice({
    flightSelectionIndexList: flightSelectionIndexList.slice(0, screenIndex),
    fareIndexList: fareIndexList.slice(0, screenIndex),
    bundleIndexList: bundleIndexList.slice(0, screenIndex),
  });
  if (screenIndex > 0) return;
  yield* put({ type: actionTypes.PAY_SET_DISPLAY_TYPE, payload: 'detailed' });
  yield* put({ type: actionTypes.PASS_RESET_PASSENGER_PROPS });
}

function* setChoice(choice: Pick<BookingState, 'flightSelectionIndexList' | 'fareIndexList' | 'bundleIndexList'>) {
  yield* put({ type: actionTypes.BK_SET_FLIGHT_SELECTION_INDEX, payload: choice.flightSelectionIndexList });
  yield* put({ type: actionTypes.BK_UPDATE_FARE_INDEX_LIST, payload: choice.fareIndexList });
  yield* put({ type: actionTypes.BK_UPDATE_BUNDLE_INDEX_LIST, payload: choice.bundleIndexList });
}
