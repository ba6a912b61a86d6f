/** The list with another entry at this position, for lists that go by leg or by pair of airports */
export function setEntry<T>(list: readonly T[], position: number, entry: T): T[] {
  const changed = [...list];
  changed[position] = entry;
  return changed;
}
