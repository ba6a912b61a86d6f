export function* callVipServiceWatcher() {}
