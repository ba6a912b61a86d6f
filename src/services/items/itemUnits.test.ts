import { expect, test } from 'vitest';
import type { SpecialRequestItem } from '../../gateway/bookingRecord';
import { chosenUnit, withoutUnpaidUnit } from './itemUnits';

const fish = { code: 'WFHM', ssrType: 'CATERING', group: 'CATERING', explanation: 'FISH MEAL', quantityPerPass: 2 };
const price = { value: 8, currency: 'EUR' };

const booked = (name: string, flags: Partial<SpecialRequestItem>): SpecialRequestItem => ({
  code: 'WFHM',
  group: 'CATERING',
  explanation: name,
  passengerId: '1',
  segmentId: 'OUT-1',
  selectedValue: 1,
  free: false,
  isBundle: false,
  needPayment: true,
  ...flags,
});

test.each([
  ['the last one', [booked('a', {}), booked('b', {})], ['a 1']],
  [
    'not what is paid or free',
    [booked('a', {}), booked('b', { needPayment: false }), booked('c', { free: true })],
    ['b 1', 'c 1'],
  ],
  ['whatever its flags are now', [booked('a', { isBundle: true })], []],
  ['one of several units', [booked('a', { selectedValue: 3 })], ['a 2']],
  ['nothing of another service', [booked('a', { code: 'VGML' })], ['a 1']],
])('clearing takes back an unpaid unit: %s', (_, requests, left) => {
  const rest = withoutUnpaidUnit(requests, 'WFHM');
  expect(rest.map(({ explanation, selectedValue }) => `${explanation} ${selectedValue}`)).toEqual(left);
});

test.each([
  [{ price }, true],
  [{}, false],
  [{ price, free: true }, false],
  [{ price, isBundle: true }, false],
  [{ price, isBundle: true, needPayment: true }, true],
])('an offer with %j is to be paid: %s', (flags, needPayment) => {
  const item = { ...fish, free: false, isBundle: false, needPayment: false, ...flags };
  expect(chosenUnit(item, '1', 'OUT-1').needPayment).toBe(needPayment);
});
