import type { SagaGenerator } from 'typed-redux-saga';
import { actionTypes } from '../store/actionTypes';
import { put } from '../store/put';

/** The same step of the messages' workflow, but a failure in it becomes one message, with what failed beside it. */
export const reportedAs = <Args extends unknown[]>(task: string, step: (...args: Args) => SagaGenerator<void>) =>
  function* (...args: Args): SagaGenerator<void> {
    try {
      yield* step(...args);
    } catch (error) {
      yield* put({ type: actionTypes.ERROR_HANDLE, payload: { error, errorFlow: `Notifications/${task}` } });
    }
  };
