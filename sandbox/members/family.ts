/*
 * Keeps the ties between a family's head and the other members: inviting, answering, listing and
 * removing. All ties lie in one list of the airline's, and `familyOf` picks a member's own from it
 * and tells which side the member is on. A tie starts out waiting, becomes activated or rejected
 * by the invited member's answer, and can be marked removed by the head. An invitation needs the
 * id of an uploaded file, so `uploadFile` comes before `invite`.
 */
import type { RelatedMember, RelationshipType, RequestedRelationship } from '../../src/gateway/memberRecords.ts';
import type { Airline } from '../Airline.ts';
import { gatewayDay } from '../calendar.ts';
import type { MemberVisit } from '../desk/Call.ts';
import { againstRule, notFound, wrongField } from '../desk/Refusal.ts';
import { filled, flag, oneOf, record, type Shape, text } from '../desk/shapes.ts';
import type { Language } from '../network/World.ts';
import { sameName } from '../sameName.ts';
import type { Member, Relationship } from './Member.ts';

/** The app shows their names by its table of texts, so the content service tells them as well. */
const kinds: Record<string, Record<Language, string>> = {
  Spouse: { en: 'Spouse', fr: 'Conjoint' },
  Sibling: { en: 'Brother or sister', fr: 'Frère ou sœur' },
  Parent: { en: 'Parent', fr: 'Parent' },
  Child: { en: 'Child', fr: 'Enfant' },
};

/**
 * Ids follow the order of `kinds`, from "1" for Spouse to "4" for Child. Moving or inserting a
 * kind changes what ids already stored as a tie's `type` mean.
 */
export const relationshipTypes: RelationshipType[] = Object.keys(kinds).map((name, index) => ({
  id: String(index + 1),
  name,
}));

export const relationshipTexts = (language: Language): Record<string, string> =>
  Object.fromEntries(Object.entries(kinds).map(([name, wording]) => [name, wording[language]]));

/** Those that count for a member, seen from there */
function familyOf({ relationships, members }: Airline, { profile: { membershipId } }: Member) {
  // `flatMap` filters and maps at once: an empty list drops the tie.
  return relationships.flatMap((one) => {
    const isHead = one.head === membershipId;
    const other = members.get(isHead ? one.member : one.head);
    // For a tie between two strangers `isHead` is false and `other` is its head; the last
    // condition drops it. Ties whose other side is no longer a member, or that were removed, go as
    // well.
    const counts = other && one.status !== 'Removed' && (isHead || one.member === membershipId);
    return counts ? [{ relationship: one, isHead, other: other.profile }] : [];
  });
}

/** The app asks the first one whether the member is the head. */
export const relatedMembers = ({ airline, member }: MemberVisit): RelatedMember[] =>
  familyOf(airline, member)
    .filter(({ relationship }) => relationship.status === 'Activated')
    .sort((a, b) => Number(a.isHead) - Number(b.isHead))
    .map(({ relationship, isHead, other }) => ({
      title: other.title ?? undefined,
      name: other.givenName,
      surname: other.surname,
      relationName: isHead ? 'Family Head of' : 'Family Member of',
      membershipId: other.membershipId,
      totalMiles: other.awardMiles,
      startDate: gatewayDay(relationship.since ?? relationship.sent),
      memberRelationshipId: relationship.id,
    }));

/** Who invited follows what came of it; who was invited sees what waits for an answer. */
export const requestedRelationships = ({ airline, member }: MemberVisit): RequestedRelationship[] =>
  familyOf(airline, member)
    .filter(({ relationship, isHead }) => isHead || relationship.status === 'Waiting For Approval')
    .map(({ relationship, other }) => ({
      membershipId: other.membershipId,
      name: other.givenName,
      surname: other.surname,
      sendDate: gatewayDay(relationship.sent),
      status: relationship.status,
      mainAccountId: relationship.head,
    }));

/** Photos are large: a refusal doesn't repeat them. */
const base64: Shape<string> = (value, field) => {
  const sent = filled(value, field);
  // Node's decoder skips characters that don't belong instead of throwing, so only encoding again
  // reveals them. Missing padding is refused too: "QUI" comes back as "QUI=".
  if (Buffer.from(sent, 'base64').toString('base64') !== sent) throw wrongField(field, `${field} must be Base64`);
  return sent;
};

const fileBody = record({
  attachment: base64,
  fileName: filled,
  fileNote: text,
});

/**
 * The attachment is checked but only the file's name is kept. A refused body throws before
 * anything is added.
 */
export function uploadFile({ member, read }: MemberVisit) {
  member.files.push(read(fileBody).fileName);
  return { fileId: fileIds(member).at(-1) };
}

/**
 * Ids aren't stored but counted from the position: the second file of 1000234567 is
 * "1000234567-2". Files must therefore only be added at the end, or ids already given out would
 * shift.
 */
const fileIds = ({ files, profile }: Member) => files.map((_, index) => `${profile.membershipId}-${index + 1}`);

const invitationBody = record({
  fileId: filled,
  relationshipId: oneOf(...relationshipTypes.map(({ id }) => id)),
  toMembershipId: filled,
  toName: filled,
  toSurname: filled,
});

/** An invitation that stands already isn't sent again; one that was refused is. */
export function invite({ airline, member, read }: MemberVisit) {
  const { fileId, relationshipId, toMembershipId, toName, toSurname } = read(invitationBody);
  const { members, relationships, clock } = airline;
  const own = member.profile.membershipId;
  // The file must be the inviting member's own; one file may serve several invitations.
  if (!fileIds(member).includes(fileId)) throw wrongField('fileId', `${fileId} was not uploaded by this member`);
  if (toMembershipId === own) throw againstRule('Relation with own ID is not allowed');
  const invited = members.get(toMembershipId);
  if (!invited) throw notFound(toMembershipId);
  // Answered as a success with its own status, and nothing is stored.
  if (!sameName(invited.profile.givenName, toName) || !sameName(invited.profile.surname, toSurname)) {
    return { status: 'Name and/or Surname is unmatched' };
  }
  const family = familyOf(airline, member);
  // Whoever has joined another family can't be a head. An invitation that is merely waiting
  // doesn't prevent it.
  if (family.some(({ relationship, isHead }) => !isHead && relationship.status === 'Activated')) {
    throw againstRule('For the source member: cannot be head and sub at the same relation');
  }

  // `familyOf` has already left out removed ties, so a member who was removed can be invited
  // again, too.
  const standing = family.some(
    ({ relationship, isHead }) =>
      isHead && relationship.member === toMembershipId && relationship.status !== 'Rejected',
  );
  if (!standing) {
    // The id counts on ties never leaving the list: with two in it the next is "503". Deleting one
    // would give an id out twice.
    relationships.push({
      id: String(501 + relationships.length),
      head: own,
      member: toMembershipId,
      type: relationshipId,
      sent: clock.today(),
      status: 'Waiting For Approval',
    });
  }
  return { status: 'Success' };
}

const answerBody = record({ isAccepted: flag, toMembershipId: filled });

/** `toMembershipId` has invited. Who accepts belongs to that member's family. */
export function answerInvitation({ airline, member, read }: MemberVisit) {
  const { isAccepted, toMembershipId } = read(answerBody);
  const answer: Relationship['status'] = isAccepted ? 'Activated' : 'Rejected';
  // Taking the last match matters after a refusal and a new invitation, when both are in the list.
  // A tie that already has the wanted status also matches, so the same answer may be repeated.
  const invitation = familyOf(airline, member).findLast(
    ({ relationship: { head, status } }) =>
      head === toMembershipId && (status === 'Waiting For Approval' || status === answer),
  )?.relationship;
  if (!invitation) throw notFound(toMembershipId);
  // A repeated acceptance leaves `since` at its first day.
  if (invitation.status !== answer) {
    invitation.status = answer;
    if (isAccepted) invitation.since = airline.clock.today();
  }
  return {};
}

export function removeRelationship({ airline, member, path }: MemberVisit) {
  const { membershipId } = member.profile;
  // Searches the whole list, not `familyOf`, so a removed tie is still found and the head's
  // repeated removal succeeds.
  const relationship = airline.relationships.find(({ id }) => id === path.id);
  if (relationship?.member === membershipId) {
    throw againstRule('Family member has no authority to delete relationship');
  }
  // Covers an unknown id as well: `relationship` is then undefined and its head can't equal the
  // member's number.
  if (relationship?.head !== membershipId) throw notFound(path.id);
  relationship.status = 'Removed';
  return {};
}
