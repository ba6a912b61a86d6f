export function* loyaltyWatcher() {}
