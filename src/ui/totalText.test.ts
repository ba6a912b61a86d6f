/*
 * Totals keep three decimals, which drops floating-point noise: 0.1 + 0.2 reads "0.3".
 */
import { expect, test } from 'vitest';
import { totalText } from './totalText';

test.each([
  [0, '0.0'],
  [135, '135.0'],
  [240.5, '240.5'],
  [1433.95, '1433.95'],
  [0.1 + 0.2, '0.3'],
  [87.125, '87.125'],
])('%d reads %s', (amount, text) => {
  expect(totalText(amount)).toBe(text);
});
