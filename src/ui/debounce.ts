import { type RefObject, useLayoutEffect, useRef, useState } from 'react';

let actedBy = Number.NEGATIVE_INFINITY;

/** Milliseconds until every press so far has acted. That of a screen that has closed meanwhile acts, too. */
export const untilActed = (): number => Math.max(0, actedBy - performance.now());

/** Acts once, when `wait` ms have passed since the last call of a burst, with that call's inputs. */
export function trailing<A extends unknown[]>(act: (...inputs: A) => void, wait: number): (...inputs: A) => void {
  let timer: ReturnType<typeof setTimeout>;
  return (...inputs) => {
    clearTimeout(timer);
    timer = setTimeout(() => act(...inputs), wait);
    // Timers fire a little late
    actedBy = Math.max(actedBy, performance.now() + wait + 20);
  };
}

/** Acts on a burst's first call. Every call, dropped ones too, begins the `wait` ms of quiet anew. */
export function leading<A extends unknown[]>(act: (...inputs: A) => void, wait: number): (...inputs: A) => void {
  let last = Number.NEGATIVE_INFINITY;
  return (...inputs) => {
    const quiet = performance.now() - last;
    last = performance.now();
    if (quiet >= wait) act(...inputs);
  };
}

/** Always holds what the component was last drawn with, for calls that come later. */
export function useNewest<T>(value: T): Readonly<RefObject<T>> {
  const newest = useRef(value);
  useLayoutEffect(() => {
    newest.current = value;
  });
  return newest;
}

/** `trailing` or `leading` for a component's handler: one burst for the component's life, always its newest handler. */
export function useDebounced<A extends unknown[]>(
  edge: typeof trailing,
  act: (...inputs: A) => void,
  wait: number,
): (...inputs: A) => void {
  const newest = useNewest(act);
  const [debounced] = useState(() => edge((...inputs: A) => newest.current(...inputs), wait));
  return debounced;
}
