import type { ExpectedSeat } from '../gateway/checkinRecords';
import { appConstants } from '../store/appConstants';
import type { CheckinTraveller } from './checkinTraveller';

const { INFT } = appConstants.PASSENGER_TYPES;

/** Those for whom check-in can propose a seat, and hasn't */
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
    const seat = proposals.findLast((proposal) => proposal.seat && proposal.passenger.id === passenger.id)?.seat;
    if (!seat) return passenger;
    const { seatNumber } = seat;
    const selectedSeat = { ...seat, expectedSeat: true };
    return { ...passenger, hasExpectedSeat: true, expectedSeatNumber: seatNumber, selectedSeat };
  });
