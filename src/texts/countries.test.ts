/*
 * Holds the country table to an independent source, the phone number library, and pins down how
 * its maps, the picker and the lookups behave. The counts are exact, so a row added or removed has
 * to be matched here.
 */
import { getCountryCallingCode, isSupportedCountry } from 'libphonenumber-js/min';
import { expect, test } from 'vitest';
import { countriesByDialCode, countriesByIso2, countriesByIso3, countryPickerList } from './countries';
import {
  getCountryByShortCode,
  getCountryName,
  getCountryNameByTriCode,
  getDoubleCodeByTrioCode,
  getTriCodeByDoubleCode,
} from './countryUtils';

const all = [...countriesByIso3.values()];

test('every country has codes, names and a flag of its own, and the dial code under which it is reached', () => {
  expect(all).toHaveLength(230);
  // The three-letter codes need no such check: they are the map's keys, so a duplicate would
  // already have lowered the count above.
  for (const field of ['value', 'image'] as const) expect(new Set(all.map((row) => row[field])).size).toBe(230);
  for (const language of ['en', 'fr'] as const)
    expect(new Set(all.map((row) => row.label[language].trim())).size).toBe(230);
  const wrong = all.filter(({ value, dialCode }) => {
    const region = value.toUpperCase();
    return !isSupportedCountry(region) || getCountryCallingCode(region) !== dialCode;
  });
  expect(wrong).toEqual([]);
});

// A map keeps the last row for a repeated key, so the order of the country list decides who stands
// for a code. Here 230 countries share 203 codes.
test('one country stands for a shared dial code', () => {
  expect(countriesByDialCode.size).toBe(203);
  const codes = ['1', '7', '39', '590', '216'].map((code) => countriesByDialCode.get(code)?.iso3);
  expect(codes).toEqual(['USA', 'RUS', 'VAT', 'MAF', 'TUN']);
});

test('the picker shows the home country, then the others by their English names', () => {
  // The 230 countries less the 11 that aren't offered.
  expect(countryPickerList).toHaveLength(219);
  const [first, ...others] = countryPickerList.map((row) => row.iso3);
  expect(first).toBe('TUN');
  // COD stands right before COG, whatever its name, so it's left out of the sorted comparison
  // below.
  expect(others[others.indexOf('COD') + 1]).toBe('COG');
  const name = (code: string) => countriesByIso3.get(code)?.label.en ?? '';
  const codes = others.filter((code) => code !== 'COD');
  expect(codes).toEqual(codes.toSorted((a, b) => name(a).localeCompare(name(b), 'en')));
});

test('lookups answer as their callers tell results apart', () => {
  const tunisia = countriesByIso2.get('tn');
  const cases: [lookup: (code: string | undefined) => unknown, results: Record<string, unknown>][] = [
    [
      getCountryName,
      { TN: tunisia, tun: tunisia, xx: undefined, xxx: undefined, '': { label: '' }, tuni: { label: '' } },
    ],
    [getCountryByShortCode, { tn: tunisia, '+tn': tunisia, TN: undefined, '': undefined, '+': undefined }],
    [getTriCodeByDoubleCode, { tn: 'TUN', TN: 'TUN', tun: 'TUN', '': undefined }],
    [getCountryNameByTriCode, { tun: tunisia, tn: undefined, constructor: undefined, '': '' }],
    [getDoubleCodeByTrioCode, { tun: 'TN', tn: { error: true }, '': undefined }],
  ];
  for (const [lookup, results] of cases) {
    for (const [code, result] of Object.entries(results))
      expect(lookup(code), `${lookup.name} ${code}`).toEqual(result);
    expect(lookup(undefined)).toEqual(lookup(''));
  }
  // Here an unknown code throws, while an empty one gives undefined as in the table above.
  for (const code of ['xx', 't', 'constructor']) expect(() => getTriCodeByDoubleCode(code)).toThrow();
});
