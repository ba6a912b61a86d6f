import type { BookingFlight } from '../../gateway/bookingRecord';
import { appConstants } from '../../store/appConstants';

/** A booking is domestic when all of its segments are. */
export const decideDomesticOrInternational = (flights: Partial<Pick<BookingFlight, 'segments'>>[] = []) =>
  flights.every(({ segments = [] }) => segments.every(({ domestic }) => domestic))
    ? appConstants.DOMESTIC
    : appConstants.INTERNATIONAL;
