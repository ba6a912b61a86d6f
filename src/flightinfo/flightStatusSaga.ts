import { call } from 'typed-redux-saga';
import { actionTypes } from '../store/actionTypes';
import { newest } from '../store/watch';

function* getFlightList({ payload }: { payload: { navigation: { navigate: (route: string) => void } } }) {
  yield* call(payload.navigation.navigate, 'FlightStatus');
}

export function* flightStatusWatcher() {
  yield* newest(actionTypes.FS_GET_FLIGHT_LIST, getFlightList);
}
