export function* flightStatusWatcher() {}
