import { call } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import { actionTypes } from '../../store/actionTypes';
import { callContext } from '../../store/callContext';
import { put } from '../../store/put';
import { slice } from '../../store/slice';

/** What the booking costs a member in miles, and how many they have */
export function* getRequiredPoints() {
  if (!(yield* slice('loyalty')).loggedIn) return;
  yield* put({ type: actionTypes.PAY_GET_OPTIONS_LOADING, payload: true });
  try {
    const { totalAmount: value, bookingId } = yield* slice('payment');
    const { key, memberToken, language, currency } = yield* callContext();
    const body = { amount: { currency, value, redeemedMiles: 0 }, bookingId };
    const answer = yield* call(apiService.lyGetRequiredPoints, key, body, memberToken, currency, language);
    const { totalMiles, requiredMiles } = answer;
    yield* put({ type: actionTypes.PAY_SET_REQUIRED_POINTS_RESPONSE, payload: { totalMiles, requiredMiles } });
  } finally {
    yield* put({ type: actionTypes.PAY_GET_OPTIONS_LOADING, payload: false });
  }
}
