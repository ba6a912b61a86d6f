import { setStringAsync } from 'expo-clipboard';

export const clipboard = { write: (text: string): Promise<boolean> => setStringAsync(text) };
