import { actionTypes } from '../store/actionTypes';
import { first, newest } from '../store/watch';
import { getApisInfo } from './documents/apisSaga';
import { captureMrz, resetMrzScan } from './documents/scanSaga';
import { chooseFlight, resetPassengerData } from './flightSaga';
import { callCheckin, editSearch } from './lookupSaga';
import { issueBoardingPasses, listKeptPasses } from './passes/boardingPassSaga';
import { confirmCheckin, openSeats, performCheckin, priceSummary } from './performSaga';
import { goOnWithTravellers, pressTraveller, releaseSeats } from './travellerSaga';

export function* callCheckinWatcher() {
  yield* newest(actionTypes.CI_CALL_CHECKIN, callCheckin);
  yield* newest(actionTypes.CI_SET_TRAVELER_LIST, pressTraveller);
  yield* newest(actionTypes.CI_SET_SELECTED_FLIGHT, chooseFlight);
  yield* newest(actionTypes.CI_GET_CHECKIN_APIS, getApisInfo);
  yield* newest(actionTypes.CI_CONTINUE_CHECKIN, openSeats);
  yield* newest(actionTypes.CI_PERFORM_CHECKIN, performCheckin);
  yield* newest(actionTypes.CI_SET_SEARCH_VALUE, editSearch);
  yield* newest(actionTypes.CI_GET_BOARDING_PASS, issueBoardingPasses);
  yield* newest(actionTypes.CI_BOARDING_PASS_OPERATIONS, listKeptPasses);
  yield* newest(actionTypes.CI_DELETE_PASSENGER_SEAT, releaseSeats);
  yield* newest(actionTypes.CI_RESET_PASSENGER_DATA, resetPassengerData);
  yield* newest(actionTypes.CI_SUMMARY_RE_CALCULATE, priceSummary);
  yield* newest(actionTypes.CI_SUMMARY_CONTINUE_PRESSED, confirmCheckin);
  yield* first(actionTypes.CI_CAPTURE_MRZ, captureMrz);
  yield* newest(actionTypes.CI_RESET_MRZ_SCAN_DATA, resetMrzScan);
  yield* newest(actionTypes.CI_VALIDATE_PASSENGER_AND_CONTINUE, goOnWithTravellers);
}
