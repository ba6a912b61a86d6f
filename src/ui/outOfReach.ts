/** For what is drawn beyond the edge, or folded: no screen reader says it, and the browser's keyboard passes it by. */
export const outOfReach = (isOut: boolean) => ({ 'aria-hidden': isOut, inert: isOut });
