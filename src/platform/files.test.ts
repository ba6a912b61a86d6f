import { expect, test, vi } from 'vitest';
import { files } from './files.native';

const cache = vi.hoisted(() => new Set<string>());
vi.mock('expo-file-system', () => ({
  Paths: { cache: { list: () => [...cache].map((name) => ({ name, delete: () => cache.delete(name) })) } },
}));

test('what a scan left behind goes, and nothing else', async () => {
  const ours = ['form-1893456000000-k3j', 'fetched-0.5'];
  const others = ['http-cache', 'image_cache', 'WebView', 'transform-1'];
  for (const name of ['Camera', 'ImageManipulator', 'DocumentPicker', ...ours, ...others]) cache.add(name);
  await files.removeLeftovers();
  expect([...cache]).toEqual(others);
});
