import { logFailure } from '../../platform/logFailure';
import { type StorageKey, storage } from '../../platform/storage';
import { appConstants } from '../../store/appConstants';

const { cache_version, compatible_cache_versions } = appConstants;
const readableVersions: string[] = [cache_version, ...compatible_cache_versions];

/** The form of all that's stored. Earlier starts may have left it as a text or as a number. */
const storedVersion = storage.record(
  'cacheVersion',
  (value): value is string | number => typeof value === 'string' || typeof value === 'number',
);

/** Throws away what can be had again. A device that refuses is asked again at the next start. */
export async function startStorageAfresh(...spared: StorageKey[]): Promise<void> {
  try {
    await storage.clear(...spared);
    await storedVersion.write(cache_version);
  } catch (failure) {
    logFailure(failure);
  }
}

/** Makes sure that this version of the app can read what lies on the device. */
export async function checkCacheVersion(): Promise<void> {
  const found = String(await storedVersion.read());
  if (readableVersions.includes(found)) await storedVersion.write(cache_version).catch(logFailure);
  // The files with the texts stay, and so do their stamps
  else await startStorageAfresh('changesTimestamp');
}
