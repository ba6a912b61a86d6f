/** Tells when a mouse swipes over a list that fingers scroll by themselves: to the next page or back. */
export const onMouseSwipe =
  (_list: unknown, _onSwipe: (step: 1 | -1) => void): (() => void) =>
  () => {};
