/** From key to display text, one table a language. */
export type TranslationTable = Readonly<Record<string, string>>;

let table: TranslationTable | undefined;
const memo = new Map<string, string>();

/** The installed table's text for the key, the empty text where there is none. */
export function translate(key: string): string {
  if (!table) return '';
  const known = memo.get(key);
  if (known !== undefined) return known;
  const text = Object.hasOwn(table, key) && typeof table[key] === 'string' ? table[key] : '';
  memo.set(key, text);
  return text;
}
