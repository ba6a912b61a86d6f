import { dayOfYear } from '../calendar.ts';
import { isDomestic, type Journey, type Leg } from './flights.ts';
import type { Bundle, Family, World } from './World.ts';

/** Nearly everything that varies from day to day follows from this number. */
const luck = (leg: Leg) => leg.number + dayOfYear(leg.day);

/** Whole euros of an adult, everything included */
function euros(journey: Journey, family: Family): number {
  const hundredths = journey.reduce((sum, leg) => sum + leg.route.euros * (100 + 10 * (luck(leg) % 5)), 0);
  const parts = (family === 'REGULAR' ? 14 : 10) * (journey.length > 1 ? 9 : 10);
  return Math.round((hundredths * parts) / 10_000);
}

function bundles(journey: Journey, family: Family): Bundle[] {
  const touches = (port: string) => journey.some(({ from, to }) => from === port || to === port);
  if (touches('ALG') || (family === 'REGULAR' && journey[0].last)) return [];

  const bundle = (name: string, price: number): Bundle => ({ id: `PKG ${name}`, name, euros: price });
  if (journey.every((leg) => isDomestic(quilvaraWorld, leg))) {
    return [bundle('KZKZ', 0), bundle(`${family} COMFORT SHORT`, 12)];
  }

  const light = bundle('MW_ZERO_BASE_PACKAGE', 0);
  if (touches('FCO')) return [light];
  return [
    light,
    { ...bundle(`${family} COMFORT MEDIUM`, 15), category: 'CAT1' },
    bundle(`${family} COMFORT PLUS MEDIUM`, 35),
  ];
}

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
    {
      from: 'TUN',
      to: 'DJE',
      firstNumber: 101,
      leaves: ['07:00', '20:30'],
      minutes: 55,
      km: 330,
      euros: 45,
      aircraft: 'AT7',
    },
    {
      from: 'TUN',
      to: 'CDG',
      firstNumber: 401,
      leaves: ['07:10', '13:40', '19:20'],
      minutes: 155,
      km: 1490,
      euros: 120,
      aircraft: 'A320',
    },
    {
      from: 'TUN',
      to: 'LYS',
      firstNumber: 411,
      leaves: ['08:20'],
      minutes: 125,
      km: 1130,
      euros: 110,
      aircraft: 'A320',
      weekdays: [0, 1, 2, 3, 4, 6],
    },
    {
      from: 'TUN',
      to: 'EPL',
      firstNumber: 421,
      leaves: ['09:00'],
      minutes: 140,
      km: 1300,
      euros: 95,
      aircraft: 'A320',
      weekdays: [2, 6],
    },
    {
      from: 'TUN',
      to: 'FRA',
      firstNumber: 501,
      leaves: ['11:30'],
      minutes: 170,
      km: 1530,
      euros: 140,
      aircraft: 'A320',
    },
    { from: 'TUN', to: 'FCO', firstNumber: 601, leaves: ['11:10'], minutes: 80, km: 600, euros: 85, aircraft: 'A320' },
    {
      from: 'TUN',
      to: 'ALG',
      firstNumber: 701,
      leaves: ['12:15'],
      minutes: 85,
      km: 640,
      euros: 80,
      aircraft: 'AT7',
      documents: true,
    },
    {
      from: 'TUN',
      to: 'IST',
      firstNumber: 801,
      leaves: ['15:00'],
      minutes: 160,
      km: 1660,
      euros: 130,
      aircraft: 'A320',
    },
    {
      from: 'DJE',
      to: 'CDG',
      firstNumber: 431,
      leaves: ['10:00'],
      minutes: 180,
      km: 1790,
      euros: 125,
      aircraft: 'A320',
    },
    {
      from: 'MIR',
      to: 'FRA',
      firstNumber: 511,
      leaves: ['14:10'],
      minutes: 230,
      km: 1650,
      euros: 115,
      aircraft: 'A320',
      stop: { port: 'LYS', after: 105, minutes: 45 },
    },
  ],
  connections: [
    { from: 'DJE', via: 'TUN', to: 'FRA' },
    { from: 'DJE', via: 'TUN', to: 'FCO' },
  ],
  currencies: { USD: 1.1, TND: 3.4, EUR: 1 },
  currency: 'TND',
  salesEnd: 60,
  seats: (leg) => luck(leg) % 20,
  families: (seatsLeft, journey) => {
    if (seatsLeft <= 2) return ['REGULAR'];
    return luck(journey[0]) % 2 ? ['PROMO', 'REGULAR'] : ['REGULAR', 'PROMO'];
  },
  euros,
  bundles,
  fareReference: ({ search, journey, family }) => `${search}-${journey.map(({ id }) => id).join('-')}-${family}`,
};
