type Native = typeof import('./chosenButton.native');

/** In the browser a button isn't selected, but pressed. */
export const chosenButton = (isChosen: Parameters<Native['chosenButton']>[0]) => ({ 'aria-pressed': isChosen });
