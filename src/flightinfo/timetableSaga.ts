export function* timetableWatcher() {}
