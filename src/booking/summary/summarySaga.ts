/**
 * A generator without a yield: running it finishes at once.
 */
export function* callSummaryWatcher() {}
