import type { Navigation } from '../app/navigationRef';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import type { EditType } from '../ui/fields/validationUtils';

export type FlightStatusPayloads = {
  FS_GET_FLIGHT_LIST: { navigation: Pick<Navigation, 'navigate'> };
  FS_FLIGHT_DATE_SELECTION: { index: number };
  FS_FLIGHT_SEARCH_VALIDATION: undefined;
  FS_VALUE_CHANGED: { text: string; type: 'flightNumber'; editType: EditType };
  FS_ON_SEARCH_BUTTON_PRESSED: { navigation: Navigation };
};

/** Opens the flight status on today's flights. */
export const getFsFlights = (navigation: Pick<Navigation, 'navigate'>): AppAction => ({
  type: actionTypes.FS_GET_FLIGHT_LIST,
  payload: { navigation },
});
