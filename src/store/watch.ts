import { call, takeLatest, takeLeading } from 'typed-redux-saga';
import { type ActionType, actionTypes } from './actionTypes';
import { put } from './put';

type Handler<Action> = (action: Action) => Generator<unknown, unknown, unknown>;

/** A failure ends this run alone and becomes one message. */
const reported = <Action>(handler: Handler<Action>) =>
  function* (action: Action & { type: string }) {
    try {
      yield* call(handler, action);
    } catch (failure) {
      yield* put({ type: actionTypes.ERROR_HANDLE, payload: failure });
    }
  };

/** The newest action of the type wins: it cancels the run in progress. */
export const newest = <Action>(type: ActionType, handler: Handler<Action>) => takeLatest(type, reported(handler));

/** The first wins: further actions of the type are dropped while it runs. */
export const first = <Action>(type: ActionType, handler: Handler<Action>) => takeLeading(type, reported(handler));
