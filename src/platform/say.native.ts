import { AccessibilityInfo, Platform } from 'react-native';

/** After what the screen reader is saying */
const announce = (text: string): void => AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });

/** Until the focus has moved to what has opened. Said before, a text would be cut off by the name of what has it. */
const untilFocused = 500;

/** Has the screen reader say what has opened, though it doesn't come across it by itself. Gives what takes that back. */
export function say(text: string): () => void {
  const timer = setTimeout(announce, untilFocused, text);
  return () => clearTimeout(timer);
}

/** Says a text that has changed in its place. Android does so itself, for a live region; iOS knows none. */
export const sayChange = (text: string): void => {
  if (Platform.OS === 'ios' && text.trim()) announce(text);
};
