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
  membershipId: 'as it came',
  givenName: '',
  middleName: '',
  surname: '',
  title: '',
  gender: '',
  birthDate: '',
  nationality: '',
  status: '',
  awardMiles: 'as it came',
  signupDate: '',
  emails: [{ email: '' }],
  phoneNumbers: [{ countryCode: 'as it came', areaCode: 'as it came', number: 'as it came' }],
  tierMile: { name: '', expireDate: '', expireDateOnCard: '' },
  addressList: [{ cityCode: 'as it came', countryCode: '', postalCode: 'as it came', lines: [''] }],
};

/** It goes back whole when the member changes it: the airline may miss what it has sent, even where it's empty. */
export const memberProfile = (response: GatewayResponse<MemberData>): MemberData =>
  readAs(profile, asItCame(response)) as MemberData;

/** Points stand there as the airline writes them. */
export const cardData = record<CardData>({
  awardMiles: 'as it came',
  tierPoints: 'as it came',
  tierLevel: '',
  expireDate: '',
});

export const expiringMiles = records<ExpiringMiles>({ expiryDate: '', miles: '1,000' });

export const tierDetail = record<TierDetail>({
  currentTierName: '',
  currentTierCode: '',
  nextTierName: '',
  points: '1,000',
  pointsForUpgrade: '1,000',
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
  miles: '1,000',
});

export const relatedMembers = records<RelatedMember>({
  title: '',
  name: '',
  surname: '',
  relationName: '',
  membershipId: '',
  totalMiles: 'as it came',
  startDate: '',
  memberRelationshipId: '',
});

/** The chosen one's id goes back with an invitation. */
export const relationshipTypes = records<RelationshipType>({ id: 'as it came', name: '' });

/** Who answers a request names the other side as it came. */
export const requestedRelationships = records<RequestedRelationship>({
  membershipId: 'as it came',
  name: '',
  surname: '',
  sendDate: '',
  status: '',
  mainAccountId: '',
});
