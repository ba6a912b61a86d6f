import type { PricedBooking } from '../gateway/bookingParts';
import type { SpecialRequestMap } from '../gateway/bookingRecord';
import type { ConversationToken } from '../gateway/callArguments';
import type { BoardingPassRecord, CheckinSegment } from '../gateway/checkinRecords';
import { settings } from '../platform/settings';
import { appConstants } from '../store/appConstants';
import { sliceReducer } from '../store/sliceReducer';
import { nameWithSpaceValidation, pnrValidation, type ValidationField } from '../ui/fields/validationUtils';
import type { CheckinTraveller } from './checkinTraveller';

const { INITIAL_NUMBER } = appConstants.CHECK_TYPES;

/** With the barcode's picture as Base64 text, once the phone has it */
export type KeptPass = BoardingPassRecord & { barcodePicture?: string };

/** One check-in, from the search to the boarding passes, and the passes that the phone keeps */
export type CheckinState = {
  /** The form that finds the booking */
  validationModel: Record<'bookingId' | 'name' | 'surname', ValidationField>;
  /** The booking as it was found */
  data: Partial<PricedBooking>;
  /** Goes with every call about this check-in */
  checkinConversationToken: ConversationToken;
  /** Everybody on the booking; once a flight is chosen, everybody on it */
  passengers: CheckinTraveller[];
  /** The dangerous goods were read */
  hasAcceptedRules: boolean;
  /** Open for check-in */
  availableFlights: CheckinSegment[];
  bookingId: string;
  /** The open card among this check-in's passes; -1: none */
  boardingSelectedIndex: number;
  /** Issued by this check-in */
  boardingPassList: BoardingPassRecord[];
  /** The place of the flight being checked in; -1: none is chosen */
  selectedFlightIndex: number;
  specialRequests: SpecialRequestMap;
  /** The boarding passes that the phone keeps */
  cachedBoardingPassList: KeptPass[];
  /** The open card among them; -1: none */
  boardingPassScreenIndex: number;
  /** Says why a boarding pass is only given at the airport */
  visitCounterModal: boolean;
  checkinPassengerLoading: boolean;
  /** Says that this flight's check-in is only at the airport */
  flightListVisitCounterModal: boolean;
  /** The passengers are those of the chosen flight */
  isPassengerResetDataComplete: boolean;
  /** The booking as priced for the summary; empty until then */
  checkInSummaryReCalculateResponse: Partial<PricedBooking>;
  /** The reference under which a phone registers for the booking's messages */
  pnrReferenceId: string;
  /** Nobody is chosen yet */
  isContinueButtonDisabled: boolean;
  /** Goes with every document's photo */
  mrzScannerApiKey: string;
  /** Which documents of the open form were scanned */
  mrzScanStatus: Record<keyof typeof appConstants.CAMERA_ACTION_TYPES, boolean>;
  /** The place of the passenger who was pressed last */
  lastlySelectedPassengerIndex: number | typeof INITIAL_NUMBER;
  /** A scanned document is being read */
  mrzLoading: boolean;
  /** This check-in has already told how to photograph documents */
  mrzInfoAlertVisibility: boolean;
  /** A document's photo is being taken */
  mrzCaptureLoading: boolean;
  /** Asks whether to check in now */
  performCheckinModalVisibility: boolean;
  /** How much of a document's photo has been sent, in percent */
  mrzImageUploadProgress: number;
  /** Asks whether to leave the travel documents */
  apisQuitModalVisibility: boolean;
};

const validationModel: CheckinState['validationModel'] = {
  bookingId: {
    value: '',
    error: false,
    errorMessage: 'online_checkin_pnrErr',
    mandatory: true,
    validation: pnrValidation,
  },
  name: {
    value: '',
    error: false,
    errorMessage: 'online_checkin_surnameErr',
    mandatory: false,
    validation: () => true,
  },
  surname: {
    value: '',
    error: false,
    errorMessage: 'online_checkin_surnameErr',
    mandatory: true,
    validation: nameWithSpaceValidation,
  },
};

const mrzScanStatus = { APIS_INITIAL: false, PASSPORT: false, NATIONAL_ID: false, VISA: false };

const initialState: CheckinState = {
  validationModel,
  data: {},
  checkinConversationToken: '',
  passengers: [],
  hasAcceptedRules: false,
  availableFlights: [],
  bookingId: '',
  boardingSelectedIndex: -1,
  boardingPassList: [],
  selectedFlightIndex: -1,
  specialRequests: {},
  cachedBoardingPassList: [],
  boardingPassScreenIndex: -1,
  visitCounterModal: false,
  checkinPassengerLoading: false,
  flightListVisitCounterModal: false,
  isPassengerResetDataComplete: false,
  checkInSummaryReCalculateResponse: {},
  pnrReferenceId: '',
  isContinueButtonDisabled: true,
  mrzScannerApiKey: settings.keys.ocr,
  mrzScanStatus,
  lastlySelectedPassengerIndex: INITIAL_NUMBER,
  mrzLoading: false,
  mrzInfoAlertVisibility: false,
  mrzCaptureLoading: false,
  performCheckinModalVisibility: false,
  mrzImageUploadProgress: 0,
  apisQuitModalVisibility: false,
};

type Found = {
  data: Pick<PricedBooking, 'passengers'> & Partial<PricedBooking>;
  availableFlights: CheckinSegment[];
  conversationToken: ConversationToken;
  bookingId: string;
};

export const checkinReducer = sliceReducer(initialState, {
  // The booking
  CI_SET_PNR_SEARCH_MODAL: 'validationModel',
  CI_RESET_SEAR_VALUE: () => ({ validationModel }),
  // Nothing of an earlier check-in lives on
  CI_CALL_CHECKIN_SUCCESS: ({ data, availableFlights, conversationToken, bookingId }: Found, slice) => ({
    ...initialState,
    validationModel: slice.validationModel,
    pnrReferenceId: slice.pnrReferenceId,
    specialRequests: slice.specialRequests,
    cachedBoardingPassList: slice.cachedBoardingPassList,
    data,
    passengers: data.passengers,
    availableFlights,
    checkinConversationToken: conversationToken,
    bookingId,
  }),
  CI_SET_PNR_REFERENCE_ID: 'pnrReferenceId',
  CI_SET_SPECIAL_REQUESTS: 'specialRequests',
  // The phone keeps its passes, whoever checks in next
  CI_RESET: (_: undefined, { cachedBoardingPassList }) => ({ ...initialState, cachedBoardingPassList }),

  // The flight and who's on it
  CI_SET_SELECTED_FLIGHT_INDEX: 'selectedFlightIndex',
  CI_SET_FLIGHT_COUNTER_MODAL_VISIBILITY: 'flightListVisitCounterModal',
  CI_UPDATE_PASSENGERS: 'passengers',
  CI_UPDATE_PASSENGERS_AND_FLIGHTS: ['availableFlights', 'passengers'],
  CI_SET_IS_PASSENGER_RESET_DATA_COMPLETE: 'isPassengerResetDataComplete',
  CI_SET_PASSENGER_LOADING: 'checkinPassengerLoading',
  CI_SET_IS_CONTINUE_BUTTON_DISABLED: 'isContinueButtonDisabled',
  CI_SET_LASTLY_SELECTED_PASSENGER_INDEX: 'lastlySelectedPassengerIndex',

  // Their documents
  CI_SET_MRZ_SCAN_STATUS: 'mrzScanStatus',
  CI_RESET_MRZ_SCAN_STATUS: () => ({ mrzScanStatus }),
  CI_SET_MRZ_LOADING: 'mrzLoading',
  CI_SET_MRZ_INFO_MODAL_VISIBILITY: 'mrzInfoAlertVisibility',
  CI_SET_CAPTURE_LOADING: 'mrzCaptureLoading',
  CI_SET_MRZ_IMAGE_UPLOAD_PROGRESS: 'mrzImageUploadProgress',
  CI_SET_APIS_QUIT_MODAL_VISIBILITY: 'apisQuitModalVisibility',

  // The check-in itself
  CI_SET_RULES: 'hasAcceptedRules',
  CI_SET_SUMMARY_RE_CALCULATE_RESPONSE: 'checkInSummaryReCalculateResponse',
  CI_SET_PERFORM_CHECKIN_MODAL_VISIBILITY: 'performCheckinModalVisibility',

  // Boarding passes
  CI_SET_BOARDING_PASS_LIST: 'boardingPassList',
  CI_SET_BOARDING_SELECTED_INDEX: 'boardingSelectedIndex',
  CI_SHOW_HIDE_VISIT_COUNTERS_MODAL: 'visitCounterModal',
  CI_SET_BOARDING_PASS_LIST_TO_PROPS: 'cachedBoardingPassList',
  SET_BOARDING_PASS_SCREEN_INDEX: 'boardingPassScreenIndex',
});

/** The flight being checked in, once one is chosen */
export const chosenFlight = ({
  availableFlights,
  selectedFlightIndex,
}: Pick<CheckinState, 'availableFlights' | 'selectedFlightIndex'>): CheckinSegment | undefined =>
  availableFlights[selectedFlightIndex];
