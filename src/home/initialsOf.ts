import type { MemberData } from '../gateway/memberRecords';

/** The first letters of both names, as they're written. The gateway knows members without a name. */
export const initialsOf = ({ givenName, surname }: Partial<MemberData>): string =>
  [givenName, surname].map((name) => name?.charAt(0) ?? '').join('');
