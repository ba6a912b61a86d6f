import { sliceReducer } from '../store/sliceReducer';
import { nameWithSpaceValidation, pnrValidation, type ValidationField } from '../ui/fields/validationUtils';

export type ManageBookingState = {
  /** The form that finds the booking */
  mbkValidationModel: Record<'bookingId' | 'name' | 'surname', ValidationField>;
  /** Asks whether to cancel the booking */
  mbkCancelReservationModalVisibility: boolean;
  /** Asks whether to change the flight */
  mbkFlightChangeModalVisibility: boolean;
  /** Asks whether to give up the change */
  mbkFlightChangeEndModalVisibility: boolean;
};

const initialState: ManageBookingState = {
  mbkValidationModel: {
    bookingId: {
      value: '',
      error: false,
      errorMessage: 'manage_booking_bookingId_message',
      mandatory: true,
      validation: pnrValidation,
    },
    name: {
      value: '',
      error: false,
      errorMessage: 'manage_booking_name_message',
      mandatory: false,
      validation: () => true,
    },
    surname: {
      value: '',
      error: false,
      errorMessage: 'manage_booking_surname_message',
      mandatory: true,
      validation: nameWithSpaceValidation,
    },
  },
  mbkCancelReservationModalVisibility: false,
  mbkFlightChangeModalVisibility: false,
  mbkFlightChangeEndModalVisibility: false,
};

export const manageBookingReducer = sliceReducer(initialState, {
  MBK_SET_VALIDATION: 'mbkValidationModel',
  MBK_SHOW_HIDE_CANCEL_RESERVATION_MODAL: 'mbkCancelReservationModalVisibility',
  MBK_SHOW_HIDE_FLIGHT_CHANGE_MODAL: 'mbkFlightChangeModalVisibility',
  MBK_SHOW_HIDE_CHANGE_FLIGHT_END_MODAL: 'mbkFlightChangeEndModalVisibility',
});
