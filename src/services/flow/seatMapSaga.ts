export function* seatMapWatcher() {}
