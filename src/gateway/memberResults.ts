import { asItCame, record, records } from './callResults';
import type { GatewayResponse } from './GatewayError';
import type {
  CardData,
  ExpiringMiles,
  MemberData,
  MemberReservation,
  PointsTransaction,
  RelatedMember,
  RelationshipType,
  RequestedRelationship,
  TierDetail,
} from './memberRecords';
import { readAs, type Sample } from './readAs';

const profile: Sample<MemberData> = {
  membershipId: '',
  givenName: '',
  middleName: '',
  surname: '',
  title: '',
  gender: '',
  birthDate: '',
  nationality: '',
  status: '',
  awardMiles: 0,
  signupDate: '',
  emails: [{ email: '' }],
  phoneNumbers: [{ countryCode: '', areaCode: '', number: '' }],
  tierMile: { name: '', expireDate: '', expireDateOnCard: '' },
  addressList: [{ cityCode: '', countryCode: '', postalCode: '', lines: [''] }],
};

/** It goes back whole when the member changes it: the airline may miss what it has sent, even where it's empty. */
export const memberProfile = (response: GatewayResponse<MemberData>): MemberData =>
  readAs(profile, asItCame(response)) as MemberData;

export const cardData = record<CardData>({ tierLevel: '', expireDate: '' });

export const expiringMiles = records<ExpiringMiles>({ expiryDate: '', miles: 0 });

export const tierDetail = record<TierDetail>({
  currentTierName: '',
  currentTierCode: '',
  nextTierName: '',
  points: 0,
  pointsForUpgrade: 0,
});

const way = { depPort: '', arrPort: '', depDateTime: '', arrDateTime: '' } as const;

export const reservations = records<MemberReservation>({
  referenceIds: [''],
  creationDate: '',
  bookingStatus: '',
  passengers: [{ givenName: '', surname: '' }],
  itineraries: [{ segments: [{ ...way, airline: '', flightNumber: '', timeToDeparture: 0 }] }],
});

export const pointsTransactions = records<PointsTransaction>({
  departureDate: '',
  bookingId: '',
  depPort: '',
  arrPort: '',
  miles: 0,
});

export const relatedMembers = records<RelatedMember>({
  title: '',
  name: '',
  surname: '',
  relationName: '',
  membershipId: '',
  startDate: '',
  memberRelationshipId: '',
});

export const relationshipTypes = records<RelationshipType>({ name: '' });

export const requestedRelationships = records<RequestedRelationship>({
  membershipId: '',
  name: '',
  surname: '',
  sendDate: '',
  status: '',
  mainAccountId: '',
});
