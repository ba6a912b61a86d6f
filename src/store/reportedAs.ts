import type { SagaGenerator } from 'typed-redux-saga';
import { logFailure } from '../platform/logFailure';
import { actionTypes } from './actionTypes';
import { put } from './put';

/** The same workflow step, but a failure in it becomes one message, with what failed beside it. */
export const reportedAs = <Args extends unknown[]>(errorFlow: string, step: (...args: Args) => SagaGenerator<void>) =>
  function* (...args: Args): SagaGenerator<void> {
    try {
      yield* step(...args);
    } catch (error) {
      logFailure(error, errorFlow);
      yield* put({ type: actionTypes.ERROR_HANDLE, payload: { error, errorFlow } });
    }
  };
