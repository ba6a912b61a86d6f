import { sliceReducer } from '../store/sliceReducer';

export type FlightStatusState = {
  /** By kind of search: true keeps its button locked */
  searchValidated: Record<'route' | 'flightNumber', boolean>;
};

const initialState: FlightStatusState = {
  searchValidated: { route: true, flightNumber: true },
};

export const flightStatusReducer = sliceReducer(initialState, {
  FS_SEARCH_VALIDATED: 'searchValidated',
});
