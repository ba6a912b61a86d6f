export function* pointsOfSaleWatcher() {}
