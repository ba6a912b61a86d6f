/*
 * Runs the calendar of cheapest fares: opening it, turning its months and taking a day from it.
 * Opening and turning both end in showMonth, which asks for the fares and then stores them with
 * their dates and the month's name. The calendar has date lists of its own, so browsing leaves
 * those of the search untouched until a day is chosen. Choosing writes the search's dates and runs
 * an ordinary flight search.
 */
import { call } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { cityOrCode } from '../../texts/portNames';
import { scrollToFocusedDay } from '../../trip/dates/scrollToFocusedDay';
import type { DateLists } from '../../trip/dates/tripDates';
import { generateCheapestFlightsRequest } from '../../trip/flights/availabilityRequests';
import { setEntry } from '../../trip/flights/setEntry';
import { readDate, rewriteDate } from '../../ui/dateUtils';
import { searchFlights } from '../search/searchFlightsSaga';
import { dayOf, isWayBack, type Leg, withDay } from './legs';

/**
 * The form in which the date lists are kept. Year first, so the strings sort as the days do.
 */
const DAY = 'YYYY-MM-DD';

/** Nobody can ask for a way back before the way out: the leg that isn't shown moves along. */
function inOrder(leg: Leg, dates: DateLists): DateLists {
  const { departureDateList, returnDateList } = dates;
  // Comparing strings is enough in this format. A return on the day of departure is in order and
  // stays.
  if (leg.tripType !== 'ROUND_TRIP' || returnDateList[0] >= departureDateList[0]) return dates;
  return isWayBack(leg)
    ? { returnDateList, departureDateList: setEntry(departureDateList, 0, returnDateList[0]) }
    : { departureDateList, returnDateList: setEntry(returnDateList, 0, departureDateList[0]) };
}

/** Shows what the days of the shown leg's month cost. */
export const openCalendarView = underLoader(function* ({
  payload: { navigation },
}: AppAction<'BK_NAVIGATE_CALENDAR_VIEW'>) {
  // Who has gone back at once may see another booking by now
  if (!navigation.isFocused()) return;
  const { departureDateList, returnDateList, ...leg } = yield* slice('booking');
  // Starts from the search's dates and not from the calendar's, so an earlier visit leaves no
  // trace. It runs before navigating: if it fails, the calendar doesn't open.
  yield* showMonth({ departureDateList, returnDateList });

  const { ports } = yield* slice('initial');
  const { depPortList, arrPortList } = yield* slice('port');
  const [from, to] = [depPortList[0].port, arrPortList[0].port].map((code = '') => cityOrCode(ports, code));
  const params = isWayBack(leg) ? { depPort: to, arrPort: from } : { depPort: from, arrPort: to };
  navigation.navigate(screenRoutes.CALENDAR_VIEW_SCREEN, params);
});

export const changeCalendarMonth = underLoader(function* ({
  payload: { monthSelection },
}: AppAction<'BK_CALENDAR_VIEW_CHANGE_MONTH'>) {
  const { calendarDepartureDateList, calendarReturnDateList, ...leg } = yield* slice('booking');
  const shown = { departureDateList: calendarDepartureDateList, returnDateList: calendarReturnDateList };
  // A day that the new month lacks becomes its last: 2025-01-31 plus one month gives 2025-02-28,
  // and one more gives 2025-03-28, not the 31st.
  const day = readDate(dayOf(leg, shown), DAY).add(monthSelection, 'month').format(DAY);
  yield* showMonth(withDay(leg, shown, day));
});

/** Asks for the cheapest fares around these dates. Only an answer moves the calendar on. */
function* showMonth(dates: DateLists) {
  const booking = yield* slice('booking');
  const { selectedCurrency } = yield* slice('payment');
  const { x_key, defaultCurrency } = yield* slice('initial');
  // The moved dates go into the request alone. With a return on 12 March and the calendar at 28
  // March, both are asked for as the 28th, but the 12th is what gets stored, so turning back finds
  // it again.
  const asked = { ...booking, ...inOrder(booking, dates) };
  const body = generateCheapestFlightsRequest(asked, yield* slice('port'), selectedCurrency || defaultCurrency.code);
  if (!body) throw new Error('The calendar needs airports and dates');

  const { data } = yield* call(apiService.getCheapestFlights, x_key, body);
  // Everything is stored after the answer has come. A failed call ends the saga above this line
  // and leaves the month, its fares and its dates as they were.
  yield* put({ type: actionTypes.BK_SET_CHEAPEST_FLIGHT_LIST, payload: data });
  yield* put({ type: actionTypes.BK_SET_CALENDAR_DEP_RET_DATE_LIST, payload: dates });
  yield* put({
    type: actionTypes.BK_SET_CALENDAR_VIEW_CURRENT_MONTH,
    payload: rewriteDate(dayOf(booking, dates), DAY, 'MMM YYYY'),
  });
}

/** Searches the chosen day's flights, and shows them in the place of the calendar. */
export function* selectCalendarDay({ payload: { date, navigation } }: AppAction<'BK_CALENDAR_VIEW_SELECT_DATE'>) {
  const booking = yield* slice('booking');
  // The booking is handed over twice, once as the leg and once as the dates. Just the shown leg's
  // day is replaced.
  const payload = withDay(booking, booking, rewriteDate(date, 'DD.MM.YYYY', DAY));
  // The search is given no dates and takes them from the store, so they have to be there first.
  yield* put({ type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST, payload });
  yield* searchFlights({ payload: { type: 'calendar', navigation } });
  yield* scrollToFocusedDay();
}
