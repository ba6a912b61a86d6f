import { sliceReducer } from '../store/sliceReducer';

export type FlightStatusState = Record<never, never>;

const initialState: FlightStatusState = {};

export const flightStatusReducer = sliceReducer(initialState, {});
