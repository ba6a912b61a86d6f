export function* getInitialServicesWatcher() {}
