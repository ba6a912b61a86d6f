import type { ExpiringMiles, MemberData, PointsTransaction, TierDetail } from '../../src/gateway/memberRecords.ts';

export type Member = {
  /** As it's answered. What the app doesn't know must come back with an update. */
  profile: MemberData & { preferences: object };
  pin: string;
  transactions: PointsTransaction[];
  expiring: ExpiringMiles[];
  tier: TierDetail;
};

/** Between a family's head and another member */
export type Relationship = {
  id: string;
  head: string;
  member: string;
  type: string;
  since: string;
  status: 'Waiting For Approval' | 'Activated' | 'Rejected';
};
