import { afterAll, beforeEach, expect, test } from 'vitest';
import { settings } from '../src/platform/settings.ts';
import { startSandbox } from './startSandbox.ts';

const airline = await startSandbox();
afterAll(airline.stop);
beforeEach(() => airline.reset());

const ports = () =>
  fetch(`${settings.hosts.gateway}/pax-gateway/definitions/ports`, { headers: { 'X-Key': settings.keys.gatewayIos } });

test('the next answers go as planned', async () => {
  airline.next({ call: 'getPorts', status: 500, body: { error: 'X' } });
  airline.next({ call: 'getPorts', patch: { 0: { code: 'XXX' } } });
  airline.next({ call: 'getPorts', cut: 'after' });
  expect((await ports()).status).toBe(500);
  expect((await (await ports()).json())[0]).toMatchObject({ code: 'XXX', country: 'TN' });
  await expect(ports()).rejects.toThrow();
  expect((await (await ports()).json())[0].code).toBe('TUN');
  expect(airline.log('getPorts').map(({ status }) => status)).toEqual([500, 200, undefined, 200]);
});

test('several airlines live side by side', async () => {
  const other = await startSandbox({ port: 0, world: 'plain' });
  const answer = await fetch(`${other.url}/pax-gateway/definitions/ports`, {
    headers: { 'X-Key': settings.keys.gatewayIos },
  });
  expect((await answer.json())[0].code).toBe('AAA');
  expect(airline.log()).toEqual([]);
  await other.stop();
});
