import { vi } from 'vitest';

/** For tests: a device that has nothing stored yet. */
export function emptyDevice() {
  for (const store of ['localStorage', 'sessionStorage']) {
    const texts = new Map<string, string>();
    vi.stubGlobal(store, {
      getItem: (key: string) => texts.get(key) ?? null,
      setItem: (key: string, text: string) => texts.set(key, text),
      removeItem: (key: string) => texts.delete(key),
    });
  }
}
