import type { Airline } from '../Airline.ts';
import { HOUR } from '../calendar.ts';
import { notSignedIn } from '../desk/Call.ts';
import type { Member } from './Member.ts';

export type Session = {
  member: Member;
  since: number;
  /** Its token has come back at least once. */
  used: boolean;
  /** The token that takes the place of this one as soon as it's used */
  successor?: string;
};

const LIFE = 30 * 24 * HOUR;

/** Gives a token under which the member is known from now on. */
export function signIn({ sessions, clock }: Airline, member: Member): string {
  const token = `tok-${sessions.size + 1}`;
  sessions.set(token, { member, since: clock.now(), used: false });
  return token;
}

/** Nobody without a token, or with one that is over */
export function signedIn({ sessions, clock }: Airline, token: string | undefined): Member | undefined {
  const session = token ? sessions.get(token) : undefined;
  if (!session || clock.now() - session.since >= LIFE || sessions.get(session.successor ?? '')?.used) return undefined;
  session.used = true;
  return session.member;
}

/** The old token lives until the new one is used: its answer may have got lost. */
export function renew(airline: Airline, token: string): string {
  const session = airline.sessions.get(token);
  if (!session) throw notSignedIn();
  session.successor ??= signIn(airline, session.member);
  return session.successor;
}
