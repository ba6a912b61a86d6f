import { expect, test } from 'vitest';
import type { SpecialRequestItem } from '../../gateway/bookingRecord';
import { calculateSsrQuantity } from './serviceQuantities';

const item = (group: string, fields: Partial<SpecialRequestItem> = {}) =>
  ({ group, code: group, isBundle: false, selectedValue: 1, ...fields }) as SpecialRequestItem;

test('the hub counts what was added, once an item, and neither help nor the fare’s own baggage', () => {
  const requests = {
    '1_OUT': [
      item('VIP', { selectedValue: 3 }),
      item('OBAG'),
      item('BAG', { code: 'XBAG' }),
      item('BAG', { code: 'XBAG', isBundle: true }),
      item('OTH'),
      item('INSU'),
    ],
    '2_RET': [item('OBAG')],
    '1_OTHER': [item('PET')],
  };
  const segments = [{ id: 'OUT' }, { id: 'RET' }];
  expect(calculateSsrQuantity(segments, requests, {}, [])).toEqual({
    VIP: { totalQuantity: 1, OUT: { quantity: 1 } },
    BAG: { totalQuantity: 3, OUT: { quantity: 2 }, RET: { quantity: 1 } },
  });
});

test('an insurance covers those who live there, but no infants', () => {
  const insured = { insurance: { policyCode: 'BASIC' } };
  const who = (country: string, passengerType: 'ADLT' | 'INFT') => ({ country, passengerType });
  const family = [who('KZ', 'ADLT'), who('KZ', 'INFT'), who('TN', 'ADLT')];
  expect(calculateSsrQuantity([], {}, insured, family)).toEqual({ INSURANCE: { totalQuantity: 1 } });
  expect(calculateSsrQuantity([], {}, insured, [who('TN', 'ADLT')])).toEqual({ INSURANCE: {} });
});
