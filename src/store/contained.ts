import type { SagaGenerator } from 'typed-redux-saga';
import { logFailure } from '../platform/logFailure';

/** The same workflow step, but a failure in it ends there. It then gives nothing. */
export const contained = <Args extends unknown[], Result>(step: (...args: Args) => SagaGenerator<Result>) =>
  function* (...args: Args): SagaGenerator<Result | undefined> {
    try {
      return yield* step(...args);
    } catch (failure) {
      logFailure(failure);
      return undefined;
    }
  };
