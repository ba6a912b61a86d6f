/*
 * Binds the membership calls of the gateway, each a name, an HTTP method and a path, to the
 * handlers that answer them. Handlers given to gatewayCall work without a member, because they
 * serve people who haven't signed in yet; those given to memberCall also get the member who is
 * asking. A handler takes its input through `read` and either returns the answer or throws a
 * refusal.
 */
import { gatewayCall, memberCall } from '../desk/Call.ts';
import {
  answerInvitation,
  invite,
  relatedMembers,
  relationshipTypes,
  removeRelationship,
  requestedRelationships,
  uploadFile,
} from './family.ts';
import { changePin, enrol, sendPin, updateProfile } from './membership.ts';
import { cardData, claimMiles, tierDetail, transactions } from './points.ts';
import { authenticate } from './signIn.ts';
import { reservations } from './tickets.ts';

/**
 * `as const` keeps the type at the literal 'default' instead of string. The four calls that pass
 * it share this one object.
 */
const defaultKey = { key: 'default' } as const;

/**
 * The inline handlers return stored data as it is, with nothing to read or check. lyGetMyPoints is
 * a POST although its handler changes nothing: it has a period to read. Asking for a relationship
 * and removing one are told apart by the method and the {id} in the path.
 */
export const memberCalls = [
  gatewayCall('authenticateUser', 'POST', '/auth/authenticateUser', authenticate),
  gatewayCall('lyEnrollMember', 'POST', '/lms/enrollMember', enrol),
  gatewayCall('lySendPinViaEmail', 'POST', '/lms/sendPinViaEmail', sendPin),
  memberCall('getMemberInformations', 'GET', '/lms/profile', ({ member }) => member.profile),
  memberCall('lyUpdateMemberInfo', 'POST', '/lms/updateMemberProfile', updateProfile),
  memberCall('lyChangeMemberPin', 'POST', '/lms/changeMemberPin', changePin),
  memberCall('lyReservationList', 'GET', '/lms/reservationList', reservations),
  memberCall('lyGetMyPoints', 'POST', '/lms/memberTransactionList', transactions),
  memberCall('lyGetRequiredPoints', 'POST', '/lms/requiredPoints'),
  memberCall('lyClaimRewardsMiles', 'POST', '/lms/claimRewardMiles', claimMiles),
  memberCall('lyGetMemberCardData', 'GET', '/lms/memberCardData', cardData, defaultKey),
  memberCall('lyMemberMilesToBeExpired', 'GET', '/lms/memberMilesToBeExpired', ({ member }) => member.expiring),
  memberCall('lyMemberTierDetail', 'GET', '/lms/memberTierDetail', tierDetail),
  memberCall('getRelatedMembers', 'GET', '/lms/relatedMembers', relatedMembers, defaultKey),
  memberCall('getFamilyRelationshipTypes', 'GET', '/lms/relationshipTypes', () => relationshipTypes, defaultKey),
  memberCall(
    'getFamilyRequestedRelationships',
    'GET',
    '/lms/requestedRelationships',
    requestedRelationships,
    defaultKey,
  ),
  memberCall('lyUploadMemberFile', 'POST', '/lms/uploadMemberFile', uploadFile),
  memberCall('lyRequestRelationship', 'POST', '/lms/relationship', invite),
  memberCall('lyEvaluateRelationship', 'POST', '/lms/evaluateRelationship', answerInvitation),
  memberCall('lyRemoveRelationship', 'DELETE', '/lms/relationship/{id}', removeRelationship),
];
