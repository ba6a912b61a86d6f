export function* portWatcher() {}
