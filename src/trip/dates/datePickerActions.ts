import type { Navigation } from '../../app/navigationRef';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { DateSelection } from './calendarMonthUtils';
import type { DateScreen } from './datePickerUtils';
import type { TripType } from './tripDates';

/** Puts what was tapped in the calendar into a form. */
export const dateSetter = (
  date: DateSelection,
  index: number,
  flightType: TripType | '',
  screen: DateScreen,
): AppAction => ({
  type: actionTypes.SET_DATE,
  payload: { date, index, flightType, screen },
});

/** Opens the calendar for one of a form's date fields, or closes it. */
export const datePickerHandler = (
  navigation: Pick<Navigation, 'navigate' | 'goBack'>,
  index: number | undefined,
  screen: DateScreen,
  type: 'OPEN' | 'CLOSE',
  tripType: TripType | '',
): AppAction => ({
  type: actionTypes.DATE_PICKER_HANDLER,
  payload: { navigation, index, screen, type, tripType },
});

export const resetDateLists = (screen: DateScreen): AppAction => ({
  type: actionTypes.DATE_RESET_DATE_LISTS,
  payload: { screen },
});
