import type { Navigation } from '../app/navigationRef';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import type { DateSelection } from '../trip/dates/calendarMonthUtils';
import type { TripType } from '../trip/dates/tripDates';
import type { ContactEdit } from '../trip/travellers/contactEdits';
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
  MBK_SERVICES_RE_CALCULATE: undefined;
  MBK_SERVICES_RETRIEVE: undefined;
  MBK_UPDATE_PASSENGER_SSRS: undefined;
  MBK_MANAGE_BUNDLE: Navigation;
  MBK_MANAGE_BUNDLE_FLIGHT_SELECTION: Navigation;
  MBK_NAVIGATE_MANAGE_BUNDLE: { navigation: Navigation };
  MBK_PURCHASE_RESERVATION: Navigation;
  MBK_PURCHASE_RESERVATION_RETRIEVE: undefined;
};

/** From the catalogue of extra services to the traveller's booking, or to the search for it. */
export const mbkHandleServicePlusNavigation = (navigation: Pick<Navigation, 'navigate'>): AppAction => ({
  type: actionTypes.MBK_SERVICE_PLUS_CHECK_AND_NAVIGATE,
  payload: { navigation },
});

/** Reads the booking again, after services may have been added. */
export const mbkUpdatePassengerSsrs = (): AppAction => ({ type: actionTypes.MBK_UPDATE_PASSENGER_SSRS });
