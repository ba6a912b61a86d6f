/*
 * Answers two requests: one loads the offices in the current language and opens their screen, the
 * other searches those already loaded. A load fills the store before it navigates, so the screen
 * finds its offices there. A search reads the full list from the store and puts its result beside
 * it, without a request.
 */
import { call } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { newest } from '../../store/watch';
import { officesIn, officesWith } from './officeRules';

/**
 * An answer that is no list makes officesIn throw before the put, so the earlier offices stay.
 */
const fetchOffices = underLoader(function* () {
  const { language } = yield* callContext();
  const offices = officesIn(yield* call(apiService.getPointsOfSale, language));
  yield* put({ type: actionTypes.SET_POINTS_OF_SALE_TO_PROPS, payload: offices });
});

/** A failure says nothing: the menu from which this was asked stays open, and its row can be pressed again. */
const loadPointsOfSale = contained(function* ({ payload: { navigation } }: AppAction<'POINTS_OF_SALE_OPERATIONS'>) {
  // If this throws, the navigation below is never reached.
  yield* fetchOffices();
  yield* call(() => navigation.navigate('PointOfSaleNavigator'));
});

/**
 * Starting from the full list lets a shorter text bring offices back.
 */
const searchPointsOfSale = contained(function* ({ payload }: AppAction<'POINTS_OF_SALE_SEARCH'>) {
  const { pointsOfSaleArray } = yield* slice('pointsOfSale');
  yield* put({
    type: actionTypes.SET_POINT_OF_SALE_SEARCHED_ARRAY,
    payload: officesWith(payload.text, pointsOfSaleArray),
  });
});

export function* pointsOfSaleWatcher() {
  yield* newest(actionTypes.POINTS_OF_SALE_OPERATIONS, loadPointsOfSale);
  yield* newest(actionTypes.POINTS_OF_SALE_SEARCH, searchPointsOfSale);
}
