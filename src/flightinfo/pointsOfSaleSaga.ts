/*
 * Opens the offices' screen with the navigation object that the action brings; it loads nothing
 * and leaves the store as it is.
 */
import { call } from 'typed-redux-saga';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import { newest } from '../store/watch';

function* loadPointsOfSale({ payload }: AppAction<'POINTS_OF_SALE_OPERATIONS'>) {
  yield* call(() => payload.navigation.navigate('PointOfSaleNavigator'));
}

export function* pointsOfSaleWatcher() {
  yield* newest(actionTypes.POINTS_OF_SALE_OPERATIONS, loadPointsOfSale);
}
