export function* baggageWatcher() {}
