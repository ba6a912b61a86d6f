import type { Currency } from '../../gateway/contentRecords';
import { inPlace, isList, isRecord, storage } from '../../platform/storage';
import type { ConfigData, ConfigSelection, Language } from '../initialSlice';

/**
 * What the first run offered, and what was chosen. A choice is a position in the list that was offered then, so the
 * lists are kept beside it: a newer list may count otherwise.
 */
export const configRecords = {
  offer: storage.record('initialConfigData', isRecord<ConfigData>),
  selection: storage.record('initialConfigDataPayload', isRecord<ConfigSelection>),
  currencies: storage.record('initialConfigCurrencyList', isList<Currency | undefined>, inPlace),
  languages: storage.record('initialConfigLanguageList', isList<Language | undefined>, inPlace),
};

export const generateConfigData = (currencyList: Currency[], languageList: Language[]): ConfigData => ({
  LANGUAGE: languageList.map(({ name }) => name),
  CURRENCY: currencyList.map(({ code }) => code),
  MEASUREMENT_UNIT: ['METRIC', 'IMPERIAL'],
});

/** Whether every choice is made */
export const validateConfig = (...positions: number[]): boolean => positions.every((position) => position >= 0);

/** The currency's position, or the fallback when the list lacks it */
export function getIndexOfStoredCurrency(
  currencies: readonly (Currency | undefined)[],
  { code }: Currency,
  fallback: number,
): number {
  const index = currencies.findIndex((currency) => currency?.code === code);
  return index < 0 ? fallback : index;
}
