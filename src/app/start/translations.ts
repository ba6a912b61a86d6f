import { apiService } from '../../gateway/apiService';
import type { ChangeTimes } from '../../gateway/contentRecords';
import { files } from '../../platform/files';
import { logFailure } from '../../platform/logFailure';
import type { AppLanguage } from '../../texts/appLanguages';
import { decideTranslationByLangCode } from '../../texts/languages';
import { readTable, setI18nConfig, type TranslationTable } from '../../texts/localization';
import { fetchedTimes, isCmsLatest } from './changeTimes';

const fileOf = (language: AppLanguage) => `${language}.json`;

async function readTranslationFile(language: AppLanguage): Promise<TranslationTable | undefined> {
  try {
    return readTable(JSON.parse((await files.readText(fileOf(language))) ?? ''));
  } catch {
    return undefined;
  }
}

/**
 * The content service's texts: from the file that keeps them, or anew if they have changed or there's none. Nothing
 * when neither can be had.
 */
export async function loadTranslations(
  language: AppLanguage,
  changes?: ChangeTimes,
): Promise<TranslationTable | undefined> {
  const kept = await readTranslationFile(language);
  if (!changes) return kept;
  const known = await fetchedTimes.read();
  if (kept && isCmsLatest(changes, known, language, 'translations')) return kept;

  const table = readTable(await apiService.getCMSTranslations('mobile', language).catch(logFailure));
  if (!table) return kept;
  await keep(language, table, changes).catch(logFailure);
  return table;
}

/** The stamp comes last: without it, the next start asks again. */
async function keep(language: AppLanguage, table: TranslationTable, { properties }: ChangeTimes) {
  await files.writeText(fileOf(language), JSON.stringify(table));
  await fetchedTimes.change((known) => ({
    ...known,
    properties: { mobile: { ...known?.properties?.mobile, [language]: properties?.mobile?.[language] } },
  }));
}

/** Installs the texts. Those that the service lacks are the app's own. */
export const installTranslations = (language: AppLanguage, table?: TranslationTable): void =>
  setI18nConfig(language, JSON.stringify({ ...decideTranslationByLangCode(language), ...table }));
