/** The one source of "now". Tests set it; everything that asks for today reads it here. */
let read = () => Date.now();

export const now = (): Date => new Date(read());

/** Takes a function that gives milliseconds since 1970, or nothing to go back to the device's clock. */
export const setClock = (source?: () => number): void => {
  read = source ?? (() => Date.now());
};
