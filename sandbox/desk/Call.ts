import type { apiService } from '../../src/gateway/apiService.ts';
import type { Airline } from '../Airline.ts';
import type { Member } from '../members/Member.ts';
import type { Language } from '../network/World.ts';
import { type Conversation, livingConversation } from './conversations.ts';
import { notForUs, Refusal } from './Refusal.ts';
import type { Shape } from './shapes.ts';

/** A request that has passed the desk */
export type Visit = {
  airline: Airline;
  /** The path's `{…}` by name */
  path: Record<string, string>;
  query: URLSearchParams;
  /** By lower-case name */
  headers: Record<string, string>;
  /** Reads the body, or refuses it */
  read<T>(shape: Shape<T>): T;
  /** The one in X-Currency, in capitals */
  currency?: string;
  language: Language;
  conversation?: Conversation;
  /** Signed in */
  member?: Member;
  /** Scheme and host that were called */
  host: string;
  /** Go out with the answer */
  answerHeaders: Record<string, string>;
};

/** Inside a living conversation */
export type ConversationVisit = Visit & { conversation: Conversation };

/** From a member who is signed in */
export type MemberVisit = Visit & { member: Member };

/** The app's operations */
export type CallName = keyof typeof apiService;

export type Method = 'GET' | 'POST' | 'DELETE';

export type Rules = {
  /** Another operation that sends the very same */
  alsoNamed?: CallName;
  /** Tells calls apart that share method and path */
  when?: (request: { query: URLSearchParams; body: unknown }) => boolean;
  /** Which one X-Key holds; "none": the service has a way of its own */
  key?: 'platform' | 'default' | 'none';
  /** X-Conversation-Token may come */
  conversation?: boolean;
  /** X-Currency must come, in any case, and may be empty */
  rawCurrency?: boolean;
  /** A GET that names a Content-Type though it has no body */
  typed?: boolean;
  multipart?: boolean;
};

export type Call = Rules & { name: CallName; method: Method; path: string; answer(visit: Visit): unknown };

/** Without an answer the errand that needs the call isn't built yet. */
type Answer<V> = (visit: V) => unknown;

/** Any service beside the gateway */
export const serviceCall = (
  name: CallName,
  method: Method,
  path: string,
  answer?: Answer<Visit>,
  rules?: Rules,
): Call => ({
  key: 'default',
  ...rules,
  name,
  method,
  path,
  answer(visit) {
    if (!answer) throw notForUs(501, 'ERR501', `${name} is not built yet`);
    return answer(visit);
  },
});

export const gatewayCall = (
  name: CallName,
  method: Method,
  path: string,
  answer?: Answer<Visit>,
  rules?: Rules,
): Call => serviceCall(name, method, `/pax-gateway${path}`, answer, { key: 'platform', ...rules });

/** A call inside a living conversation */
export const conversationCall = (
  name: CallName,
  method: Method,
  path: string,
  answer?: Answer<ConversationVisit>,
  rules?: Rules,
): Call => {
  const call = gatewayCall(name, method, path, undefined, { conversation: true, ...rules });
  return {
    ...call,
    answer(visit) {
      const conversation = visit.conversation ?? livingConversation(visit.airline, undefined);
      return answer ? answer({ ...visit, conversation }) : call.answer(visit);
    },
  };
};

/** A call of a signed-in member */
export const memberCall = (
  name: CallName,
  method: Method,
  path: string,
  answer?: Answer<MemberVisit>,
  rules?: Rules,
): Call => {
  const call = gatewayCall(name, method, path, undefined, rules);
  return {
    ...call,
    answer(visit) {
      const { member } = visit;
      if (!member) throw notSignedIn();
      return answer ? answer({ ...visit, member }) : call.answer(visit);
    },
  };
};

export const notSignedIn = () =>
  new Refusal(401, 'ERR001', {
    message: 'X-Loyalty-Token has expired',
    hint: 'x-loyalty-token is missing, unknown or over',
  });
