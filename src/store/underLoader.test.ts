/*
 * Checks when the loader appears and goes while work runs behind it, with the app's whole store
 * under fake timers. Two watchers start the same 100 ms of work. The work and a store subscriber
 * write to one shared list, so a single comparison covers both what was shown and in which order.
 */
import { delay, race, take } from 'typed-redux-saga';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { actionTypes } from './actionTypes';
import type { AppAction } from './appAction';
import { put } from './put';
import { testStore } from './testStore';
import { underLoader } from './underLoader';
import { newest } from './watch';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const search = (payload: string): AppAction => ({ type: actionTypes.PAY_SWITCH_CURRENCY, payload });
const other = (payload: string): AppAction => ({ type: actionTypes.BK_SWITCH_CABIN_CLASS, payload });
const leave: AppAction = { type: actionTypes.BK_TRIGGER_SCROLLER, payload: true };

/** Each action is 100 ms of work behind the loader. What the traveller sees is listed in its order. */
function storeAtWork() {
  const seen: string[] = [];
  const work = underLoader(function* ({ payload }: { payload: string }) {
    yield* delay(100);
    seen.push(payload);
    if (payload === 'fails') throw new Error('failed');
    if (payload === 'hands on') yield* put(other('takes over'));
  });
  const store = testStore(function* () {
    yield* newest(actionTypes.PAY_SWITCH_CURRENCY, function* (action) {
      yield* work(action);
      // Reached only once `work` has returned, so its place after 'screen' shows that the caller
      // waits for the closed loader. A failure skips it.
      seen.push('goes on');
    });
    yield* newest(actionTypes.BK_SWITCH_CABIN_CLASS, function* (action) {
      // Leaving wins the race and cancels the work. At 50 of its 100 ms 'never' isn't listed yet,
      // but the loader must still close.
      yield* race([work(action), take(actionTypes.BK_TRIGGER_SCROLLER)]);
    });
  });
  let shown = 'screen';
  store.subscribe(() => {
    const { loading, mainInfoModalVisibility } = store.getState().initial;
    const now = loading ? 'loader' : mainInfoModalVisibility ? 'message' : 'screen';
    // Subscribers are called after every action, so only a change is listed.
    if (now !== shown) seen.push(now);
    shown = now;
  });
  return async (...steps: (AppAction | number)[]) => {
    for (const step of steps)
      if (typeof step === 'number') await vi.advanceTimersByTimeAsync(step);
      else store.dispatch(step);
    // Outlasts the work and the wait of up to 600 ms for the loader to close, so that late changes
    // are listed too.
    await vi.advanceTimersByTimeAsync(2000);
    return seen;
  };
}

test.each<[string, (AppAction | number)[], string[]]>([
  ['closes before what comes next', [search('one')], ['loader', 'one', 'screen', 'goes on']],
  ['closes when the work fails, before the message', [search('fails')], ['loader', 'fails', 'screen', 'message']],
  ['closes when the work is broken off', [other('never'), 50, leave], ['loader', 'screen']],
  ['stays for a newer run', [search('never'), 50, search('two')], ['loader', 'two', 'screen', 'goes on']],
  [
    'stays while other work is still running',
    [other('short'), 50, search('long')],
    ['loader', 'short', 'long', 'screen', 'goes on'],
  ],
  [
    'stays when one workflow hands on to the next',
    [search('hands on')],
    ['loader', 'hands on', 'goes on', 'takes over', 'screen'],
  ],
])('the loader %s', async (_, steps, seen) => {
  expect(await storeAtWork()(...steps)).toEqual(seen);
});
