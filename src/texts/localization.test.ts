/*
 * Covers the text lookup from its empty start through installing, replacing and refusing tables,
 * then compares the two built-in tables with each other. The lookup keeps its table and the texts
 * already shown in module state, so each test imports a fresh copy.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { enTranslations } from './enTranslations';
import { frTranslations } from './frTranslations';

const english = JSON.stringify(enTranslations);
const french = JSON.stringify(frTranslations);

/** The lookup as it is when the app has just started. */
let lookup: typeof import('./localization');
beforeEach(async () => {
  vi.resetModules();
  lookup = await import('./localization');
});

test('finds a whole key, whatever characters it holds, and nothing else', () => {
  const { setI18nConfig, translate } = lookup;
  setI18nConfig('en', english);
  const sentence = 'Missing fare group. Please inform system administrator';
  // The key that ends in one space is an entry of its own, and its text lacks that space. With two
  // spaces nothing is found, so keys aren't trimmed.
  const texts: [key: string, text: string][] = [
    ['something_went_wrong', 'Something went wrong! Please try again.'],
    [sentence, enTranslations[sentence]],
    ['There is no flight between {0} - {1}', 'There is no flight between {0} - {1}'],
    ['There is no flight between {0} - {1} ', 'There is no flight between {0} - {1}'],
    ['There is no flight between {0} - {1}  ', ''],
    ['Something_went_wrong', ''],
    ['constructor', ''],
    ['__proto__', ''],
    ['', ''],
  ];
  expect(texts.map(([key]) => [key, translate(key)])).toEqual(texts);
});

test('a text once shown stays for the run, but a lookup before the first table is forgotten', () => {
  const { currentLanguage, setI18nConfig, translate } = lookup;
  expect(translate('search_one_way')).toBe('');
  setI18nConfig('en', english);
  expect(translate('search_one_way')).toBe('ONE WAY');
  setI18nConfig('fr', french);
  expect(currentLanguage()).toBe('fr');
  // Remembered from the English table. The next key is first asked for after the switch, so it
  // comes in French.
  expect(translate('search_one_way')).toBe('ONE WAY');
  expect(translate('search_round_trip')).toBe('ALLER-RETOUR');
});

// The first two fail as JSON. The others parse, but hold no object with at least one non-empty
// text.
test.each([
  '<!doctype html><title>Sign in to the Wi-Fi</title>',
  '',
  'null',
  '"text"',
  '[]',
  '["text"]',
  '{}',
  '{"search_from": {"text": "DE"}}',
])('refuses %j and goes on with the table it has', (tableText) => {
  const { currentLanguage, setI18nConfig, translate } = lookup;
  setI18nConfig('en', english);
  expect(() => setI18nConfig('fr', tableText)).toThrow();
  // This key wasn't looked up before the refusal, so its text comes from the table still
  // installed, not from memory.
  expect([currentLanguage(), translate('search_from')]).toEqual(['en', 'FROM']);
});

test('can be held to the built-in English texts', async () => {
  vi.resetModules();
  // Applies only to later imports, hence the reset before it and the new import after it.
  vi.doMock('../store/appConstants', () => ({ appConstants: { readTranslateFromLocal: true } }));
  const { currentLanguage, setI18nConfig, translate } = await import('./localization');
  vi.doUnmock('../store/appConstants');
  // Not valid JSON, which shows that the text isn't even parsed. The language is still taken over.
  setI18nConfig('fr', 'anything');
  expect([currentLanguage(), translate('search_from')]).toEqual(['fr', 'FROM']);
});

test('both tables have a text for every key, with no placeholder that the key lacks', () => {
  expect(Object.keys(frTranslations).sort()).toEqual(Object.keys(enTranslations).sort());
  const placeholders = (text: string): string[] => text.match(/\{\d*\}/g) ?? [];
  const faults = [enTranslations, frTranslations].flatMap((table) =>
    Object.entries(table).filter(([key, text]) => {
      // A bare {} in a key permits {0} in its text, but not {1} or another {}. A text may leave
      // placeholders out.
      const allowed = placeholders(key.replaceAll('{}', '{0}'));
      return !text.trim() || placeholders(text).some((placeholder) => !allowed.includes(placeholder));
    }),
  );
  expect(faults).toEqual([]);
});
