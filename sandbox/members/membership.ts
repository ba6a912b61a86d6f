/*
 * Lets people join, have their PIN sent, change their profile and change their PIN. Each handler
 * reads its body through a shape first, then checks it against the stored members, and writes to
 * the shared airline state last, so a refused request changes nothing. Enrolment and profile
 * updates share the contact shapes and `checkContact`, which keeps an e-mail address from being
 * taken over from another member.
 */
import type { Airline } from '../Airline.ts';
import { checkPhone, country, email, writtenDay } from '../bookings/passengers.ts';
import { gatewayDay } from '../calendar.ts';
import type { MemberVisit, Visit } from '../desk/Call.ts';
import { againstRule, notFound, wrongField } from '../desk/Refusal.ts';
import { filled, list, matching, oneOf, openRecord, record, text } from '../desk/shapes.ts';
import { type Member, newCard } from './Member.ts';
import { renew } from './sessions.ts';

/**
 * The anchors make the pattern cover the whole value: 'abc123' passes, '123' is too short.
 */
const pin = matching(/^[A-Za-z\d]{4,10}$/, 'a PIN of 4 to 10 letters and digits');

/** Where a member can be reached. All of it may hold more. */
const contact = {
  emails: list(openRecord({ email })),
  phoneNumbers: list(openRecord({ countryCode: text, areaCode: text, number: text })),
  addressList: list(openRecord({ cityCode: filled, countryCode: country, postalCode: filled, lines: list(anyLine) })),
};

const enrolmentBody = openRecord({
  ...contact,
  language: oneOf('EN', 'FR'),
  enrollmentSource: oneOf('MOBILE'),
  givenName: filled,
  surname: filled,
  nationality: country,
  birthDate: writtenDay,
  pin,
  title: oneOf('MR', 'MRS'),
});

/**
 * Stored addresses fill unused lines with null, and an update has to send them back, so null must
 * pass here.
 */
function anyLine(value: unknown, field: string): string | null {
  return value === null ? null : text(value, field);
}

/** Who joins can sign in at once. The same request again makes nobody else. */
export function enrol({ airline, read }: Visit) {
  const body = read(enrolmentBody);
  // The PIN is kept beside the profile, not in it, because the profile is what sign-in answers
  // with. The language moves into the preferences.
  const { language, enrollmentSource: _, pin, ...data } = body;
  const { members, clock } = airline;
  // The whole body as text is the mark of a repeated request. It has to be looked up before
  // `checkContact`, which would find the address taken by the member that the first request made.
  const enrolment = JSON.stringify(body);
  if ([...members.values()].some((one) => one.enrolment === enrolment)) return {};
  checkContact(airline, data);

  // One above the highest number in use: 1000234571 leads to 1000234572.
  const membershipId = String(Math.max(...[...members.keys()].map(Number)) + 1);
  members.set(membershipId, {
    profile: {
      ...data,
      membershipId,
      gender: data.title === 'MR' ? 'M' : 'F',
      status: 'ACTIVE',
      awardMiles: 0,
      signupDate: gatewayDay(clock.today()),
      tierMile: newCard('WHITE', clock.today()),
      preferences: { language },
    },
    pin,
    enrolment,
    transactions: [],
    expiring: [],
    tierPoints: 0,
    files: [],
  });
  return {};
}

type Contact = { [Field in keyof typeof contact]: ReturnType<(typeof contact)[Field]> };

/**
 * `own` is the member being updated, who may keep an address without clashing with themselves.
 * Enrolment leaves it out, so everybody is compared.
 */
function checkContact({ members }: Airline, { emails, phoneNumbers }: Contact, own?: Member) {
  checkPhone(phoneNumbers[0]);
  const taken = [...members.values()].some((one) => one !== own && hasEmail(one, emails[0].email));
  if (taken) throw againstRule('There is already a member with the same e-mail address');
}

/**
 * Ignores case, and is false for a profile without emails. Sign-in finds members with it too, so
 * both agree on what the same address is.
 */
export const hasEmail = ({ profile }: Member, address: string): boolean =>
  profile.emails?.some((one) => one.email.toLowerCase() === address.toLowerCase()) ?? false;

const memberIdBody = record({ memberId: filled });

/** Nobody reads the airline's mail: the PIN stays the one that's known. */
export function sendPin({ airline, read }: Visit) {
  const { memberId } = read(memberIdBody);
  const member = airline.members.get(memberId);
  if (!member) throw notFound(memberId);
  if (!member.profile.emails?.length) throw againstRule('MEMBER_ERR_SEND_PIN');
  return {};
}

const profileBody = openRecord({ ...contact, enrollmentSource: oneOf('MOBILE'), membershipId: filled });

/** Takes the whole record. What the airline itself keeps count of stays as it is. */
export function updateProfile({ airline, member, read }: MemberVisit) {
  const { enrollmentSource: _, ...sent } = read(profileBody);
  const { profile } = member;
  // Runs before anything is stored. A stored preferences.meal that is missing in the body refuses
  // the update with that path.
  const lost = lostKey(profile, sent);
  if (lost) throw wrongField(lost, `${lost} is stored and must come back`);
  if (sent.membershipId !== profile.membershipId) {
    throw wrongField('membershipId', `The token is that of member ${profile.membershipId}`);
  }
  checkContact(airline, sent, member);
  const { status, awardMiles, signupDate, tierMile } = profile;
  // Later spreads win: what was sent replaces what is stored, then the airline's four values
  // replace what was sent. With 640 miles stored and 1,000,000 sent, 640 stay.
  member.profile = { ...profile, ...sent, status, awardMiles, signupDate, tierMile };
  return {};
}

/** The first key that is stored, however deep, and wasn't sent */
function lostKey(stored: object, sent: object, path = ''): string | undefined {
  const came = new Map(Object.entries(sent));
  for (const [name, value] of Object.entries(stored)) {
    // A key holding undefined doesn't survive JSON, so the member never saw it and can't send it
    // back.
    if (value === undefined) continue;
    if (!came.has(name)) return path + name;
    // A stored null has no keys and thus loses nothing below it. Object() turns a missing or plain
    // value into something whose entries can be listed, so a text sent for an object reports a
    // lost key instead of failing.
    const lost = typeof value === 'object' && lostKey(value ?? {}, Object(came.get(name)), `${path}${name}.`);
    if (lost) return lost;
  }
  return undefined;
}

const newPinBody = record({ newPin: pin });

export function changePin({ airline, member, read, headers, answerHeaders }: MemberVisit) {
  // The new PIN counts at once, whereas the old token keeps working until its successor is first
  // used.
  member.pin = read(newPinBody).newPin;
  answerHeaders['x-loyalty-token'] = renew(airline, headers['x-loyalty-token']);
  return {};
}
