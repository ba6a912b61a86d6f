import { setTimeout as wait } from 'node:timers/promises';
import { parseBody } from 'hono/utils/body';
import { settings } from '../../src/platform/settings.ts';
import type { Airline } from '../Airline.ts';
import { cancelOverdue } from '../bookings/Booking.ts';
import { signedIn } from '../members/sessions.ts';
import { laidOver, takePlan } from '../steering/plans.ts';
import { allCalls } from './allCalls.ts';
import { type Call, type CallName, notSignedIn, type Visit } from './Call.ts';
import { livingConversation } from './conversations.ts';
import { notForUs, Refusal, wrongField } from './Refusal.ts';

export type LoggedRequest = {
  /** Empty for a request that no call knows */
  call: CallName | '';
  method: string;
  /** As it was sent, with its query */
  path: string;
  headers: Record<string, string>;
  /** Read from JSON; of a form, the list of its parts */
  body: unknown;
  /** Missing while nothing has been answered */
  status?: number;
};

/** A part of a form: a value, or a file's name, type and size */
export type FormPart = { name: string; value?: string; fileName?: string; type?: string; size?: number };

/** Takes every request of the app's: finds its call, checks what all calls have in common, lets the call answer. */
export async function answerRequest(airline: Airline, request: Request, hangUp: () => void): Promise<Response> {
  const url = new URL(request.url);
  const headers = Object.fromEntries(request.headers);
  const { text, body } = await bodyOf(request);
  const found = callOf(request.method, url, body);
  const path = url.pathname + url.search;
  const entry: LoggedRequest = { call: found?.call.name ?? '', method: request.method, path, headers, body };
  airline.log.push(entry);

  const plan = found && takePlan(airline, found.call, `${path}\n${text}`);
  if (plan?.cut === 'before') {
    hangUp();
    return new Response();
  }

  let answer: Answer;
  if (plan && (plan.status !== undefined || plan.body !== undefined)) {
    answer = { status: plan.status ?? 200, headers: {}, body: plan.body ?? {} };
  } else {
    answer = work(airline, request.method, url, headers, body, found);
  }
  if (plan?.patch !== undefined) answer.body = laidOver(JSON.parse(written(answer.body)), plan.patch);

  // An aborted request doesn't need its answer any more
  if (plan?.delay)
    await wait(plan.delay < 0 ? 2 ** 31 - 1 : plan.delay, undefined, { signal: request.signal }).catch(() => {});
  if (plan?.cut === 'after') {
    hangUp();
    return new Response();
  }
  entry.status = answer.status;
  const answerHeaders = new Headers({ 'Content-Type': 'application/json', ...answer.headers });
  for (const [name, value] of Object.entries(plan?.headers ?? {})) answerHeaders.set(name, value);
  return new Response(written(answer.body), { status: answer.status, headers: answerHeaders });
}

/** A text is an answer that is written already. */
const written = (body: unknown): string => (typeof body === 'string' ? body : JSON.stringify(body));

type Answer = { status: number; headers: Record<string, string>; body: unknown };
type Found = { call: Call; path: Record<string, string> };

function work(
  airline: Airline,
  method: string,
  url: URL,
  headers: Record<string, string>,
  body: unknown,
  found: Found | undefined,
): Answer {
  try {
    if (!found) throw notForUs(404, 'ERR404', `Nobody answers ${method} ${url.pathname}${url.search}`);
    const { call, path } = found;
    cancelOverdue(airline);
    const visit: Visit = {
      ...conventions(airline, call, headers, body !== undefined),
      airline,
      path,
      query: url.searchParams,
      headers,
      read: (shape) => shape(body, 'body'),
      host: url.origin,
      answerHeaders: {},
    };
    return { status: 200, body: call.answer(visit), headers: visit.answerHeaders };
  } catch (failure) {
    if (failure instanceof Refusal) return { status: failure.status, headers: {}, body: failure.answer };
    console.error(failure);
    return { status: 500, headers: {}, body: notForUs(500, 'ERR500', String(failure)).answer };
  }
}

/** The rules for headers that all calls share */
function conventions(airline: Airline, call: Call, headers: Record<string, string>, hasBody: boolean) {
  const { gatewayDefault, gatewayAndroid, gatewayIos } = settings.keys;
  const keys = call.key === 'default' ? [gatewayDefault] : [gatewayAndroid, gatewayIos];
  if (call.key !== 'none' && !keys.includes(headers['x-key'])) {
    throw notForUs(401, 'ERR010', `X-Key must be the ${call.key} key`);
  }

  const type = call.multipart ? 'multipart/form-data' : 'application/json';
  if ((hasBody || call.typed) && !headers['content-type']?.startsWith(type)) {
    throw notForUs(415, 'ERR415', `Content-Type must be ${type}`);
  }

  const language = isOwnLanguage(headers) ? undefined : headers['accept-language'];
  if (language !== undefined && language !== 'EN' && language !== 'FR') {
    throw wrongField('Accept-Language', 'Accept-Language must be EN or FR');
  }

  const sent = headers['x-currency'];
  const currency = call.rawCurrency ? sent?.toUpperCase() : sent;
  if (call.rawCurrency ? currency === undefined : currency === '') {
    throw wrongField(
      'X-Currency',
      `X-Currency must ${call.rawCurrency ? 'come, though it may be empty' : 'not be empty'}`,
    );
  }
  if (currency && !Object.hasOwn(airline.world.currencies, currency)) {
    throw wrongField('X-Currency', `X-Currency must be one of ${Object.keys(airline.world.currencies)}`);
  }

  const token = headers['x-conversation-token'];
  if (token !== undefined && !call.conversation) {
    throw wrongField('X-Conversation-Token', 'X-Conversation-Token has no place in this call');
  }

  const memberToken = headers['x-loyalty-token'];
  const member = signedIn(airline, memberToken);
  if (memberToken && !member) throw notSignedIn();

  return {
    currency: currency || undefined,
    language: language === 'FR' ? ('fr' as const) : ('en' as const),
    conversation: token === undefined ? undefined : livingConversation(airline, token),
    member,
  };
}

/**
 * What a browser or an HTTP library sends by itself isn't the app's. A browser that knows a single language sends just
 * "en": there, small letters can't be told from a mistake of the app's. Phones and tests are still told.
 */
function isOwnLanguage({ 'accept-language': language = '*', 'user-agent': agent = '' }: Record<string, string>) {
  return /[-,;*]/.test(language) || (agent.startsWith('Mozilla/') && /^[a-z]+$/.test(language));
}

function callOf(method: string, { pathname, searchParams: query }: URL, body: unknown): Found | undefined {
  for (const call of allCalls) {
    if (call.method !== method) continue;
    const path = pathValues(call.path, pathname);
    if (path && (call.when?.({ query, body }) ?? true)) return { call, path };
  }
  return undefined;
}

/** Values are decoded one by one: an id may hold a "/". */
function pathValues(pattern: string, pathname: string): Record<string, string> | undefined {
  const parts = pathname.split('/');
  const names = pattern.split('/');
  if (parts.length !== names.length) return undefined;
  const values: Record<string, string> = {};
  for (const [index, name] of names.entries()) {
    if (name.startsWith('{')) values[name.slice(1, -1)] = decoded(parts[index]);
    else if (name !== parts[index]) return undefined;
  }
  return values;
}

/** What can't be decoded stands as it came: no call will know it. */
function decoded(part: string): string {
  try {
    return decodeURIComponent(part);
  } catch {
    return part;
  }
}

async function bodyOf(request: Request): Promise<{ text: string; body: unknown }> {
  if (request.headers.get('content-type')?.startsWith('multipart/form-data')) {
    const parts = Object.entries(await parseBody<Record<string, string | File>>(request)).map(
      ([name, value]): FormPart =>
        typeof value === 'string'
          ? { name, value }
          : { name, fileName: value.name, type: value.type, size: value.size },
    );
    return { text: JSON.stringify(parts), body: parts };
  }
  const text = await request.text();
  try {
    return { text, body: text ? JSON.parse(text) : undefined };
  } catch {
    return { text, body: text };
  }
}
