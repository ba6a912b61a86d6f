export function* searchFlights() {}

export function* resetAvailProps() {}
