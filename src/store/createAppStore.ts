/*
 * Builds the Redux store, attaches the saga middleware with its loader context, and starts the
 * root workflow on it.
 */
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { logFailure } from '../platform/logFailure';
import type { AppAction } from './appAction';
import { type RootState, rootReducer } from './rootReducer';
import { rootSaga } from './rootSaga';
import { loaderContext } from './underLoader';

/** The one store, with every workflow listening. */
export function createAppStore() {
  const runner = createSagaMiddleware({
    onError: (failure) => logFailure(failure, 'A workflow has ended'),
    context: loaderContext(),
  });
  const store = createStore<RootState, AppAction>(rootReducer, applyMiddleware(runner));
  // Has to follow createStore: redux-saga throws if a saga is run before its middleware is
  // applied.
  runner.run(rootSaga);
  return store;
}
