type Native = typeof import('./pageLanguage.native');

export const setPageLanguage: Native['setPageLanguage'] = (language) => {
  document.documentElement.lang = language;
};
