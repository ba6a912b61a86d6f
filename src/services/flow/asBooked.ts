import type { Segment, SpecialRequestMap } from '../../gateway/bookingRecord';
import { heldSeat } from './bookedSeats';
import { isServiceCode, passengerSegmentKey, type SegmentPassenger } from './segmentPassenger';
import { updateSsrListWithSpecialRequest } from './unitLists';

/** The passengers with nothing but what the booking holds: what was only chosen on the phone is gone. */
export const asBooked = (
  passengerBySegment: readonly (readonly SegmentPassenger[])[],
  segments: readonly Pick<Segment, 'id'>[],
  specialRequests: SpecialRequestMap,
): SegmentPassenger[][] =>
  passengerBySegment.map((passengers, index) =>
    passengers.map((passenger) => onSegment(passenger, segments[index].id, specialRequests)),
  );

function onSegment(passenger: SegmentPassenger, segmentId: string, specialRequests: SpecialRequestMap) {
  const { selectedSeat, ...rest } = passenger;
  const seat = heldSeat(passenger, segmentId, specialRequests);
  // A list that was loaded stays one, though it may hold nothing now
  const lists = Object.keys(passenger).filter(isServiceCode);
  const emptied: SegmentPassenger = { ...rest, ...Object.fromEntries(lists.map((code) => [code, []])) };
  const booked = specialRequests[passengerSegmentKey(passenger, segmentId)] ?? [];
  const [filled] = updateSsrListWithSpecialRequest(booked.filter(isFirstOfItsCode), specialRequests, segmentId, [
    emptied,
  ]);
  return seat ? { ...filled, selectedSeat: seat } : filled;
}

const isFirstOfItsCode = ({ code }: { code: string }, index: number, all: readonly { code: string }[]) =>
  all.findIndex((item) => item.code === code) === index;
