export function* cancelWatcher() {}
