type Native = typeof import('./device.native');

export const isTablet: Native['isTablet'] = false;
export const isNotchedIphone: Native['isNotchedIphone'] = false;
