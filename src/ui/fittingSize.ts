import { normalizeSize } from './normalizeSize';

/** Two long names are written smaller before one is cut. A capital is some 0.7 as wide as it's high. */
export const fittingSize = (names: string, room: number, smallest: number, largest: number): number =>
  Math.max(smallest, Math.min(largest, Math.floor(room / normalizeSize(0.7 * names.length))));
