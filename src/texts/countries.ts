import type { ImageSourcePropType } from 'react-native';
import { settings } from '../platform/settings';
import { flags } from '../resources/flags/flags.generated';
import type { ByLanguage } from './appLanguages';
import { countryList } from './countryList';

export type CountryRecord = {
  readonly label: ByLanguage<string>;
  /** ISO 3166-1 alpha-2, lower case */
  readonly value: string;
  /** ISO 3166-1 alpha-3, upper case */
  readonly iso3: string;
  /** Without "+". Several countries may share one */
  readonly dialCode: string;
  /** The flag */
  readonly image: ImageSourcePropType;
};

type CountryTable = ReadonlyMap<string, CountryRecord>;

const countries = countryList.map(
  ([iso3, value, dialCode, en, fr]): CountryRecord => ({
    label: { en, fr },
    value,
    iso3,
    dialCode,
    image: flags[value],
  }),
);

/** Keys are lower-case two-letter codes. */
export const countriesByIso2: CountryTable = new Map(countries.map((country) => [country.value, country]));

/** Keys are upper-case three-letter codes. */
export const countriesByIso3: CountryTable = new Map(countries.map((country) => [country.iso3, country]));

/** Keys are dial codes without "+". Each leads to one country: "1" to the United States, "7" to Russia. */
export const countriesByDialCode: CountryTable = new Map(countries.map((country) => [country.dialCode, country]));

/** Known to forms and documents, but not offered for choice */
const notOffered = new Set(['BLM', 'IOT', 'MAF', 'NFK', 'SHN', 'SPM', 'SSD', 'TCA', 'VCT', 'VGB', 'VIR']);

const isHome = (country: CountryRecord) => country.value === settings.home.countryCode;
const offered = countries.filter((country) => !notOffered.has(country.iso3));

/** The countries that the picker shows, the home country first. */
export const countryPickerList: readonly CountryRecord[] = [
  ...offered.filter(isHome),
  ...offered.filter((country) => !isHome(country)),
];
