import { appConstants } from '../store/appConstants';
import { type ByLanguage, inLanguage } from './appLanguages';
import { enTranslations, type TextKey } from './enTranslations';

/** From key to display text, one table a language. */
export type TranslationTable = Readonly<Record<string, string>>;

/** A key that the code spells out must be in the tables; one that it puts together or receives may be any text. */
type KnownKey<Key extends string> = [Extract<TextKey, Key>] extends [never] ? { missingIn: 'enTranslations' } : Key;

let installed: { language: string; table: TranslationTable } | undefined;
const memo = new Map<string, string>();

/** The installed table's text for the key, the empty text where there is none. */
export function translate<Key extends string>(key: Key & KnownKey<Key>): string {
  // Not remembered: the table is still to come
  if (!installed) return '';
  const known = memo.get(key);
  if (known !== undefined) return known;
  const text = Object.hasOwn(installed.table, key) ? installed.table[key] : '';
  memo.set(key, text);
  return text;
}

/** Installs a language's table, given as JSON text. Throws, and changes nothing, when the text holds no table. */
export function setI18nConfig(language: string, tableText: string): void {
  const table = appConstants.readTranslateFromLocal ? enTranslations : readTable(JSON.parse(tableText));
  if (!table) throw new TypeError('Not a table of texts');
  installed = { language, table };
}

/** The language of the installed table. */
export const currentLanguage = (): string | undefined => installed?.language;

/** French puts a space before the colon. */
const colons: ByLanguage<string> = { en: ':', fr: '\u00a0:' };

/** For a text that something follows */
export const withColon = (text: string): string => text + inLanguage(installed?.language, colons);

/** Numbers that the singular follows */
const singulars: ByLanguage<readonly number[]> = { en: [1], fr: [0, 1] };

/** "1 seat", "2 seats" */
export const counted = (count: number, one: string, several: string): string =>
  `${count} ${inLanguage(installed?.language, singulars).includes(count) ? one : several}`;

/** The texts of a table from outside, nothing where there are none. One that's empty or no text counts as missing. */
export function readTable(value: unknown): TranslationTable | undefined {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return undefined;
  const texts = Object.entries(value).filter(([, text]) => typeof text === 'string' && text !== '');
  return texts.length > 0 ? Object.fromEntries(texts) : undefined;
}
