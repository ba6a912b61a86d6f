import type { RefObject } from 'react';
import type { Camera } from '../platform/BackCamera';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import type { appConstants } from '../store/appConstants';
import type { Navigation } from '../store/navigationRef';
import type { EditType } from '../ui/fields/validationUtils';
import type { CheckinTraveller } from './checkinTraveller';

type SearchField = 'bookingId' | 'name' | 'surname';
/** An input's report */
type SearchEdit = Exclude<EditType, 'countryCode'>;
type CameraActionType = keyof typeof appConstants.CAMERA_ACTION_TYPES;

export type CheckinPayloads = {
  CI_SET_SEARCH_VALUE: { value: string; type: SearchField; editType: SearchEdit };
  /** "MANAGE": the booking is open in manage booking already */
  CI_CALL_CHECKIN: { navigation: Pick<Navigation, 'navigate'>; actionType?: 'MANAGE' };
  CI_SET_SELECTED_FLIGHT: { navigation: Navigation };
  CI_RESET_PASSENGER_DATA: undefined;
  CI_SET_TRAVELER_LIST: { passenger: CheckinTraveller; index: number; navigation: Navigation };
  CI_VALIDATE_PASSENGER_AND_CONTINUE: { navigation: Navigation };
  CI_GET_CHECKIN_APIS: { index: number; nationality: string };
  CI_CAPTURE_MRZ: {
    cameraRef: RefObject<Camera | null>;
    navigation: Navigation;
    nationality: string;
    cameraActionType: CameraActionType;
    passengerIndex: number;
  };
  CI_RESET_MRZ_SCAN_DATA: { passengerIndex: number };
  CI_CONTINUE_CHECKIN: { navigation: Navigation };
  CI_DELETE_PASSENGER_SEAT: undefined;
  CI_SUMMARY_RE_CALCULATE: undefined;
  CI_SUMMARY_CONTINUE_PRESSED: Navigation;
  CI_PERFORM_CHECKIN: Navigation;
  CI_GET_BOARDING_PASS: undefined;
  CI_BOARDING_PASS_OPERATIONS: undefined;
  CI_RESET: undefined;
  CI_SET_PNR: string;
  CI_SET_PASSENGER_APPEARED: boolean;
};

// Finding the booking

export const ciResetSearchValues = (): AppAction => ({ type: actionTypes.CI_RESET_SEAR_VALUE });

/** Starts a check-in afresh. */
export const resetCheckin = (): AppAction => ({ type: actionTypes.CI_RESET });

export const ciSetSearchValueChange = (value: string, type: SearchField, editType: SearchEdit): AppAction => ({
  type: actionTypes.CI_SET_SEARCH_VALUE,
  payload: { value, type, editType },
});

export const ciSetPNR = (bookingId: string): AppAction => ({
  type: actionTypes.CI_SET_PNR,
  payload: bookingId.toUpperCase(),
});

export const ciCallCheckin = (navigation: Navigation): AppAction => ({
  type: actionTypes.CI_CALL_CHECKIN,
  payload: { navigation },
});

// The flight and its passengers

export const ciSetSelectedFlightIndex = (payload: number): AppAction => ({
  type: actionTypes.CI_SET_SELECTED_FLIGHT_INDEX,
  payload,
});

export const ciFlightListCounterModal = (payload: boolean): AppAction => ({
  type: actionTypes.CI_SET_FLIGHT_COUNTER_MODAL_VISIBILITY,
  payload,
});

/** Goes on with the flight that is chosen. */
export const setSelectedIndex = (navigation: Navigation): AppAction => ({
  type: actionTypes.CI_SET_SELECTED_FLIGHT,
  payload: { navigation },
});

export const setSelectedTraveler = (passenger: CheckinTraveller, index: number, navigation: Navigation): AppAction => ({
  type: actionTypes.CI_SET_TRAVELER_LIST,
  payload: { passenger, index, navigation },
});

export const ciValidatePassengerAndContinue = (navigation: Navigation): AppAction => ({
  type: actionTypes.CI_VALIDATE_PASSENGER_AND_CONTINUE,
  payload: { navigation },
});

/** Gives back the seats that were taken for passengers who don't check in after all. */
export const ciDeletePassengerSeats = (): AppAction => ({ type: actionTypes.CI_DELETE_PASSENGER_SEAT });

export const resetPassengerAppeared = (): AppAction => ({
  type: actionTypes.CI_SET_PASSENGER_APPEARED,
  payload: false,
});

// Their documents

export const ciCaptureMrz = (
  cameraRef: RefObject<Camera | null>,
  navigation: Navigation,
  nationality: string,
  cameraActionType: CameraActionType,
  passengerIndex: number,
): AppAction => ({
  type: actionTypes.CI_CAPTURE_MRZ,
  payload: { cameraRef, navigation, nationality, cameraActionType, passengerIndex },
});

/** Forgets what was scanned for a passenger. */
export const ciResetMrzScanStatus = (passengerIndex: number): AppAction => ({
  type: actionTypes.CI_RESET_MRZ_SCAN_DATA,
  payload: { passengerIndex },
});

export const ciSetApisQuitModalVisibility = (payload: boolean): AppAction => ({
  type: actionTypes.CI_SET_APIS_QUIT_MODAL_VISIBILITY,
  payload,
});

// The check-in itself

export const setCheckinRules = (payload: boolean): AppAction => ({ type: actionTypes.CI_SET_RULES, payload });

export const onContinueCheckin = (navigation: Navigation): AppAction => ({
  type: actionTypes.CI_CONTINUE_CHECKIN,
  payload: { navigation },
});

export const ciSummaryReCalculate = (): AppAction => ({ type: actionTypes.CI_SUMMARY_RE_CALCULATE });

export const ciSetPerformCheckinModalVisibility = (payload: boolean): AppAction => ({
  type: actionTypes.CI_SET_PERFORM_CHECKIN_MODAL_VISIBILITY,
  payload,
});

export const ciSummaryContinuePressed = (payload: Navigation): AppAction => ({
  type: actionTypes.CI_SUMMARY_CONTINUE_PRESSED,
  payload,
});

export const ciPerformCheckIn = (payload: Navigation): AppAction => ({
  type: actionTypes.CI_PERFORM_CHECKIN,
  payload,
});

// Boarding passes

/** Asks for those of the passengers who have just been checked in. */
export const getBoardingPass = (): AppAction => ({ type: actionTypes.CI_GET_BOARDING_PASS });

/** Those that the phone keeps, with the barcodes that it still lacks */
export const listBoardingPasses = (): AppAction => ({ type: actionTypes.CI_BOARDING_PASS_OPERATIONS });

export const ciSetBoardingSelectedIndex = (payload: number): AppAction => ({
  type: actionTypes.CI_SET_BOARDING_SELECTED_INDEX,
  payload,
});

export const ciShowHideVisitCountersModal = (payload: boolean): AppAction => ({
  type: actionTypes.CI_SHOW_HIDE_VISIT_COUNTERS_MODAL,
  payload,
});

export const setBoardingPassScreenIndex = (payload: number): AppAction => ({
  type: actionTypes.SET_BOARDING_PASS_SCREEN_INDEX,
  payload,
});
