import type { CheapestFlightsResponse } from '../gateway/availabilityRecords';
import type { Segment } from '../gateway/bookingRecord';
import type { ConversationToken } from '../gateway/callArguments';
import { now } from '../platform/clock';
import { sliceReducer } from '../store/sliceReducer';
import type { DateLists, TripType } from '../trip/dates/tripDates';
import type { ChosenPositions } from '../trip/flights/chosenFlight';
import type { JourneyList, OfferedFlight, PreInfoFlights } from '../trip/flights/journeyList';
import type { PassengerCounts } from '../trip/travellers/passengerCounts';

/** A booking from the search form until it's created. Leg 0 is the way out, leg 1 the way back. */
export type BookingState = DateLists &
  PassengerCounts &
  ChosenPositions & {
    tripType: TripType;
    cabinClass: string;
    /** Which pair of airports and dates is being edited, on every form */
    selectedComponentIndex: number;
    searchComponentCount: number;
    /** The form is complete */
    searchValidated: boolean;
    journeyList: JourneyList;
    /** What the flights were last found for. A search for another day or currency that fails leads back there. */
    answeredSearch: (DateLists & { journeyList: JourneyList; currency: string }) | null;
    /** By leg: another day or currency is being searched */
    scrollerLoading: boolean[];
    /** Each change makes the strip of days scroll to the one that is shown */
    scrollerTriggered: boolean;
    /** The leg on the screen */
    screenIndex: number;
    /** "arr" while the way back is being chosen */
    selectionType: 'dep' | 'arr';
    /** 0: no booking is in progress */
    x_conversation_token: ConversationToken;
    /** In which a booking may have been made without the app hearing of it. 0: in none */
    unsureConversation: ConversationToken;
    allowSearchable: boolean;
    isFlightInfoModalOpen: boolean;
    rowInfoModalData: Partial<OfferedFlight>;
    /** Asks whether to leave the booking in progress */
    bookingEndModalVisibility: boolean;
    isPassengerSelectionVisible: boolean;
    preInfoFlightList: PreInfoFlights['flights'];
    preInfoFlightPackages: PreInfoFlights['packages'];
    preInfoFlightSegmentCodes: PreInfoFlights['segmentCodes'];
    /** The created booking's reference */
    pnrReferenceId: string;
    /** "DD.MM.YYYY". A moment as long as the airline hasn't said it */
    bookingCreateDate: string | Date;
    /** Until when a held booking can be paid */
    ticketTimeLimit: string | 0;
    /** False until there's a booking */
    isJourneyDomestic: 'DOMESTIC' | 'INTERNATIONAL' | false;
    /** Every segment of the created booking, in travel order */
    sList: Segment[];
    cheapestFlightList: CheapestFlightsResponse;
    /** "MMM YYYY" */
    calendarViewCurrentMonth: string;
    /** The month that the cheapest fares are shown for */
    calendarDepartureDateList: string[];
    calendarReturnDateList: string[];
    isCalenderModalOpen: boolean;
    isDatePickerVisible: boolean;
    calendarViewMonthIndex: number;
  };

const initialState: BookingState = {
  tripType: 'ROUND_TRIP',
  adultCount: 1,
  childCount: 0,
  infantCount: 0,
  cabinClass: 'ECONOMY',
  departureDateList: [],
  returnDateList: [],
  selectedComponentIndex: 0,
  searchComponentCount: 1,
  searchValidated: false,
  journeyList: [],
  answeredSearch: null,
  scrollerLoading: [false, false],
  scrollerTriggered: false,
  screenIndex: 0,
  selectionType: 'dep',
  flightSelectionIndexList: [-1, -1],
  fareIndexList: [],
  bundleIndexList: [],
  x_conversation_token: 0,
  unsureConversation: 0,
  allowSearchable: true,
  isFlightInfoModalOpen: false,
  rowInfoModalData: {},
  bookingEndModalVisibility: false,
  isPassengerSelectionVisible: false,
  preInfoFlightList: [],
  preInfoFlightPackages: [],
  preInfoFlightSegmentCodes: [],
  pnrReferenceId: '',
  bookingCreateDate: now(),
  ticketTimeLimit: 0,
  isJourneyDomestic: false,
  sList: [],
  cheapestFlightList: [],
  calendarViewCurrentMonth: '',
  calendarDepartureDateList: [],
  calendarReturnDateList: [],
  isCalenderModalOpen: false,
  isDatePickerVisible: false,
  calendarViewMonthIndex: 0,
};

type UpdateData = Pick<BookingState, 'scrollerLoading' | 'journeyList'> & {
  conversationToken: BookingState['x_conversation_token'];
};

export const bookingReducer = sliceReducer(initialState, {
  // The search form
  BK_SET_TRIPTYPE: 'tripType',
  BK_SET_PASSENGER_COUNT: ['adultCount', 'childCount', 'infantCount'],
  BK_SWITCH_CABIN_CLASS: 'cabinClass',
  BK_SET_DEPARTURE_DATE_LIST: 'departureDateList',
  BK_SET_RETURN_DATE_LIST: 'returnDateList',
  BK_SET_DEP_AND_RET_DATE_LIST: ['departureDateList', 'returnDateList'],
  BK_SET_SELECTED_COMPONENT_INDEX: 'selectedComponentIndex',
  BK_SEARCH_VALIDATED: 'searchValidated',
  BK_SET_PASSENGER_SELECTION_VISIBILITY: 'isPassengerSelectionVisible',
  BK_SHOW_HIDE_CALENDER_MODAL: ({ isOpen, index }: { isOpen: boolean; index: number }) => ({
    isCalenderModalOpen: isOpen,
    selectedComponentIndex: index,
  }),
  BK_ACTIVATE_DATE_PICKER: 'isDatePickerVisible',

  // The flights on offer
  BK_SET_JOURNEY_LIST: 'journeyList',
  BK_SHOW_HIDE_SCROLLER_LOADING: 'scrollerLoading',
  BK_SET_CONVERSATION_TOKEN: 'x_conversation_token',
  BK_SET_UPDATE_DATA: ({ conversationToken, scrollerLoading, journeyList }: UpdateData) => ({
    scrollerLoading,
    journeyList,
    x_conversation_token: conversationToken,
  }),
  BK_SET_ANSWERED_SEARCH: 'answeredSearch',
  BK_TRIGGER_SCROLLER: 'scrollerTriggered',
  BK_UPDATE_SCREEN_INDEX: 'screenIndex',
  BK_SET_SELECTION_TYPE: 'selectionType',
  BK_SET_SELECT_TYPE_AND_SCREEN_INDEX: ['selectionType', 'screenIndex'],
  BK_OPEN_FLIGHT_INFO_MODAL: ({ rowInfoData, modalVisible }: FlightInfo) => ({
    rowInfoModalData: rowInfoData,
    isFlightInfoModalOpen: modalVisible,
  }),
  BK_SET_CHEAPEST_FLIGHT_LIST: 'cheapestFlightList',
  BK_SET_CALENDAR_VIEW_CURRENT_MONTH: 'calendarViewCurrentMonth',
  BK_SET_CALENDAR_VIEW_MONTH_INDEX: 'calendarViewMonthIndex',
  BK_SET_CALENDAR_DEP_RET_DATE_LIST: ({ departureDateList, returnDateList }: DateLists) => ({
    calendarDepartureDateList: departureDateList,
    calendarReturnDateList: returnDateList,
  }),

  // The choice
  BK_SET_FLIGHT_SELECTION_INDEX: 'flightSelectionIndexList',
  BK_UPDATE_FARE_INDEX_LIST: 'fareIndexList',
  BK_UPDATE_BUNDLE_INDEX_LIST: 'bundleIndexList',
  BK_HANDLE_BUNDLE_SCREEN_CLOSE_UPDATE_LIST: ['fareIndexList', 'flightSelectionIndexList'],
  BK_SET_PRE_INFO_FLIGHT_LIST: ({ flights, packages, segmentCodes }: PreInfoFlights) => ({
    preInfoFlightList: flights,
    preInfoFlightPackages: packages,
    preInfoFlightSegmentCodes: segmentCodes,
  }),

  // The booking
  BK_SET_UNSURE_CONVERSATION: 'unsureConversation',
  BK_SET_PNR_REFERENCE_ID: 'pnrReferenceId',
  BK_SET_BOOKING_CREATE_DATE: 'bookingCreateDate',
  BK_SET_TICKET_TIME_LIMIT: 'ticketTimeLimit',
  BK_SET_JOURNEY_IS_DOMESTIC: 'isJourneyDomestic',
  BK_SEGMENT_LIST_TO_PASSENGER: 'sList',
  BK_SHOW_HIDE_BOOKING_END_MODAL: 'bookingEndModalVisibility',
  BK_ALLOW_SEARCHABLE: 'allowSearchable',
  BK_RESET_BOOKING_REDUCER: () => initialState,
});

type FlightInfo = { rowInfoData: BookingState['rowInfoModalData']; modalVisible: boolean };
