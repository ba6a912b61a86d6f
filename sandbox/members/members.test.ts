/*
 * Exercises sign-in, enrolment, profile updates and PIN changes over HTTP against one running
 * sandbox. Each test starts from the same members and the same instant, so membership numbers,
 * dates and tokens can be written out as literals. Answers are mostly boiled down by `told`, which
 * lets a test compare a success or a whole refusal in one line. Tokens count up from tok-1 after
 * each reset, so the order of sign-ins within a test matters.
 */
import { afterAll, beforeEach, expect, test } from 'vitest';
import { askAirline } from '../askAirline.ts';
import { startSandbox } from '../startSandbox.ts';

const airline = await startSandbox();
const ask = askAirline(airline.url);
afterAll(airline.stop);
// Without the reset, a member enrolled or a PIN changed in one test would still be there in the
// next. The fixed day also explains the signupDate 06.05.2030 further down.
beforeEach(() => airline.reset({ now: '2030-05-06T09:00:00Z' }));

type Answer = Awaited<ReturnType<typeof ask>>;
/** Of an answer the status, of a refusal also its message and what stands in the message's gaps */
const told = ({ status, data }: Answer) => (status === 200 ? 200 : [status, data.detail.message, ...data.detail.args]);
/**
 * The form that `told` gives to a refused field: status, message, then the field's path, such as
 * 'preferences.meal'.
 */
const unset = (field: string) => [400, '{0} should be set properly. Please check and try again', field];

const authenticate = (username: string, password: string) =>
  ask('POST /auth/authenticateUser', { body: { username, password } });
/**
 * A refused sign-in has no token header and gives an empty `member` here; tests of refusals call
 * `authenticate` directly.
 */
async function signIn(username: string, password: string) {
  const { headers, data } = await authenticate(username, password);
  return { member: headers.get('x-loyalty-token') ?? '', profile: data };
}
const readProfile = (member: string) => ask('GET /lms/profile', { member });

test('a member signs in by number or e-mail, and is known for thirty days', async () => {
  for (const username of ['1000234567', 'Amina@members.example']) {
    const { member, profile } = await signIn(username, '1234');
    expect(profile).toMatchObject({ surname: 'Mansour', tierMile: { name: 'GOLD', expireDateOnCard: '10.06.2031' } });
    expect((await readProfile(member)).data).toEqual(profile);
  }
  // A session lasts 30 days from its sign-in, and using it doesn't prolong it. After 31 days tok-1
  // from the first round is over.
  airline.clock({ add: 31 * 24 * 3600 });
  expect((await readProfile('tok-1')).data.error).toBe('ERR001');
});

test('a wrong PIN signs nobody in', async () => {
  const { status, headers, data } = await authenticate('1000234567', '4321');
  // The PIN is compared before a session is opened, hence no token header.
  expect([status, data.error, headers.get('x-loyalty-token')]).toEqual([401, 'ERR008', null]);
});

/**
 * A body that passes as it stands. The cases below change one part each, so a refusal can be
 * traced to that part.
 */
const enrolment = {
  language: 'EN',
  enrollmentSource: 'MOBILE',
  givenName: 'NOUR',
  surname: 'BEN ALI',
  nationality: 'TN',
  birthDate: '12.04.1994',
  pin: 'abc123',
  title: 'MRS',
  phoneNumbers: [{ useType: 'MOBILE', preferred: true, countryCode: '216', areaCode: '20', number: '123456' }],
  emails: [{ useType: 'PERSONAL', preferred: true, email: 'nour@example.com' }],
  addressList: [{ useType: 'BUSINESS', cityCode: 'TUNIS', countryCode: 'TN', postalCode: '1001', lines: ['1 RUE X'] }],
};

test('who joins can sign in at once, and isn’t enrolled twice', async () => {
  const enrol = async (change = {}) => told(await ask('POST /lms/enrollMember', { body: { ...enrolment, ...change } }));
  // The second, identical request succeeds as well but adds nobody: five members from the start
  // and one new make six.
  expect([await enrol(), await enrol()]).toEqual([200, 200]);
  expect(Object.keys(airline.state().members)).toHaveLength(6);
  // The highest number at the start is 1000234571, and the new member gets the next. Gender
  // follows from the title MRS.
  expect((await signIn('nour@example.com', 'abc123')).profile).toMatchObject({
    membershipId: '1000234572',
    gender: 'F',
    signupDate: '06.05.2030',
    tierMile: { name: 'WHITE' },
  });

  const taken = [400, 'There is already a member with the same e-mail address'];
  // Another PIN makes this a different request, no longer a repetition of the first, so now the
  // e-mail address counts as taken.
  expect(await enrol({ pin: 'other1' })).toEqual(taken);
  expect(await enrol({ emails: [{ email: 'AMINA@members.example' }] })).toEqual(taken);
  expect(await enrol({ pin: '123' })).toEqual(unset('pin'));
  expect(await enrol({ title: '' })).toEqual(unset('title'));
  const phone = { countryCode: '+216', areaCode: '20', number: '123456' };
  expect(await enrol({ phoneNumbers: [phone] })).toEqual([400, 'Invalid phone number. Please check and try again']);
});

test('a PIN is sent to a known member with an e-mail address', async () => {
  const send = async (memberId: string) => told(await ask('POST /lms/sendPinViaEmail', { body: { memberId } }));
  expect(await send('1000234567')).toBe(200);
  // This member exists but has an empty list of addresses, unlike the unknown number in the next
  // line.
  expect(await send('1000234571')).toEqual([400, 'MEMBER_ERR_SEND_PIN']);
  expect(await send('1000234000')).toEqual([404, '{0} is not found', '1000234000']);
});

test('a profile comes back whole; what the airline counts isn’t the member’s to change', async () => {
  const { member, profile } = await signIn('1000234570', '4567');
  const update = async (change = {}) => {
    const body = { ...profile, enrollmentSource: 'MOBILE', ...change };
    return told(await ask('POST /lms/updateMemberProfile', { member, body }));
  };
  const phoneNumbers = [{ countryCode: '216', areaCode: '20', number: '123456' }];
  // The update succeeds even with a million miles in it: the number sent is dropped, not refused,
  // as the next comparison shows.
  expect(await update({ phoneNumbers, awardMiles: 1_000_000 })).toBe(200);
  expect((await readProfile(member)).data).toEqual({ ...profile, phoneNumbers });

  expect(await update({ preferences: undefined })).toEqual(unset('preferences'));
  // `seat` came back, so `meal` is the first stored key that is missing.
  expect(await update({ preferences: { seat: 'WINDOW' } })).toEqual(unset('preferences.meal'));
  // Stored addresses have four lines, the unused ones null. Lists are compared by index, so a
  // shorter list lacks index 1 first.
  expect(await update({ addressList: [{ ...profile.addressList[0], lines: ['1 RUE X'] }] })).toEqual(
    unset('addressList.0.lines.1'),
  );
  expect(await update({ membershipId: '1000234567' })).toEqual(unset('membershipId'));
  expect(await update({ emails: [{ email: 'amina@members.example' }] })).toEqual([
    400,
    'There is already a member with the same e-mail address',
  ]);
});

test('a new PIN brings a new token; the old one lives until that is used', async () => {
  const { member } = await signIn('1000234567', '1234');
  const change = async (newPin: string) => {
    const { headers } = await ask('POST /lms/changeMemberPin', { member, body: { newPin } });
    return headers.get('x-loyalty-token') ?? '';
  };
  // The first answer gets lost
  const renewed = [await change('5678'), await change('5678')];
  // The second change still gets in with the old token, because tok-2 hasn't been used yet, and it
  // receives the same successor instead of tok-3.
  expect(renewed).toEqual(['tok-2', 'tok-2']);
  // This first use of tok-2 is what ends the old token, so it has to come before the next line.
  expect((await readProfile('tok-2')).status).toBe(200);
  expect((await readProfile(member)).data.error).toBe('ERR001');
  expect([
    (await authenticate('1000234567', '1234')).status,
    (await authenticate('1000234567', '5678')).status,
  ]).toEqual([401, 200]);
});
