import type { CampaignItem } from '../../src/gateway/contentRecords.ts';
import { countryNames } from '../network/countries.ts';
import { quilvaraWorld } from '../network/quilvaraWorld.ts';
import type { Language } from '../network/World.ts';

/** In the order of the home screen. Nobody flies from Tunis to Monastir. */
const destinations = ['DJE', 'CDG', 'FCO', 'MIR', 'IST', 'ALG', 'LYS', 'FRA'];

export const campaigns = (language: Language): CampaignItem[] =>
  destinations.flatMap((to, index) =>
    quilvaraWorld.airports
      .filter(({ code }) => code === to)
      .map(({ city, country }) => ({
        id: String(index + 1),
        country: countryNames[country][language],
        to,
        title: city[language],
        image: `/web/files/campaigns/${city.en.toLowerCase()}.svg`,
      })),
  );
