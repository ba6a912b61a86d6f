import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware, { type SagaMonitor } from 'redux-saga';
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
 * happened by then never will.
 */
export function testStore(workflow?: () => Generator) {
  const { awaited, sagaMonitor } = watchWork();
  const runner = createSagaMiddleware({ sagaMonitor, context: loaderContext() });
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
  return Object.assign(store, { settled: () => vi.waitUntil(() => awaited.size === 0, { interval: 5 }) });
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
