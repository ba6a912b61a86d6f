import { call, setContext, takeLatest, takeLeading } from 'typed-redux-saga';
import { logFailure } from '../platform/logFailure';
import { actionTypes } from './actionTypes';
import type { AppAction } from './appAction';
import { type Flow, shownFlow } from './flow';
import { put } from './put';

type Handler<Action> = (action: Action) => Generator<unknown, unknown, unknown>;

/** A failure ends this run alone and becomes one message. The run serves the flow in which the action was raised. */
const reported = <Action extends AppAction>(handler: Handler<Action>) =>
  function* (action: Action & { flow?: Flow }) {
    yield* setContext({ flow: action.flow ?? shownFlow() });
    try {
      yield* call(handler, action);
    } catch (failure) {
      logFailure(failure, action.type);
      yield* put({ type: actionTypes.ERROR_HANDLE, payload: failure });
    }
  };

/** The newest action of the type wins: it cancels the run in progress. */
export const newest = <Type extends AppAction['type']>(type: Type, handler: Handler<AppAction<Type>>) =>
  takeLatest(type, reported(handler));

/** The first wins: further actions of the type are dropped while it runs. */
export const first = <Type extends AppAction['type']>(type: Type, handler: Handler<AppAction<Type>>) =>
  takeLeading(type, reported(handler));

/** For handlers that share what they change: each runs once those before it have ended, whatever raised them. */
export function takingTurns() {
  let lastTurn: Promise<unknown> = Promise.resolve();
  return <Action>(handler: Handler<Action>): Handler<Action> =>
    function* (action) {
      const before = lastTurn;
      let end = () => {};
      lastTurn = new Promise<void>((resolve) => {
        end = resolve;
      });
      try {
        yield* call(() => before);
        yield* call(handler, action);
      } finally {
        end();
      }
    };
}
