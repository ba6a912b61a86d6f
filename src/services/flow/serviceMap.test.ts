import { expect, test } from 'vitest';
import type { Segment, SpecialRequestItem } from '../../gateway/bookingRecord';
import type { SsrItem } from '../../gateway/serviceRecords';
import {
  addSsrToPassenger,
  checkIfSsrIsSaved,
  checkSsrCanBeAdded,
  createSsrMap,
  decideBundleSelectionCompleted,
  deleteSsrFromPassenger,
  findSsrRootIndex,
  generateBatchServiceRequest,
} from './serviceMap';

const terms = { free: false, isBundle: false, needPayment: true };
const item = (code: string, ssrType: string): SsrItem => ({
  ...terms,
  code,
  ssrType,
  group: ssrType,
  explanation: `${code} text`,
  quantityPerPass: 2,
});
const meal = item('VGML', 'CATERING');
const lounge = item('LNGE', 'VIP');
const offers = [
  { segmentId: 'OUT', availSsrs: [lounge, meal], bundleSsrs: [meal] },
  { segmentId: 'RET', availSsrs: [meal], bundleSsrs: [] },
];

test('offers are found by group and flight, with what bundles include', () => {
  const { ssrMapList, bundleList } = createSsrMap(offers);
  expect([findSsrRootIndex(ssrMapList, 'CATERING'), findSsrRootIndex(ssrMapList, 'PET')]).toEqual([1, -1]);
  expect(ssrMapList[0].segments).toEqual([
    { segmentId: 'OUT', items: [lounge], bundleCount: 0 },
    { segmentId: 'RET', items: [], bundleCount: 0 },
  ]);
  expect(ssrMapList[1].segments[0].bundleCount).toBe(1);
  expect(bundleList).toEqual([[meal], []]);

  const booked: SpecialRequestItem = { ...meal, passengerId: '1', segmentId: 'OUT', selectedValue: 1 };
  const requests = { '1_OUT': [booked] };
  const both = [{ id: '1' }, { id: '2' }];
  const chosen = (group: string) => decideBundleSelectionCompleted(requests, [meal], { id: 'OUT' }, both, group);
  expect(chosen('CATERING')).toEqual({ haveBundle: true, bundleCount: 2, selectedBundleCount: 1 });
  expect(chosen('SEAT')).toEqual({ haveBundle: false, bundleCount: 0, selectedBundleCount: 0 });
  expect(both.map((passenger) => checkIfSsrIsSaved(requests, passenger, 'OUT', 'VGML'))).toEqual([true, false]);
});

test('a passenger takes as many units as are allowed, and gives back only what they have', () => {
  const two = addSsrToPassenger(addSsrToPassenger({}, 'VGML'), 'VGML');
  expect([checkSsrCanBeAdded(two, meal), checkSsrCanBeAdded(deleteSsrFromPassenger(two, 'VGML'), meal)]).toEqual([
    false,
    true,
  ]);
  expect(() => deleteSsrFromPassenger(two, 'LNGE')).toThrow('NO SSR NAME ON PASSENGER');
  const segment = { id: 'OUT' } as Segment;
  expect(generateBatchServiceRequest([{ passengerId: '1', ssr: meal, segment }])).toEqual([
    { segmentId: 'OUT', passengerId: '1', ssrCode: 'VGML', quantity: 1, explanation: 'VGML text' },
  ]);
});
