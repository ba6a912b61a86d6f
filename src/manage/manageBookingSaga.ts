export function* manageBookingWatcher() {}
