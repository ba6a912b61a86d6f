import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { Navigation } from '../../store/navigationRef';
import type { TripType } from '../../trip/dates/tripDates';
import type { PortSelectionType } from '../../trip/ports/portSlice';

type SearchNavigation = Pick<Navigation, 'navigate' | 'isFocused'>;

export type TimetablePayloads = {
  /** "create" searches what the form holds, "update" another day of a strip, named by `date` and `index` */
  TT_FLIGHT_SEARCH: {
    type: 'create' | 'update';
    date: string | null;
    index: number | null;
    navigation: SearchNavigation;
  };
};

export const ttFlightSearch = (
  type: 'create' | 'update',
  date: string | null,
  index: number | null,
  navigation: SearchNavigation,
): AppAction => ({ type: actionTypes.TT_FLIGHT_SEARCH, payload: { type, date, index, navigation } });

export const ttSetTripType = (payload: TripType): AppAction => ({ type: actionTypes.TT_SET_TRIP_TYPE, payload });

/** Shows the flights of the way out or those of the way back. */
export const ttSetScreenIndex = (payload: number): AppAction => ({ type: actionTypes.TT_SET_SCREEN_INDEX, payload });

export const ttSwitchTab = (payload: PortSelectionType): AppAction => ({ type: actionTypes.TT_SWITCH_TAB, payload });
