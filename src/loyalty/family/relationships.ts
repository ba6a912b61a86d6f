import type { RelationshipRequestBody } from '../../gateway/memberRecords';
import { translate } from '../../texts/localization';
import type { LoyaltyState } from '../loyaltySlice';

export function generateRelationshipRequest(
  fileId: string,
  { relationshipType, membershipId, givenName, surname }: LoyaltyState['familyInviteValidationModel'],
): RelationshipRequestBody {
  return {
    fileId,
    relationshipId: relationshipType.value === '' ? '' : relationshipType.value.id,
    toMembershipId: membershipId.value,
    toName: givenName.value,
    toSurname: surname.value,
  };
}

/** What a request's status may contain, the first match counts */
const statuses = [
  ['Document Control', 'loyalty_relationship_status_document_control'],
  ['Waiting For Approval', 'loyalty_relationship_status_waiting_for_approval'],
  ['Activated', 'loyalty_relationship_status_activated'],
  ['Rejected', 'loyalty_relationship_status_rejected'],
] as const;

/** How a request stands, the empty text where the airline says something else */
export function getRelationshipStatusTranslate(status: unknown): string {
  const known = statuses.find(([words]) => typeof status === 'string' && status.includes(words));
  return known ? translate(known[1]) : '';
}
