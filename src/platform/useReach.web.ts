type Native = typeof import('./useReach.native');

/** The browser takes presses within the edges alone, so that nothing has to be measured. */
export const useReach: Native['useReach'] = ({ onLayout }) => ({ onLayout });
