/**
 * Seven sagas that each end at once, yielding no effect and returning nothing.
 */
export function* selectFlight() {}

export function* showNextFlightSelectionScreen() {}

export function* handleSelectScreenBackPress() {}

export function* handleSelectScreenContinue() {}

export function* selectBundle() {}

export function* closeBundleScreen() {}

export function* getExtraCharges() {}
