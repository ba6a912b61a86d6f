export function* bundleWatcher() {}
