/*
 * Drives a running sandbox over HTTP and checks what the desk settles before a call does its own
 * work: key, Content-Type, language, currency, conversation and member token, and whether a call
 * exists for the path at all. One server serves the whole file, and the reset before each test
 * gives it a fixed time and a fresh state. The later tests rely on that: they expect the first
 * conversation to be "c1" and the log to hold only their own requests.
 */
import { afterAll, beforeEach, expect, test } from 'vitest';
import { settings } from '../../src/platform/settings.ts';
import { askAirline } from '../askAirline.ts';
import { startSandbox } from '../startSandbox.ts';

const airline = await startSandbox();
const ask = askAirline(airline.url);
afterAll(airline.stop);
beforeEach(() => airline.reset({ now: '2025-05-01T08:00:00Z' }));

const { gatewayDefault } = settings.keys;
const found = { bookingId: 'abc123', surname: 'Doe', recalculate: false };
/**
 * What `told` makes of a `wrongField` refusal; the field's name is the only argument in its
 * detail.
 */
const unset = (field: string) => [400, 'ERR007', 'ERRRES', field];

/** Of an answer the status; of a refusal also its code, who refuses, and the wrong field */
const told = ({ status, data }: Awaited<ReturnType<typeof ask>>) =>
  status === 200 ? [200] : [status, data.error, data.source, ...data.detail.args];

// Each row holds a title, the request, headers that differ from the usual ones, and what `told`
// should give. A header set to undefined is left out. The desk checks the key first, then
// Content-Type, language, currency, conversation and member, so a row must pass the earlier checks
// to reach its own. Paths and methods without a call get 404 before any of these.
test.each<[string, string, Record<string, string | undefined>, (string | number)[]]>([
  ['a platform key', 'GET /definitions/ports', {}, [200]],
  [
    'the default key where the platform key belongs',
    'GET /definitions/ports',
    { 'X-Key': gatewayDefault },
    [401, 'ERR010', 'GATEWAY'],
  ],
  ['no key', 'GET /definitions/ports', { 'X-Key': undefined }, [401, 'ERR010', 'GATEWAY']],
  ['a platform key at the content service', 'GET /web/api/changes', {}, [401, 'ERR010', 'GATEWAY']],
  ['the default key there', 'GET /web/api/changes', { 'X-Key': gatewayDefault }, [200]],
  [
    'another Content-Type with a body',
    'POST /booking/manageBooking',
    { 'Content-Type': 'text/plain' },
    [415, 'ERR415', 'GATEWAY'],
  ],
  ['the language of a browser', 'GET /definitions/ports', { 'Accept-Language': 'fr-FR,fr;q=0.9' }, [200]],
  [
    'the only language of a browser',
    'GET /definitions/ports',
    { 'Accept-Language': 'en', 'User-Agent': 'Mozilla/5.0 (X11; Linux x86_64)' },
    [200],
  ],
  ['a language in small letters', 'GET /definitions/ports', { 'Accept-Language': 'fr' }, unset('Accept-Language')],
  ['a currency in small letters', 'GET /definitions/ports', { 'X-Currency': 'tnd' }, unset('X-Currency')],
  ['an unknown currency', 'GET /definitions/ports', { 'X-Currency': 'XXX' }, unset('X-Currency')],
  [
    'a conversation where none belongs',
    'GET /definitions/ports',
    { 'X-Conversation-Token': 'c1' },
    unset('X-Conversation-Token'),
  ],
  ['an unknown member', 'GET /definitions/ports', { 'x-loyalty-token': 'tok-9' }, [401, 'ERR001', 'ERRRES']],
  ['a guest', 'GET /definitions/ports', { 'x-loyalty-token': '' }, [200]],
  ['a guest among the members', 'GET /lms/profile', {}, [401, 'ERR001', 'ERRRES']],
  ['no conversation where one is needed', 'GET /booking/retrieve', {}, [400, 'ERR005', 'ERRRES']],
  ['an unknown path', 'GET /definitions/port', {}, [404, 'ERR404', 'GATEWAY']],
  ['an unknown method', 'DELETE /definitions/ports', {}, [404, 'ERR404', 'GATEWAY']],
])('%s', async (_, request, headers, answer) => {
  // A body alone makes the desk want a Content-Type, so only the POST row carries one.
  const body = request.startsWith('POST') ? found : undefined;
  expect(told(await ask(request, { headers, body }))).toEqual(answer);
});

test('reads that show prices want a currency in any case, or an empty one, and a Content-Type', async () => {
  // The conversation opened here serves all four reads below.
  const { headers } = await ask('POST /booking/manageBooking', { body: found });
  const read = async (more: Record<string, string | undefined>) =>
    told(
      await ask('GET /ssrs?seatMap=false', { conversation: headers.get('x-conversation-token') ?? '', headers: more }),
    );
  // For such a read the desk turns "tnd" into "TND" before looking it up; the table above shows
  // other calls refusing it.
  expect(await read({ 'X-Currency': 'tnd' })).toEqual([200]);
  expect(await read({ 'X-Currency': '' })).toEqual([200]);
  // Left out isn't the same as empty: without the header the read is refused.
  expect(await read({})).toEqual(unset('X-Currency'));
  // A GET without a body still needs its Content-Type here.
  expect(await read({ 'X-Currency': 'TND', 'Content-Type': undefined })).toEqual([415, 'ERR415', 'GATEWAY']);
});

test('a conversation ends after half an hour without a call', async () => {
  const { headers } = await ask('POST /booking/manageBooking', { body: found });
  const conversation = headers.get('x-conversation-token') ?? '';
  expect(conversation).toBe('c1');
  // Together 58 minutes, more than the half hour, so the second call succeeds only if the first
  // one renewed the conversation.
  for (const minutes of [29, 29]) {
    // The clock is moved in seconds: 29 * 60 = 1740.
    airline.clock({ add: minutes * 60 });
    expect((await ask('GET /booking/retrieve', { conversation })).status).toBe(200);
  }
  // One minute past the limit, counted from the last successful call.
  airline.clock({ add: 31 * 60 });
  expect((await ask('GET /booking/retrieve', { conversation })).data).toMatchObject({
    error: 'ERR005',
    detail: { message: 'Could not find X-Conversation-Token header or conversation is invalid' },
  });
});

test('an id in the path may hold a slash', async () => {
  // The path is split at "/" before its parts are decoded, so "a%2Fb" stays a single part. No
  // conversation "c9" was opened: ERR005 instead of ERR404 shows that the path was matched.
  const answer = await ask('GET /ssrs/seatMap/a%2Fb', { conversation: 'c9', headers: { 'X-Currency': 'tnd' } });
  expect(answer.data.error).toBe('ERR005');
  // The log keeps the path as it was sent, still encoded.
  expect(airline.log('getSeatMap')).toMatchObject([{ path: '/pax-gateway/ssrs/seatMap/a%2Fb', status: 400 }]);
});

test('a browser may send all headers and read both tokens', async () => {
  const url = `${airline.url}/pax-gateway/availability`;
  const asked = 'x-key,x-conversation-token,x-loyalty-token,accept-language,x-currency,content-type,api-key';
  const preflight = await fetch(url, {
    method: 'OPTIONS',
    headers: {
      Origin: 'http://localhost:8081',
      'Access-Control-Request-Method': 'POST',
      'Access-Control-Request-Headers': asked,
    },
  });
  // Header names have no case, so both sides are compared in small letters. The list is split at
  // bare commas, and may hold more than was asked.
  const allowed = preflight.headers.get('access-control-allow-headers')?.toLowerCase().split(',');
  expect(allowed).toEqual(expect.arrayContaining(asked.split(',')));
  // `answerRequest` logs whatever reaches it, so an empty log means the preflight was answered
  // earlier.
  expect(airline.log()).toEqual([]);
  // Sent without key or body: the tokens must be exposed whatever the status of the answer.
  const answer = await fetch(url, { method: 'POST' });
  expect(answer.headers.get('access-control-expose-headers')).toBe('x-conversation-token,x-loyalty-token');
});
