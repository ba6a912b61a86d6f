import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { Navigation } from '../../store/navigationRef';
import type { EditType } from '../../ui/fields/validationUtils';
import type { FlightStatusSearchType } from './flightStatusSlice';

type Edit = { text: string; type: 'flightNumber' | 'date'; editType: Exclude<EditType, 'countryCode'> };

export type FlightStatusPayloads = {
  FS_GET_FLIGHT_LIST: { navigation: Pick<Navigation, 'navigate' | 'isFocused'> };
  FS_FLIGHT_DATE_SELECTION: { index: number };
  FS_FLIGHT_SEARCH_VALIDATION: undefined;
  FS_VALUE_CHANGED: Edit;
  FS_ON_SEARCH_BUTTON_PRESSED: { navigation: Pick<Navigation, 'pop' | 'isFocused'> };
};

/** Opens the flight status on today's flights. */
export const getFsFlights = (navigation: Pick<Navigation, 'navigate' | 'isFocused'>): AppAction => ({
  type: actionTypes.FS_GET_FLIGHT_LIST,
  payload: { navigation },
});

/** Shows another day of the strip. */
export const fsFlightDateSelection = (index: number): AppAction => ({
  type: actionTypes.FS_FLIGHT_DATE_SELECTION,
  payload: { index },
});

export const fsSetSearchType = (payload: FlightStatusSearchType): AppAction => ({
  type: actionTypes.FS_SET_SEARCH_TYPE,
  payload,
});

/** Locks the button of the chosen kind of search, or unlocks it. */
export const fsFlightSearchValidation = (): AppAction => ({ type: actionTypes.FS_FLIGHT_SEARCH_VALIDATION });

export const flightStatusValueChanged = (
  text: Edit['text'],
  type: Edit['type'],
  editType: Edit['editType'],
): AppAction => ({
  type: actionTypes.FS_VALUE_CHANGED,
  payload: { text, type, editType },
});

/** Narrows the flights to what the filter asks for, and closes it. */
export const onFsFlightSearch = (navigation: Pick<Navigation, 'pop' | 'isFocused'>): AppAction => ({
  type: actionTypes.FS_ON_SEARCH_BUTTON_PRESSED,
  payload: { navigation },
});

export const fsSetSelectedComponentIndex = (payload: number): AppAction => ({
  type: actionTypes.FS_SET_SELECTED_COMPONENT_INDEX,
  payload,
});
