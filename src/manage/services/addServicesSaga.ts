export function* servicesWatcher() {}
