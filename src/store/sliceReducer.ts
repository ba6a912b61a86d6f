import type { Reducer } from 'redux';

/** What is dispatched. A payload is trusted by the slice or handler that takes its type. */
// biome-ignore lint/suspicious/noExplicitAny: each type has its own payload, known to whoever takes it
export type AppAction<P = any> = { type: string; payload?: P };

// biome-ignore lint/suspicious/noExplicitAny: as above
type Answers<S> = Record<string, (payload: any, slice: S) => Partial<S>>;

/** A slice as a table: action type → the fields that its payload replaces. Any other action returns the very same record. */
export const sliceReducer =
  <S extends object>(initial: S, answers: Answers<S>): Reducer<S, AppAction> =>
  (slice = initial, { type, payload }) => {
    const answer = Object.hasOwn(answers, type) ? answers[type] : undefined;
    return answer ? { ...slice, ...answer(payload, slice) } : slice;
  };
