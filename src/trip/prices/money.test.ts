/*
 * Checks how amounts are written and added up.
 */
import { expect, test } from 'vitest';
import { addUp, formatMoney } from './money';

// Rounding comes before grouping: 999.999 turns into 1000 first and so gets its separator. Text
// that isn't a number counts as 0.
test.each<[number | string, string, string]>([
  [0, 'EUR', '0.00 €'],
  [9876543.219, 'EUR', '9,876,543.22 €'],
  [-0.5, 'USD', '-0.50 $'],
  ['12.5', 'TND', '12.50 TND'],
  [0.125, 'EUR', '0.13 €'],
  ['free', 'EUR', '0.00 €'],
  [999.999, 'KZT', '1 000 ₸'],
  [-9876543.21, 'KZT', '-9 876 543 ₸'],
])('%s in %s is written %s', (amount, currency, text) => {
  expect(formatMoney(amount, currency)).toBe(text);
});

// Plain arithmetic would give 204.29999999999998 for 3 * 68.1.
test('sums are exact, down to thousandths', () => {
  expect([addUp(0.1, 0.2), addUp(0.8, -0.7, -0.1), addUp(3 * 68.1), addUp(1.005, 0.001)]).toEqual([
    0.3, 0, 204.3, 1.006,
  ]);
});
