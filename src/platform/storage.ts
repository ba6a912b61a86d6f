import { keyValues } from './keyValues';
import { secureStore } from './secureStore';

/** What can be fetched or chosen again */
const renewable = [
  'cacheVersion',
  'langFromStorage',
  'changesTimestamp',
  'initialCacheData',
  'campaign',
  'portNames',
  'bundle',
  'ssr',
  'webviewContent',
  'initialConfigData',
  'initialConfigDataPayload',
  'initialConfigCurrencyList',
  'initialConfigLanguageList',
  'notificationsFromStorage',
  'showPortList',
] as const;

/** What is the traveller's own and nowhere else */
type Lasting = 'boardingPassList' | 'barcodePictures' | 'storedPassengerData' | 'pushNotification';

export type StorageKey = (typeof renewable)[number] | Lasting;

/** Key of the member's token, which lies in the secure store */
export const MEMBER_TOKEN = 'isLoggedIn';

let lastTurn: Promise<unknown> = Promise.resolve();

/** Writes follow each other, so that a change never builds on a record that another one is just replacing. */
function inTurn<T>(write: () => Promise<T>): Promise<T> {
  const turn = lastTurn.then(write, write);
  lastTurn = turn;
  return turn;
}

const parsed = (text: string | null): unknown => {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return undefined;
  }
};

/**
 * A record that the device keeps as JSON text. One that can't be read, or isn't what the check expects, counts as
 * absent, and the next write puts it right. Where something else points at a list's entries, they're read `inPlace`.
 *
 *     const passes = storage.record('boardingPassList', isList<BoardingPassRecord>);
 *     const known = yield* call(passes.read);
 */
function record<T>(
  key: StorageKey,
  isExpected: (value: unknown) => value is T,
  clear: (value: unknown) => unknown = withoutNull,
) {
  const recordIn = (text: string | null): T | undefined => {
    const value = clear(parsed(text));
    return isExpected(value) ? value : undefined;
  };
  return {
    read: async (): Promise<T | undefined> => recordIn(await readable(key)),
    write: (value: T): Promise<void> => inTurn(() => keyValues.set(key, JSON.stringify(value))),
    /** Reads, changes and writes in one turn. Nothing is written when the change gives nothing. */
    change: (change: (old: T | undefined) => T | undefined): Promise<void> =>
      inTurn(async () => {
        const value = change(recordIn(await keyValues.get(key)));
        if (value !== undefined) await keyValues.set(key, JSON.stringify(value));
      }),
    remove: (): Promise<void> => remove(key),
  };
}

/** The same for a plain text */
const text = (key: StorageKey) => ({
  read: (): Promise<string | null> => readable(key),
  write: (value: string): Promise<void> => inTurn(() => keyValues.set(key, value)),
});

const remove = (...keys: StorageKey[]): Promise<void> => inTurn(() => keyValues.remove(keys));

/** A browser may be told to keep nothing. It then fails to read, too. */
const readable = (key: StorageKey): Promise<string | null> => keyValues.get(key).catch(() => null);

export const storage = {
  record,
  text,
  remove,

  /**
   * Removes all that can be had again, and signs the member out. By name: in a browser, files lie in the same store.
   */
  clear: (...spared: StorageKey[]): Promise<void> =>
    inTurn(async () => {
      await keyValues.remove(renewable.filter((key) => !spared.includes(key)));
      await secureStore.remove(MEMBER_TOKEN);
    }),
};

/** The least that can be said of a list or a record from outside */
export const isList = <T>(value: unknown): value is T[] => Array.isArray(value);
export const isRecord = <T extends object>(value: unknown): value is T =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const isWhole = (value: unknown): boolean =>
  value !== null && (typeof value !== 'object' || Object.values(value).every(isWhole));

/** Outside data without entries and fields that hold nothing: one of them would fail whoever reads the others. */
export function withoutNull<T>(value: T): T;
export function withoutNull(value: unknown): unknown {
  // A day's flights take a phone longer to copy than to draw
  if (isWhole(value)) return value;
  if (isList(value)) return value.filter((entry) => entry !== null).map((entry) => withoutNull(entry));
  if (!isRecord(value)) return value;
  const fields = Object.entries(value).filter(([, field]) => field !== null);
  return Object.fromEntries(fields.map(([name, field]) => [name, withoutNull(field)]));
}

/** The same for a list whose places mean something. One that holds nothing stays, and is undefined. */
export function inPlace<T>(list: T): T;
export function inPlace(list: unknown): unknown {
  return isList(list) ? list.map((entry) => withoutNull(entry ?? undefined)) : withoutNull(list);
}
