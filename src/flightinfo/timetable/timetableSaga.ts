import { all, call } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import { logFailure } from '../../platform/logFailure';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import { put } from '../../store/put';
import { reportedAs } from '../../store/reportedAs';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { newest } from '../../store/watch';
import { whileLoading } from '../../store/whileLoading';
import {
  decideReturnDate,
  generateDateArrayForScrollable,
  RANGE,
  updateJourneyList,
} from '../../trip/dates/dateStrips';
import { scrollToFocusedDay } from '../../trip/dates/scrollToFocusedDay';
import type { JourneyList } from '../../trip/flights/journeyList';
import { displayDateForSearchScreen, today } from '../../ui/dateUtils';
import { flightsIn, updateJourneyListWithTTResponse } from './timetableAnswer';
import type { TimetableState } from './timetableSlice';

type Search = AppAction<'TT_FLIGHT_SEARCH'>['payload'];

const searchTimetable = reportedAs(
  'Timetable/Flight search',
  function* ({ payload: { type, date, navigation } }: AppAction<'TT_FLIGHT_SEARCH'>) {
    try {
      if (type === 'create') yield* searchAnew(navigation);
      else if (date) yield* searchDay(date);
    } catch (failure) {
      logFailure(failure);
      yield* returnToAnsweredStrips();
      // Who has left the flights meanwhile doesn't miss them
      if (navigation.isFocused()) throw failure;
    }
  },
);

/** From the search form to the flights of its days */
function* searchAnew(navigation: Search['navigation']) {
  yield* searchAround();
  if (navigation.isFocused()) navigation.navigate(screenRoutes.TIMETABLE_RESULT_SCREEN);
}

const searchAround = underLoader(function* () {
  yield* put({ type: actionTypes.TT_SET_SCREEN_INDEX, payload: 0 });
  const { ttTripType, ...form } = yield* slice('timetable');
  const departure = notBeforeToday(form.timetableDepartureDateList[0]);
  const back = form.timetableReturnDateList.map((day) => decideReturnDate(departure, day).decidedReturnDate);
  const strips = generateDateArrayForScrollable(RANGE, [departure], back, ttTripType);
  yield* fillStrips(strips, [true, strips.length > 1]);
});

/** Another day of the shown strip. A new way out keeps the day of the way back, unless that would come before it. */
function* searchDay(pressed: string) {
  const { ttTripType, ttScreenIndex: way, ttJourneyList: shown, answeredJourneyList } = yield* slice('timetable');
  const day = notBeforeToday(pressed);
  const place = shown[way].journeys.findIndex(({ date }) => date === day);
  if (place === -1) {
    // The flights have stayed open until all their days had passed
    yield* searchAround();
    return yield* scrollToFocusedDay();
  }
  const back = shown.slice(1).map((strip) => decideReturnDate(day, focusedDay(strip)).decidedReturnDate);
  const strips = updateJourneyList([day], back, ttTripType, shown, way, place, RANGE);
  yield* put({ type: actionTypes.TT_SET_JOURNEY_LIST, payload: strips });
  if (day !== pressed) yield* scrollToFocusedDay();
  // The search that this one has ended may still owe the flights out
  const isOutDue = way === 0 || focusedDay(shown[0]) !== focusedDay(answeredJourneyList[0]);
  yield* fillStrips(strips, [isOutDue, strips.length > 1]);
}

/** A day may have passed since it was chosen. */
const notBeforeToday = (day: string): string => {
  const earliest = today('YYYY-MM-DD');
  return day < earliest ? earliest : day;
};

const focusedDay = ({ journeys, currentIndex }: JourneyList[number]): string => journeys[currentIndex].date;

type Ways = TimetableState['ttScrollerLoading'];

/** Asks for the flights of the strips' focused days, each way by itself, and shows them together. */
function* fillStrips(strips: JourneyList, isAsked: Ways) {
  const mark = (isLoading: boolean): AppAction => ({
    type: actionTypes.TT_SHOW_HIDE_SCROLLER_LOADING,
    payload: isLoading ? isAsked : [false, false],
  });
  yield* whileLoading(mark, fetchStrips)(strips, isAsked);
}

function* fetchStrips(strips: JourneyList, isAsked: Ways) {
  const answers = yield* all(strips.map((strip, way) => call(fetchFlights, isAsked[way] && focusedDay(strip), way)));
  const payload = updateJourneyListWithTTResponse(strips, answers);
  yield* put({ type: actionTypes.TT_SET_JOURNEY_LIST, payload });
  yield* put({ type: actionTypes.TT_SET_ANSWERED_JOURNEY_LIST, payload });
}

function* fetchFlights(day: string | false, way: number) {
  if (!day) return undefined;
  const { key, currency, language } = yield* callContext();
  const { timetableDepPortList, timetableArrPortList } = yield* slice('port');
  const [out, back] = [timetableDepPortList, timetableArrPortList].map(([{ port = '' }]) => port);
  const [depPort, arrPort] = way === 0 ? [out, back] : [back, out];
  const body = { date: displayDateForSearchScreen(day), depPort, arrPort };
  const flights = flightsIn(yield* call(apiService.ttFlightSchedule, key, body, currency, language));
  // The answer may tell the other way, too
  return flights.filter((flight) => flight.depPort !== arrPort && flight.arrPort !== depPort);
}

function* returnToAnsweredStrips() {
  const { answeredJourneyList } = yield* slice('timetable');
  yield* put({ type: actionTypes.TT_SET_JOURNEY_LIST, payload: answeredJourneyList });
  yield* scrollToFocusedDay();
}

export function* timetableWatcher() {
  yield* newest(actionTypes.TT_FLIGHT_SEARCH, searchTimetable);
}
