/** What is hidden alone still scrolls, to whatever gets the focus. */
export const clipped: object = { overflow: 'clip' };
