import { sliceReducer } from '../store/sliceReducer';

export type CheckinState = Record<never, never>;

const initialState: CheckinState = {};

export const checkinReducer = sliceReducer<CheckinState>(initialState, {});
