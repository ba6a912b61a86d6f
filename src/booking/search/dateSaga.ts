export function* dateSagaWatcher() {}
