import { isList, isRecord } from '../platform/storage';

/** Outside data without entries and fields that hold nothing: one of them would fail whoever reads the others. */
export function withoutNull(value: unknown): unknown {
  if (isList(value)) return value.filter((entry) => entry !== null).map(withoutNull);
  if (!isRecord(value)) return value;
  const fields = Object.entries(value).filter(([, field]) => field !== null);
  return Object.fromEntries(fields.map(([name, field]) => [name, withoutNull(field)]));
}
