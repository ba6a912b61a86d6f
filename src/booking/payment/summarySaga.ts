/**
 * Completes at once when run, and yields no effects.
 */
export function* callSummaryWatcher() {}
