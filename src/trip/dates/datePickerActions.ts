import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { Navigation } from '../../store/navigationRef';
import type { DateSelection } from './calendarMonthUtils';
import type { DateScreen } from './datePickerUtils';
import type { TripType } from './tripDates';

export type DateChoice = { flightType: TripType | ''; screen: DateScreen; index?: number } & (
  | { date: DateSelection; type?: undefined }
  /** From a link, "DD-MM-YYYY" */
  | { date: { startDate: string; endDate?: string | null }; type: 'external' }
);

export type DatePickerPayloads = {
  SET_DATE: DateChoice;
  DATE_PICKER_HANDLER: {
    navigation: Pick<Navigation, 'navigate' | 'goBack'>;
    /** The form's date field that was pressed */
    index?: number;
    screen: DateScreen;
    type: 'OPEN' | 'CLOSE';
    tripType: TripType | '';
  };
  DATE_RESET_DATE_LISTS: { screen: DateScreen };
};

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
