import { call } from 'typed-redux-saga';
import { screenRoutes } from '../app/screenRoutes';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import { newest } from '../store/watch';

function* openFromServices({ payload }: AppAction<'MBK_SERVICE_PLUS_CHECK_AND_NAVIGATE'>) {
  yield* call(() => payload.navigation.navigate(screenRoutes.MANAGE_BOOKING_SEARCH));
}

export function* manageBookingWatcher() {
  yield* newest(actionTypes.MBK_SERVICE_PLUS_CHECK_AND_NAVIGATE, openFromServices);
}
