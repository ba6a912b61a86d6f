/** An infant's `min` is in days, all others are in years. */
export const ageLimits = {
  ADLT: { DOMESTIC: { min: 15, max: 150 }, INTERNATIONAL: { min: 12, max: 150 } },
  CHLD: { DOMESTIC: { min: 2, max: 15 }, INTERNATIONAL: { min: 2, max: 12 } },
  INFT: { DOMESTIC: { min: 7, max: 2 }, INTERNATIONAL: { min: 7, max: 2 } },
} as const;
