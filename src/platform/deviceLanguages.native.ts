import { getLocales } from 'expo-localization';

/** The languages that the traveller has set, the preferred one first: "fr", "en" */
export const deviceLanguages = (): string[] => getLocales().map(({ languageCode }) => languageCode ?? '');
