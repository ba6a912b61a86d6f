import { call } from 'typed-redux-saga';
import { actionTypes } from '../store/actionTypes';
import { newest } from '../store/watch';

function* loadPointsOfSale({ payload }: { payload: { navigation: { navigate: (route: string) => void } } }) {
  yield* call(payload.navigation.navigate, 'PointOfSaleNavigator');
}

export function* pointsOfSaleWatcher() {
  yield* newest(actionTypes.POINTS_OF_SALE_OPERATIONS, loadPointsOfSale);
}
