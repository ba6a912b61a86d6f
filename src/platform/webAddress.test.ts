import { afterEach, expect, test, vi } from 'vitest';
import { settings } from './settings';
import { isPageAddress } from './webAddress';

afterEach(() => {
  vi.unstubAllGlobals();
});

test('pages come over https, from this machine, or in development from the gateway', () => {
  const gateway = vi.spyOn(settings.hosts, 'gateway', 'get').mockReturnValue('http://192.168.1.20:4600');
  const shown = (address: string) => isPageAddress(address);
  for (const address of [
    'https://pay.example.org/x',
    'HTTPS://example.org',
    'http://localhost:4600/',
    'http://127.0.0.1',
  ])
    expect([address, shown(address)]).toEqual([address, true]);
  for (const address of [
    'http://example.org',
    'http://localhost.example.org',
    'http://localhost@example.org',
    'http://192.168.1.20:81',
    'file:///etc/hosts',
    'javascript:alert(1)',
    'blob:https://example.org/1',
    'tel:+21671234567',
    '/web/pages',
    '',
  ])
    expect([address, shown(address)]).toEqual([address, false]);

  expect(shown('http://192.168.1.20:4600/web/pages/en/1')).toBe(true);
  vi.stubGlobal('__DEV__', false);
  expect(shown('http://192.168.1.20:4600/web/pages/en/1')).toBe(false);
  gateway.mockRestore();
});
