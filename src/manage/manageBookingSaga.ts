import { call } from 'typed-redux-saga';
import { screenRoutes } from '../app/screenRoutes';
import { actionTypes } from '../store/actionTypes';
import { newest } from '../store/watch';

function* openFromServices({ payload }: { payload: { navigation: { navigate: (route: string) => void } } }) {
  yield* call(payload.navigation.navigate, screenRoutes.MANAGE_BOOKING_SEARCH);
}

export function* manageBookingWatcher() {
  yield* newest(actionTypes.MBK_SERVICE_PLUS_CHECK_AND_NAVIGATE, openFromServices);
}
