import { beforeEach, expect, test, vi } from 'vitest';

const device = vi.hoisted(() => ({
  opening: null as string | null,
  open: (_link: { url: string }) => {},
  kept: new Map<string, string>(),
}));
const system = vi.hoisted(() => ({ OS: 'android' }));
vi.mock('react-native', () => ({
  Platform: system,
  Linking: {
    getInitialURL: async () => device.opening,
    addEventListener: (_event: 'url', listener: typeof device.open) => {
      device.open = listener;
      return { remove() {} };
    },
  },
}));
vi.mock('./keyValues', () => ({
  keyValues: {
    get: async (key: string) => device.kept.get(key) ?? null,
    set: async (key: string, text: string) => void device.kept.set(key, text),
    remove: async (keys: string[]) => keys.forEach((key) => void device.kept.delete(key)),
  },
}));

beforeEach(() => {
  vi.resetModules();
  device.kept.clear();
});

/** The app's script, afresh, which follows what opens it */
async function start() {
  const { links } = await import('./links.native');
  const listen = async (meanwhile?: string) => {
    const followed: string[] = [];
    links.listen((address) => followed.push(address));
    if (meanwhile) device.open({ url: meanwhile });
    await new Promise((resolve) => setTimeout(resolve));
    links.followed();
    return followed;
  };
  return { links, listen };
}

test('a link opens once, also when the app starts itself afresh', async () => {
  device.opening = 'monday';
  const first = await start();
  expect(await first.listen()).toEqual(['monday']);
  await first.links.remember();
  vi.resetModules();
  expect(await (await start()).listen()).toEqual([]);
});

test('a newer link takes the place of the one that opens the app', async () => {
  device.opening = 'monday';
  expect(await (await start()).listen('tuesday')).toEqual(['tuesday']);
});

test.each([
  ['android', ['tuesday']],
  // It names the first one for as long as the script runs, and hands over each later one by itself
  ['ios', []],
])('where %s opens the app anew while its script still runs, it follows %j', async (OS, followed) => {
  system.OS = OS;
  device.opening = 'monday';
  const { listen } = await start();
  await listen();
  device.opening = OS === 'ios' ? 'monday' : 'tuesday';
  expect(await listen()).toEqual(followed);
});
