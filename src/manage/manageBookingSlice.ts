import type { ConversationToken } from '../gateway/callArguments';
import { sliceReducer } from '../store/sliceReducer';
import type { TripType } from '../trip/dates/tripDates';
import type { SummaryPassenger } from '../trip/travellers/summarySlice';
import { nameWithSpaceValidation, pnrValidation, type ValidationField } from '../ui/fields/validationUtils';

export type ManageBookingState = {
  /** Goes with every call about the booking that was found */
  conversationToken: ConversationToken;
  /** What a cancellation would give back, and for whom */
  mbkCancelReservationData: { passengers?: SummaryPassenger[] };
  /** A flight change, with its days as "YYYY-MM-DD" */
  mbkTripType: TripType;
  mbkDepartureDateList: string[];
  mbkReturnDateList: string[];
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
  conversationToken: '',
  mbkCancelReservationData: {},
  mbkTripType: 'ONE_WAY',
  mbkDepartureDateList: [],
  mbkReturnDateList: [],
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
  MBK_SET_CONVERSATION_TOKEN: 'conversationToken',
  MBK_SET_CANCEL_RESERVATION_DATA: 'mbkCancelReservationData',
  MBK_SET_TRIP_TYPE: 'mbkTripType',
  MBK_SET_DEP_AND_RET_DATE_LIST: ['mbkDepartureDateList', 'mbkReturnDateList'],
  MBK_SET_VALIDATION: 'mbkValidationModel',
  MBK_SHOW_HIDE_CANCEL_RESERVATION_MODAL: 'mbkCancelReservationModalVisibility',
  MBK_SHOW_HIDE_FLIGHT_CHANGE_MODAL: 'mbkFlightChangeModalVisibility',
  MBK_SHOW_HIDE_CHANGE_FLIGHT_END_MODAL: 'mbkFlightChangeEndModalVisibility',
});
