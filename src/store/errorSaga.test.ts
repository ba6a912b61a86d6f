import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { navigationRef } from '../app/navigationRef';
import { GatewayError, type GatewayRefusal } from '../gateway/GatewayError';
import { setI18nConfig } from '../texts/localization';
import { actionTypes } from './actionTypes';
import { createAppStore } from './createAppStore';

const general = 'Something went wrong! Please try again.';

beforeEach(() => {
  vi.useFakeTimers();
  setI18nConfig(
    'en',
    JSON.stringify({
      something_went_wrong: general,
      your_session_ended: 'Your session ended.',
      invalid_credentials: 'Wrong number or PIN',
      check_internet_connection: 'You are offline',
      timeout_error_slow_internet_connection: 'Too slow',
      'There is no flight between {0} - {1}': 'There is no flight between {0} - {1}',
      'Limit {0} of {0}': 'Limit {0} of {0}',
      'Seat is taken': 'This seat is taken',
    }),
  );
});
afterEach(() => {
  vi.useRealTimers();
});

/** Every message that the traveller sees after a report */
async function messagesAfter(...reports: unknown[]) {
  const store = createAppStore();
  const texts: string[] = [];
  store.subscribe(() => {
    const { mainInfoModalVisibility, mainInfoModalText } = store.getState().initial;
    if (mainInfoModalVisibility && texts.at(-1) !== mainInfoModalText) texts.push(mainInfoModalText);
  });
  for (const payload of reports) {
    store.dispatch({ type: actionTypes.ERROR_HANDLE, payload });
    await vi.advanceTimersByTimeAsync(300);
  }
  await vi.advanceTimersByTimeAsync(1000);
  return texts;
}

const refusal = (status: number, data?: GatewayRefusal) => new GatewayError(`${status}`, { status, headers: {}, data });

/** The reservation system refuses with a message of its own. */
const explained = (message: string, args?: string[], status = 400, error = 'ERR003') =>
  refusal(status, { error, source: 'ERRRES', detail: { message, args } });

test.each<[string, unknown, string]>([
  ['no network', new GatewayError('Network Error'), 'You are offline'],
  ['a document upload without end', new GatewayError('Request Timeout'), 'Too slow'],
  ['a wrong PIN', refusal(401, { error: 'ERR008' }), 'Wrong number or PIN'],
  ['a service that is down', explained('Seat is taken', [], 500), general],
  ['a failure of our own', new TypeError('x is undefined'), general],
  ['no record at all', null, general],
  ['a labelled wrapper', { error: refusal(400, { error: 'ERR005' }), errorFlow: 'Notifications/Get Token' }, general],
  ['an answer without a body', refusal(400), general],
  ['a code that explains nothing', explained('Seat is taken', [], 406, 'ERR001'), general],
  ['each explained status', explained('Seat is taken', [], 409, 'ERR016'), 'This seat is taken'],
  ['a bad gateway', explained('Seat is taken', [], 502), 'This seat is taken'],
  [
    'another source than the reservation system',
    refusal(400, { error: 'ERR003', source: 'GATEWAY', detail: { message: 'Seat is taken', args: [] } }),
    general,
  ],
  [
    'a message with values',
    explained('There is no flight between {0} - {1}.', ['$&', 'CDG']),
    'There is no flight between $& - CDG',
  ],
  ['a placeholder twice, one value', explained('Limit {0} of {0}', ['9']), 'Limit 9 of {0}'],
  ['no list of values', explained('Seat is taken'), general],
  ['an unknown message', explained('constructor', []), general],
  ['a key and a way out', explained('Seat is taken : Taken : Really', []), 'This seat is taken'],
  ['an unknown key and a way out', explained('E42 : Ask the crew : Really', []), 'Ask the crew'],
])('%s becomes one message', async (_, report, text) => {
  expect(await messagesAfter(report)).toEqual([text]);
});

test('an ended session leads back to the main drawer', async () => {
  const ready = vi.spyOn(navigationRef, 'isReady').mockReturnValue(false);
  const reset = vi.spyOn(navigationRef, 'resetRoot').mockReturnValue();
  const ended = refusal(400, { error: 'ERR005' });

  expect(await messagesAfter(ended)).toEqual(['Your session ended.']);
  expect(reset).not.toHaveBeenCalled();
  ready.mockReturnValue(true);
  expect(await messagesAfter(ended)).toEqual(['Your session ended.']);
  const drawer = { name: 'MainDrawerNavigation', key: 'your_session_ended' };
  expect(reset.mock.calls).toEqual([[{ routes: [{ name: 'MainNavigation', state: { routes: [drawer] } }] }]]);
});

test('of two failures in a row only the last is told', async () => {
  expect(await messagesAfter(new GatewayError('Network Error'), refusal(401, { error: 'ERR008' }))).toEqual([
    'Wrong number or PIN',
  ]);
});

test('a message waits until the loader has closed', async () => {
  const store = createAppStore();
  const { initial } = store.getState();
  store.dispatch({ type: actionTypes.INITIAL_SHOW_HIDE_LOADING, payload: true });
  store.dispatch({ type: actionTypes.ERROR_HANDLE, payload: new GatewayError('Network Error') });
  await vi.advanceTimersByTimeAsync(100);
  expect(store.getState().initial).toEqual(initial);
  store.dispatch({ type: actionTypes.SET_LOADING_DONE_STATUS, payload: true });
  expect(store.getState().initial.mainInfoModalText).toBe('You are offline');
});
