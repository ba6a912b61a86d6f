import type { PassengerCounts, PassengerKind } from '../../trip/travellers/passengerCounts';

const MOST_SEATS = 9;

/** At most nine have a seat, one of them an adult. */
export const canBeSeated = (adults: number, children: number): boolean =>
  adults >= 1 && children >= 0 && adults + children <= MOST_SEATS;

/** The travellers after one was added or taken away, and what to say about it. Each infant sits on an adult's lap. */
export function changeCounts(counts: PassengerCounts, change: 1 | -1, kind: PassengerKind) {
  const { adultCount, childCount, infantCount } = counts;
  if (kind === 'infant') {
    const infants = infantCount + change;
    if (infants >= 0 && infants <= adultCount) return { counts: { ...counts, infantCount: infants } };
    const isWorthSaying = infants > 0 && infants <= MOST_SEATS;
    return { counts, message: isWorthSaying ? ('search_flights_infant_error' as const) : undefined };
  }

  const [adults, children] = kind === 'adult' ? [adultCount + change, childCount] : [adultCount, childCount + change];
  if (!canBeSeated(adults, children)) return { counts };
  const changed = { ...counts, adultCount: adults, childCount: children };
  return infantCount > adults
    ? { counts: { ...changed, infantCount: adults }, message: 'search_flights_adult_error' as const }
    : { counts: changed };
}
