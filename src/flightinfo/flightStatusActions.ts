import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';

/** Opens the flight status on today's flights. */
export const getFsFlights = (navigation: { navigate: (route: string) => void }): AppAction => ({
  type: actionTypes.FS_GET_FLIGHT_LIST,
  payload: { navigation },
});
