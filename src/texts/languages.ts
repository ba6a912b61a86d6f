import { deviceLanguages } from '../platform/deviceLanguages';
import { type AppLanguage, type ByLanguage, inLanguage, isAppLanguage } from './appLanguages';
import { enTranslations } from './enTranslations';
import { frTranslations } from './frTranslations';
import type { TranslationTable } from './localization';

const tables: ByLanguage<TranslationTable> = { en: enTranslations, fr: frTranslations };

/** The first of the device's languages that the app speaks */
export const decideLangFromDevice = (): AppLanguage => deviceLanguages().find(isAppLanguage) ?? 'en';

/** The texts that come with the app */
export const decideTranslationByLangCode = (code: string): TranslationTable => inLanguage(code, tables);
