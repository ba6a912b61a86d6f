import { type Mock, vi } from 'vitest';
import type { Navigation } from '../store/navigationRef';

// biome-ignore lint/suspicious/noExplicitAny: each method has its own arguments
type Methods = Partial<Record<keyof Navigation, (...args: any[]) => unknown>>;

// Workflows use no more of it
const used = [
  'isFocused',
  'getParent',
  'navigate',
  'push',
  'pop',
  'popToTop',
  'replace',
  'goBack',
  'dispatch',
  'reset',
  'setParams',
] as const;

/** For tests: the navigation object of a screen that shows. It records where workflows lead, and does what's given. */
export function testNavigation(methods: Methods = {}) {
  const does: Methods = { isFocused: () => true, ...methods };
  const mocks = Object.fromEntries(used.map((name) => [name, vi.fn(does[name])]));
  return mocks as unknown as Navigation & Record<(typeof used)[number], Mock>;
}
