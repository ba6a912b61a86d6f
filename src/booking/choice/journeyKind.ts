import type { Segment } from '../../gateway/bookingRecord';
import { appConstants } from '../../store/appConstants';

/** A booking is domestic when all of its segments are. */
export const decideDomesticOrInternational = (flights: { segments?: Pick<Segment, 'domestic'>[] }[] = []) =>
  flights.every(({ segments = [] }) => segments.every(({ domestic }) => domestic))
    ? appConstants.DOMESTIC
    : appConstants.INTERNATIONAL;
