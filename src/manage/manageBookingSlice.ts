import type { BookingAnswer } from '../gateway/bookingParts';
import type { BookingFlight, BookingPassenger, Money, Segment } from '../gateway/bookingRecord';
import type { ConversationToken } from '../gateway/callArguments';
import { sliceReducer } from '../store/sliceReducer';
import type { DateLists, TripType } from '../trip/dates/tripDates';
import type { JourneyList, OfferedFlight } from '../trip/flights/journeyList';
import type { SummaryPassenger } from '../trip/prices/summarySlice';
import type { ContactPersonForm } from '../trip/travellers/contactPersonForm';
import type { PassengerCounts } from '../trip/travellers/passengerCounts';
import { nameWithSpaceValidation, pnrValidation, type ValidationField } from '../ui/fields/validationUtils';
import { bookedContactForm } from './contact/bookedContact';
import type { ManageBookingController } from './search/manageBookingController';

/** Whom the airline calls about the booking, as it's shown */
export type ContactPerson = Partial<Record<'givenName' | 'surname' | 'country' | 'email' | 'phoneNumber', string>>;

/** What can be changed: a whole journey, or a single flight of it */
export type ChangeableFlight = BookingFlight | Segment;

type Booked = { flights: BookingFlight[]; passengers: BookingPassenger[] };

/** The booking that was found last. It stays until the next one is found. */
type Retrieved = {
  /** Empty: there's none, or it's cancelled */
  retrieveData: Partial<BookingAnswer<'getManageBooking'>>;
  contactPersonValidationForm: ContactPersonForm;
  contactPerson: ContactPerson;
  passengerTypeCounts: Partial<PassengerCounts>;
  /** Goes with every call about the booking that was found */
  conversationToken: ConversationToken;
  manageBookingController: ManageBookingController;
  /** Missing: no flight can be changed */
  flightChangeSelectionList?: ChangeableFlight[];
};

/** Another flight in place of one that's booked. It leads one way, so that only the first entries of lists are used. */
type FlightChange = {
  /** -1: none is chosen */
  changeFlightSelectedIndex: number;
  mbkTripType: TripType;
  /** "YYYY-MM-DD" */
  mbkDepartureDateList: string[];
  mbkReturnDateList: string[];
  selectedComponentIndex: number;
  isCalenderModalOpen: boolean;
  cabinClass: string;
  selectionType: 'dep';
  screenIndex: number;
  scrollerLoading: boolean[];
  journeyList: JourneyList;
  fareIndexList: number[];
  flightSelectionIndexList: number[];
  rowInfoModalData: Partial<OfferedFlight>;
  isFlightInfoModalOpen: boolean;
  /** Asks whether to change the flight */
  mbkFlightChangeModalVisibility: boolean;
  /** Asks whether to give up the change */
  mbkFlightChangeEndModalVisibility: boolean;
  changeFlightPrevFlight: Partial<ChangeableFlight>;
  changeFlightNewFlight: Partial<ChangeableFlight>;
  /** To pay, or to get back */
  changeFlightAmount: Partial<Money>;
  changeFlightIsRefund: boolean;
  // The booking after the change
  flightChangeNewFlight: BookingFlight[];
  flightChangePassengers: BookingPassenger[];
};

export type ManageBookingState = Retrieved &
  FlightChange & {
    /** The form that finds the booking */
    mbkValidationModel: Record<'bookingId' | 'name' | 'surname', ValidationField>;
    // With these the stored booking was found, and is found again
    bookingId: string;
    surname: string;
    /** The booking's key for messages */
    pnrReferenceId: string;
    passengerListWithTheSsr: SummaryPassenger[];
    /** What a cancellation would give back, and for whom */
    mbkCancelReservationData: Partial<BookingAnswer<'cancelBooking'>>;
    mbkCancelReservationFlightList: BookingFlight[];
    /** Asks whether to cancel the booking */
    mbkCancelReservationModalVisibility: boolean;
    refundRules: boolean;
    // The booking after services were paid, and while they're summed up
    mbkServicesFlights: BookingFlight[];
    mbkServicesPassengers: BookingPassenger[];
    mbkServicesSummaryFlights: BookingFlight[];
    mbkServicesSummaryPassengers: BookingPassenger[];
    manageBundleSegmentList: (Segment & { totalBundleCount: number; selectedBundleCount: number })[];
    manageBundleSelectedFlightIndex: number;
    // A held booking, now paid
    purchaseReservationFlight: BookingFlight[];
    purchaseReservationPassengers: BookingPassenger[];
  };

const nothingChosen = {
  flightSelectionIndexList: [-1, -1],
  fareIndexList: [],
  changeFlightSelectedIndex: -1,
  mbkDepartureDateList: [],
  mbkReturnDateList: [],
} satisfies Partial<FlightChange>;

const off = { active: false };

const initialState: ManageBookingState = {
  mbkValidationModel: {
    bookingId: {
      value: '',
      error: false,
      errorMessage: 'manage_booking_bookingId_message',
      mandatory: true,
      validation: pnrValidation,
    },
    name: {
      value: '',
      error: false,
      errorMessage: 'manage_booking_name_message',
      mandatory: false,
      validation: () => true,
    },
    surname: {
      value: '',
      error: false,
      errorMessage: 'manage_booking_surname_message',
      mandatory: true,
      validation: nameWithSpaceValidation,
    },
  },
  bookingId: '',
  surname: '',
  conversationToken: '',
  retrieveData: {},
  pnrReferenceId: '',
  passengerTypeCounts: {},
  manageBookingController: {
    changeContact: off,
    changeFlight: off,
    cancelReservation: off,
    ancillary: off,
    checkin: off,
  },
  passengerListWithTheSsr: [],
  contactPersonValidationForm: bookedContactForm,
  contactPerson: {},

  mbkCancelReservationData: {},
  mbkCancelReservationFlightList: [],
  mbkCancelReservationModalVisibility: false,
  refundRules: true,

  flightChangeSelectionList: [],
  ...nothingChosen,
  mbkTripType: 'ONE_WAY',
  selectedComponentIndex: 0,
  isCalenderModalOpen: false,
  cabinClass: 'ECONOMY',
  selectionType: 'dep',
  screenIndex: 0,
  scrollerLoading: [false, false],
  journeyList: [],
  rowInfoModalData: {},
  isFlightInfoModalOpen: false,
  mbkFlightChangeModalVisibility: false,
  mbkFlightChangeEndModalVisibility: false,
  changeFlightPrevFlight: {},
  changeFlightNewFlight: {},
  changeFlightAmount: {},
  changeFlightIsRefund: false,
  flightChangeNewFlight: [],
  flightChangePassengers: [],

  mbkServicesFlights: [],
  mbkServicesPassengers: [],
  mbkServicesSummaryFlights: [],
  mbkServicesSummaryPassengers: [],
  manageBundleSegmentList: [],
  manageBundleSelectedFlightIndex: -1,
  purchaseReservationFlight: [],
  purchaseReservationPassengers: [],
};

type Dates = { mbkDepartureDateList: DateLists['departureDateList']; mbkReturnDateList: DateLists['returnDateList'] };
type Offers = Pick<ManageBookingState, 'scrollerLoading' | 'journeyList'> & { conversationToken?: ConversationToken };
type FlightInfo = { rowInfoData: ManageBookingState['rowInfoModalData']; modalVisible: boolean };

export const manageBookingReducer = sliceReducer(initialState, {
  // The booking
  MBK_SET_VALIDATION: 'mbkValidationModel',
  MBK_SET_SEARCH_VALUES: ['bookingId', 'surname'],
  MBK_SET_RETRIEVE_DATA: (found: Retrieved) => ({
    // Those of the booking before don't stay
    flightChangeSelectionList: undefined,
    ...found,
    mbkCancelReservationFlightList: found.retrieveData.flights ?? [],
  }),
  MBK_SET_PNR_REFERENCE_ID: 'pnrReferenceId',
  MBK_SET_PASSENGERLIST_WITH_SSR_DATA: 'passengerListWithTheSsr',
  MBK_SET_RETRIEVE_RESPONSE: 'retrieveData',
  MBK_SET_CONVERSATION_TOKEN: 'conversationToken',
  MBK_SET_CONTACT_VALIDATION: 'contactPersonValidationForm',
  MBK_SET_NEW_CONTACT_PERSON: 'contactPerson',

  // Cancellation
  MBK_SET_CANCEL_RESERVATION_DATA: 'mbkCancelReservationData',
  MBK_SHOW_HIDE_CANCEL_RESERVATION_MODAL: 'mbkCancelReservationModalVisibility',
  MBK_SET_REFUND_RULES: 'refundRules',

  // Another flight
  MBK_SHOW_HIDE_FLIGHT_CHANGE_MODAL: 'mbkFlightChangeModalVisibility',
  MBK_SHOW_HIDE_CHANGE_FLIGHT_END_MODAL: 'mbkFlightChangeEndModalVisibility',
  MBK_SET_SELECTED_FLIGHT_CHANGE_INDEX: 'changeFlightSelectedIndex',
  MBK_RESET_INDEX_LISTS_FOR_REISSUE: () => nothingChosen,
  MBK_SET_TRIP_TYPE: 'mbkTripType',
  MBK_SET_DEP_AND_RET_DATE_LIST: ({ mbkDepartureDateList, mbkReturnDateList }: Dates) => ({
    mbkDepartureDateList,
    mbkReturnDateList,
  }),
  MBK_SET_SELECTED_COMPONENT_INDEX: 'selectedComponentIndex',
  MBK_SHOW_HIDE_CALENDER_MODAL: ({ isOpen, index }: { isOpen: boolean; index: number }) => ({
    isCalenderModalOpen: isOpen,
    selectedComponentIndex: index,
  }),
  MBK_SET_JOURNEY_LIST: 'journeyList',
  MBK_SET_UPDATE_DATA: ({ scrollerLoading, journeyList }: Offers) => ({ scrollerLoading, journeyList }),
  MBK_SHOW_HIDE_SCROLLER_LOADING: 'scrollerLoading',
  MBK_UPDATE_FARE_INDEX_LIST: 'fareIndexList',
  MBK_SET_FLIGHT_SELECTION_INDEX: 'flightSelectionIndexList',
  MBK_OPEN_FLIGHT_INFO_MODAL: ({ rowInfoData, modalVisible }: FlightInfo) => ({
    rowInfoModalData: rowInfoData,
    isFlightInfoModalOpen: modalVisible,
  }),
  MBK_FLIGHT_CHANGE_SET_CALCULATE_RESPONSE: [
    'changeFlightPrevFlight',
    'changeFlightNewFlight',
    'changeFlightAmount',
    'changeFlightIsRefund',
  ],
  MBK_SET_FLIGHT_CHANGE_RETRIEVE_RESPONSE: ({ flights, passengers }: Booked) => ({
    flightChangeNewFlight: flights,
    flightChangePassengers: passengers,
  }),

  // Services, the bundle's free seats, the payment of a held booking
  MBK_SET_SERVICES_RETRIEVE_RESPONSE: ({ flights, passengers }: Booked) => ({
    mbkServicesFlights: flights,
    mbkServicesPassengers: passengers,
  }),
  MBK_SET_SERVICES_SUMMARY_RETRIEVE_RESPONSE: ({ flights, passengers }: Booked) => ({
    mbkServicesSummaryFlights: flights,
    mbkServicesSummaryPassengers: passengers,
  }),
  MBK_SET_MANAGE_BUNDLE_SEGMENT_LIST: ({
    segmentList,
  }: {
    segmentList: ManageBookingState['manageBundleSegmentList'];
  }) => ({ manageBundleSegmentList: segmentList }),
  MBK_SET_BUNDLE_SELECTED_FLIGHT_INDEX: 'manageBundleSelectedFlightIndex',
  MBK_RESET_MANAGE_BUNDLE_LIST: () => ({ manageBundleSegmentList: [] }),
  MBK_SET_PURCHASE_RESERVATION_RETRIEVE_RESPONSE: ({ flights, passengers }: Booked) => ({
    purchaseReservationFlight: flights,
    purchaseReservationPassengers: passengers,
  }),
  MBK_RESET: () => initialState,
});
