type Native = typeof import('./scrollByKey.native');

export const scrollByKey: Native['scrollByKey'] = { tabIndex: 0 };
