import { reloadAppAsync } from 'expo';
import { links } from './links';

/** Starts the app's script afresh: nothing in memory stays. */
export async function restartApp(): Promise<void> {
  await links.remember();
  await reloadAppAsync();
}
