import { call } from 'typed-redux-saga';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import { newest } from '../store/watch';

function* getFlightList({ payload }: AppAction<'FS_GET_FLIGHT_LIST'>) {
  yield* call(() => payload.navigation.navigate('FlightStatus'));
}

export function* flightStatusWatcher() {
  yield* newest(actionTypes.FS_GET_FLIGHT_LIST, getFlightList);
}
