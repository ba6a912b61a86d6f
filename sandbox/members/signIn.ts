/*
 * Checks a member's credentials, opens a session and answers with the profile, while the token
 * travels in a header.
 */
import type { MemberData } from '../../src/gateway/memberRecords.ts';
import type { Visit } from '../desk/Call.ts';
import { Refusal } from '../desk/Refusal.ts';
import { filled, record } from '../desk/shapes.ts';
import { hasEmail } from './membership.ts';
import { signIn } from './sessions.ts';

const credentials = record({ username: filled, password: filled });

/** By membership number or e-mail address, with the PIN */
export function authenticate({ airline, read, answerHeaders }: Visit): MemberData {
  const { username, password } = read(credentials);
  const name = username.trim();
  const member = [...airline.members.values()].find((one) => one.profile.membershipId === name || hasEmail(one, name));
  // An unknown name gives undefined, which differs from the password as well, so both failures get
  // the same answer. Below this line a member is certain.
  if (member?.pin !== password) throw new Refusal(401, 'ERR008', { message: 'Invalid credentials' });
  answerHeaders['x-loyalty-token'] = signIn(airline, member);
  return member.profile;
}
