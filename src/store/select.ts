// biome-ignore lint/style/noRestrictedImports: all others take it from here
import { getContext, type SagaGenerator, select as selectShown } from 'typed-redux-saga';
import type { Flow } from './flow';
import type { RootState } from './rootReducer';
import { slicesOfFlow } from './slicesOfFlow';

/** Reads the state inside a workflow, with the slices of its own flow: another one may show by now. */
export function* select<T>(pick: (state: RootState) => T): SagaGenerator<T> {
  const flow = yield* getContext<Flow | undefined>('flow');
  return yield* selectShown((state: RootState) => pick(flow?.held ? slicesOfFlow(flow.held, state) : state));
}
