import { sliceReducer } from '../../store/sliceReducer';

export type PassengerState = Record<never, never>;

const initialState: PassengerState = {};

export const passengerReducer = sliceReducer(initialState, {});
