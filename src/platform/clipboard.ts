import { setStringAsync } from 'expo-clipboard';

/** Tells whether the text can be pasted now: browsers may refuse. */
export const clipboard = { write: (text: string): Promise<boolean> => setStringAsync(text).catch(() => false) };
