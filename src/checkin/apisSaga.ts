export function* callApisWatcher() {}
