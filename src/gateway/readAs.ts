import { isList, isRecord } from '../platform/storage';
import { data } from './callResults';
import type { GatewayResponse } from './GatewayError';

/** An example of each field: "" for a text, 0 for a number */
export type Sample<T> = T extends string
  ? ''
  : T extends number
    ? 0
    : { [Field in keyof T]-?: Sample<NonNullable<T[Field]>> };

/**
 * What is read as a text is one, and a number a number: anything else in its place says nothing, and is missing. What
 * the sample lacks and what is empty stay as they came.
 */
export function readAs(sample: unknown, value: unknown): unknown {
  if (value === null || value === undefined || sample === undefined) return value;
  if (isList(sample)) return isList(value) ? value.map((entry) => readAs(sample[0], entry)) : undefined;
  if (isRecord<Record<string, unknown>>(sample)) {
    if (!isRecord(value)) return undefined;
    return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, readAs(sample[name], field)]));
  }
  const isNumber = Number.isFinite(typeof value === 'string' ? Number(value || Number.NaN) : value);
  if (sample === 0) return isNumber ? Number(value) : undefined;
  return typeof value === 'string' || isNumber ? String(value) : undefined;
}

export const record =
  <Item extends object>(sample: Sample<Item>) =>
  (response: GatewayResponse<Item>): Item =>
    readAs(sample, data(response)) as Item;

/** An odd entry drops out. An answer that's no list stays what it is: whoever asked for it says so. */
export const records =
  <Item extends object>(sample: Partial<Sample<Item>>) =>
  (response: GatewayResponse<Item[]>): Item[] => {
    const answer = data(response);
    return isList(answer) ? answer.filter(isRecord<Item>).map((entry) => readAs(sample, entry) as Item) : answer;
  };
