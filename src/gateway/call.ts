import { logFailure } from '../platform/logFailure';
import { GatewayError, type GatewayResponse } from './GatewayError';
import { type GatewayHeaders, httpClient } from './httpClient';

/** What one argument of a call adds to its request */
export type Part = {
  headers?: GatewayHeaders;
  path?: string;
  query?: string[];
  body?: unknown;
  /** Takes the place of the call's own address */
  address?: string;
};

// biome-ignore lint/suspicious/noExplicitAny: each argument has a type of its own
type Argument = (value: any) => Part;

/** A call's arguments, under their names */
type Values<A extends Argument[]> = A extends [infer First extends Argument, ...infer Rest extends Argument[]]
  ? [...Parameters<First>, ...Values<Rest>]
  : [];

/** Some reads send a Content-Type though they have no body: those are typed. */
type Method = 'GET' | 'typed GET' | 'POST' | 'DELETE';

// biome-ignore lint/suspicious/noExplicitAny: here an answer gets its type
type ResultForm<Result> = (response: GatewayResponse<any>) => Result;

type Options = { timeout: number };

let unanswered = 0;

/** Whether a call about a booking awaits its answer */
export const isConversing = (): boolean => unanswered > 0;

/** Builds a call's request from its arguments, and sends it. */
async function send(method: Method, endpoint: string, args: Argument[], values: unknown[], options?: Options) {
  const parts = args.map((argument, i) => argument(values[i]));
  const { address = endpoint, body }: Part = Object.assign({}, ...parts);
  if (!address) throw new GatewayError('The endpoint has no address');

  const path = parts.map((part) => part.path ?? '').join('');
  const query = parts.flatMap((part) => part.query ?? []).join('&');
  const target = `${address}${path}${query && `?${query}`}`;
  const headers: GatewayHeaders = Object.assign({}, ...parts.map((part) => part.headers));

  const isAboutBooking = Boolean(headers['X-Conversation-Token']);
  if (isAboutBooking) unanswered += 1;
  try {
    if (method === 'POST') return await httpClient.post(target, body, { headers, ...options });
    if (method === 'DELETE') return await httpClient.delete(target, { headers, body, ...options });
    return await httpClient.get(target, { headers, typed: method === 'typed GET', ...options });
  } finally {
    if (isAboutBooking) unanswered -= 1;
  }
}

/** One remote operation: its address, its arguments in their order, and the form in which it completes. */
export const call =
  <A extends Argument[], Result>(
    method: Method,
    endpoint: string,
    args: [...A],
    result: ResultForm<Result>,
    options?: Options,
  ) =>
  async (...values: Values<A>): Promise<Result> =>
    result(await send(method, endpoint, args, values, options));

/** What a call answers that was allowed to fail, and did */
export type SoftFailure = { error: true };

/** The same with one more argument at the end: when it's true, a failure becomes an answer. */
export const softCall =
  <A extends Argument[], Result>(method: Method, endpoint: string, args: [...A], result: ResultForm<Result>) =>
  async (...values: [...Values<A>, soft?: boolean]): Promise<Result | SoftFailure> => {
    const given: unknown[] = values;
    try {
      return result(await send(method, endpoint, args, given));
    } catch (failure) {
      if (!given[args.length]) throw failure;
      logFailure(failure);
      return { error: true };
    }
  };

/** The same call, but it never fails: it completes with the fallback instead. */
export const otherwise =
  <A extends unknown[], Result, Fallback>(operation: (...args: A) => Promise<Result>, fallback: Fallback) =>
  (...args: A): Promise<Result | Fallback> =>
    operation(...args).catch((failure) => {
      logFailure(failure);
      return fallback;
    });
