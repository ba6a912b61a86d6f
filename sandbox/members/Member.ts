import type { ExpiringMiles, MemberData, PointsTransaction } from '../../src/gateway/memberRecords.ts';
import { addDays, type Day, gatewayDay } from '../calendar.ts';

export type Tier = 'GOLD' | 'SILVER' | 'WHITE';

export type Member = {
  /** As it's answered. What the app doesn't know must come back with an update. */
  profile: MemberData & { awardMiles: number; tierMile: { name: Tier }; preferences: object };
  pin: string;
  /** The request that made the member: when it comes again, nobody else joins. */
  enrolment?: string;
  transactions: (PointsTransaction & { ticketNumber?: string })[];
  expiring: ExpiringMiles[];
  /** They decide about the tier; what can be spent is the profile's miles. */
  tierPoints: number;
  /** Names of the files that came with invitations */
  files: string[];
};

/** Between a family's head and another member */
export type Relationship = {
  id: string;
  head: string;
  member: string;
  type: string;
  sent: Day;
  /** Missing until the other one has accepted */
  since?: Day;
  status: 'Waiting For Approval' | 'Activated' | 'Rejected' | 'Removed';
};

/** What a new card says */
export function newCard(name: Tier, today: Day) {
  const end = gatewayDay(addDays(today, 400));
  return { name, expireDate: end, expireDateOnCard: end };
}
