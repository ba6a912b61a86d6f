import { appConstants } from '../../app/appConstants';
import type { BookingFlight } from '../../gateway/bookingRecord';

/** A booking is domestic when all of its segments are. */
export const decideDomesticOrInternational = (flights: Partial<Pick<BookingFlight, 'segments'>>[] = []) =>
  flights.every(({ segments = [] }) => segments.every(({ domestic }) => domestic))
    ? appConstants.DOMESTIC
    : appConstants.INTERNATIONAL;
