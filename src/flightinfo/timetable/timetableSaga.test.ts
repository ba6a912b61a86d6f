import { expect, test, vi } from 'vitest';
import { testNavigation } from '../../app/testNavigation';
import { actionTypes } from '../../store/actionTypes';
import { testAirline } from '../../store/testAirline';
import { testStore } from '../../store/testStore';
import type { TripType } from '../../trip/dates/tripDates';
import { ttFlightSearch, ttSetScreenIndex, ttSetTripType } from './timetableActions';

const airline = await testAirline({ world: 'plain', now: '2024-03-01T09:00' });

const requests = () => airline.log('ttFlightSchedule').map(({ body }) => Object.values(Object(body)).join(' '));
const fail = (plan: { status?: number; body?: unknown; cut?: 'before'; match?: string }) =>
  airline.next({ call: 'ttFlightSchedule', ...plan });

/** The form with a way out on 20 March and back on the 25th */
function fillForm(tripType: TripType = 'ROUND_TRIP', departure = '2024-03-20') {
  const store = testStore();
  store.dispatch({ type: actionTypes.SET_TIMETABLE_DEP_PORT_LIST, payload: [{ port: 'AAA' }] });
  store.dispatch({ type: actionTypes.SET_TIMETABLE_ARR_PORT_LIST, payload: [{ port: 'BBB' }] });
  const payload = { timetableDepartureDateList: [departure], timetableReturnDateList: ['2024-03-25'] };
  store.dispatch({ type: actionTypes.TT_SET_DATES, payload });
  store.dispatch(ttSetTripType(tripType));

  const isFocused = vi.fn(() => true);
  const navigation = testNavigation({ isFocused });
  const timetable = () => store.getState().timetable;
  const press = (way: number, day: string) => {
    store.dispatch(ttSetScreenIndex(way));
    const place = timetable().ttJourneyList[way].journeys.findIndex(({ date }) => date === day);
    store.dispatch(ttFlightSearch('update', day, place, navigation));
  };
  return {
    store,
    isFocused,
    navigation,
    press,
    loading: () => timetable().ttScrollerLoading,
    async search() {
      store.dispatch(ttFlightSearch('create', null, null, navigation));
      await store.settled();
    },
    async pressed(way: number, day: string) {
      press(way, day);
      await store.settled();
    },
    /** Each strip's first and focused day, with the flights there */
    shown() {
      expect(timetable().ttScrollerLoading).toEqual([false, false]);
      return timetable().ttJourneyList.map(({ journeys, currentIndex }) => {
        expect(journeys.flatMap(({ focused }, place) => (focused ? place : []))).toEqual([currentIndex]);
        const { date, flights } = journeys[currentIndex];
        return [journeys[0].date, date, ...(flights ?? []).map((flight) => flight.flightNumber)].join(' ');
      });
    },
    messages() {
      const { mainInfoModalVisibility, loading } = store.getState().initial;
      expect(loading).toBe(false);
      return mainInfoModalVisibility;
    },
  };
}

test('a round trip asks for each way by itself, a single trip for one', async () => {
  const { search, shown, navigation, store } = fillForm();
  await search();
  expect(requests().sort()).toEqual(['20.03.2024 AAA BBB', '25.03.2024 BBB AAA']);
  expect(shown()).toEqual(['2024-03-14 2024-03-20 QV101', '2024-03-20 2024-03-25 QV102']);
  expect(navigation.navigate.mock.calls).toEqual([['TimetableResultScreen']]);

  store.dispatch(ttSetTripType('ONE_WAY'));
  await search();
  expect(requests()).toHaveLength(3);
  expect(shown()).toEqual(['2024-03-14 2024-03-20 QV101']);
});

test('days that have passed since they were chosen count as today', async () => {
  const { search, pressed, shown, messages } = fillForm();
  airline.clock({ now: '2024-03-28T09:00' });
  await search();
  expect(shown()).toEqual(['2024-03-28 2024-03-28 QV101', '2024-03-28 2024-03-28 QV102']);
  airline.clock({ now: '2024-03-30T00:10' });
  await pressed(0, '2024-03-29');
  expect(shown()).toEqual(['2024-03-28 2024-03-30 QV101', '2024-03-30 2024-03-30 QV102']);
  expect(requests().sort().slice(-2)).toEqual(['30.03.2024 AAA BBB', '30.03.2024 BBB AAA']);

  // Beyond all the days that are shown
  airline.clock({ now: '2024-05-02T09:00' });
  await pressed(1, '2024-04-02');
  expect(shown()).toEqual(['2024-05-02 2024-05-02 QV101', '2024-05-02 2024-05-02 QV102']);
  expect(messages()).toBe(false);
});

test('a day pressed on one tab doesn’t end the search of the other, and a failure leads back to both', async () => {
  const { store, search, press, pressed, loading, shown, messages } = fillForm();
  await search();
  airline.next({ call: 'ttFlightSchedule', times: 2, delay: -1 });
  press(0, '2024-03-22');
  await vi.waitFor(() => expect(requests()).toHaveLength(4));
  expect(loading()).toEqual([true, true]);
  await pressed(1, '2024-03-27');
  const found = ['2024-03-14 2024-03-22 QV101', '2024-03-22 2024-03-27 QV102'];
  expect(shown()).toEqual(found);

  fail({ status: 500 });
  await pressed(0, '2024-03-24');
  expect(messages()).toBe(true);
  expect(shown()).toEqual(found);

  press(1, '2024-03-28');
  expect(loading()).toEqual([false, true]);
  await store.settled();
  expect(shown()).toEqual([found[0], '2024-03-22 2024-03-28 QV102']);
});

test.each([{ status: 401 }, { cut: 'before' as const }, { body: '<html></html>' }, { body: '' }])(
  'a search that ends with %j stays in the form, and can be made again',
  async (plan) => {
    const { search, shown, messages, navigation } = fillForm();
    fail({ match: 'BBB","arrPort', ...plan });
    await search();
    expect(messages()).toBe(true);
    expect(navigation.navigate).not.toHaveBeenCalled();
    expect(shown()).toEqual([]);
    await search();
    expect(navigation.navigate).toHaveBeenCalledOnce();
    expect(shown()).toHaveLength(2);
  },
);

test('who has left the flights hears nothing of a failure', async () => {
  const { search, pressed, isFocused, messages } = fillForm();
  await search();
  isFocused.mockReturnValue(false);
  fail({ status: 500 });
  await pressed(0, '2024-03-22');
  expect(messages()).toBe(false);
});

test.each(['20.03.2024 07:10', '2024/03/20 07:10', '2024-03-20T07:10:00', '20-03-2024 07:10'])(
  'of both ways in one answer, each tab lists its own, whose times are written as %s',
  async (time) => {
    const { search, shown } = fillForm();
    const times = { depDateTime: time, arrDateTime: time.replace('07', '09') };
    const out = { ...times, flightNumber: 'QV7', depPort: 'AAA', arrPort: 'BBB' };
    const back = { ...times, flightNumber: 'QV8', depPort: 'BBB', arrPort: 'AAA' };
    fail({ body: [back, out, { ...times, flightNumber: 'QV9' }], match: 'AAA","arrPort' });
    await search();
    expect(shown()).toEqual(['2024-03-14 2024-03-20 QV7 QV9', '2024-03-20 2024-03-25 QV102']);
  },
);

test('an odd flight drops out alone, and each of the others is on the day on which it leaves', async () => {
  const { search, pressed, shown, messages, store } = fillForm('ONE_WAY');
  const flight = (flightNumber: string, depDateTime: string | null) => {
    return { flightNumber, depDateTime, arrDateTime: '22.03.2024 01:30' };
  };
  fail({ body: [null, flight('QV5', null), flight('QV7', '20.03.2024 07:10'), flight('QV9', '21.03.2024 00:10')] });
  await search();
  expect(shown()).toEqual(['2024-03-14 2024-03-20 QV7']);
  const days = () => store.getState().timetable.ttJourneyList[0].journeys;
  const flightsOn = (day: string) => days().find(({ date }) => date === day)?.flights;
  expect(flightsOn('2024-03-21')).toMatchObject([{ flightNumber: 'QV9' }]);

  // A day without flights has no list, and the others keep theirs
  fail({ body: [] });
  await pressed(0, '2024-03-20');
  expect(days()[6]).toEqual({ date: '2024-03-20', focused: true });
  expect(flightsOn('2024-03-21')).toHaveLength(1);

  // Where all are odd, nobody can say that there are none
  fail({ body: [flight('QV5', null)] });
  await pressed(0, '2024-03-21');
  expect(messages()).toBe(true);
  expect(shown()).toEqual(['2024-03-14 2024-03-20']);
});
