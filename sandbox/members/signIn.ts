import type { MemberData } from '../../src/gateway/memberRecords.ts';
import type { Visit } from '../desk/Call.ts';
import { Refusal } from '../desk/Refusal.ts';
import { filled, record } from '../desk/shapes.ts';
import { signIn } from './sessions.ts';

const credentials = record({ username: filled, password: filled });

/** By membership number or e-mail address, with the PIN */
export function authenticate({ airline, read, answerHeaders }: Visit): MemberData {
  const { username, password } = read(credentials);
  const name = username.trim().toLowerCase();
  const member = [...airline.members.values()].find(
    ({ profile }) => profile.membershipId === name || profile.emails?.some(({ email }) => email.toLowerCase() === name),
  );
  if (member?.pin !== password) throw new Refusal(401, 'ERR008', { message: 'Invalid credentials' });
  answerHeaders['x-loyalty-token'] = signIn(airline, member);
  return member.profile;
}
