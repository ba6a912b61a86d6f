import type { Navigation } from '../app/navigationRef';

export type TimetablePayloads = {
  /** `date` and `index` name a day of the strip. */
  TT_FLIGHT_SEARCH: { type: 'create' | 'update'; date?: string; index?: number; navigation?: Navigation };
};
