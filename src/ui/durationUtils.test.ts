/*
 * Pins the exact texts of the duration helpers: with units, without them, with letters, and empty
 * for an unknown time.
 */
import { expect, test } from 'vitest';
import { setI18nConfig } from '../texts/localization';
import { minCalculate, padForDateTime, secondCalculator } from './durationUtils';

test('durations', () => {
  setI18nConfig('en', JSON.stringify({ time_hour: ':', time_minute: 'm' }));
  // Each call is wrapped because `map` also passes the index, which `secondCalculator` would take
  // as its language.
  expect([59, 7500, 36_000].map((seconds) => secondCalculator(seconds))).toEqual(['0:00m', '2:05m', '10:00m']);
  expect(secondCalculator(7500, 'fr')).toBe('2:05');
  expect([125, 600, 1500, 119.7].map((minutes) => minCalculate(minutes, false))).toEqual([
    '02:05',
    '10:00',
    '25:00',
    '02:00',
  ]);
  expect(minCalculate(125, true)).toBe('02H 5M');
  // Nobody knows
  expect([0, undefined, Number.NaN].flatMap((time) => [secondCalculator(time), minCalculate(time, false)])).toEqual(
    Array(6).fill(''),
  );
  // Here 0 is a value like any other and gets padded.
  expect([0, 7, 12, '', undefined].map(padForDateTime)).toEqual(['00', '07', '12', '', '']);
});
