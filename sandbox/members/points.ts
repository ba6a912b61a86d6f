/*
 * Answers what a member has collected and credits flights that were missed. Award miles, which are
 * kept in the profile, and tier points, kept beside it, are separate counts, and a claim raises
 * the miles alone. Days arrive and are stored in the gateway's form but are compared in the
 * calendar's, whose text order is the order of time.
 */
import type { CardData, PointsTransaction, TierDetail } from '../../src/gateway/memberRecords.ts';
import { type Day, gatewayDay, readGatewayDay } from '../calendar.ts';
import type { MemberVisit } from '../desk/Call.ts';
import { againstRule, wrongField } from '../desk/Refusal.ts';
import { day, filled, optional, record } from '../desk/shapes.ts';
import { checkAirports } from '../network/flights.ts';
import type { Tier } from './Member.ts';

/** Each with the next one and the points that it takes */
const tiers: Record<Tier, { code: string; next: Tier | ''; points: number }> = {
  WHITE: { code: 'WHT', next: 'SILVER', points: 4000 },
  SILVER: { code: 'SLV', next: 'GOLD', points: 20_000 },
  GOLD: { code: 'GLD', next: '', points: 0 },
};

/**
 * A WHITE member with 640 points needs 4000 - 640 = 3360 more. GOLD has no next tier and takes 0
 * points, so 42,000 would give a negative number without the lower bound.
 */
export function tierDetail({ member: { profile, tierPoints } }: MemberVisit): TierDetail {
  const { name } = profile.tierMile;
  const { code, next, points } = tiers[name];
  return {
    currentTierName: name,
    currentTierCode: code,
    nextTierName: next,
    points: tierPoints,
    pointsForUpgrade: Math.max(points - tierPoints, 0),
  };
}

export const cardData = ({ member: { profile, tierPoints } }: MemberVisit): CardData => ({
  awardMiles: profile.awardMiles,
  tierPoints,
  tierLevel: profile.tierMile.name,
  expireDate: profile.tierMile.expireDate,
});

/** A time may follow the day. */
const dayOf = ({ departureDate }: PointsTransaction): Day => readGatewayDay(departureDate.slice(0, 10)) ?? '';

const periodBody = record({ start: day, end: day });

/** Both days included, the latest flight first */
export function transactions({ member, read }: MemberVisit): PointsTransaction[] {
  const { start, end } = read(periodBody);
  // filter makes a new list, so sorting it leaves the member's own in place. Flights of the same
  // day keep their stored order, because only days are compared.
  return member.transactions
    .filter((one) => dayOf(one) >= start && dayOf(one) <= end)
    .sort((a, b) => dayOf(b).localeCompare(dayOf(a)))
    .map(({ ticketNumber: _, ...told }) => told);
}

const claimBody = record({
  departureDate: day,
  ticketNumber: optional(filled),
  bookingId: optional(filled),
  route: optional(record({ depPort: filled, arrPort: filled })),
});

const CLAIMED_MILES = 500;

/** Credits a flight that was flown without the card. A flight is known by its day and by what names it. */
export function claimMiles({ airline: { clock, world }, member, read }: MemberVisit) {
  const { departureDate, ticketNumber, bookingId, route } = read(claimBody);
  // Exactly one way to name the flight is accepted; none or two are refused. A route counts as
  // one, with both its airports.
  if ([ticketNumber, bookingId, route].filter(Boolean).length !== 1) {
    throw wrongField('body', 'One of ticketNumber, bookingId and route names the flight');
  }
  if (route) checkAirports(world, route);
  // A flight of today is refused too: yesterday is the latest day that can be claimed.
  if (departureDate >= clock.today()) throw againstRule("Flight date cannot be bigger or equal to today's date");

  // Booking references are stored in capitals, so 'ami111' has to become 'AMI111' before it is
  // compared.
  const flight = {
    ticketNumber,
    bookingId: bookingId?.toUpperCase(),
    depPort: route?.depPort,
    arrPort: route?.arrPort,
  };
  const names = Object.keys(flight) as (keyof typeof flight)[];
  // What the claim leaves undefined is skipped, so a claim by booking compares the day and the
  // booking alone. Entries with 0 or negative miles don't count as credited.
  const credited = member.transactions.some(
    (one) =>
      one.miles > 0 &&
      dayOf(one) === departureDate &&
      names.every((name) => flight[name] === undefined || flight[name] === one[name]),
  );
  if (credited) throw againstRule('This retro is already credited to your account');

  // The new entry makes the same claim fail next time. List and total change together: 24,850
  // miles become 25,350.
  member.transactions.push({ departureDate: gatewayDay(departureDate), ...flight, miles: CLAIMED_MILES });
  member.profile.awardMiles += CLAIMED_MILES;
  return {};
}
