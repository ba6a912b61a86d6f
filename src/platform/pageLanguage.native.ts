/** Tells the browser's screen readers what language a page is in. On phones every text says it itself. */
export const setPageLanguage = (_language: string): void => {};
