import { deviceLanguages } from '../platform/deviceLanguages';
import { enTranslations } from './enTranslations';
import { frTranslations } from './frTranslations';
import type { TranslationTable } from './localization';

export const appLanguages = ['en', 'fr'] as const;

export type AppLanguage = (typeof appLanguages)[number];

export const isAppLanguage = (code: string): code is AppLanguage => appLanguages.some((language) => language === code);

/** The first of the device's languages that the app speaks */
export const decideLangFromDevice = (): AppLanguage => deviceLanguages().find(isAppLanguage) ?? 'en';

/** The texts that come with the app */
export const decideTranslationByLangCode = (code: string): TranslationTable =>
  code === 'fr' ? frTranslations : enTranslations;
