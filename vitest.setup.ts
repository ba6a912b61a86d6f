import { vi } from 'vitest';

/**
 * Each test process has an airline address of its own. `startSandbox` listens there, once a test asks for it; the
 * app's settings read the address when they're first loaded. From 32768 on, systems give ports to outgoing connections,
 * and nothing is ever fetched from port 10080.
 */
process.env.EXPO_PUBLIC_STAND_IN = `http://127.0.0.1:${10_100 + (process.pid % 20_000)}`;

type WaitOptions = Parameters<typeof vi.waitFor>[1];

/**
 * Every wait ends as soon as it can; only what never comes meets this bound, on an idle machine as on a busy one. It
 * lies below the tests' own limit, so that a failure says what was waited for.
 */
const LONGEST_WAIT = 20_000;

const { waitFor, waitUntil } = vi;
const bounded = (options: WaitOptions = {}) => ({
  timeout: LONGEST_WAIT,
  ...(typeof options === 'number' ? { timeout: options } : options),
});
vi.waitFor = (callback, options) => waitFor(callback, bounded(options));
vi.waitUntil = (callback, options) => waitUntil(callback, bounded(options));
