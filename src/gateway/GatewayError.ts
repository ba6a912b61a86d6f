import { settings } from '../platform/settings';

/** An answer of a remote service. Header names are in lower case. */
export type GatewayResponse<Data = unknown> = {
  status: number;
  headers: Record<string, string>;
  data: Data;
  /** Where it came from in the end, should the service have sent the request on */
  address?: string;
};

/** What the gateway says when it refuses a call. Other services answer in forms of their own. */
export type GatewayRefusal = {
  /** "ERR" and three digits, or a code that one call has of its own */
  error?: string;
  /** Who raised it: the reservation system, for one */
  source?: string;
  /** A text's key, and what fills its gaps */
  detail?: { message?: string; args?: (string | number)[] };
};

/** A failed call: `response` is there when the service answered, else `message` says why it didn't. */
export class GatewayError extends Error {
  readonly response?: GatewayResponse<GatewayRefusal | undefined>;
  /** With which the call was made */
  readonly memberToken?: string;

  /** Method and address */
  readonly request?: string;

  constructor(
    message: string,
    response?: GatewayResponse<GatewayRefusal | undefined>,
    memberToken?: string,
    request?: string,
  ) {
    super(message);
    this.name = 'GatewayError';
    this.response = response;
    this.memberToken = memberToken;
    this.request = request;
  }

  /** For developers: what failed and why, without what only the traveller may know */
  toString() {
    const { error, detail } = this.response?.data ?? {};
    return [`${this.name}: ${this.message}`, this.request, error, detail?.message].filter(Boolean).join(', ');
  }
}

/** The service took the call, and may have done as it was told. What came back doesn't say. */
export class UnreadableAnswer extends GatewayError {
  constructor() {
    super('The answer lacks what the app asked for');
  }
}

/**
 * The service has understood the call, and says no. A network or a service that is down says nothing, but with a 502 the
 * gateway may pass on what the reservation system has said.
 */
export function isRefusal(failure: unknown): boolean {
  const response = failure instanceof GatewayError ? failure.response : undefined;
  if (response?.status === 502) return response.data?.source === settings.peers.reservationErrorSource;
  return response !== undefined && response.status < 500;
}

/** The gateway has forgotten the conversation in which it was called. */
export const hasSessionEnded = (failure: unknown): boolean =>
  failure instanceof GatewayError && failure.response?.data?.error === 'ERR005';

/** How the gateway calls a member's token that it no longer takes */
const endedTokens = ['X-Loyalty-Token has expired', 'X-Loyalty-Token is invalid'];

/** With such a token every call is refused, those that guests may make as well. */
export const hasEndedToken = (failure: unknown): failure is GatewayError =>
  failure instanceof GatewayError &&
  endedTokens.includes(failure.response?.data?.detail?.message?.replace(/\.$/, '') ?? '');

/**
 * The airline doesn't know a member by their token. A gateway that's busy, closed or down says nothing about it, nor does
 * one that refuses the app itself or a field.
 */
export function isMemberRefused(failure: unknown): boolean {
  const { status, data } = (failure instanceof GatewayError && failure.response) || {};
  const isAppRefused = data?.error === 'ERR010';
  return hasEndedToken(failure) || (status === 401 && !isAppRefused) || (status === 404 && data?.error === 'ERR013');
}
