export function* firebaseWatcher() {}
