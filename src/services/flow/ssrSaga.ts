export function* callSsrWatcher() {}
