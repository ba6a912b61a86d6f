export function* passValueChangedWatcher() {}
