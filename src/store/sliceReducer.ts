import type { ActionType } from './actionTypes';

// biome-ignore lint/suspicious/noExplicitAny: each type has its own payload, known to the answer that takes it
type Payload = any;

/** The field that takes the payload, the fields that take the payload's fields of the same names, or a function. */
type Answer<S> = keyof S | readonly (keyof S)[] | ((payload: Payload, slice: S) => Partial<S>);

type Answers = { readonly [type: string]: string | readonly string[] | ((payload: Payload, slice: Payload) => object) };

/** A key that is no action's type, or a field that the slice doesn't have, is an error where it stands. */
type Checked<S, A> = {
  readonly [Type in Exclude<keyof A, never>]: Type extends ActionType
    ? A[Type] extends (...input: never[]) => infer Fields
      ? (payload: Payload, slice: S) => Partial<S> & { [Field in Exclude<keyof Fields, keyof S>]: never }
      : Answer<S>
    : never;
};

type PayloadOf<S, A> = A extends keyof S
  ? S[A]
  : A extends readonly (infer Field extends keyof S)[]
    ? Pick<S, Field>
    : A extends (payload: infer P, slice: S) => unknown
      ? P
      : never;

/** From each action type that a slice answers to the payload that it expects. */
export type PayloadsOf<Reducer> = Reducer extends { answers: infer A; initial: infer S }
  ? { [Type in keyof A]: PayloadOf<S, A[Type]> }
  : never;

/**
 * A slice as a table: action type → the fields that its payload replaces. Any other action returns the very same record.
 *
 *     sliceReducer(initialState, {
 *       PAY_SWITCH_CURRENCY: 'selectedCurrency',
 *       PAY_INIT_PAYMENT: ['x_conversation_token', 'bookingId'],
 *       PAY_RESET_PAYMENT_PROPS: (selectedCurrency: string) => ({ ...initialState, selectedCurrency }),
 *     });
 */
export function sliceReducer<S extends object, const A extends Answers = Record<never, never>>(
  initial: S,
  answers: A & Checked<S, A>,
) {
  const table = new Map<string, Answer<S>>(Object.entries(answers));

  const reducer = (slice: S = initial, { type, payload }: { type: string; payload?: Payload }): S => {
    const answer = table.get(type);
    if (answer === undefined) return slice;
    if (typeof answer === 'function') return { ...slice, ...answer(payload, slice) };
    if (typeof answer !== 'object') return { ...slice, [answer]: payload };
    const next = { ...slice };
    for (const field of answer) next[field] = payload[field];
    return next;
  };
  return Object.assign(reducer, { initial, answers: answers as A });
}
