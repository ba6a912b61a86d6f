/*
 * Pins down the text and shadow helpers with literal inputs and results. The English texts have to
 * be set before `decideTitle` runs, since it returns translated titles.
 */
import { expect, test } from 'vitest';
import { enTranslations } from '../texts/enTranslations';
import { setI18nConfig } from '../texts/localization';
import {
  customShadowStyle,
  decideTitle,
  firstLetterUppercase,
  firstLetterUppercaseForLongString,
  formatWithUnderscore,
} from './styleUtils';

test('names a fare bundle after the first family that its package name holds', () => {
  setI18nConfig('en', JSON.stringify(enTranslations));
  // A known name may sit anywhere inside the input, but case counts: the lower-case one finds
  // nothing. "PROMO COMFORT PLUS SHORT 2" doesn't contain "PROMO COMFORT SHORT", so it can't pass
  // for plain Comfort.
  expect(
    [
      'MW_ZERO_BASE_PACKAGE',
      'X REGULAR LIGHT LONG',
      'PROMO COMFORT SHORT',
      'PROMO COMFORT PLUS SHORT 2',
      'promo comfort plus short',
    ].map(decideTitle),
  ).toEqual(['Light', 'Standard Plus', 'Comfort', 'Comfort Plus', '']);
});

test('writes names in the case that each place asks for', () => {
  expect(['NEW YORK', '', undefined].map(firstLetterUppercase)).toEqual(['New york', '', '']);
  expect(['NEW YORK  CITY', 'ŞAHİN', '', undefined].map(firstLetterUppercaseForLongString)).toEqual([
    'New York  City',
    'Şahin',
    '',
    undefined,
  ]);
  // "a-b c" has a space, so its hyphen stays.
  expect(['date of birth', 'e-mail', 'a-b c', '10-12 2025', undefined].map(formatWithUnderscore)).toEqual([
    'date_of_birth',
    'e_mail',
    'a-b_c',
    '10-12 2025',
    undefined,
  ]);
});

test('a shadow of no height is the lightest one', () => {
  // 0 is falsy and falls back to 2.
  expect(customShadowStyle(0, 'white')).toEqual(customShadowStyle(2, 'white'));
  expect(customShadowStyle(4)).toMatchObject({ shadowOffset: { width: 0, height: 2 }, backgroundColor: 'transparent' });
});
