import { AccessibilityInfo, Platform } from 'react-native';

/** Has the screen reader say what it doesn't come across by itself, after what it's saying. */
export const say = (text: string): void => AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });

/** Says a text that has changed in its place. Android does so itself, for a live region; iOS knows none. */
export const sayChange = (text: string): void => {
  if (Platform.OS === 'ios' && text.trim()) say(text);
};
