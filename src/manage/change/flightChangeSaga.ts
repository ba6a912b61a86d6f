export function* changeWatcher() {}
