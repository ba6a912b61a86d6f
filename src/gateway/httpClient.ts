import { settings } from '../platform/settings';
import { GatewayError, type GatewayResponse } from './GatewayError';
import { serviceConfig } from './serviceConfig';

/** The headers that a call lays over the client's own */
export type GatewayHeaders = {
  'X-Key'?: string;
  'X-Conversation-Token'?: string;
  'x-loyalty-token'?: string;
  'Accept-Language'?: string;
  'X-Currency'?: string;
};

type Options = {
  headers?: GatewayHeaders;
  /** Milliseconds until the request is given up */
  timeout?: number;
};

const JSON_TYPE = { 'Content-Type': 'application/json' };

// What a service answers has the type that its caller gives it
// biome-ignore lint/suspicious/noExplicitAny: as above
type Answer = GatewayResponse<any>;

async function send(
  method: string,
  address: string,
  {
    headers,
    timeout = serviceConfig.service.serviceTimeout,
    body,
    typed,
  }: Options & { body?: unknown; typed?: boolean },
): Promise<Answer> {
  // Out here, since a body that can't be written is no fault of the network
  const text: string | undefined = JSON.stringify(body);
  const stop = new AbortController();
  const timer = setTimeout(() => stop.abort(), timeout);
  let response: Answer | undefined;
  try {
    const answer = await fetch(address, {
      method,
      headers: {
        Accept: 'application/json',
        'X-Key': settings.keys.gatewayDefault,
        ...(typed || text ? JSON_TYPE : {}),
        ...headers,
      },
      body: text,
      signal: stop.signal,
    });
    response = {
      status: answer.status,
      headers: Object.fromEntries(answer.headers),
      data: parsed(await answer.text(), answer.ok),
      address: answer.url,
    };
  } catch {
    // Nothing, or nothing whole, has come back
  } finally {
    clearTimeout(timer);
  }
  // Asked in any case: on Android, a text that was given up ends like a whole one
  const failed = (message: string, refusal?: Answer) =>
    new GatewayError(message, refusal, headers?.['x-loyalty-token'], `${method} ${withoutSecrets(address)}`);
  if (stop.signal.aborted) throw failed(`No answer within ${timeout} ms`);
  if (!response) throw failed('Network Error');
  if (response.status < 200 || response.status > 299) throw failed(`Status ${response.status}`, response);
  return response;
}

/** The flight status has its key in its address. */
const withoutSecrets = (address: string) => address.split('?')[0].replace(settings.keys.flightStatus, '…');

/**
 * The text itself where it isn't JSON. What only begins like JSON was cut off on its way: Android hands out what had
 * come by then, without a word. A refusal counts all the same.
 */
function parsed(text: string, mustBeWhole: boolean) {
  try {
    return JSON.parse(text);
  } catch (failure) {
    if (mustBeWhole && /^\s*[[{]/.test(text)) throw failure;
    return text;
  }
}

/** Sends every request but the document upload. It fails with a `GatewayError`, keeps nothing and tries nothing twice. */
export const httpClient = {
  /** Some reads want a Content-Type though they have no body: those are `typed`. */
  get: (address: string, options: Options & { typed?: boolean } = {}) => send('GET', address, options),
  post: (address: string, body: unknown, options: Options = {}) => send('POST', address, { ...options, body }),
  delete: (address: string, options: Options & { body?: unknown } = {}) => send('DELETE', address, options),
};
