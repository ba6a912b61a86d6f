import type { BookingPassenger, Money, PhoneNumber, Segment } from './bookingRecord';

/** The loyalty programme: what its calls send and answer. */

/** Perhaps "12,500", which is for showing alone */
type Points = number | string;

/** The profile. Fields that aren't listed must go back with an update. */
export type MemberData = {
  membershipId: string;
  givenName: string;
  middleName?: string;
  surname: string;
  title?: string | null;
  gender?: string;
  birthDate?: string;
  nationality?: string;
  status: string;
  awardMiles: Points;
  signupDate: string;
  emails?: { email: string }[];
  phoneNumbers?: PhoneNumber[];
  tierMile: { name: string; expireDate: string; expireDateOnCard?: string };
  addressList?: MemberAddress[];
};

type MemberAddress = {
  cityCode: string;
  countryCode: string;
  postalCode: string;
  lines: (string | null)[];
};

export type LoginBody = { username: string; password: string };

export type ForgetPasswordBody = { memberId: string };

export type SignUpBody = {
  language: string;
  enrollmentSource: 'MOBILE';
  givenName: string;
  surname: string;
  nationality: string;
  birthDate: string;
  pin: string;
  title: string;
  phoneNumbers: (PhoneNumber & { useType: string; preferred: boolean })[];
  emails: { useType: string; preferred: boolean; email: string }[];
  addressList: (MemberAddress & {
    useType: string;
    preferred: boolean;
    active: boolean;
    formatted: boolean;
    cityName: string;
  })[];
};

export type UpdateMemberBody = Partial<MemberData> & { enrollmentSource: 'MOBILE' };

export type MemberReservation = {
  referenceIds: string[];
  creationDate: string;
  bookingStatus: string;
  passengers: Pick<BookingPassenger, 'givenName' | 'surname'>[];
  /** Minutes to departure; below 0 once it has left */
  itineraries: { segments: (Segment & { timeToDeparture?: number })[] }[];
};

export type PointsTransaction = {
  departureDate: string;
  bookingId?: string;
  depPort?: string;
  arrPort?: string;
  /** Above 0: earned, else spent */
  miles: number;
};

/** One of the last three names the flight */
export type MissingPointsBody = {
  departureDate: string;
  ticketNumber?: string;
  bookingId?: string;
  route?: { depPort: string; arrPort: string };
};

export type CardData = { awardMiles: Points; tierPoints: Points; tierLevel: string; expireDate: string };

export type ExpiringMiles = { expiryDate: string; miles?: number };

export type TierDetail = {
  currentTierName: string;
  currentTierCode: string;
  /** Empty at the top */
  nextTierName: string;
  points: number;
  pointsForUpgrade: number;
};

export type RelatedMember = {
  title?: string;
  name: string;
  surname: string;
  relationName: string;
  membershipId: string;
  totalMiles: Points;
  startDate: string;
  memberRelationshipId: string;
};

export type RelationshipType = { id: string; name: string };

export type RequestedRelationship = {
  membershipId: string;
  name: string;
  surname: string;
  sendDate: string;
  status: string;
  /** Who invited */
  mainAccountId: string;
};

/** A file that supports an invitation; `attachment` is its content in Base64 */
export type InviteDocument = { attachment: string; fileName: string; fileNote: string };

export type RelationshipRequestBody = {
  fileId: string;
  relationshipId: string;
  toMembershipId: string;
  toName: string;
  toSurname: string;
};

/** What a member would pay in miles */
export type RequiredPointsBody = { amount: Money & { redeemedMiles: number }; bookingId: string };

export type RequiredPoints = { totalMiles: number; requiredMiles: number };

/** Ties a phone to a member's profile at the customer-management service, or unties it */
export type CmDeviceBody = {
  accessToken: string;
  /** The phone's address in its network */
  clientIp: string;
  /** Under which the phone gets messages; needed to untie it */
  deviceToken?: string;
  loyaltyId: string;
};
