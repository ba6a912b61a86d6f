import { expect, test } from 'vitest';
import type { BookingFlight, Segment, SpecialRequestItem } from '../../gateway/bookingRecord';
import type { SsrItem } from '../../gateway/serviceRecords';
import { generateSegmentListWithAvailSsr } from './segmentLists';

test('each flight tells how much of its bundle there is to choose, and how much is chosen', () => {
  const leg = (id: string) => ({ id }) as Segment;
  const journeys = [{ segments: [leg('A'), leg('B')] }, { segments: [leg('C')] }] as BookingFlight[];
  const included = (code: string, ssrType: string, quantityPerPass = 1) =>
    ({ code, ssrType, quantityPerPass }) as SsrItem;
  const offer = (segmentId: string, ...bundleSsrs: SsrItem[]) => ({ segmentId, availSsrs: [], bundleSsrs });
  const offers = [
    offer('C', included('SEAT', 'SEAT'), included('YCBR', 'CATERING', 2), included('XBAG', 'BAG')),
    offer('B', included('SEAT', 'SEAT')),
  ];
  const booked = (code: string) => ({ code }) as SpecialRequestItem;
  const requests = { '1_C': [booked('SEAT'), booked('YCBR'), booked('XBAG')], '2_B': [booked('SEAT')] };
  const family = (['ADLT', 'CHLD', 'INFT'] as const).map((passengerType, index) => ({
    id: String(index + 1),
    passengerType,
  }));
  const counted = generateSegmentListWithAvailSsr(journeys, requests, offers, family);
  expect(counted).toEqual([
    { id: 'A', totalBundleCount: 0, selectedBundleCount: 0 },
    { id: 'B', totalBundleCount: 2, selectedBundleCount: 1 },
    { id: 'C', totalBundleCount: 6, selectedBundleCount: 2 },
  ]);
});
