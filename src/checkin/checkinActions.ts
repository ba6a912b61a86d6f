import type { RefObject } from 'react';
import type { appConstants } from '../app/appConstants';
import type { Navigation } from '../app/navigationRef';
import type { CheckinPassenger } from '../gateway/checkinRecords';
import type { Camera } from '../platform/BackCamera';
import type { EditType } from '../ui/fields/validationUtils';

export type CheckinPayloads = {
  CI_SET_SEARCH_VALUE: { value: string; type: 'bookingId' | 'name' | 'surname'; editType: EditType };
  CI_CALL_CHECKIN: { navigation: Pick<Navigation, 'navigate'> };
  CI_SET_SELECTED_FLIGHT: { navigation: Navigation };
  CI_RESET_PASSENGER_DATA: undefined;
  CI_SET_TRAVELER_LIST: { passenger: CheckinPassenger; index: number; navigation: Navigation };
  CI_VALIDATE_PASSENGER_AND_CONTINUE: { navigation: Navigation };
  CI_GET_CHECKIN_APIS: { index: number; nationality: string };
  CI_CAPTURE_MRZ: {
    cameraRef: RefObject<Camera | null>;
    navigation: Navigation;
    nationality: string;
    cameraActionType: keyof typeof appConstants.CAMERA_ACTION_TYPES;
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
};
