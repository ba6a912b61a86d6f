import { select } from 'typed-redux-saga';
import type { RootState } from './rootReducer';

/** Reads one slice inside a workflow: `const { x_key } = yield* slice('initial')`. */
export function* slice<K extends keyof RootState>(key: K) {
  return yield* select((state: RootState) => state[key]);
}
