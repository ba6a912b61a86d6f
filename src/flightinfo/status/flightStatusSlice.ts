import type { appConstants } from '../../store/appConstants';
import { sliceReducer } from '../../store/sliceReducer';
import { formField } from '../../trip/travellers/formField';
import { today } from '../../ui/dateUtils';
import { datePickerValdition, passwordValidation, type ValidationField } from '../../ui/fields/validationUtils';
import type { FlightStatusDateItem, ListedFlight } from './flightStatusDays';

type SearchTypes = typeof appConstants.FLIGHT_STATUS_SEARCH_TYPES;
export type FlightStatusSearchType = SearchTypes[keyof SearchTypes];

export type FlightStatusState = {
  flightStatusFlightNumberValidation: Record<'flightNumber' | 'date', ValidationField>;
  /** The route itself lies with the airports of all forms. */
  flightStatusRouteValidation: Record<'date', ValidationField>;
  flightStatusDateValidation: Record<'startDate' | 'endDate', ValidationField>;
  /** The strip: yesterday, today and tomorrow */
  scrollableData: FlightStatusDateItem[];
  selectedSearchType: FlightStatusSearchType;
  loading: boolean;
  /** The flights of each day of the strip */
  flightList: ListedFlight[][];
  /** The day whose flights show */
  selectedDateIndex: number;
  selectedComponentIndex: number;
  /** By kind of search: true keeps its button locked */
  searchValidated: Record<FlightStatusSearchType, boolean>;
};

const date = formField('flight_status_date_message', datePickerValdition, false);

const initialState: FlightStatusState = {
  flightStatusFlightNumberValidation: {
    // The airline's own letters, which the traveller completes
    flightNumber: { ...formField('flight_status_flight_number_message', passwordValidation), value: 'QV' },
    date,
  },
  flightStatusRouteValidation: { date },
  flightStatusDateValidation: {
    startDate: { ...formField('flight_status_startDate_message', datePickerValdition), value: today('DD.MM.YYYY') },
    endDate: { ...formField('flight_status_endDate_message', datePickerValdition), value: today('DD.MM.YYYY') },
  },
  scrollableData: [],
  selectedSearchType: 'route',
  loading: false,
  flightList: [],
  selectedDateIndex: 1,
  selectedComponentIndex: 0,
  searchValidated: { route: true, flightNumber: true },
};

export const flightStatusReducer = sliceReducer(initialState, {
  FS_SET_VALIDATION_MODEL: 'flightStatusFlightNumberValidation',
  FS_SET_ROUTE_VALIDATION_MODEL: 'flightStatusRouteValidation',
  FS_SET_DATE_VALIDATION_MODEL: 'flightStatusDateValidation',
  FS_SET_SEARCH_TYPE: 'selectedSearchType',
  FS_SET_FLIGHT_LIST: 'flightList',
  FS_SET_SCROLLABLE_DATA: 'scrollableData',
  FS_SET_SELECTED_DATE: 'selectedDateIndex',
  FS_SEARCH_VALIDATED: 'searchValidated',
  FS_SET_LOADING: 'loading',
  FS_SET_SELECTED_COMPONENT_INDEX: 'selectedComponentIndex',
});
