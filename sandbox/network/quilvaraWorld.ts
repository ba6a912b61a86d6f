/*
 * Describes a world whose prices, seats, delays and cancellations vary by flight and day, yet come
 * out the same whenever they are asked for. The leg's number and the day of the year are added
 * into one figure, and each feature takes its own remainder of it. Airports, routes and
 * connections are fixed tables, while the functions beside them work out what a given leg or
 * journey costs and offers.
 */
import { dayOfYear } from '../calendar.ts';
import { isDomestic, type Journey, type Leg } from './flights.ts';
import type { Bundle, Family, Route, World } from './World.ts';

/** Nearly everything that varies from day to day follows from this number. */
const luck = (leg: Leg) => leg.number + dayOfYear(leg.day);

/** Whole euros of an adult, everything included */
function euros(journey: Journey, family: Family): number {
  // A leg costs 100 to 140 percent of its route's euros, in steps of 10. With 120 euros and a
  // remainder of 2, that is 120 * 120 = 14400 hundredths.
  const hundredths = journey.reduce((sum, leg) => sum + leg.route.euros * (100 + 10 * (luck(leg) % 5)), 0);
  // Percent again, as a product of whole numbers: 100 for PROMO and 140 for REGULAR on a single
  // leg, 90 and 126 on a connection, which is a tenth cheaper.
  const parts = (family === 'REGULAR' ? 14 : 10) * (journey.length > 1 ? 9 : 10);
  // Rounding comes once, at the end: 14400 gives 144 euros for PROMO, and 201.6, so 202, for
  // REGULAR.
  return Math.round((hundredths * parts) / 10_000);
}

/**
 * The order of the checks decides: the cases without bundles come first, then domestic journeys,
 * then Rome, then the rest.
 */
function bundles(journey: Journey, family: Family): Bundle[] {
  const touches = (port: string) => journey.some(({ from, to }) => from === port || to === port);
  if (touches('ALG') || (family === 'REGULAR' && journey[0].last)) return [];

  const bundle = (name: string, price: number): Bundle => ({ id: `PKG ${name}`, name, euros: price });
  // The world is named here before its declaration below. That works because the function runs
  // only after the module has loaded.
  if (journey.every((leg) => isDomestic(quilvaraWorld, leg))) {
    return [bundle('KZKZ', 0), bundle(`${family} COMFORT SHORT`, 12)];
  }

  const light = bundle('MW_ZERO_BASE_PACKAGE', 0);
  // Journeys that touch FCO get the free bundle alone, with nothing to upgrade to.
  if (touches('FCO')) return [light];
  return [
    light,
    { ...bundle(`${family} COMFORT MEDIUM`, 15), category: 'CAT1' },
    bundle(`${family} COMFORT PLUS MEDIUM`, 35),
  ];
}

/**
 * `leaves` takes the departure times as one text with single spaces between them. `more` is spread
 * last, so it can override any other field.
 */
const route = (
  from: string,
  to: string,
  firstNumber: number,
  leaves: string,
  minutes: number,
  km: number,
  price: number,
  more: Partial<Route> = {},
): Route => ({ from, to, firstNumber, leaves: leaves.split(' '), minutes, km, euros: price, ...more });

export const quilvaraWorld: World = {
  airports: [
    { code: 'TUN', name: 'Tunis Carthage', city: { en: 'Tunis', fr: 'Tunis' }, country: 'TN', zone: 1 },
    { code: 'DJE', name: 'Djerba Zarzis', city: { en: 'Djerba', fr: 'Djerba' }, country: 'TN', zone: 1 },
    { code: 'MIR', name: 'Monastir Habib Bourguiba', city: { en: 'Monastir', fr: 'Monastir' }, country: 'TN', zone: 1 },
    { code: 'CDG', name: 'Charles de Gaulle', city: { en: 'Paris', fr: 'Paris' }, country: 'FR', zone: 1 },
    { code: 'LYS', name: 'Saint-Exupéry', city: { en: 'Lyon', fr: 'Lyon' }, country: 'FR', zone: 1 },
    { code: 'EPL', name: 'Mirecourt', city: { en: 'Épinal', fr: 'Épinal' }, country: 'FR', zone: 1 },
    { code: 'FRA', name: 'Frankfurt am Main', city: { en: 'Frankfurt', fr: 'Francfort' }, country: 'DE', zone: 1 },
    { code: 'FCO', name: 'Fiumicino', city: { en: 'Rome', fr: 'Rome' }, country: 'IT', zone: 1 },
    {
      code: 'ALG',
      name: 'Houari Boumediene',
      city: { en: 'Algiers', fr: 'Alger' },
      country: 'DZ',
      zone: 1,
      unnamed: true,
    },
    { code: 'IST', name: 'Istanbul Airport', city: { en: 'Istanbul', fr: 'Istanbul' }, country: 'TR', zone: 3 },
  ],
  routes: [
    route('TUN', 'DJE', 101, '07:00 20:30', 55, 330, 45),
    route('TUN', 'CDG', 401, '07:10 13:40 19:20', 155, 1490, 120),
    route('TUN', 'LYS', 411, '08:20', 125, 1130, 110, { weekdays: [0, 1, 2, 3, 4, 6] }),
    route('TUN', 'EPL', 421, '09:00', 140, 1300, 95, { weekdays: [2, 6] }),
    route('TUN', 'FRA', 501, '11:30', 170, 1530, 140),
    route('TUN', 'FCO', 601, '11:10', 80, 600, 85),
    route('TUN', 'ALG', 701, '12:15', 85, 640, 80, { documents: true }),
    route('TUN', 'IST', 801, '15:00', 160, 1660, 130),
    route('DJE', 'CDG', 431, '10:00', 180, 1790, 125),
    route('MIR', 'FRA', 511, '14:10', 230, 1650, 115, { stop: { port: 'LYS', after: 105, minutes: 45 } }),
  ],
  connections: [
    { from: 'DJE', via: 'TUN', to: 'FRA' },
    { from: 'DJE', via: 'TUN', to: 'FCO' },
  ],
  currencies: { USD: 1.1, TND: 3.4, EUR: 1 },
  currency: 'TND',
  salesEnd: 60,
  luck,
  // Between 0 and 19 seats, so some flights are full.
  seats: (leg) => luck(leg) % 20,
  // Late by 45 only when the figure is a multiple of 7. A figure of 433 leaves 6, so that flight
  // is on time.
  delay: (leg) => (luck(leg) % 7 ? 0 : 45),
  cancelled: (leg) => luck(leg) % 13 === 0,
  // With two seats or fewer only REGULAR is left. Otherwise both are offered, and the first leg
  // decides which is listed first.
  families: (seatsLeft, journey) => {
    if (seatsLeft <= 2) return ['REGULAR'];
    return luck(journey[0]) % 2 ? ['PROMO', 'REGULAR'] : ['REGULAR', 'PROMO'];
  },
  euros,
  bundles,
  fareReference: ({ search, journey, family }) => `${search}-${journey.map(({ id }) => id).join('-')}-${family}`,
};
