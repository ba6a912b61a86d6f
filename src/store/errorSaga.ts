export function* callErrorWatcher() {}
