export const appLanguages = ['en', 'fr'] as const;

export type AppLanguage = (typeof appLanguages)[number];

/** What differs by language. The type check names each place where a new language's own is still missing. */
export type ByLanguage<Value> = Readonly<Record<AppLanguage, Value>>;

export const isAppLanguage = (code: string): code is AppLanguage => appLanguages.some((language) => language === code);

/** The language of a code in either case, English for one that the app doesn't speak */
export function spokenLanguage(code = ''): AppLanguage {
  const language = code.toLowerCase();
  return isAppLanguage(language) ? language : 'en';
}

export const inLanguage = <Value>(code: string | undefined, values: ByLanguage<Value>): Value =>
  values[spokenLanguage(code)];
