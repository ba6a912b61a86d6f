import type { appConstants } from '../../store/appConstants';

export type TripType = keyof typeof appConstants.TRIP_TYPES;

/**
 * The days of a search form, "YYYY-MM-DD", one entry a pair of airports. No entry: not chosen yet. An empty return was
 * cleared by a new departure.
 */
export type DateLists = { departureDateList: string[]; returnDateList: string[] };
