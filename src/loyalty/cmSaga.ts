import { call } from 'typed-redux-saga';
import { apiService } from '../gateway/apiService';
import type { CmDeviceBody } from '../gateway/memberRecords';
import { ipAddress } from '../platform/ipAddress';
import { settings } from '../platform/settings';
import { actionTypes } from '../store/actionTypes';
import { contained } from '../store/contained';
import { slice } from '../store/slice';
import { newest } from '../store/watch';
import { watchMember } from '../store/watchMember';

function* thisDevice() {
  const { personalInfoValidationModel } = yield* slice('loyalty');
  const body: CmDeviceBody = {
    accessToken: settings.keys.profileDevices,
    clientIp: yield* call(ipAddress),
    loyaltyId: personalInfoValidationModel.membershipId.value,
  };
  return body;
}

/** Ties the phone to the member's profile. */
const registerDevice = contained(function* () {
  yield* call(apiService.cmInsertProfileDevice, yield* thisDevice());
});

const deactivateDevice = contained(function* () {
  const device = yield* thisDevice();
  const { fcmToken: deviceToken } = yield* slice('firebase');
  yield* call(apiService.cmInactivateProfileDevice, { ...device, deviceToken });
});

export function* cmWatcher() {
  yield* watchMember(() => newest(actionTypes.CM_INSERT_FCM_TOKEN, registerDevice));
  yield* newest(actionTypes.CM_INACTIVATE_PROFILE_DEVICE, deactivateDevice);
}
