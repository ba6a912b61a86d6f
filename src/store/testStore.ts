import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware, { CANCEL, type EffectMiddleware, type SagaMonitor } from 'redux-saga';
import * as effects from 'redux-saga/effects';
import { all, call } from 'typed-redux-saga';
import { vi } from 'vitest';
import { setOnLoadingDone } from '../app/initialActions';
import type { AppAction } from './appAction';
import { type RootState, rootReducer } from './rootReducer';
import { rootSaga } from './rootSaga';
import { loaderContext } from './underLoader';

/**
 * For tests: the app's store with all its workflows, a loader that says when it has closed, as the real one does, and
 * one more workflow if there's something to watch or a single step to call.
 *
 * `settled` waits until all that was begun has ended, and no workflow awaits anything but an action. What hasn't
 * happened by then never will. Times that workflows only let pass end at once.
 */
export function testStore(workflow?: () => Generator) {
  const { awaited, sagaMonitor } = watchWork();
  const { pending, effectMiddleware } = skippableDelays();
  const runner = createSagaMiddleware({
    sagaMonitor,
    context: loaderContext(),
    effectMiddlewares: [effectMiddleware],
  });
  const store = createStore<RootState, AppAction>(rootReducer, applyMiddleware(runner));
  runner.run(function* () {
    yield* all([call(rootSaga), ...(workflow ? [call(workflow)] : [])]);
  });

  let shown = false;
  store.subscribe(() => {
    const { loading } = store.getState().initial;
    if (shown && !loading) {
      const closing = {};
      awaited.add(closing);
      setTimeout(() => {
        store.dispatch(setOnLoadingDone());
        awaited.delete(closing);
      });
    }
    shown = loading;
  });
  const hasSettled = () => {
    // Not while an answer is on its way: a busy machine makes nobody lose patience
    if (awaited.size === pending.size) [...pending].sort((one, other) => one.due - other.due)[0]?.end();
    return awaited.size === 0;
  };
  return Object.assign(store, { settled: () => vi.waitUntil(hasSettled, { interval: 1, timeout: 30_000 }) });
}

/** The times that workflows let pass, which may end early. They end in their order. */
function skippableDelays() {
  const pending = new Set<{ due: number; end: () => void }>();
  let time = 0;
  const pass = (milliseconds = 0) => {
    const delay = { due: time + milliseconds, end: () => {} };
    const stop = () => {
      clearTimeout(timer);
      pending.delete(delay);
    };
    const passed = new Promise<true>((resolve) => {
      delay.end = () => {
        stop();
        time = Math.max(time, delay.due);
        resolve(true);
      };
    });
    const timer = setTimeout(delay.end, milliseconds);
    pending.add(delay);
    return Object.assign(passed, { [CANCEL]: stop });
  };

  const { fn: delayed } = effects.delay(0).payload;
  const effectMiddleware: EffectMiddleware = (next) => (effect) =>
    next(
      effect?.type === 'CALL' && effect.payload.fn === delayed ? effects.call(pass, ...effect.payload.args) : effect,
    );
  return { pending, effectMiddleware };
}

/** The steps of workflows that await an answer or a time: calls, but for those that are workflows themselves */
function watchWork() {
  const awaited = new Set<unknown>();
  const ended = (step: number) => awaited.delete(step);
  const sagaMonitor: SagaMonitor = {
    effectTriggered({ effectId, parentEffectId, effect }) {
      awaited.delete(parentEffectId);
      if (effect?.type === 'CALL' || effect instanceof Promise) awaited.add(effectId);
    },
    effectResolved: ended,
    effectRejected: ended,
    effectCancelled: ended,
  };
  return { awaited, sagaMonitor };
}
