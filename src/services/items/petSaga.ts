export function* callPetServiceWatcher() {}
