import { isList, isRecord } from '../platform/storage';

/**
 * '' for a text, 0 for a number, '1,000' for points, whose thousands may be parted: in an amount of money, that comma
 * might stand before the decimals. 'as it came' is for what is only shown, or goes back to the airline: a text stays a
 * text there, and a number a number.
 */
type Example<T> = T extends string
  ? '' | 'as it came'
  : T extends number
    ? 0 | '1,000' | 'as it came'
    : T extends boolean
      ? 'as it came'
      : { [Field in keyof T]?: Example<NonNullable<T[Field]>> };

/** An example of a record, with each of its fields: one that's left out would reach the screen unread. */
export type Sample<T> = Required<Example<T>>;

/**
 * What is read as a text is one, and a number a number: anything else in its place says nothing, and is missing. In a
 * list, it drops out. What the sample lacks and what is empty stay as they came.
 *
 * For screens that count on each text and list, `isFilled` puts an empty one where there's none.
 */
export function readAs(sample: unknown, value: unknown, isFilled = false): unknown {
  if (sample === undefined || (!isFilled && (value ?? null) === null)) return value;
  if (isList(sample)) {
    if (!isList(value)) return isFilled ? [] : undefined;
    return value.map((entry) => readAs(sample[0], entry, isFilled)).filter((entry) => entry !== undefined);
  }
  if (isRecord<Record<string, unknown>>(sample)) {
    if (!isRecord<Record<string, unknown>>(value)) return undefined;
    const names = Object.keys(sample).filter((name) => isFilled || name in value);
    const fields = names.map((name) => [name, readAs(sample[name], value[name], isFilled)]);
    return { ...value, ...Object.fromEntries(fields) };
  }
  if (sample === 'as it came') return typeof value === 'object' ? undefined : value;
  if (sample === '1,000') {
    return readAs(0, typeof value === 'string' ? value.replace(/,(?=\d{3})/g, '') : value, isFilled);
  }
  const isNumber = Number.isFinite(typeof value === 'string' ? Number(value || Number.NaN) : value);
  if (sample === 0) return isNumber ? Number(value) : undefined;
  return typeof value === 'string' || isNumber ? String(value) : isFilled ? '' : undefined;
}
