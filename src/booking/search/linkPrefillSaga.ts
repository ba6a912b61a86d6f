export function* populateFromDeepLink() {}
