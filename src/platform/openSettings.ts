import { Linking } from 'react-native';

/** Leads to the app's page in the phone's settings. */
export const openSettings = (): Promise<void> => Linking.openSettings();
