/**
 * Ends as soon as it is run, without yielding an effect.
 */
export function* callPaymentWatcher() {}
