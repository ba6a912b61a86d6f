import { expect, test } from 'vitest';
import { flightOf } from '../../trip/flights/testFlights';
import { decideDomesticOrInternational } from './journeyKind';

const flight = (...segments: boolean[]) => ({
  segments: segments.map((domestic) => ({ ...flightOf('401', []).flights[0].segments[0], domestic })),
});

test('one segment abroad makes a booking international', () => {
  expect(decideDomesticOrInternational([flight(true), flight(true, true)])).toBe('DOMESTIC');
  expect(decideDomesticOrInternational([flight(true), flight(true, false)])).toBe('INTERNATIONAL');
  expect(decideDomesticOrInternational(undefined)).toBe('DOMESTIC');
});
