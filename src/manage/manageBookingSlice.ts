import { sliceReducer } from '../store/sliceReducer';

export type ManageBookingState = {
  /** Asks whether to cancel the booking */
  mbkCancelReservationModalVisibility: boolean;
  /** Asks whether to change the flight */
  mbkFlightChangeModalVisibility: boolean;
  /** Asks whether to give up the change */
  mbkFlightChangeEndModalVisibility: boolean;
};

const initialState: ManageBookingState = {
  mbkCancelReservationModalVisibility: false,
  mbkFlightChangeModalVisibility: false,
  mbkFlightChangeEndModalVisibility: false,
};

export const manageBookingReducer = sliceReducer(initialState, {
  MBK_SHOW_HIDE_CANCEL_RESERVATION_MODAL: 'mbkCancelReservationModalVisibility',
  MBK_SHOW_HIDE_FLIGHT_CHANGE_MODAL: 'mbkFlightChangeModalVisibility',
  MBK_SHOW_HIDE_CHANGE_FLIGHT_END_MODAL: 'mbkFlightChangeEndModalVisibility',
});
