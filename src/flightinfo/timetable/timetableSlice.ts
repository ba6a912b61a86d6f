import type { TimetableFlight } from '../../gateway/flightRecords';
import { sliceReducer } from '../../store/sliceReducer';
import type { TripType } from '../../trip/dates/tripDates';
import type { JourneyList } from '../../trip/flights/journeyList';
import type { PortSelectionType } from '../../trip/ports/portSlice';

export type TimetableState = {
  ttTripType: TripType;
  // The days of the search form, "YYYY-MM-DD"
  timetableDepartureDateList: string[];
  timetableReturnDateList: string[];
  /** The strips of days, one a way */
  ttJourneyList: JourneyList;
  /** The strips as they were when all their focused days had an answer */
  answeredJourneyList: JourneyList;
  /** The way whose flights are shown */
  ttScreenIndex: number;
  /** The ways whose flights are being asked for */
  ttScrollerLoading: [boolean, boolean];
  tab: PortSelectionType;
  departureFlightList: TimetableFlight[];
  returnFlightList: TimetableFlight[];
  loading: boolean;
};

const initialState: TimetableState = {
  ttTripType: 'ROUND_TRIP',
  timetableDepartureDateList: [],
  timetableReturnDateList: [],
  ttJourneyList: [],
  answeredJourneyList: [],
  ttScreenIndex: 0,
  ttScrollerLoading: [false, false],
  tab: 'departure',
  departureFlightList: [],
  returnFlightList: [],
  loading: false,
};

export const timetableReducer = sliceReducer(initialState, {
  TT_SET_SCREEN_INDEX: 'ttScreenIndex',
  TT_SET_JOURNEY_LIST: 'ttJourneyList',
  TT_SET_ANSWERED_JOURNEY_LIST: 'answeredJourneyList',
  TT_SHOW_HIDE_SCROLLER_LOADING: 'ttScrollerLoading',
  TT_SET_TRIP_TYPE: 'ttTripType',
  TT_SET_DATES: ['timetableDepartureDateList', 'timetableReturnDateList'],
  TT_SWITCH_TAB: 'tab',
  TT_SET_SEARCH_DATA: [
    'departureFlightList',
    'timetableDepartureDateList',
    'returnFlightList',
    'timetableReturnDateList',
  ],
});
