import { delay } from 'typed-redux-saga';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setModalVisibility } from '../app/setModalVisibility';
import { actionTypes } from './actionTypes';
import { cloneObject } from './cloneObject';
import { createAppStore } from './createAppStore';
import { rootReducer } from './rootReducer';
import { testStore } from './testStore';
import { first, newest } from './watch';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test('starts with all slices, which only their own actions change', () => {
  const store = createAppStore();
  const before = store.getState();
  expect(Object.keys(before)).toEqual(
    (
      'loyalty initial seatmap booking checkin apis payment passenger ssr summary port ' +
      'manageBooking catering baggage vip normalize speq pet flightStatus pointsOfSale timetable firebase'
    ).split(' '),
  );
  for (const type of [actionTypes.BK_SET_DATE, actionTypes.CI_SET_PNR, 'GET_SEAT_MAP', 'constructor']) {
    expect(rootReducer(before, { type, payload: {} })).toBe(before);
  }
  store.dispatch({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: 'EUR' });
  expect(store.getState()).toEqual({ ...before, payment: { ...before.payment, selectedCurrency: 'EUR' } });
  expect(store.getState().initial).toBe(before.initial);
});

test('the newest action of a type wins, or the first, and a failure ends its own run alone', async () => {
  const done: string[] = [];
  function* work({ payload }: { payload: string }) {
    try {
      yield* delay(10);
      if (payload === 'bad') throw new Error('bad');
      done.push(payload);
    } catch (failure) {
      done.push(`failed ${payload}`);
      throw failure;
    }
  }
  const store = testStore(function* () {
    yield* newest(actionTypes.PAY_SWITCH_CURRENCY, work);
    yield* newest(actionTypes.BK_SET_PNR_REFERENCE_ID, work);
    yield* first(actionTypes.INITIAL_SET_DEFAULT_LANGUAGE, work);
  });
  type Text = 'PAY_SWITCH_CURRENCY' | 'BK_SET_PNR_REFERENCE_ID' | 'INITIAL_SET_DEFAULT_LANGUAGE';
  const send = async (type: Text, ...payloads: string[]) => {
    for (const payload of payloads) store.dispatch({ type, payload });
    await vi.advanceTimersByTimeAsync(10);
    return done.splice(0);
  };

  store.dispatch({ type: actionTypes.BK_SET_PNR_REFERENCE_ID, payload: 'beside' });
  expect(await send(actionTypes.PAY_SWITCH_CURRENCY, 'bad', 'b', 'c')).toEqual(['beside', 'c']);
  expect(await send(actionTypes.INITIAL_SET_DEFAULT_LANGUAGE, 'a', 'b')).toEqual(['a']);
  expect(await send(actionTypes.INITIAL_SET_DEFAULT_LANGUAGE, 'c')).toEqual(['c']);

  expect(await send(actionTypes.PAY_SWITCH_CURRENCY, 'bad')).toEqual(['failed bad']);
  await vi.advanceTimersByTimeAsync(610);
  expect(store.getState().initial).toMatchObject({ mainInfoModalVisibility: true, mainInfoModalType: 'error' });
  expect(await send(actionTypes.PAY_SWITCH_CURRENCY, 'd')).toEqual(['d']);
  expect(await send(actionTypes.BK_SET_PNR_REFERENCE_ID, 'e')).toEqual(['e']);
});

test('hiding an overlay waits until it has closed, at the latest 600 ms', async () => {
  let ended = 0;
  const store = testStore(function* () {
    yield* newest(actionTypes.SUM_PASSENGER_OPERATIONS, function* () {
      yield* setModalVisibility(true, 'CHECKIN_PERFORM_POPUP');
      yield* delay(10);
      const { error } = yield* setModalVisibility(false, 'CHECKIN_PERFORM_POPUP');
      if (!error) ended += 1;
    });
  });
  const shown = () => store.getState().checkin.performCheckinModalVisibility;
  const report = () => store.dispatch({ type: actionTypes.SET_LOADING_DONE_STATUS, payload: true });

  // A report left over from another overlay doesn't count
  report();
  store.dispatch({ type: actionTypes.SUM_PASSENGER_OPERATIONS });
  await vi.advanceTimersByTimeAsync(5);
  expect(shown()).toBe(true);
  await vi.advanceTimersByTimeAsync(100);
  expect(shown()).toBe(false);
  store.dispatch({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: 'EUR' });
  expect(ended).toBe(0);
  report();
  expect(ended).toBe(1);

  store.dispatch({ type: actionTypes.SUM_PASSENGER_OPERATIONS });
  await vi.advanceTimersByTimeAsync(600);
  expect(ended).toBe(1);
  await vi.advanceTimersByTimeAsync(20);
  expect(ended).toBe(2);
});

test('a deep copy keeps the validators of a form', () => {
  const form = { surname: { value: '', validation: (text: string) => text.length > 1 }, tags: [{ id: 1 }] };
  const copy = cloneObject(form);
  copy.surname.value = 'AB';
  copy.tags[0].id = 2;
  expect(form).toMatchObject({ surname: { value: '' }, tags: [{ id: 1 }] });
  expect(copy.surname.validation).toBe(form.surname.validation);
});
