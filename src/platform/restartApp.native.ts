import { reloadAppAsync } from 'expo';

/** Starts the app's script afresh: nothing in memory stays. */
export const restartApp = (): Promise<void> => reloadAppAsync();
