import { gatewayCall, memberCall } from '../desk/Call.ts';
import { changePin, enrol, sendPin, updateProfile } from './membership.ts';
import { authenticate } from './signIn.ts';

const defaultKey = { key: 'default' } as const;

export const memberCalls = [
  gatewayCall('authenticateUser', 'POST', '/auth/authenticateUser', authenticate),
  gatewayCall('lyEnrollMember', 'POST', '/lms/enrollMember', enrol),
  gatewayCall('lySendPinViaEmail', 'POST', '/lms/sendPinViaEmail', sendPin),
  memberCall('getMemberInformations', 'GET', '/lms/profile', ({ member }) => member.profile),
  memberCall('lyUpdateMemberInfo', 'POST', '/lms/updateMemberProfile', updateProfile),
  memberCall('lyChangeMemberPin', 'POST', '/lms/changeMemberPin', changePin),
  memberCall('lyReservationList', 'GET', '/lms/reservationList'),
  memberCall('lyGetMyPoints', 'POST', '/lms/memberTransactionList'),
  memberCall('lyGetRequiredPoints', 'POST', '/lms/requiredPoints'),
  memberCall('lyClaimRewardsMiles', 'POST', '/lms/claimRewardMiles'),
  memberCall('lyGetMemberCardData', 'GET', '/lms/memberCardData', undefined, defaultKey),
  memberCall('lyMemberMilesToBeExpired', 'GET', '/lms/memberMilesToBeExpired'),
  memberCall('lyMemberTierDetail', 'GET', '/lms/memberTierDetail'),
  memberCall('getRelatedMembers', 'GET', '/lms/relatedMembers', undefined, defaultKey),
  memberCall('getFamilyRelationshipTypes', 'GET', '/lms/relationshipTypes', undefined, defaultKey),
  memberCall('getFamilyRequestedRelationships', 'GET', '/lms/requestedRelationships', undefined, defaultKey),
  memberCall('lyUploadMemberFile', 'POST', '/lms/uploadMemberFile'),
  memberCall('lyRequestRelationship', 'POST', '/lms/relationship'),
  memberCall('lyEvaluateRelationship', 'POST', '/lms/evaluateRelationship'),
  memberCall('lyRemoveRelationship', 'DELETE', '/lms/relationship/{id}'),
];
