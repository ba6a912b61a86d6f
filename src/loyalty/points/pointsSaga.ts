import { call } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { apiService } from '../../gateway/apiService';
import { UnreadableAnswer } from '../../gateway/GatewayError';
import type { PointsTransaction } from '../../gateway/memberRecords';
import { isRecord } from '../../platform/storage';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { translate } from '../../texts/localization';

/** Shows where the member stands, and how far it is to the next card. */
export const loadSummary = underLoader(function* ({ payload: navigation }: AppAction<'LY_MEMBER_CARD_DATA'>) {
  const { key, memberToken, currency, language } = yield* callContext();
  const response = yield* call(apiService.lyGetMemberCardData, key, memberToken, currency, language);
  const milesToBeExpiredResponse = yield* expiringPoints();
  const memberTierDetails = yield* call(apiService.lyMemberTierDetail, key, memberToken, currency, language);
  if (!isRecord(response) || !isRecord(memberTierDetails)) throw new Error('The answer is no card');
  yield* put({
    type: actionTypes.LY_SET_MEMBER_CARD_DATA,
    payload: { response, milesToBeExpiredResponse, memberTierDetails },
  });
  navigation.navigate('MilesSummaryScreen');
});

/** An empty answer is no failure: nothing expires. */
function* expiringPoints() {
  const { key, memberToken, currency, language } = yield* callContext();
  try {
    return yield* call(apiService.lyMemberMilesToBeExpired, key, memberToken, currency, language);
  } catch (failure) {
    if (failure instanceof UnreadableAnswer) return [];
    throw failure;
  }
}

/** Lists the points earned and spent: all of them from the summary, from the filter those of its period. */
export const loadPoints = underLoader(function* ({ payload: { navigation, flow } }: AppAction<'LY_GET_MY_POINTS'>) {
  const { memberData, memberCardData, myPointsValidationModel } = yield* slice('loyalty');
  const { startDate, endDate } = myPointsValidationModel;
  const period =
    flow === 'MyPoints'
      ? { start: memberData.signupDate, end: memberCardData.response?.expireDate }
      : { start: startDate.value, end: endDate.value };
  const { key, memberToken, currency, language } = yield* callContext();
  const points = yield* call(apiService.lyGetMyPoints, key, period, memberToken, currency, language);
  yield* put({ type: actionTypes.LY_GET_MY_POINTS_SUCCESS, payload: earnedAndSpent(points) });
  if (points.length === 0) {
    yield* put(showHideMainInfoModal(translate('loyalty_my_points_empty_result'), true, 'error'));
  } else if (flow === 'MyPointsFilterScreen') navigation.pop();
  else navigation.navigate('MyPointsResultScreen');
});

function earnedAndSpent(points: readonly PointsTransaction[]) {
  const earnedPoints = points.filter(({ miles }) => miles > 0);
  const spendPoints = points.filter(({ miles }) => !(miles > 0));
  const total = (list: readonly PointsTransaction[]) => list.reduce((sum, { miles }) => sum + (miles || 0), 0);
  return { earnedPoints, spendPoints, totalEarnedPoints: total(earnedPoints), totalSpendPoints: total(spendPoints) };
}
