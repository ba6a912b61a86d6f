export function* createReservation() {}
