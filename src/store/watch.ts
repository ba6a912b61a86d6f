import { call, put, takeLatest, takeLeading } from 'typed-redux-saga';
import { actionTypes } from './actionTypes';
import type { AppAction } from './sliceReducer';

// biome-ignore lint/suspicious/noExplicitAny: effects of every kind pass through
type Handler<A extends AppAction> = (action: A) => Generator<any, unknown, any>;

/** A failure ends this run alone and becomes one message. */
const reported = <A extends AppAction>(handler: Handler<A>) =>
  function* (action: A) {
    try {
      yield* call(handler, action);
    } catch (failure) {
      yield* put({ type: actionTypes.ERROR_HANDLE, payload: failure });
    }
  };

/** The newest action of the type wins: it cancels the run in progress. */
export const newest = <A extends AppAction>(type: string, handler: Handler<A>) => takeLatest(type, reported(handler));

/** The first wins: further actions of the type are dropped while it runs. */
export const first = <A extends AppAction>(type: string, handler: Handler<A>) => takeLeading(type, reported(handler));
