type Native = typeof import('./keyValues.native');

export const keyValues: Native['keyValues'] = {
  get: async (key) => localStorage.getItem(key),
  set: async (key, text) => localStorage.setItem(key, text),
  remove: async (keys) => {
    for (const key of keys) localStorage.removeItem(key);
  },
};
