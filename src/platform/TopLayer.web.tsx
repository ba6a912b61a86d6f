type Native = typeof import('./TopLayer.native');

export const TopLayer: Native['TopLayer'] = ({ children }) => children;
