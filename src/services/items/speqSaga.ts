export function* callSpeqServiceWatcher() {}
