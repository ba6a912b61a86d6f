import type { BookingPassenger, BookingRecord, Segment } from '../../gateway/bookingRecord';
import type { SummaryPassenger } from '../prices/summarySlice';

/** Gives each passenger the booking's flights, with what is booked for it on each of them. */
export const buildSummaryPassengers = (
  { specialRequests = {} }: Pick<BookingRecord, 'specialRequests'>,
  segments: readonly Segment[],
  passengers: readonly BookingPassenger[],
): SummaryPassenger[] =>
  passengers.map((passenger) => ({
    ...passenger,
    flights: segments.map((segment) => {
      const newSsr = passenger.id ? specialRequests[`${passenger.id}_${segment.id}`] : undefined;
      return newSsr ? { ...segment, newSsr } : segment;
    }),
  }));
