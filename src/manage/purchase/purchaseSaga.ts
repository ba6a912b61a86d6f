export function* purchaseWatcher() {}
