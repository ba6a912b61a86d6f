import { delay, join, race, type SagaGenerator, spawn } from 'typed-redux-saga';

/** Milliseconds that a start waits, all in all, for what it can do without */
const PATIENCE = 5000;

/** Nothing counts while nobody waits, as during the opening film. What waits side by side counts once. */
let waiting = { spent: 0, steps: 0, since: 0 };

/** A start begins, or the traveller asks for what it has missed. */
export function renewPatience(): void {
  waiting = { spent: 0, steps: 0, since: 0 };
}

/** Begins the step and waits for it, as long as the start has patience. Later it goes on by itself. */
export function* patiently<Result>(step: () => SagaGenerator<Result>) {
  const task = yield* spawn(step);
  const start = waiting;
  if (start.steps === 0) start.since = performance.now();
  start.steps += 1;
  const spent = () => start.spent + performance.now() - start.since;
  try {
    yield* race([join(task), delay(Math.max(0, PATIENCE - spent()))]);
  } finally {
    start.steps -= 1;
    if (start.steps === 0) start.spent = spent();
  }
  return task;
}
