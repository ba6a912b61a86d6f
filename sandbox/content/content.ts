import { crc32 } from 'node:zlib';
import type {
  BundleContent,
  CampaignItem,
  ChangeTimes,
  CmsPage,
  Notice,
  PointOfSale,
  Port,
  SsrContent,
} from '../../src/gateway/contentRecords.ts';
import { enTranslations } from '../../src/texts/enTranslations.ts';
import { frTranslations } from '../../src/texts/frTranslations.ts';
import { relationshipTexts } from '../members/family.ts';
import { countryNames } from '../network/countries.ts';
import type { Language, World } from '../network/World.ts';
import { bundleTexts } from './bundles.ts';
import { campaigns } from './campaigns.ts';
import { offices } from './offices.ts';
import { pageList } from './pages.ts';
import { serviceTexts } from './serviceTexts.ts';

type PerLanguage<T> = Record<Language, T>;

/** What the content service tells. Addresses without a host are this airline's own. */
export type Content = {
  /** The answer to the app's question whether it's up to date */
  version: { status: string };
  checkinAvailable: boolean;
  manageAvailable: boolean;
  /** True: phones throw away all that they have stored */
  cache: boolean;
  maintenance: Notice;
  announcement: Notice;
  storeLink: { ios: string; android: string };
  translations: PerLanguage<Record<string, string>>;
  campaigns: PerLanguage<CampaignItem[]>;
  bundles: PerLanguage<BundleContent>;
  services: PerLanguage<SsrContent>;
  portNames: PerLanguage<Port[]>;
  pages: PerLanguage<CmsPage[]>;
  offices: PerLanguage<PointOfSale[]>;
};

export const createContent = (world: World): Content => ({
  version: { status: 'OK' },
  checkinAvailable: true,
  manageAvailable: true,
  cache: false,
  maintenance: { status: false, content: { label: [] } },
  announcement: { status: false, content: { label: [] } },
  storeLink: { ios: '', android: '' },
  translations: {
    en: { ...enTranslations, ...relationshipTexts('en') },
    fr: { ...frTranslations, ...relationshipTexts('fr') },
  },
  campaigns: perLanguage(campaigns),
  bundles: perLanguage(bundleTexts),
  services: perLanguage(serviceTexts),
  portNames: perLanguage((language) =>
    world.airports
      .filter(({ unnamed }) => !unnamed)
      .map(({ code, name, city, country }) => ({
        code,
        portName: name,
        cityName: city[language],
        countryName: countryNames[country][language],
      })),
  ),
  pages: perLanguage(pageList),
  offices: perLanguage(offices),
});

const perLanguage = <T>(write: (language: Language) => T): PerLanguage<T> => ({ en: write('en'), fr: write('fr') });

/** A stamp follows from what it stands for: what changes gets a new one, and a restart doesn't. */
const stamp = (what: unknown): number => crc32(JSON.stringify(what));

export function changeTimes(content: Content): ChangeTimes {
  const { checkinAvailable, manageAvailable, cache, maintenance, announcement, storeLink } = content;
  return {
    page: stamp(content.pages),
    bundle: stamp(content.bundles),
    ssr: stamp(content.services),
    port_names: stamp(content.portNames),
    campaign: stamp(content.campaigns),
    properties: { mobile: { en: stamp(content.translations.en), fr: stamp(content.translations.fr) } },
    checkinAvailable,
    manageAvailable,
    cache,
    maintenance,
    announcement,
    storeLink,
  };
}
