import type { RootState } from './rootReducer';
import { select } from './select';

/** Reads one slice inside a workflow: `const { x_key } = yield* slice('initial')`. */
export function* slice<K extends keyof RootState>(key: K) {
  return yield* select((state) => state[key]);
}
