/*
 * Turns the untyped values of a request into typed ones, or throws a refusal that names the wrong
 * field. Every shape is a function of a value and its field's name, so small ones nest freely
 * inside lists and records. The first wrong value ends the reading.
 */
import { type Day, readGatewayDay } from '../calendar.ts';
import { wrongField } from './Refusal.ts';

/** Reads a value of a request, or refuses it by the name of its field. */
export type Shape<T> = (value: unknown, field: string) => T;

type Fields = Record<string, Shape<unknown>>;
/**
 * Derives the type of the result from the shapes: `{ isAccepted: flag }` reads as `{ isAccepted:
 * boolean }`.
 */
type Read<F extends Fields> = { [Name in keyof F]: ReturnType<F[Name]> };

/**
 * Values are checked, not converted: the text "3" doesn't pass as a number.
 */
const shape =
  <T>(description: string, fits: (value: unknown) => value is T): Shape<T> =>
  (value, field) => {
    if (!fits(value)) throw wrongField(field, `${field} must be ${description}, not ${JSON.stringify(value)}`);
    return value;
  };

export const text = shape('a text', (value) => typeof value === 'string');
/**
 * A single space passes, since nothing is trimmed.
 */
export const filled = shape(
  'a text that is not empty',
  (value): value is string => !!value && typeof value === 'string',
);
export const flag = shape('true or false', (value) => typeof value === 'boolean');
export const count = shape(
  'a whole number from 0',
  (value): value is number => Number.isInteger(value) && Number(value) >= 0,
);
export const amount = shape('a number', (value): value is number => Number.isFinite(value));
/**
 * `test` finds a match anywhere in the text, so a pattern for the whole value needs ^ and $.
 */
export const matching = (pattern: RegExp, description: string) =>
  shape(description, (value): value is string => typeof value === 'string' && pattern.test(value));

/**
 * Compared strictly: `oneOf('1')` refuses the number 1.
 */
export const oneOf = <const T extends string | boolean>(...values: T[]) =>
  shape(values.map((value) => JSON.stringify(value)).join(' or '), (value): value is T =>
    values.some((one) => one === value),
  );

/** "DD.MM.YYYY" */
export const day: Shape<Day> = (value, field) => {
  const read = typeof value === 'string' ? readGatewayDay(value) : undefined;
  if (!read) throw wrongField(field, `${field} must be a day as DD.MM.YYYY, not ${JSON.stringify(value)}`);
  return read;
};

/**
 * Only undefined counts as missing; null goes on to the inner shape.
 */
export const optional =
  <T>(inner: Shape<T>): Shape<T | undefined> =>
  (value, field) =>
    value === undefined ? undefined : inner(value, field);

export const list =
  <T>(inner: Shape<T>): Shape<T[]> =>
  (value, field) => {
    if (!Array.isArray(value) || !value.length) throw wrongField(field, `${field} must be a list that is not empty`);
    // The second item of "flights" is refused as "flights[1]".
    return value.map((item, index) => inner(item, `${field}[${index}]`));
  };

export const listOrNone =
  <T>(inner: Shape<T>): Shape<T[]> =>
  (value, field) =>
    Array.isArray(value) && !value.length ? [] : list(inner)(value, field);

/** Field names that aren't known beforehand */
export const texts = shape(
  'a record of texts',
  (value): value is Record<string, string> =>
    isRecord(value) && Object.values(value).every((one) => typeof one === 'string'),
);

/** May hold more than the named fields; the rest is taken as it comes. */
export const openRecord =
  <F extends Fields>(fields: F): Shape<Read<F>> =>
  (value, field) => {
    if (!isRecord(value)) throw wrongField(field, `${field} must be a record`);
    // A missing field reaches its shape as undefined, so `optional` decides whether it may be
    // absent. Fields go by their own name, without that of the record around them.
    const entries = Object.entries(fields).map(([name, inner]) => [name, inner(value[name], name)]);
    // Missing optional fields are filtered out, so they don't appear as keys holding undefined.
    return { ...value, ...Object.fromEntries(entries.filter(([, read]) => read !== undefined)) };
  };

export const record =
  <F extends Fields>(fields: F): Shape<Read<F>> =>
  (value, field) => {
    const read = openRecord(fields)(value, field);
    // Runs after the named fields have been read, so a fault in one of those is told first.
    const unknown = Object.keys(Object(value)).find((name) => !Object.hasOwn(fields, name));
    if (unknown !== undefined) throw wrongField(unknown, `${field} has no field "${unknown}"`);
    return read;
  };

/**
 * Null and arrays are objects to `typeof` too, and are ruled out by hand.
 */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
