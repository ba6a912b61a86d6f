import type { SpecialRequestItem, SpecialRequestMap } from '../../gateway/bookingRecord';
import type { SsrAvailability, SsrBasketItem, SsrItem } from '../../gateway/serviceRecords';
import type { LocalBasketEntry } from './localBasket';
import { passengerSegmentKey } from './segmentPassenger';

// The services by group, and what passengers hold of them. No screen uses this map yet, and it's meant to stay.

/** What all flights offer of one group */
export type ServiceMapEntry = {
  group: string;
  segments: { segmentId: string; items: SsrItem[]; bundleCount: number }[];
};

/** An entry for each group that any flight offers, in the order in which they're first met */
export const generateSsrMapList = (offers: readonly SsrAvailability[]): ServiceMapEntry[] => {
  const groups = new Set(offers.flatMap(({ availSsrs }) => availSsrs.map(({ ssrType }) => ssrType)));
  return [...groups].map((group) => ({
    group,
    segments: offers.map(({ segmentId, availSsrs, bundleSsrs }) => ({
      segmentId,
      items: availSsrs.filter(({ ssrType }) => ssrType === group),
      bundleCount: bundleSsrs.filter(({ ssrType }) => ssrType === group).length,
    })),
  }));
};

/** The groups, and what each flight's bundle includes */
export const createSsrMap = (offers: readonly SsrAvailability[]) => ({
  ssrMapList: generateSsrMapList(offers),
  bundleList: offers.map(({ bundleSsrs }) => bundleSsrs),
});

/** -1 without an entry */
export const findSsrRootIndex = (map: readonly ServiceMapEntry[], wanted: string): number =>
  map.findIndex(({ group }) => group === wanted);

const bookedOn = (requests: SpecialRequestMap, passenger: { id: string }, segmentId: string): SpecialRequestItem[] =>
  requests[passengerSegmentKey(passenger, segmentId)] ?? [];

/** How many of a group's services the bundles include for these passengers on a flight, and how many they hold */
export function decideBundleSelectionCompleted(
  specialRequests: SpecialRequestMap,
  bundleList: readonly SsrItem[],
  segment: { id: string },
  passengers: readonly { id: string }[],
  group: string,
) {
  const bundleCount = bundleList.filter(isOf(group)).length * passengers.length;
  const booked = passengers.flatMap((passenger) => bookedOn(specialRequests, passenger, segment.id));
  return {
    haveBundle: bundleCount > 0,
    bundleCount,
    selectedBundleCount: bundleCount > 0 ? booked.filter(isOf(group)).length : 0,
  };
}

const isOf =
  (wanted: string) =>
  ({ group }: { group: string }) =>
    group === wanted;

export const checkIfSsrIsSaved = (
  requests: SpecialRequestMap,
  passenger: { id: string },
  segmentId: string,
  wanted: string,
): boolean => bookedOn(requests, passenger, segmentId).some(({ code }) => code === wanted);

/** Each passenger with what every kind of service adds */
export const generateSpecialServicesForPassengers = <Passenger>(
  passengers: readonly Passenger[],
  kinds: readonly ((passenger: Passenger) => Passenger)[],
): Passenger[] => passengers.map((passenger) => kinds.reduce((filled, add) => add(filled), passenger));

/** How many units of each service a passenger has */
type Counted = { ssrCounts?: Record<string, number> };

export const addSsrToPassenger = <Passenger extends Counted>(passenger: Passenger, code: string): Passenger => ({
  ...passenger,
  ssrCounts: { ...passenger.ssrCounts, [code]: (passenger.ssrCounts?.[code] ?? 0) + 1 },
});

export function deleteSsrFromPassenger<Passenger extends Counted>(passenger: Passenger, code: string): Passenger {
  const count = passenger.ssrCounts?.[code];
  if (count === undefined) throw new Error('NO SSR NAME ON PASSENGER');
  return { ...passenger, ssrCounts: { ...passenger.ssrCounts, [code]: Math.max(0, count - 1) } };
}

export const checkSsrCanBeAdded = (
  { ssrCounts }: Counted,
  { code, quantityPerPass }: Pick<SsrItem, 'code' | 'quantityPerPass'>,
): boolean => (ssrCounts?.[code] ?? 0) < quantityPerPass;

/** A line for each unit chosen on the phone */
export const generateBatchServiceRequest = (basket: readonly LocalBasketEntry[]): SsrBasketItem[] =>
  basket.map(({ passengerId, ssr: { code, explanation }, segment }) => ({
    segmentId: segment.id,
    passengerId,
    ssrCode: code,
    quantity: 1,
    explanation,
  }));
