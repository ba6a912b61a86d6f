import { expect, test } from 'vitest';
import type { SsrAvailability, SsrItem } from '../../gateway/serviceRecords';
import { checkSsrDrawPath, generateSsrNavigatorRoute, generateSsrPath } from './servicesPath';
import type { SsrActionType } from './ssrActions';

const offer = (segmentId: string, ...groups: string[]): SsrAvailability => ({
  segmentId,
  bundleSsrs: [],
  availSsrs: groups.map((ssrType) => ({ ssrType }) as SsrItem),
});

test.each<[flow: SsrActionType, offers: SsrAvailability[], path: string, hub: string, first: string]>([
  ['BOOKING', [], 'NAVIGATOR', '', 'SsrNavigation'],
  ['BOOKING', [offer('1', 'CATERING', 'OTH'), offer('2', 'SEAT')], 'NAVIGATOR', 'SEAT CATERING', 'SsrNavigation'],
  ['MANAGE', [offer('1', 'PET', 'BAG', 'PET')], 'NAVIGATOR', 'BAG PET', 'SsrNavigation'],
  ['CHECKIN', [offer('1', 'VIP', 'PET'), offer('2', 'SEAT')], 'SEAT SEAT', 'PET VIP', 'SeatScreen'],
  ['CHECKIN', [offer('1')], '', '', 'CheckinSummaryScreen'],
  ['MANAGE_BUNDLE', [offer('1', 'CATERING')], 'SEAT', 'CATERING', 'SeatScreen'],
  ['MANAGE_BUNDLE', [], '', '', 'FlightSummarySSR'],
])('%s with %j leads through "%s", its hub lists "%s"', (flow, offers, path, hub, first) => {
  // No flow sells insurance, whether it's on offer or not
  expect(generateSsrPath(offers, flow, true).join(' ')).toBe(path);
  expect(generateSsrNavigatorRoute(offers, flow, true).join(' ')).toBe(hub);
  expect(checkSsrDrawPath(generateSsrPath(offers, flow, false), 'initial', flow).targetScreenName).toBe(first);
});

test.each<[path: string[], current: string, flow: SsrActionType, next: string]>([
  [['SEAT', 'CATERING'], 'SEAT', 'BOOKING', 'CateringScreen'],
  [['SEAT', 'CATERING'], 'CATERING', 'BOOKING', 'FlightSummarySSR'],
  [['SEAT', 'CATERING'], 'BAG', 'BOOKING', 'FlightSummarySSR'],
  [['SEAT', 'SEAT'], 'SEAT', 'CHECKIN', 'CheckinSummaryScreen'],
  [[], 'SEAT', 'CHECKIN', ''],
])('on the way %j, after %s of %s comes "%s"', (path, current, flow, next) => {
  const params = next === 'CheckinSummaryScreen' ? '' : next;
  expect(checkSsrDrawPath(path, current, flow)).toEqual({ targetScreenName: next, params });
});
