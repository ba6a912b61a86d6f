import { inLanguage } from './appLanguages';
import { type CountryRecord, countriesByIso2, countriesByIso3 } from './countries';

type Code = string | null | undefined;

/** The country of a two- or three-letter code in any case; for any other text a record with an empty name. */
export function getCountryName(code: Code): CountryRecord | { readonly label: '' } | undefined {
  if (code?.length === 2) return countriesByIso2.get(code.toLowerCase());
  if (code?.length === 3) return countriesByIso3.get(code.toUpperCase());
  return { label: '' };
}

export const countryNameIn = (language: string | undefined, { label }: CountryRecord): string =>
  inLanguage(language, label);

/** The country of a lower-case two-letter code, which a "+" may precede. */
export function getCountryByShortCode(code: Code): CountryRecord | undefined {
  return countriesByIso2.get((code ?? '').replace(/^\+/, ''));
}

/** The three-letter code for a code of either length. An unknown code is an error. */
export function getTriCodeByDoubleCode(code: Code): string | undefined {
  if (!code) return undefined;
  const country = code.length === 3 ? countriesByIso3.get(code.toUpperCase()) : countriesByIso2.get(code.toLowerCase());
  if (!country) throw new Error(`No country has the code "${code}"`);
  return country.iso3;
}

/** The country of a three-letter code in any case, the empty text for an empty code. */
export function getCountryNameByTriCode(code: Code): CountryRecord | '' | undefined {
  return code ? countriesByIso3.get(code.toUpperCase()) : '';
}

/** The upper-case two-letter code for a three-letter one. */
export function getDoubleCodeByTrioCode(code: Code): string | { readonly error: true } | undefined {
  if (!code) return undefined;
  return countriesByIso3.get(code.toUpperCase())?.value.toUpperCase() ?? { error: true };
}
