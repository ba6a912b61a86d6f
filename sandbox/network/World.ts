import type { AppLanguage } from '../../src/texts/appLanguages.ts';
import type { Journey, Leg } from './flights.ts';

export type Language = AppLanguage;
export type Wording = Record<Language, string>;
export type Family = 'PROMO' | 'REGULAR';

export type Airport = {
  code: string;
  name: string;
  city: Wording;
  country: string;
  /** Hours ahead of UTC, all year */
  zone: number;
  /** The content service has no texts for it */
  unnamed?: boolean;
};

export type Route = {
  from: string;
  to: string;
  firstNumber: number;
  /** "HH:mm"; each flight comes back an hour after landing, with the next number */
  leaves: string[];
  minutes: number;
  km: number;
  euros: number;
  /** Weekdays from 0, Sunday; missing: every day */
  weekdays?: number[];
  /** Lands on the way, this many minutes after its start */
  stop?: { port: string; after: number; minutes: number };
  /** Travellers show their documents before they check in */
  documents?: boolean;
};

export type Bundle = { id: string; name: string; euros: number; category?: 'CAT1' };

/** Where the airline flies, and how it prices what it flies */
export type World = {
  airports: Airport[];
  routes: Route[];
  /** Pairs without a flight of their own, joined in an airport between them */
  connections: { from: string; via: string; to: string }[];
  /** Units of each currency for a euro */
  currencies: Record<string, number>;
  /** The airline's own */
  currency: string;
  /** Minutes before departure; below 0 after it */
  salesEnd: number;
  /** What a flight draws for a day: who already sits where follows from it */
  luck(leg: Leg): number;
  /** Before anything is booked */
  seats(leg: Leg): number;
  /** Minutes after its time at which it leaves and lands */
  delay(leg: Leg): number;
  /** It never leaves. */
  cancelled(leg: Leg): boolean;
  /** Those on sale, in the order in which their fares are listed */
  families(seatsLeft: number, journey: Journey): Family[];
  /** For an adult, all in; `position` is the journey's place in the search, from 0 */
  euros(journey: Journey, family: Family, position: number): number;
  bundles(journey: Journey, family: Family, position: number): Bundle[];
  /** The fare's name; `asked`: on the very day that was asked for */
  fareReference(fare: { search: string; journey: Journey; family: Family; position: number; asked: boolean }): string;
};
