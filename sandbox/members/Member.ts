import type { MemberData } from '../../src/gateway/memberRecords.ts';

export type Member = {
  /** As the profile is answered. What the app doesn't know must come back with an update. */
  profile: MemberData & { preferences: object };
  pin: string;
};
