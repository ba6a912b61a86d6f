import { isList, isRecord } from '../platform/storage';

/** An example of what the app reads: "" for a text, 0 for a number */
export type Sample<T> = T extends string
  ? ''
  : T extends number
    ? 0
    : { [Field in keyof T]?: Sample<NonNullable<T[Field]>> };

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
  const isNumber = Number.isFinite(typeof value === 'string' ? Number(value || Number.NaN) : value);
  if (sample === 0) return isNumber ? Number(value) : undefined;
  return typeof value === 'string' || isNumber ? String(value) : isFilled ? '' : undefined;
}
