import { call } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import { actionTypes } from '../../store/actionTypes';
import { callContext } from '../../store/callContext';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { whileLoading } from '../../store/whileLoading';

/** What the booking costs a member in miles, and how many they have */
export function* getRequiredPoints() {
  if ((yield* slice('loyalty')).loggedIn) yield* askForPoints();
}

const askForPoints = whileLoading(
  (isLoading) => ({ type: actionTypes.PAY_GET_OPTIONS_LOADING, payload: isLoading }),
  function* () {
    const { totalAmount: value, bookingId } = yield* slice('payment');
    const { key, memberToken, language, currency } = yield* callContext();
    const body = { amount: { currency, value, redeemedMiles: 0 }, bookingId };
    const answer = yield* call(apiService.lyGetRequiredPoints, key, body, memberToken, currency, language);
    const { totalMiles, requiredMiles } = answer;
    yield* put({ type: actionTypes.PAY_SET_REQUIRED_POINTS_RESPONSE, payload: { totalMiles, requiredMiles } });
  },
);
