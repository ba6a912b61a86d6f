import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import type { Navigation } from '../store/navigationRef';
import type { DateSelection } from '../trip/dates/calendarMonthUtils';
import type { TripType } from '../trip/dates/tripDates';
import type { OfferedFlight } from '../trip/flights/journeyList';
import type { ContactEdit } from '../trip/travellers/contactEdits';
import type { PassengerKind } from '../trip/travellers/passengerCounts';
import type { EditType } from '../ui/fields/validationUtils';

export type ManageBookingPayloads = {
  MBK_VALUE_CHAGED: { value: string; type: 'bookingId' | 'name' | 'surname'; editType: EditType };
  MBK_RESET_SEARCH_VALUES: undefined;
  MBK_RETRIEVE_BOOKING: Pick<Navigation, 'navigate'>;
  MBK_SERVICE_PLUS_CHECK_AND_NAVIGATE: { navigation: Pick<Navigation, 'navigate'> };
  MBK_TO_CHECKIN: { navigation: Navigation };
  MBK_RESERVATION_DETAILS: Navigation;
  // The contact
  MBK_CONTACT_VALUE_CHANGED: ContactEdit & { index: null; form: 'contact' };
  MBK_MODIFY_CONTACT: Navigation;
  // Another flight
  MBK_NAVIGATE_CHANGE_ROUTE: Navigation;
  MBK_ADJUST_FROM_TO_PORTS: { navigation: Navigation };
  MBK_MODIFY_PASSENGER_COUNTS: { count: 1 | -1; passengerType: PassengerKind };
  MBK_SET_DATE: { date: DateSelection; index: number; flightType: TripType };
  /** `date` and `index` name a day of the strip. */
  MBK_SEARCH_FLIGHT: { type: 'create' | 'update'; date?: string; index?: number; navigation: Navigation };
  MBK_FLIGHT_SELECTED: { index: number; navigation: Navigation; fareTypeIndex: number };
  MBK_FLIGHT_CHANGE_OPERATIONS: { type: 'CALCULATE' | 'PERSIST'; navigation: Navigation };
  MBK_FLIGHT_CHANGE_END_OPERATIONS: Navigation;
  MBK_FLIGHT_CHANGE_RETRIEVE: undefined;
  MBK_HANDLE_REISSUE_COMPLETE: { navigation: Navigation };
  // Cancellation
  MBK_CANCEL_RESERVATION: { type: 'calculate' | 'persist'; nav: Navigation };
  // Services, the bundle's free seats, the payment of a booking that was held
  MBK_ADD_SERVICES: Navigation;
  /** With it, what is due is paid */
  MBK_SERVICES_RE_CALCULATE: Navigation | undefined;
  MBK_SERVICES_RETRIEVE: undefined;
  MBK_UPDATE_PASSENGER_SSRS: undefined;
  MBK_MANAGE_BUNDLE: Navigation;
  MBK_MANAGE_BUNDLE_FLIGHT_SELECTION: Navigation;
  MBK_NAVIGATE_MANAGE_BUNDLE: { navigation: Navigation };
  MBK_PURCHASE_RESERVATION: Navigation;
  MBK_PURCHASE_RESERVATION_RETRIEVE: undefined;
};

export const mbkValueChanged = (
  value: string,
  type: 'bookingId' | 'name' | 'surname',
  editType: EditType,
): AppAction => ({ type: actionTypes.MBK_VALUE_CHAGED, payload: { value, type, editType } });

export const mbkRetrieveBooking = (payload: Pick<Navigation, 'navigate'>): AppAction => ({
  type: actionTypes.MBK_RETRIEVE_BOOKING,
  payload: payload,
});

export const mbkResetSearchValues = (): AppAction => ({ type: actionTypes.MBK_RESET_SEARCH_VALUES });

export const mbkToCheckin = (navigation: Navigation): AppAction => ({
  type: actionTypes.MBK_TO_CHECKIN,
  payload: { navigation },
});

/** From the catalogue of extra services to the traveller's booking, or to the search for it */
export const mbkHandleServicePlusNavigation = (navigation: Pick<Navigation, 'navigate'>): AppAction => ({
  type: actionTypes.MBK_SERVICE_PLUS_CHECK_AND_NAVIGATE,
  payload: { navigation },
});

export const mbkNavigateReservationsDetails = (payload: Navigation): AppAction => ({
  type: actionTypes.MBK_RESERVATION_DETAILS,
  payload: payload,
});

export const mbkContactValueChanged = (
  text: string,
  index: null,
  type: ContactEdit['type'],
  form: 'contact',
  editType: ContactEdit['editType'],
): AppAction => ({ type: actionTypes.MBK_CONTACT_VALUE_CHANGED, payload: { text, index, type, form, editType } });

export const mbkModifyContact = (payload: Navigation): AppAction => ({
  type: actionTypes.MBK_MODIFY_CONTACT,
  payload: payload,
});

export const mbkCancelReservation = (type: 'calculate' | 'persist', nav: Navigation): AppAction => ({
  type: actionTypes.MBK_CANCEL_RESERVATION,
  payload: { type, nav },
});

export const mbkShowHideCancelReservationModal = (payload: boolean): AppAction => ({
  type: actionTypes.MBK_SHOW_HIDE_CANCEL_RESERVATION_MODAL,
  payload: payload,
});

export const mbkNavigateChangeRoute = (payload: Navigation): AppAction => ({
  type: actionTypes.MBK_NAVIGATE_CHANGE_ROUTE,
  payload: payload,
});

export const mbkSetSelectedFlightChangeIndex = (payload: number): AppAction => ({
  type: actionTypes.MBK_SET_SELECTED_FLIGHT_CHANGE_INDEX,
  payload: payload,
});

export const mbkNavigateToFlightSearchScreen = (navigation: Navigation): AppAction => ({
  type: actionTypes.MBK_ADJUST_FROM_TO_PORTS,
  payload: { navigation },
});

export const mbkSetTripType = (payload: TripType): AppAction => ({
  type: actionTypes.MBK_SET_TRIP_TYPE,
  payload: payload,
});

export const mbkSetSelectedComponentIndex = (payload: number): AppAction => ({
  type: actionTypes.MBK_SET_SELECTED_COMPONENT_INDEX,
  payload: payload,
});

/** `date` and `index` name a day of the strip. */
export const mbkSearchFlight = (
  type: 'create' | 'update',
  date: string | undefined,
  index: number | undefined,
  navigation: Navigation,
): AppAction => ({ type: actionTypes.MBK_SEARCH_FLIGHT, payload: { type, date, index, navigation } });

export const mbkFlightSelected = (index: number, navigation: Navigation, fareTypeIndex: number): AppAction => ({
  type: actionTypes.MBK_FLIGHT_SELECTED,
  payload: { index, navigation, fareTypeIndex },
});

export const mbkOpenFlightInfoModal = (rowInfoData: Partial<OfferedFlight>, modalVisible: boolean): AppAction => ({
  type: actionTypes.MBK_OPEN_FLIGHT_INFO_MODAL,
  payload: { rowInfoData, modalVisible },
});

export const mbkFlightChangeOperation = (type: 'CALCULATE' | 'PERSIST', navigation: Navigation): AppAction => ({
  type: actionTypes.MBK_FLIGHT_CHANGE_OPERATIONS,
  payload: { type, navigation },
});

export const mbkShowHideFlightChangeModal = (payload: boolean): AppAction => ({
  type: actionTypes.MBK_SHOW_HIDE_FLIGHT_CHANGE_MODAL,
  payload: payload,
});

export const mbkShowHideChangeFlightEndModal = (payload: boolean): AppAction => ({
  type: actionTypes.MBK_SHOW_HIDE_CHANGE_FLIGHT_END_MODAL,
  payload: payload,
});

export const mbkFlightChangeEndOperations = (payload: Navigation): AppAction => ({
  type: actionTypes.MBK_FLIGHT_CHANGE_END_OPERATIONS,
  payload: payload,
});

export const mbkFlightChangeRetrieve = (): AppAction => ({ type: actionTypes.MBK_FLIGHT_CHANGE_RETRIEVE });

/** Leaves the result of a change or a payment. */
export const mbkCompleteReissue = (navigation: Navigation): AppAction => ({
  type: actionTypes.MBK_HANDLE_REISSUE_COMPLETE,
  payload: { navigation },
});

export const mbkAddServices = (payload: Navigation): AppAction => ({
  type: actionTypes.MBK_ADD_SERVICES,
  payload: payload,
});

/** Prices the booking with its services, and pays them, if there's a screen to go on from. */
export const mbkServicesReCalculate = (payload?: Navigation): AppAction => ({
  type: actionTypes.MBK_SERVICES_RE_CALCULATE,
  payload,
});

export const mbkServicesRetrieve = (): AppAction => ({ type: actionTypes.MBK_SERVICES_RETRIEVE });

/** Reads the booking again, after services may have been added. */
export const mbkUpdatePassengerSsrs = (): AppAction => ({ type: actionTypes.MBK_UPDATE_PASSENGER_SSRS });

export const mbkManageBundle = (payload: Navigation): AppAction => ({
  type: actionTypes.MBK_MANAGE_BUNDLE,
  payload: payload,
});

export const mbkSetBundleFlightIndex = (payload: number): AppAction => ({
  type: actionTypes.MBK_SET_BUNDLE_SELECTED_FLIGHT_INDEX,
  payload: payload,
});

export const mbkBundleFlightSelectionContinue = (payload: Navigation): AppAction => ({
  type: actionTypes.MBK_MANAGE_BUNDLE_FLIGHT_SELECTION,
  payload: payload,
});

export const mbkPurchaseReservation = (payload: Navigation): AppAction => ({
  type: actionTypes.MBK_PURCHASE_RESERVATION,
  payload: payload,
});

export const mbkPurchaseReservationRetrieve = (): AppAction => ({
  type: actionTypes.MBK_PURCHASE_RESERVATION_RETRIEVE,
});

export const resetManageBooking = (): AppAction => ({ type: actionTypes.MBK_RESET });

export const mbkSetRefundRules = (payload: boolean): AppAction => ({
  type: actionTypes.MBK_SET_REFUND_RULES,
  payload: payload,
});

export const mbkShowHideCalenderModal = (isOpen: boolean, index: number): AppAction => ({
  type: actionTypes.MBK_SHOW_HIDE_CALENDER_MODAL,
  payload: { isOpen, index },
});

export const mbkResetDepAndRetDateList = (): AppAction => ({
  type: actionTypes.MBK_SET_DEP_AND_RET_DATE_LIST,
  payload: { mbkReturnDateList: [], mbkDepartureDateList: [] },
});

export const mbkSetDate = (date: DateSelection, index: number, flightType: TripType): AppAction => ({
  type: actionTypes.MBK_SET_DATE,
  payload: { date, index, flightType },
});

export const mbkNavigateManageBundle = (navigation: Navigation): AppAction => ({
  type: actionTypes.MBK_NAVIGATE_MANAGE_BUNDLE,
  payload: { navigation },
});

/** As many fly as were booked: nothing answers this yet. */
export const mbkModifyPassengerCounts = (count: 1 | -1, passengerType: PassengerKind): AppAction => ({
  type: actionTypes.MBK_MODIFY_PASSENGER_COUNTS,
  payload: { count, passengerType },
});
