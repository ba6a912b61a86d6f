const told = new WeakSet<object>();

// React tells there what a screen failed with, also where the app has caught it
if (!__DEV__) console.error = () => {};

/**
 * For developers: an error that the app goes on without, or turns into a message. Each is told once, by whoever meets it
 * first. Released apps write nothing.
 *
 * The text alone: the error itself may hold a member's token, or all that a service answered.
 */
export function logFailure(failure: unknown, during = 'Caught') {
  if (!__DEV__) return;
  if (typeof failure === 'object' && failure) {
    if (told.has(failure)) return;
    told.add(failure);
  }
  const text = String(failure);
  const { stack = '' } = failure instanceof Error ? failure : {};
  console.warn(`${during}: ${stack.startsWith(text) ? stack : `${text}\n${stack}`}`);
}
