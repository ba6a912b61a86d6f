import { actionTypes } from '../store/actionTypes';
import { first, newest } from '../store/watch';
import { getApisInfo } from './documents/apisSaga';
import { captureMrz, resetMrzScan } from './documents/scanSaga';
import { pressTraveller } from './travellerSaga';

export function* callCheckinWatcher() {
  yield* newest(actionTypes.CI_SET_TRAVELER_LIST, pressTraveller);
  yield* newest(actionTypes.CI_GET_CHECKIN_APIS, getApisInfo);
  yield* first(actionTypes.CI_CAPTURE_MRZ, captureMrz);
  yield* newest(actionTypes.CI_RESET_MRZ_SCAN_DATA, resetMrzScan);
}
