type Native = typeof import('./isSecondPress.native');

/** The browser counts. */
export const isSecondPress: Native['isSecondPress'] = (event) => 'detail' in event && Number(event.detail) > 1;
