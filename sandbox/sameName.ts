/** Case and accents don't count. */
export const sameName = (one: string, other: string): boolean => plain(one) === plain(other);

const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toUpperCase().trim();
