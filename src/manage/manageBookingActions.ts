import type { Navigation } from '../app/navigationRef';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';

export type ManageBookingPayloads = {
  MBK_RETRIEVE_BOOKING: Pick<Navigation, 'navigate'>;
  MBK_RESET_SEARCH_VALUES: undefined;
  MBK_UPDATE_PASSENGER_SSRS: undefined;
  MBK_SERVICE_PLUS_CHECK_AND_NAVIGATE: { navigation: Pick<Navigation, 'navigate'> };
};

/** From the catalogue of extra services to the traveller's booking, or to the search for it. */
export const mbkHandleServicePlusNavigation = (navigation: Pick<Navigation, 'navigate'>): AppAction => ({
  type: actionTypes.MBK_SERVICE_PLUS_CHECK_AND_NAVIGATE,
  payload: { navigation },
});

/** Reads the booking again, after services may have been added. */
export const mbkUpdatePassengerSsrs = (): AppAction => ({ type: actionTypes.MBK_UPDATE_PASSENGER_SSRS });
