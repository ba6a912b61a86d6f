import type { BookingRecord } from '../../gateway/bookingRecord';
import type { ChangeableFlight } from '../manageBookingSlice';
import type { ManageBookingController } from '../search/manageBookingController';

/** The journeys that can be changed, or all flights where each can be changed alone */
export const decideFlightChangeSelectionList = (
  { flights }: Pick<BookingRecord, 'flights'>,
  { segmentBased, flights: changeable = [] }: ManageBookingController['changeFlight'],
): ChangeableFlight[] =>
  segmentBased
    ? flights.flatMap(({ segments }) => segments)
    : flights.filter(
        ({ depPort, segments }) => segments.length > 0 && changeable.some((flight) => flight.depPort === depPort),
      );
