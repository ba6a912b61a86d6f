type Native = typeof import('./network.native');

export const network: Native['network'] = {
  onReturn(listener) {
    // Workflows run without a window, too
    globalThis.addEventListener?.('online', listener);
    return () => globalThis.removeEventListener?.('online', listener);
  },
};
