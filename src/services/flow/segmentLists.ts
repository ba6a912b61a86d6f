import type { BookingFlight, BookingPassenger, Segment, SpecialRequestMap } from '../../gateway/bookingRecord';
import type { SsrAvailability } from '../../gateway/serviceRecords';
import { appConstants } from '../../store/appConstants';
import { passengerSegmentKey } from './segmentPassenger';

const { SSR_GROUP_NAMES, PASSENGER_TYPES } = appConstants;

type Flights = readonly (Omit<BookingFlight, 'segments'> & { segments?: Segment[] })[];

/** Of what the flight's bundles include: how much there is to choose, and how much is chosen */
export type BundleSegment = Segment & { totalBundleCount: number; selectedBundleCount: number };

export const generateSegmentList = (flights: Flights): Segment[] => flights.flatMap(({ segments }) => segments ?? []);

export const generateSegmentListWithAvailSsr = (
  flights: Flights,
  specialRequests: SpecialRequestMap,
  offers: readonly SsrAvailability[],
  passengers: readonly BookingPassenger[],
): BundleSegment[] => {
  const seated = passengers.filter(({ passengerType }) => passengerType !== PASSENGER_TYPES.INFT);
  return generateSegmentList(flights).map((segment) => {
    const included = (offers.find(({ segmentId }) => segmentId === segment.id)?.bundleSsrs ?? []).filter(
      ({ ssrType }) => ssrType === SSR_GROUP_NAMES.CATERING || ssrType === SSR_GROUP_NAMES.SEAT,
    );
    const booked = seated.flatMap((passenger) => specialRequests[passengerSegmentKey(passenger, segment.id)] ?? []);
    const total = included.reduce((sum, { quantityPerPass }) => sum + quantityPerPass * seated.length, 0);
    const selected = included.flatMap(({ code }) => booked.filter((item) => item.code === code));
    return { ...segment, totalBundleCount: total, selectedBundleCount: selected.length };
  });
};
