export function* callCheckinWatcher() {}
