/*
 * Steers a running airline from the same process and asks it over real HTTP, to check that plans,
 * changed content and push messages show in what it answers. One server lasts for the whole file,
 * and its airline starts afresh before each test, so no test may count on an earlier one's plans
 * or log. Tests that need a second airline start it on port 0 and stop it themselves.
 */
import { afterAll, beforeEach, expect, test } from 'vitest';
import { settings } from '../src/platform/settings.ts';
import { askAirline } from './askAirline.ts';
import { startSandbox } from './startSandbox.ts';

const airline = await startSandbox();
const ask = askAirline(airline.url);
afterAll(airline.stop);
// Without an argument the reset returns to the options of the start, which also undoes the plain
// world that the HTTP test asks for.
beforeEach(() => airline.reset());

const ports = () => ask('GET /definitions/ports');

test('the next answers go as planned, in order, then everything is as before', async () => {
  airline.next({ call: 'getPorts', status: 500, headers: { 'x-loyalty-token': 'new' }, body: { error: 'X' } });
  // In a list a patch's key is a place: 0 changes the first port's code and leaves its country TN.
  // The plan counts down from 2 and is dropped at 0.
  airline.next({ call: 'getPorts', patch: { 0: { code: 'XXX' } }, times: 2 });
  airline.next({ call: 'getPortNamesByLang', patch: { 0: { cityName: 'XXX' } } });
  airline.next({ call: 'getPorts', cut: 'after' });
  expect(await ports()).toMatchObject({ status: 500, data: { error: 'X' } });
  for (const _ of [1, 2]) expect((await ports()).data[0]).toMatchObject({ code: 'XXX', country: 'TN' });
  await expect(ports()).rejects.toThrow();
  expect((await ports()).data[0].code).toBe('TUN');
  const names = await ask('GET /web/api/port-names?locale=en', { headers: { 'X-Key': settings.keys.gatewayDefault } });
  expect(names.data[0]).toMatchObject({ code: 'TUN', cityName: 'XXX' });
  // Five requests for ports, in order: the cut one is logged without a status, and the one for
  // port names belongs to another call.
  expect(airline.log('getPorts').map(({ status }) => status)).toEqual([500, 200, 200, undefined, 200]);
});

test('a plan may wait for a request that holds some text', async () => {
  const find = (surname: string) =>
    ask('POST /booking/retrieve', { body: { bookingId: 'ABC123', surname, recalculate: false } });
  // The text is sought as written, quotes and capitals included: DOE leaves the plan waiting, the
  // first Doe uses it up, the second gets 200 again.
  airline.next({ call: 'getBookingByPnrAndSurname', match: '"Doe"', status: 502 });
  expect([(await find('DOE')).status, (await find('Doe')).status, (await find('Doe')).status]).toEqual([200, 502, 200]);
});

test('a connection cut before the work leaves nothing done, one cut after it loses only the answer', async () => {
  const signIn = () => ask('POST /auth/authenticateUser', { body: { username: '1000234567', password: '1234' } });
  airline.next({ call: 'authenticateUser', cut: 'before' });
  airline.next({ call: 'authenticateUser', cut: 'after' });
  await expect(signIn()).rejects.toThrow();
  await expect(signIn()).rejects.toThrow();
  // The first try made no token and the second lost its token on the way, so the third brings
  // number 2.
  expect((await signIn()).headers.get('x-loyalty-token')).toBe('tok-2');
});

test('a silent airline stops at once', async () => {
  const silent = await startSandbox({ port: 0 });
  silent.next({ call: 'getPorts', delay: -1 });
  const waiting = askAirline(silent.url)('GET /definitions/ports');
  // The stop has to meet a request that is already waiting, so the log must show it first.
  await expect.poll(() => silent.log()).toHaveLength(1);
  await silent.stop();
  await expect(waiting).rejects.toThrow();
});

test('what changes in the content gets a new stamp, and only that', async () => {
  const read = async (path: string) =>
    (await ask(`GET /web/api/${path}`, { headers: { 'X-Key': settings.keys.gatewayDefault } })).data;
  const before = await read('changes');
  airline.content({ campaigns: { fr: [] }, checkinAvailable: false, version: { status: 'SHOULD_UPDATE' } });
  const after = await read('changes');
  // Nobody can foresee the new stamp, so it is taken over here and compared with the old one
  // below. The changed version must leave this record alone.
  expect(after).toEqual({ ...before, campaign: after.campaign, checkinAvailable: false });
  expect(after.campaign).not.toBe(before.campaign);
  expect([await read('campaigns/fr'), (await read('campaigns/en')).length]).toEqual([[], 8]);
  expect((await ask('GET /version/ios/5.1')).data).toEqual({ status: 'SHOULD_UPDATE' });
});

test('pictures and pages lie where the content and the app’s settings say', async () => {
  const headers = { 'X-Key': settings.keys.gatewayDefault };
  const contents = await Promise.all(
    ['campaigns/en', 'bundle/en', 'ssr?lang=en', 'page?lang=fr'].map((path) =>
      ask(`GET /web/api/${path}`, { headers }),
    ),
  );
  const links = new Set(JSON.stringify([contents, settings.pages]).match(/http:[^"]+/g));
  // Guards the loop below, which would pass without a single link.
  expect(links.size).toBeGreaterThan(45);
  for (const link of links) expect([link, (await fetch(link)).status]).toEqual([link, 200]);
});

test('a short link leads to the long one', async () => {
  const link = `${airline.url}/web/BookingEntry.xhtml?tripType=ONE_WAY&depPort=TUN&`;
  const { data } = await ask('POST /l', { body: { link } });
  expect((await fetch(data.shortLink, { redirect: 'manual' })).headers.get('location')).toBe(link);
});

test('over HTTP the switches are the same, and push messages reach who listens', async () => {
  const steer = async (name: string, body: unknown) => {
    const { status } = await fetch(`${airline.url}/sandbox/${name}`, { method: 'POST', body: JSON.stringify(body) });
    return status;
  };
  expect(await steer('reset', { world: 'plain', now: '2025-05-01T08:00:00Z' })).toBe(200);
  // The bodies fail for different reasons: getPort is no call, ad and versions are unknown fields,
  // and a push needs data.
  for (const [name, body] of Object.entries({
    next: { call: 'getPort' },
    clock: { ad: 1 },
    content: { versions: {} },
    paper: { booking: 'ABC123', passenger: '9', code: 'VISA' },
    push: {},
  }))
    expect([name, await steer(name, body)]).toEqual([name, 400]);
  expect(await steer('content', { version: { status: 'SHOULD_UPDATE' } })).toBe(200);
  expect((await ask('GET /version/ios/5.1')).data).toEqual({ status: 'SHOULD_UPDATE' });

  // The first one waits for somebody to listen
  const hear = async (actionType: string) => {
    const { value } = (await reader?.read()) ?? {};
    expect(new TextDecoder().decode(value)).toContain(`{"data":{"actionType":"${actionType}"}}`);
  };
  await steer('push', { data: { actionType: 'checkin' } });
  // The first message was kept for this listener. The second is pushed only after the first was
  // read, so that each read finds its own.
  const reader = (await fetch(`${airline.url}/sandbox/push`)).body?.getReader();
  await hear('checkin');
  await steer('push', { data: { actionType: 'booking' } });
  await hear('booking');
  await reader?.cancel();
  // The clock runs on after the reset, so the seconds are left open.
  expect(new Date(airline.time()).toISOString()).toMatch(/^2025-05-01T08:00/);
  expect((await ports()).data[0].code).toBe('AAA');
});

test('several airlines live side by side', async () => {
  const other = await startSandbox({ port: 0, world: 'plain' });
  expect((await askAirline(other.url)('GET /definitions/ports')).data[0].code).toBe('AAA');
  expect(airline.log()).toEqual([]);
  await other.stop();
});
