import { call } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import type { ChangeTimes } from '../../gateway/contentRecords';
import { logFailure } from '../../platform/logFailure';
import { isRecord, storage } from '../../platform/storage';
import { patiently } from '../../store/patiently';

/** The stamps of all that was fetched, and the language that the content was fetched in */
export const fetchedTimes = storage.record('changesTimestamp', isRecord<ChangeTimes & { language?: string }>);

export type ContentStamp = 'page' | 'bundle' | 'ssr' | 'port_names' | 'campaign';

const stampOf = ({ properties, ...stamps }: ChangeTimes, language: string, kind: ContentStamp | 'translations') =>
  kind === 'translations' ? properties?.mobile?.[language] : stamps[kind];

/** Whether what the device has of a kind is still the newest */
export const isCmsLatest = (
  current: ChangeTimes,
  stored: ChangeTimes | undefined,
  language: string,
  kind: ContentStamp | 'translations',
): boolean => stored !== undefined && stampOf(current, language, kind) === stampOf(stored, language, kind);

/** What the content service has changed; nothing when it can't be reached. */
export async function askForChanges(): Promise<ChangeTimes | undefined> {
  const changes: unknown = await apiService.getApiChangesTime().catch(logFailure);
  return isRecord<ChangeTimes>(changes) ? changes : undefined;
}

/** The same for a start, which doesn't wait for it long */
export function* changesInTime() {
  return (yield* patiently(() => call(askForChanges))).result();
}
