import { sliceReducer } from '../../store/sliceReducer';

export type BaggageState = Record<never, never>;

const initialState: BaggageState = {};

export const baggageReducer = sliceReducer(initialState, {});
