/**
 * Three sagas that each end at once without yielding any effect.
 */
export function* openCalendarView() {}

export function* changeCalendarMonth() {}

export function* selectCalendarDay() {}
