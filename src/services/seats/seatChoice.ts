import type { SpecialRequestMap } from '../../gateway/bookingRecord';
import { appConstants } from '../../store/appConstants';
import { bookedSeat, type SeatChoice } from '../flow/bookedSeats';
import { passengerSegmentKey, type SegmentPassenger, type SelectedSeat } from '../flow/segmentPassenger';
import type { SsrActionType } from '../flow/ssrActions';
import {
  findSeatIndexes,
  isClosed,
  isFixed,
  needsSeat,
  PROPOSED,
  type SeatMapCell,
  type SeatMapSection,
  type SeatPosition,
} from './seatMap';

/** What a passenger can do with the seat that was pressed */
export type SeatOffer = 'add' | 'change' | 'clear' | 'expectedBack' | 'isExpected' | 'nothing';

export function offerSeat(passenger: SegmentPassenger, seat: SeatMapCell, actionType?: SsrActionType): SeatOffer {
  if (seat.passenger ? seat.passenger.id !== passenger.id : !isAllowed(passenger, seat)) return 'nothing';
  const { selectedSeat, hasExpectedSeat, expectedSeatNumber } = passenger;
  if (!selectedSeat) return 'add';
  if (isFixed(selectedSeat)) return 'nothing';
  if (selectedSeat.seatNumber !== seat.seatNumber) return 'change';
  if (actionType !== appConstants.CHECKIN_ACTION) return 'clear';
  if (!hasExpectedSeat) return 'nothing';
  return seat.seatNumber === expectedSeatNumber ? 'isExpected' : 'expectedBack';
}

const isAllowed = ({ passengerType, hasInfant }: SegmentPassenger, { inftAllow, exitSeat }: SeatMapCell): boolean =>
  !(hasInfant && !inftAllow) && !(exitSeat && passengerType === appConstants.PASSENGER_TYPES.CHLD);

/** The seat that check-in proposed, for as long as nobody else has taken it, of the booking or on the map */
export function proposedSeat(
  passengers: readonly SegmentPassenger[],
  passenger: SegmentPassenger,
  sections: readonly SeatMapSection[] = [],
): SelectedSeat | undefined {
  const { hasExpectedSeat, expectedSeatNumber, expectedSeat } = passenger;
  const seatNumber = expectedSeat?.seatNumber ?? expectedSeatNumber;
  const isTaken = passengers.some(
    ({ id, selectedSeat }) => id !== passenger.id && selectedSeat?.seatNumber === seatNumber,
  );
  if (!hasExpectedSeat || !seatNumber || isTaken) return undefined;
  const seat = findSeatIndexes(sections, seatNumber);
  return seat && isClosed(seat) ? undefined : { ...(expectedSeat ?? { seatNumber }), ...seat, ...PROPOSED };
}

/**
 * The passenger on another seat. One without a price costs nothing, and the one that's booked costs what it was booked
 * at. Whoever leaves the proposed seat can come back to it, at no cost.
 */
export function moveTo(
  passenger: SegmentPassenger,
  { passenger: _, ...seat }: SeatMapCell,
  position: SeatPosition,
  booked?: SelectedSeat,
): SegmentPassenger {
  const { selectedSeat } = passenger;
  const expectedSeat = passenger.expectedSeat ?? (selectedSeat?.expectedSeat ? selectedSeat : undefined);
  const needPayment = (seat.price?.value ?? 0) > 0;
  const terms =
    expectedSeat?.seatNumber === seat.seatNumber
      ? PROPOSED
      : booked?.seatNumber === seat.seatNumber
        ? booked
        : { needPayment, free: !needPayment };
  return {
    ...passenger,
    ...(expectedSeat && { expectedSeat }),
    selectedSeat: { ...seat, ...position, ...terms },
  };
}

export const withoutSeat = ({ selectedSeat: _, ...passenger }: SegmentPassenger): SegmentPassenger => passenger;

/** Those that are chosen, and at check-in also those that the booking holds for travellers who don't check in now */
export function seatsToPay(
  passengerBySegment: readonly (readonly SegmentPassenger[])[],
  segmentList: readonly { id: string }[],
  specialRequests: SpecialRequestMap,
): Pick<SelectedSeat, 'needPayment' | 'price'>[] {
  const here = passengerBySegment.flatMap((passengers, index) =>
    passengers.map((passenger) => passengerSegmentKey(passenger, segmentList[index].id)),
  );
  const others = Object.entries(specialRequests).flatMap(([key, booked]) => (here.includes(key) ? [] : booked));
  return [
    ...passengerBySegment.flat().flatMap(({ selectedSeat }) => selectedSeat ?? []),
    ...others.filter(({ code }) => code === appConstants.SSR_GROUP_NAMES.SEAT),
  ];
}

type Choices = {
  passengerBySegment: readonly (readonly SegmentPassenger[])[];
  segmentList: readonly { id: string }[];
  specialRequests: SpecialRequestMap;
  /** Where no map was opened, nothing was chosen. */
  seatMapList: readonly (readonly SeatMapSection[] | undefined)[];
};

/** What the booking has to give back and to take so that it holds the seats that are chosen */
export function seatChanges(
  { passengerBySegment, segmentList, specialRequests, seatMapList }: Choices,
  atCheckin = false,
): { removed: SeatChoice[]; added: SeatChoice[] } {
  const removed: SeatChoice[] = [];
  const added: SeatChoice[] = [];
  for (const [index, passengers] of passengerBySegment.entries()) {
    if (!seatMapList[index]?.length) continue;
    const segmentId = segmentList[index].id;
    for (const passenger of passengers.filter(needsSeat)) {
      const chosen = passenger.selectedSeat;
      const booked = bookedSeat(specialRequests, passenger, segmentId);
      const change = atCheckin ? changeAtCheckin(chosen, booked) : changeOf(chosen, booked);
      const line = { passengerId: passenger.id, segmentId };
      if (booked && change.remove) removed.push({ ...line, seat: booked });
      if (chosen && change.add) added.push({ ...line, seat: chosen });
    }
  }
  return { removed, added };
}

function changeOf(chosen: SelectedSeat | undefined, booked: SelectedSeat | undefined) {
  if (chosen?.seatNumber === booked?.seatNumber) return {};
  // A seat that check-in has given is held without a service
  return { remove: true, add: chosen && !isFixed(chosen) };
}

/** There the airline exchanges a seat by itself, and the proposed one is nobody's service. */
function changeAtCheckin(chosen: SelectedSeat | undefined, booked: SelectedSeat | undefined) {
  if (!chosen) return {};
  if (chosen.expectedSeat) return { remove: true };
  return { add: chosen.seatNumber !== booked?.seatNumber && !isFixed(chosen) };
}
