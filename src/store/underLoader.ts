import { call, delay, getContext, type SagaGenerator } from 'typed-redux-saga';
import { switchOverlay } from './switchOverlay';

type Loader = { runs: number };

/** For the workflows of one store: how many pieces of work run behind its loader */
export const loaderContext = (): { loader: Loader } => ({ loader: { runs: 0 } });

/**
 * The same workflow step, but the loader covers the screen while it runs, and has closed when it ends, whatever becomes
 * of it. The loader stays while there's other work behind it: a newer run, or the workflow to which the step's last
 * action hands on.
 */
export const underLoader = <Args extends unknown[], Result>(step: (...args: Args) => SagaGenerator<Result>) => {
  function* run(...args: Args): SagaGenerator<Result> {
    const loader = yield* getContext<Loader>('loader');
    loader.runs += 1;
    try {
      yield* delay(0);
      yield* switchOverlay(true, 'MAIN');
      return yield* step(...args);
    } finally {
      loader.runs -= 1;
      yield* closeLoader();
    }
  }
  // Not `yield* run()`: a workflow that's broken off would go on after a `finally` that waits
  return function* (...args: Args): SagaGenerator<Result> {
    return yield* call(run, ...args);
  };
};

/** Closes the loader, unless there's work behind it. What begins within the same turn counts, too. */
export function* closeLoader() {
  const loader = yield* getContext<Loader>('loader');
  yield* delay(0);
  if (loader.runs === 0) yield* switchOverlay(false, 'MAIN');
}
