import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import type { RootState } from '../../store/rootReducer';
import type { PortScreen } from '../ports/targetPortLists';
import type { TripType } from './tripDates';

/** The form whose dates are picked, none for a form without dates */
export type DateScreen = PortScreen | '';

/** The days of every form, "YYYY-MM-DD", and the kind of its trip */
type FormDates = Pick<RootState['booking'], 'departureDateList' | 'returnDateList'> &
  Pick<RootState['timetable'], 'timetableDepartureDateList' | 'timetableReturnDateList'> &
  Pick<RootState['manageBooking'], 'mbkDepartureDateList' | 'mbkReturnDateList'>;
type FormTripTypes = Pick<RootState['booking'], 'tripType'> &
  Pick<RootState['timetable'], 'ttTripType'> &
  Pick<RootState['manageBooking'], 'mbkTripType'>;

type Form = {
  departures: keyof FormDates;
  returns: keyof FormDates;
  tripType: keyof FormTripTypes;
  /** Replaces both lists */
  setDates: (departures: string[], returns: string[]) => AppAction;
  setTripType: (payload: TripType) => AppAction;
};

const forms: { readonly [Screen in DateScreen]?: Form } = {
  BOOKING: {
    departures: 'departureDateList',
    returns: 'returnDateList',
    tripType: 'tripType',
    setDates: (departureDateList, returnDateList) => ({
      type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST,
      payload: { departureDateList, returnDateList },
    }),
    setTripType: (payload) => ({ type: actionTypes.BK_SET_TRIPTYPE, payload }),
  },
  TIMETABLE: {
    departures: 'timetableDepartureDateList',
    returns: 'timetableReturnDateList',
    tripType: 'ttTripType',
    setDates: (timetableDepartureDateList, timetableReturnDateList) => ({
      type: actionTypes.TT_SET_DATES,
      payload: { timetableDepartureDateList, timetableReturnDateList },
    }),
    setTripType: (payload) => ({ type: actionTypes.TT_SET_TRIP_TYPE, payload }),
  },
  REISSUE: {
    departures: 'mbkDepartureDateList',
    returns: 'mbkReturnDateList',
    tripType: 'mbkTripType',
    setDates: (mbkDepartureDateList, mbkReturnDateList) => ({
      type: actionTypes.MBK_SET_DEP_AND_RET_DATE_LIST,
      payload: { mbkDepartureDateList, mbkReturnDateList },
    }),
    setTripType: (payload) => ({ type: actionTypes.MBK_SET_TRIP_TYPE, payload }),
  },
};

export function getTargetDateLists(screen: DateScreen, dates: FormDates) {
  const form = forms[screen];
  return {
    targetDepDateList: form ? dates[form.departures] : [],
    targetArrDateList: form ? dates[form.returns] : [],
  };
}

/** The empty text for a form without dates */
export function getTargetTripType(screen: DateScreen, tripTypes: FormTripTypes): TripType | '' {
  const form = forms[screen];
  return form ? tripTypes[form.tripType] : '';
}

/** What replaces a form's dates, by empty lists unless others are given, and its kind of trip */
export function getTargetDateDispatchType(screen: DateScreen, departures: string[] = [], returns: string[] = []) {
  return forms[screen]?.setDates(departures, returns);
}

export const setTargetTripType = (screen: DateScreen, tripType: TripType | ''): AppAction | undefined =>
  tripType ? forms[screen]?.setTripType(tripType) : undefined;

export type DatePickerParams = {
  /** Which of the form's dates are picked */
  selectedComponentIndex: number;
  /** Only one day can be picked */
  disableRange: boolean;
  // The form's days when the calendar was opened
  depDate: string[];
  arrDate: string[];
  index: number;
  screen: DateScreen;
  tripType: TripType | '';
};

export function getNavigationParamsForDatePickerScreen(
  screen: DateScreen,
  {
    selectedComponentIndex,
    targetTripType,
    ...dates
  }: FormDates & { selectedComponentIndex: number; targetTripType: TripType | '' },
): DatePickerParams {
  const { targetDepDateList: depDate, targetArrDateList: arrDate } = getTargetDateLists(screen, dates);
  return {
    selectedComponentIndex: screen === 'BOOKING' ? selectedComponentIndex : 0,
    // A changed flight leads one way, whatever trip it belongs to
    disableRange: screen === 'REISSUE' || targetTripType === 'ONE_WAY',
    depDate,
    arrDate,
    index: 0,
    screen: forms[screen] ? screen : '',
    tripType: targetTripType || 'ROUND_TRIP',
  };
}
