import { call, type SagaGenerator } from 'typed-redux-saga';
import type { AppAction } from './appAction';
import { put } from './put';

/**
 * The same workflow step, but something on the screen shows that it's loading. That goes with the step, however it ends:
 * with an answer, with a failure, or broken off by a newer run.
 *
 *     const searchDay = whileLoading(
 *       (isLoading) => ({ type: actionTypes.MBK_SHOW_HIDE_SCROLLER_LOADING, payload: [isLoading, false] }),
 *       function* (day: string) { … },
 *     );
 */
export const whileLoading = <Args extends unknown[], Result>(
  mark: (isLoading: boolean) => AppAction,
  step: (...args: Args) => SagaGenerator<Result>,
) => {
  function* run(...args: Args): SagaGenerator<Result> {
    yield* put(mark(true));
    try {
      return yield* step(...args);
    } finally {
      yield* put(mark(false));
    }
  }
  // Not `yield* run()`: a workflow that's broken off would go on after a `finally` that waits
  return function* (...args: Args): SagaGenerator<Result> {
    return yield* call(run, ...args);
  };
};
