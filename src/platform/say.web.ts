type Native = typeof import('./say.native');

/** Alerts and live regions are said by themselves. */
export const say: Native['say'] = () => () => {};
export const sayChange: Native['sayChange'] = () => {};
