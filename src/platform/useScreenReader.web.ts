type Native = typeof import('./useScreenReader.native');

/** The browser doesn't tell. */
export const useScreenReader: Native['useScreenReader'] = () => false;
