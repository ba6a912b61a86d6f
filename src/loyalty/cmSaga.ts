export function* cmWatcher() {}
