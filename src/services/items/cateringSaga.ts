export function* callCateringWatcher() {}
