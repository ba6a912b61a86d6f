import type { AccessibilityProps } from 'react-native';

/** Says of a button, a day of the calendar, say, whether it's the chosen one. */
export const chosenButton = (isChosen: boolean | undefined): AccessibilityProps => ({ 'aria-selected': isChosen });
