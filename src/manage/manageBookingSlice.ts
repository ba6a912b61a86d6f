import { sliceReducer } from '../store/sliceReducer';

export type ManageBookingState = Record<never, never>;

const initialState: ManageBookingState = {};

export const manageBookingReducer = sliceReducer<ManageBookingState>(initialState, {});
