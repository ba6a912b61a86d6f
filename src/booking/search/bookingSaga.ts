export function* bookingWatcher() {}
