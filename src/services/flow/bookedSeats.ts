import type { SpecialRequestItem, SpecialRequestMap } from '../../gateway/bookingRecord';
import type { SsrBasketItem } from '../../gateway/serviceRecords';
import { appConstants } from '../../store/appConstants';
import { passengerSegmentKey, type SegmentPassenger, type SelectedSeat } from './segmentPassenger';

const { SEAT } = appConstants.SSR_GROUP_NAMES;

export type SeatChoice = { seat: Pick<SelectedSeat, 'seatNumber'>; passengerId: string; segmentId: string };

export const generateSeatMapRequest = (choices: readonly SeatChoice[]): SsrBasketItem[] =>
  choices.map(({ seat, passengerId, segmentId }) => ({
    segmentId,
    passengerId,
    ssrCode: SEAT,
    quantity: 1,
    seatNumber: seat.seatNumber,
  }));

/** The seat among a passenger's booked services on a flight */
export const checkSpecialRequestHaveSeat = (
  booked: readonly SpecialRequestItem[] = [],
): { haveSeat: true; returnSsr: SpecialRequestItem } | { haveSeat: false; returnSsr: Record<string, never> } => {
  const returnSsr = booked.find(({ code }) => code === SEAT);
  return returnSsr ? { haveSeat: true, returnSsr } : { haveSeat: false, returnSsr: {} };
};

/** What the booking holds, as if it had been chosen */
export function bookedSeat(
  specialRequests: SpecialRequestMap,
  passenger: { id: string },
  segmentId: string,
): SelectedSeat | undefined {
  const { haveSeat, returnSsr } = checkSpecialRequestHaveSeat(
    specialRequests[passengerSegmentKey(passenger, segmentId)],
  );
  return haveSeat ? { ...returnSsr, seatNumber: `${returnSsr.selectedValue ?? ''}` } : undefined;
}

type CheckinSeated = Pick<SegmentPassenger, 'id' | 'selectedSeat' | 'expectedSeat' | 'seatInfo'>;

/** Where the passenger sits at check-in without a seat on the booking: proposed, or given by check-in already */
function checkinSeat({ selectedSeat, expectedSeat, seatInfo }: CheckinSeated): SelectedSeat | undefined {
  const proposed = selectedSeat?.expectedSeat ? selectedSeat : expectedSeat;
  return proposed ?? (seatInfo?.[0] && { ...seatInfo[0], free: false, isBundle: true, needPayment: false });
}

/** The seat that the booking or check-in holds for a passenger, whichever was chosen */
export const heldSeat = (
  passenger: CheckinSeated,
  segmentId: string,
  specialRequests: SpecialRequestMap,
): SelectedSeat | undefined => bookedSeat(specialRequests, passenger, segmentId) ?? checkinSeat(passenger);

/** A passenger who brings no seat along gets the one that the booking or check-in holds for them. */
export const withHeldSeat = (
  passenger: SegmentPassenger,
  segmentId: string,
  specialRequests: SpecialRequestMap,
): SegmentPassenger => {
  const selectedSeat = passenger.selectedSeat ?? heldSeat(passenger, segmentId, specialRequests);
  return selectedSeat ? { ...passenger, selectedSeat } : passenger;
};

/** A chosen seat that the booking holds is held on the booking's terms: once it's paid, it stays and costs no more. */
export function withBookedTerms(
  passenger: SegmentPassenger,
  segmentId: string,
  specialRequests: SpecialRequestMap,
): SegmentPassenger {
  const { selectedSeat } = passenger;
  const booked = bookedSeat(specialRequests, passenger, segmentId);
  const isHeld = selectedSeat && !selectedSeat.expectedSeat && selectedSeat.seatNumber === booked?.seatNumber;
  return isHeld ? { ...passenger, selectedSeat: { ...selectedSeat, ...booked } } : passenger;
}
