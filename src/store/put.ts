// biome-ignore lint/style/noRestrictedImports: all others take it from here
import { put as dispatch } from 'typed-redux-saga';
import type { AppAction } from './appAction';

/** Dispatches inside a workflow, with the payload checked: `yield* put({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: 'EUR' })`. */
export const put = (action: AppAction) => dispatch(action);
