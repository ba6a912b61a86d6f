/*
 * Checks the way from a failure to what people read about it: one message for the traveller, and a
 * log line for developers. The first tests dispatch ERROR_HANDLE on the full store under fake
 * timers and watch the `initial` slice. The last two switch to real timers and let apiService call
 * a sandbox airline, whose next answer is set before the action that triggers the call. Text
 * expectations rest on the English table that is loaded before each test.
 */
import { call } from 'typed-redux-saga';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../sandbox/startSandbox.ts';
import { showHideMainInfoModal } from '../app/initialActions';
import { apiService } from '../gateway/apiService';
import { GatewayError, type GatewayRefusal } from '../gateway/GatewayError';
import { settings } from '../platform/settings';
import { enTranslations } from '../texts/enTranslations';
import { setI18nConfig } from '../texts/localization';
import { actionTypes } from './actionTypes';
import type { AppAction } from './appAction';
import { contained } from './contained';
import { createAppStore } from './createAppStore';
import { testStore } from './testStore';
import { underLoader } from './underLoader';
import { newest } from './watch';

const general = 'Something went wrong! Please try again.';

beforeEach(() => {
  vi.useFakeTimers();
  // The added entry has one placeholder twice. The row that fills it needs a known message, as an
  // unknown one gives the general text.
  setI18nConfig('en', JSON.stringify({ ...enTranslations, 'Limit {0} of {0}': 'Limit {0} of {0}' }));
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** Every message that the traveller sees after a report */
async function messagesAfter(...reports: unknown[]) {
  const store = createAppStore();
  const texts: string[] = [];
  store.subscribe(() => {
    const { mainInfoModalVisibility, mainInfoModalText } = store.getState().initial;
    // Subscribers run after every dispatch, so a message that stays open is seen repeatedly.
    // Comparing with the last text records it once.
    if (mainInfoModalVisibility && texts.at(-1) !== mainInfoModalText) texts.push(mainInfoModalText);
  });
  for (const payload of reports) {
    store.dispatch({ type: actionTypes.ERROR_HANDLE, payload });
    // Reports follow each other after 300 ms, soon enough for a later one to replace an earlier
    // one that is still waiting.
    await vi.advanceTimersByTimeAsync(300);
  }
  // Gives the last report time to appear, and any surplus message time to show up and fail the
  // test.
  await vi.advanceTimersByTimeAsync(1000);
  return texts;
}

const refusal = (status: number, data?: GatewayRefusal) => new GatewayError(`${status}`, { status, headers: {}, data });

/** The reservation system refuses with a message of its own. */
const explained = (message: string, args?: string[], status = 400, error = 'ERR003') =>
  refusal(status, { error, source: 'ERRRES', detail: { message, args } });

// The rows fix when a refusal's own message is used. Status 502 explains itself, 500 does not; an
// empty list of values is fine, a missing one is not. `$&` has to arrive literally, though
// String.replace would expand it in a replacement string. `constructor` is a name that plain
// objects inherit, so a careless lookup would find it. In a message split by ` : `, the first part
// is the key and the second the fallback: `E42 : Ask the crew : Really` gives `Ask the crew`.
test.each<[string, unknown, string]>([
  ['no network', new GatewayError('Network Error'), 'Please check your internet connection.'],
  [
    'a document upload without end',
    new GatewayError('Request Timeout'),
    enTranslations.timeout_error_slow_internet_connection,
  ],
  ['a wrong PIN', refusal(401, { error: 'ERR008' }), 'Please check your credentials.'],
  ['a service that is down', explained('Canceled PNR', [], 500), general],
  ['a failure of our own', new TypeError('x is undefined'), general],
  ['no record at all', null, general],
  ['a labelled wrapper', { error: refusal(400, { error: 'ERR005' }), errorFlow: 'Notifications/Get Token' }, general],
  ['an answer without a body', refusal(400), general],
  ['a code that explains nothing', explained('Canceled PNR', [], 406, 'ERR001'), general],
  ['each explained status', explained('Canceled PNR', [], 409, 'ERR016'), 'This booking has been cancelled'],
  ['a bad gateway', explained('Canceled PNR', [], 502), 'This booking has been cancelled'],
  [
    'another source than the reservation system',
    refusal(400, { error: 'ERR003', source: 'GATEWAY', detail: { message: 'Canceled PNR', args: [] } }),
    general,
  ],
  [
    'a message with values',
    explained('There is no flight between {0} - {1}.', ['$&', 'CDG']),
    'There is no flight between $& - CDG',
  ],
  ['a placeholder twice, one value', explained('Limit {0} of {0}', ['9']), 'Limit 9 of {0}'],
  ['no list of values', explained('Canceled PNR'), general],
  ['an unknown message', explained('constructor', []), general],
  ['a key and a way out', explained('Canceled PNR : Cancelled : Really', []), 'This booking has been cancelled'],
  ['an unknown key and a way out', explained('E42 : Ask the crew : Really', []), 'Ask the crew'],
])('%s becomes one message', async (_, report, text) => {
  expect(await messagesAfter(report)).toEqual([text]);
});

test('of two failures in a row only the last is told', async () => {
  expect(await messagesAfter(new GatewayError('Network Error'), refusal(401, { error: 'ERR008' }))).toEqual([
    'Please check your credentials.',
  ]);
});

test('a message waits until the loader has closed', async () => {
  const store = createAppStore();
  // Taken before the loader opens, so the comparison below also proves that the loader has closed
  // again while no message is shown yet.
  const { initial } = store.getState();
  store.dispatch({ type: actionTypes.INITIAL_SHOW_HIDE_LOADING, payload: true });
  store.dispatch({ type: actionTypes.ERROR_HANDLE, payload: new GatewayError('Network Error') });
  await vi.advanceTimersByTimeAsync(100);
  expect(store.getState().initial).toEqual(initial);
  // This signal releases the message within the same dispatch, so no timer has to advance before
  // the check.
  store.dispatch({ type: actionTypes.SET_LOADING_DONE_STATUS, payload: true });
  expect(store.getState().initial.mainInfoModalText).toBe('Please check your internet connection.');
});

test('what the airline refuses reaches the traveller', async () => {
  // The sandbox is reached by real requests, which do not wait for a fake clock.
  vi.useRealTimers();
  const airline = await startSandbox();
  const store = testStore(function* () {
    const read = () => call(apiService.getBooking, settings.keys.gatewayIos, 'ended', '', 'tnd', 'en');
    yield* newest(actionTypes.SUM_PASSENGER_OPERATIONS, underLoader(read));
  });
  const message = async () => {
    // Hides the previous message first; otherwise the wait below would end at once on the old one.
    store.dispatch(showHideMainInfoModal('', false, ''));
    store.dispatch({ type: actionTypes.SUM_PASSENGER_OPERATIONS });
    await vi.waitFor(() => expect(store.getState().initial.mainInfoModalVisibility).toBe(true));
    expect(store.getState().initial.loading).toBe(false);
    return store.getState().initial.mainInfoModalText;
  };

  // No answer was set for this call: the sandbox itself refuses the conversation `ended`.
  expect(await message()).toBe('Your session ended.');
  const detail = { message: 'There is no flight between {0} - {1}.', args: ['TUN', 'CDG'] };
  const body = { error: 'ERR003', source: 'ERRRES', detail };
  airline.next({ call: 'getBooking', status: 400, body });
  expect(await message()).toBe('There is no flight between TUN - CDG');
  // Same body, other source: only the reservation system's wording may reach the traveller.
  airline.next({ call: 'getBooking', status: 400, body: { ...body, source: 'GATEWAY' } });
  expect(await message()).toBe(general);
  airline.next({ call: 'getBooking', cut: 'before' });
  expect(await message()).toBe('Please check your internet connection.');
  await airline.stop();
});

test('developers read what a workflow failed with, but nothing that only the traveller may know', async () => {
  vi.useRealTimers();
  const airline = await startSandbox();
  // Silences the console and records the calls, which linesAfter reads.
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const read = () => call(apiService.getBooking, settings.keys.gatewayIos, 'c1', 'member-token', 'tnd', 'en');
  const store = testStore(function* () {
    // The two listeners cover both ways to the log: here the failure leaves the step and is logged
    // under the action's type, while `contained` catches it and logs it as `Caught`.
    yield* newest(actionTypes.SUM_PASSENGER_OPERATIONS, read);
    yield* newest(actionTypes.PAY_SWITCH_CURRENCY, contained(read));
  });
  const linesAfter = async (action: AppAction) => {
    const detail = { message: '{0} is not found', args: ['MAALOUF'] };
    airline.next({ call: 'getBooking', status: 404, body: { error: 'ERR013', source: 'ERRRES', detail } });
    store.dispatch(action);
    await store.settled();
    // Emptying the record with splice means that each run returns its own lines only.
    return warn.mock.calls.splice(0).map(([text]) => `${text}`);
  };

  // The placeholder stays unfilled in the log, since its value may be personal.
  const what = `GatewayError: Status 404, GET ${airline.url}/pax-gateway/booking/retrieve, ERR013, {0} is not found\n`;
  for (const [action, during] of [
    [{ type: actionTypes.SUM_PASSENGER_OPERATIONS }, 'SUM_PASSENGER_OPERATIONS'],
    [{ type: actionTypes.PAY_SWITCH_CURRENCY, payload: 'EUR' }, 'Caught'],
  ] as const) {
    const lines = await linesAfter(action);
    // A list of exactly one line also proves that a failure is not logged twice.
    expect(lines).toEqual([expect.stringContaining(`${during}: ${what}`)]);
    // The stack has to lead back to the HTTP client, not just to the place that logged it.
    expect(lines[0]).toMatch(/\n +at .*httpClient/);
    // Neither the member token sent with the call nor the value from `args` may appear, in the
    // stack either.
    expect(lines[0]).not.toMatch(/member-token|MAALOUF/);
  }

  // Outside development the same failure must leave no line at all.
  vi.stubGlobal('__DEV__', false);
  expect(await linesAfter({ type: actionTypes.SUM_PASSENGER_OPERATIONS })).toEqual([]);
  // The restoreAllMocks in afterEach does not put stubbed globals back, so it is done here.
  vi.unstubAllGlobals();
  await airline.stop();
});
