import { sliceReducer } from '../../store/sliceReducer';

export type BookingState = {
  /** Asks whether to leave the booking in progress */
  bookingEndModalVisibility: boolean;
};

const initialState: BookingState = {
  bookingEndModalVisibility: false,
};

export const bookingReducer = sliceReducer(initialState, {
  BK_SHOW_HIDE_BOOKING_END_MODAL: 'bookingEndModalVisibility',
});
