/*
 * Describes a world of three airports, each joined to the others by a direct route, in which
 * nothing is left to chance. Its functions return constants or depend only on the position in the
 * trip, so a test can work out each amount by hand.
 */
import type { Route, World } from './World.ts';

const route = (from: string, to: string, firstNumber: number): Route => ({
  from,
  to,
  firstNumber,
  leaves: ['10:00'],
  minutes: 120,
  km: 1000,
  euros: 120,
});

/** A small world of round numbers, the same every day: for tests that count on them */
export const plainWorld: World = {
  airports: [
    { code: 'AAA', name: 'Alphaville Airport', city: { en: 'Alphaville', fr: 'Alphaville' }, country: 'TN', zone: 1 },
    { code: 'BBB', name: 'Betatown Airport', city: { en: 'Betatown', fr: 'Betatown' }, country: 'FR', zone: 1 },
    { code: 'CCC', name: 'Gammaville Airport', city: { en: 'Gammaville', fr: 'Gammaville' }, country: 'FR', zone: 1 },
  ],
  routes: [route('AAA', 'BBB', 101), route('AAA', 'CCC', 201), route('BBB', 'CCC', 301)],
  connections: [],
  currencies: { USD: 1, TND: 1, EUR: 1 },
  currency: 'TND',
  salesEnd: -24 * 60,
  luck: () => 0,
  seats: () => 9,
  delay: () => 0,
  cancelled: () => false,
  families: () => ['PROMO'],
  // Position 0 costs 120 and a later one 100, so a trip of two comes to 220.
  euros: (_journey, _family, position) => (position ? 100 : 120),
  bundles: (_journey, _family, position) =>
    position
      ? []
      : [
          { id: 'P0', name: 'P0', euros: 0 },
          { id: 'P15', name: 'P15', euros: 15 },
        ],
  // For 2030-03-09, position 0 gives `OUT-1-20300309`, or plain `OUT-1` when `asked` is true.
  // Position 1 begins with `RET-1`.
  fareReference: ({ journey, position, asked }) =>
    `${position ? `RET-${position}` : 'OUT-1'}${asked ? '' : `-${journey[0].day.replaceAll('-', '')}`}`,
};
