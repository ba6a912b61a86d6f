import { sliceReducer } from '../store/sliceReducer';
import type { TripType } from '../trip/dates/tripDates';

export type TimetableState = {
  ttTripType: TripType;
  // The days of the search, "YYYY-MM-DD"
  timetableDepartureDateList: string[];
  timetableReturnDateList: string[];
};

const initialState: TimetableState = {
  ttTripType: 'ROUND_TRIP',
  timetableDepartureDateList: [],
  timetableReturnDateList: [],
};

export const timetableReducer = sliceReducer(initialState, {
  TT_SET_TRIP_TYPE: 'ttTripType',
  TT_SET_DATES: ['timetableDepartureDateList', 'timetableReturnDateList'],
});
