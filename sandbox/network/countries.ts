/*
 * Maps two-letter country codes to the names of the countries in English and French.
 */
import type { Wording } from './World.ts';

export const countryNames: Record<string, Wording> = {
  TN: { en: 'Tunisia', fr: 'Tunisie' },
  FR: { en: 'France', fr: 'France' },
  DE: { en: 'Germany', fr: 'Allemagne' },
  IT: { en: 'Italy', fr: 'Italie' },
  DZ: { en: 'Algeria', fr: 'Algérie' },
  TR: { en: 'Türkiye', fr: 'Turquie' },
};
