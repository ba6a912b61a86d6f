import type { SpecialRequestMap } from '../gateway/bookingRecord';
import type { ExpectedSeat } from '../gateway/checkinRecords';
import { bookedSeat } from '../services/flow/bookedSeats';
import { appConstants } from '../store/appConstants';
import type { CheckinTraveller } from './checkinTraveller';

const { INFT } = appConstants.PASSENGER_TYPES;

/** Those who are known to have no seat, and for whom check-in hasn't proposed one */
export const createUnseatedPassengerList = (passengers: readonly CheckinTraveller[]): CheckinTraveller[] =>
  passengers.filter(
    ({ seatInfo, passengerType, isChecked, hasExpectedSeat }) =>
      seatInfo?.length === 0 && passengerType !== INFT && !isChecked && !hasExpectedSeat,
  );

/** The passengers on the seats that are proposed to them */
export const assignSeatsToPassengers = (
  passengers: readonly CheckinTraveller[],
  proposals: readonly ExpectedSeat[],
): CheckinTraveller[] =>
  passengers.map((passenger) => {
    const seat = proposals.findLast((proposal) => proposal.seat && proposal.passenger?.id === passenger.id)?.seat;
    if (!seat) return passenger;
    const { seatNumber } = seat;
    const selectedSeat = { ...seat, expectedSeat: true };
    // One that was proposed before is no longer on offer
    const { expectedSeat: _, ...rest } = passenger;
    return { ...rest, hasExpectedSeat: true, expectedSeatNumber: seatNumber, selectedSeat };
  });

/** Who has a seat on the booking sits there, also where check-in knows of none, or doesn't say. */
export const withBookedSeats = (
  passengers: readonly CheckinTraveller[],
  segmentId: string,
  specialRequests: SpecialRequestMap,
): CheckinTraveller[] =>
  passengers.map((passenger) => {
    const selectedSeat = passenger.seatInfo?.length ? undefined : bookedSeat(specialRequests, passenger, segmentId);
    // Should the booking hold it no longer, the proposed one is still there
    return selectedSeat ? { ...passenger, selectedSeat, expectedSeat: passenger.selectedSeat } : passenger;
  });
