import type { Action } from 'redux';
// biome-ignore lint/style/noRestrictedImports: all others take it from here
import { put as dispatch, getContext, type SagaGenerator } from 'typed-redux-saga';
import type { AppAction } from './appAction';
import type { Flow } from './flow';
import { rootReducer } from './rootReducer';

/**
 * Dispatches inside a workflow, with the payload checked: `yield* put({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: 'EUR' })`.
 * What the workflow's flow holds by now takes it there; the store then only changes what is everybody's.
 */
export function* put(action: AppAction): SagaGenerator<void> {
  const flow = yield* getContext<Flow | undefined>('flow');
  // A message shows at once, and not again with the flow
  if (flow?.held) flow.held = { ...rootReducer(flow.held, action), initial: flow.held.initial };
  yield* dispatch<Action>(flow?.held ? Object.assign({ flow }, action) : action);
}
