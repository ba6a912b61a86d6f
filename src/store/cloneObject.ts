/** A deep copy of plain records and lists. Functions (form fields hold validators) and class instances are shared. */
export function cloneObject<T>(value: T): T {
  if (Array.isArray(value)) return value.map(cloneObject) as T;
  if (value === null || typeof value !== 'object') return value;
  const prototype = Object.getPrototypeOf(value);
  if (prototype !== Object.prototype && prototype !== null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, cloneObject(item)])) as T;
}
