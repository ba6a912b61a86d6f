/*
 * Runs the date sagas through a test store: a test dispatches what the picker or a link would
 * send, then reads the lists back from the state at once. A recording navigation object catches
 * the params with which the picker is opened, and the tests feed those params into the next
 * dispatches, so opening, choosing and closing are checked as one chain. Every test builds its own
 * store with startForm, and the clock stands still at one morning.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setClock } from '../../platform/clock';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { readDay } from './calendarMonthUtils';
import { datePickerHandler, dateSetter, resetDateLists } from './datePickerActions';
import type { DatePickerParams, DateScreen } from './datePickerUtils';
import type { TripType } from './tripDates';

// Months count from 0, so 4 is May: it is 1 May 2025, nine o'clock local time, and the May days
// picked below all come later.
beforeEach(() => setClock(() => new Date(2025, 4, 1, 9).getTime()));
afterEach(() => setClock());

/**
 * padStart makes "2025-05-03" of 3. A day that can't be read fails the test here, which also
 * leaves a type without null for the callers.
 */
const may = (date: number) => readDay(`2025-05-${String(date).padStart(2, '0')}`) ?? expect.fail();

/** A navigation object that records */
function navigator() {
  // opened looks at the newest navigate call and takes data from its second argument, so it has a
  // value only after an OPEN was dispatched.
  const navigation = { navigate: vi.fn(), goBack: vi.fn() };
  return { navigation, opened: (): DatePickerParams => navigation.navigate.mock.lastCall?.[1].data };
}

/**
 * Fills the booking form by its own actions, not through the sagas under test. Lists left out
 * start empty, which means that no day is chosen yet.
 */
function startForm(tripType: TripType, departureDateList: string[] = [], returnDateList: string[] = []) {
  const store = testStore();
  store.dispatch({ type: actionTypes.BK_SET_TRIPTYPE, payload: tripType });
  store.dispatch({ type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST, payload: { departureDateList, returnDateList } });
  return {
    store,
    // A function, because the lists have to be read from the current state after every dispatch.
    dates: () => {
      const { booking } = store.getState();
      return [booking.departureDateList, booking.returnDateList];
    },
  };
}

test('two days of a round trip complete the form, and DONE leads back to it', () => {
  const { store, dates } = startForm('ROUND_TRIP');
  // Both ports are set beforehand, so that the missing return is all that keeps searchValidated
  // false further down.
  store.dispatch({ type: actionTypes.SET_DEP_PORT_LIST, payload: [{ port: 'AAA' }] });
  store.dispatch({ type: actionTypes.SET_ARR_PORT_LIST, payload: [{ port: 'BBB' }] });
  const { opened, navigation } = navigator();
  store.dispatch(datePickerHandler(navigation, 0, 'BOOKING', 'OPEN', 'ROUND_TRIP'));
  expect(navigation.navigate).toHaveBeenCalledWith('DatePickerScreen', expect.anything());
  const data = opened();
  expect(data).toMatchObject({ selectedComponentIndex: 0, disableRange: false, index: 0, screen: 'BOOKING' });

  // With no departure before it, 3 May doesn't count as a move: it fills entry 0 and the returns
  // stay an empty list.
  store.dispatch(dateSetter({ startDate: may(3) }, data.index, data.tripType, data.screen));
  expect(dates()).toEqual([['2025-05-03'], []]);
  expect(store.getState().booking.searchValidated).toBe(false);
  // The start is the same as the stored one, so the end is accepted along with it.
  store.dispatch(dateSetter({ startDate: may(3), endDate: may(7) }, data.index, data.tripType, data.screen));
  expect(dates()).toEqual([['2025-05-03'], ['2025-05-07']]);
  expect(store.getState().booking.searchValidated).toBe(true);

  // Closing needs no index, only the screen and the kind of trip that the picker was opened with.
  store.dispatch(datePickerHandler(navigation, undefined, data.screen, 'CLOSE', data.tripType));
  expect(navigation.goBack).toHaveBeenCalledOnce();
  expect(store.getState().booking).toMatchObject({ tripType: 'ROUND_TRIP', isPassengerSelectionVisible: true });
});

// The columns are the picked start, the picked end and both lists afterwards. A moved departure
// leaves '' in the return's entry, not an empty list. The last row shows that this holds even if
// an end comes along: from 10 to 12 May, the 20th is dropped, since the picker's choice has no
// type.
test.each<[string, number, number | null, string[][]]>([
  ['the departure again', 10, null, [['2025-05-10'], ['2025-05-15']]],
  ['another return', 10, 20, [['2025-05-10'], ['2025-05-20']]],
  ['the departure as return', 10, 10, [['2025-05-10'], ['2025-05-10']]],
  ['another departure', 12, null, [['2025-05-12'], ['']]],
  ['an earlier departure', 8, null, [['2025-05-08'], ['']]],
  ['both anew', 12, 20, [['2025-05-12'], ['']]],
])('a round trip from 10 to 15 May takes %s', (_, start, end, expected) => {
  const { store, dates } = startForm('ROUND_TRIP', ['2025-05-10'], ['2025-05-15']);
  store.dispatch(dateSetter({ startDate: may(start), endDate: end ? may(end) : null }, 0, 'ROUND_TRIP', 'BOOKING'));
  expect(dates()).toEqual(expected);
});

test('a link brings its trip with it, and what it says badly changes no date', () => {
  const { store, dates } = startForm('ROUND_TRIP', ['2025-05-10'], ['2025-05-15']);
  // The type 'external' has the days read as day, month, year: "12-06-2025" is stored as
  // "2025-06-12".
  const follow = (flightType: TripType, startDate: string, endDate?: string) =>
    store.dispatch({
      type: actionTypes.SET_DATE,
      payload: { date: { startDate, endDate }, index: 0, flightType, type: 'external', screen: 'BOOKING' },
    });
  // The departure moves from 10 May to 12 June, yet the return is kept, unlike in the last row of
  // the table above.
  follow('ROUND_TRIP', '12-06-2025', '19-06-2025');
  expect(dates()).toEqual([['2025-06-12'], ['2025-06-19']]);
  // No start can be read from this, so both lists are written back as they were.
  follow('ROUND_TRIP', 'xx-yy');
  expect(dates()).toEqual([['2025-06-12'], ['2025-06-19']]);
  // One way empties the list of returns, and the form's kind of trip changes with it.
  follow('ONE_WAY', '14-06-2025');
  expect(dates()).toEqual([['2025-06-14'], []]);
  expect(store.getState().booking.tripType).toBe('ONE_WAY');
});

test('each form has dates of its own', () => {
  const { store, dates } = startForm('ROUND_TRIP', ['2025-05-10'], ['2025-05-15']);
  const { opened, navigation } = navigator();
  // Goes through a whole visit to the picker: open, choose 20 May as both ends, close. Returns the
  // params, so that disableRange can be checked.
  const pick = (screen: DateScreen, tripType: TripType) => {
    store.dispatch(datePickerHandler(navigation, 0, screen, 'OPEN', tripType));
    const data = opened();
    // Where only one day can be picked, the choice is sent as one way, while CLOSE still gets the
    // trip's own kind.
    const flightType = data.disableRange ? 'ONE_WAY' : data.tripType;
    store.dispatch(dateSetter({ startDate: may(20), endDate: may(20) }, data.index, flightType, data.screen));
    store.dispatch(datePickerHandler(navigation, undefined, data.screen, 'CLOSE', data.tripType));
    return data;
  };

  expect(pick('TIMETABLE', 'ROUND_TRIP').disableRange).toBe(false);
  expect(store.getState().timetable).toMatchObject({
    ttTripType: 'ROUND_TRIP',
    timetableDepartureDateList: ['2025-05-20'],
    timetableReturnDateList: ['2025-05-20'],
  });
  // A changed flight has one day, also when it's part of a round trip
  store.dispatch({ type: actionTypes.MBK_SET_TRIP_TYPE, payload: 'ROUND_TRIP' });
  // The choice went out as ONE_WAY, but for REISSUE it isn't written to the form, so mbkTripType
  // is still ROUND_TRIP below.
  expect(pick('REISSUE', 'ROUND_TRIP').disableRange).toBe(true);
  expect(store.getState().manageBooking).toMatchObject({
    mbkTripType: 'ROUND_TRIP',
    mbkDepartureDateList: ['2025-05-20'],
  });
  // This screen has no dates, so its params carry '' as screen and the choice reaches no form, the
  // booking's included.
  pick('FLIGHT_STATUS', 'ONE_WAY');
  expect(dates()).toEqual([['2025-05-10'], ['2025-05-15']]);

  // Only the timetable's lists are emptied, the flight change keeps its 20 May.
  store.dispatch(resetDateLists('TIMETABLE'));
  expect(store.getState().timetable.timetableDepartureDateList).toEqual([]);
  expect(store.getState().manageBooking.mbkDepartureDateList).toEqual(['2025-05-20']);
});
