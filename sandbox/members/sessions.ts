import type { Airline } from '../Airline.ts';
import { HOUR } from '../calendar.ts';
import type { Member } from './Member.ts';

export type Session = { member: Member; since: number };

const LIFE = 30 * 24 * HOUR;

/** Gives a token under which the member is known from now on. */
export function signIn({ sessions, clock }: Airline, member: Member): string {
  const token = `tok-${sessions.size + 1}`;
  sessions.set(token, { member, since: clock.now() });
  return token;
}

/** Nobody without a token, or with one that is over */
export function signedIn({ sessions, clock }: Airline, token: string | undefined): Member | undefined {
  const session = token ? sessions.get(token) : undefined;
  return session && clock.now() - session.since < LIFE ? session.member : undefined;
}
