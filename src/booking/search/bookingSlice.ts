import { sliceReducer } from '../../store/sliceReducer';

export type BookingState = Record<never, never>;

const initialState: BookingState = {};

export const bookingReducer = sliceReducer<BookingState>(initialState, {});
