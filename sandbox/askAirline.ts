import { settings } from '../src/platform/settings.ts';

type Question = {
  body?: unknown;
  /** The conversation's and the member's tokens */
  conversation?: string;
  member?: string;
  /** Laid over all others; undefined leaves one out */
  headers?: Record<string, string | undefined>;
};

/** Sends gateway calls as the app does, for the airline's own tests. A path without "/pax-gateway" gets it. */
export const askAirline =
  (url: string) =>
  // biome-ignore lint/suspicious/noExplicitAny: tests say what they expect
  async (request: string, question: Question = {}): Promise<{ status: number; headers: Headers; data: any }> => {
    const [method, path] = request.split(' ');
    const { body, conversation, member, headers } = question;
    const all = {
      'X-Key': settings.keys.gatewayAndroid,
      'Content-Type': 'application/json',
      'X-Conversation-Token': conversation,
      'x-loyalty-token': member,
      ...headers,
    };
    const sent = Object.entries(all).filter((entry): entry is [string, string] => entry[1] !== undefined);
    const answer = await fetch(url + (/^\/(web|api|API|l)\b/.test(path) ? path : `/pax-gateway${path}`), {
      method,
      headers: sent,
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    return { status: answer.status, headers: answer.headers, data: await answer.json() };
  };
