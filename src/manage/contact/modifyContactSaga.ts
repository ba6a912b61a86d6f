export function* contactWatcher() {}
