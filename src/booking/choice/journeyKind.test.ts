/*
 * Checks that a booking counts as domestic only while no segment says otherwise, and that a
 * booking without flights does too.
 */
import { expect, test } from 'vitest';
import { decideDomesticOrInternational } from './journeyKind';

const flight = (...segments: (boolean | undefined)[]) => ({ segments: segments.map((domestic) => ({ domestic })) });

test('one segment abroad makes a booking international', () => {
  expect(decideDomesticOrInternational([flight(true), flight(true, true)])).toBe('DOMESTIC');
  expect(decideDomesticOrInternational([flight(true), flight(true, false)])).toBe('INTERNATIONAL');
  // A segment that doesn't say whether it is domestic counts as abroad.
  expect(decideDomesticOrInternational([flight(undefined)])).toBe('INTERNATIONAL');
  expect(decideDomesticOrInternational(undefined)).toBe('DOMESTIC');
});
