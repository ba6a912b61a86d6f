import type { Navigation } from '../app/navigationRef';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';

export type FlightStatusPayloads = {
  FS_GET_FLIGHT_LIST: { navigation: Pick<Navigation, 'navigate'> };
};

/** Opens the flight status on today's flights. */
export const getFsFlights = (navigation: Pick<Navigation, 'navigate'>): AppAction => ({
  type: actionTypes.FS_GET_FLIGHT_LIST,
  payload: { navigation },
});
