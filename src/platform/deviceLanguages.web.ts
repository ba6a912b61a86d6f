type Native = typeof import('./deviceLanguages.native');

export const deviceLanguages: Native['deviceLanguages'] = () => navigator.languages.map((tag) => tag.split('-')[0]);
