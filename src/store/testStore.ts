import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { all, call } from 'typed-redux-saga';
import { setOnLoadingDone } from '../app/initialActions';
import type { AppAction } from './appAction';
import { type RootState, rootReducer } from './rootReducer';
import { rootSaga } from './rootSaga';

/**
 * For tests: the app's store with all its workflows, a loader that says when it has closed, as the real one does, and
 * one more workflow if there's something to watch or a single step to call.
 */
export function testStore(workflow?: () => Generator) {
  const runner = createSagaMiddleware();
  const store = createStore<RootState, AppAction>(rootReducer, applyMiddleware(runner));
  runner.run(function* () {
    yield* all([call(rootSaga), ...(workflow ? [call(workflow)] : [])]);
  });

  let shown = false;
  store.subscribe(() => {
    const { loading } = store.getState().initial;
    if (shown && !loading) setTimeout(() => store.dispatch(setOnLoadingDone()));
    shown = loading;
  });
  return store;
}
