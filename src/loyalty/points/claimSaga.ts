import { call, delay, race } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { apiService } from '../../gateway/apiService';
import type { MissingPointsBody } from '../../gateway/memberRecords';
import { isRecord } from '../../platform/storage';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { translate } from '../../texts/localization';
import { answerFieldEvent, checkButtonisEnabled, updateValidationModel } from '../../ui/fields/validationUtils';
import type { LoyaltyState } from '../loyaltySlice';
import { generateMissingPointsBody } from './missingPointsBody';

type ClaimForm =
  'missingPointsTicketNumberValModel' | 'missingPointsBookingNumberValModel' | 'missingPointsRouteValModel';

const isFieldOf = <Form extends object>(form: Form, name: string): name is keyof Form & string => name in form;

/** A tab's form: what its inputs report, and whether it may be sent */
const claimForm = <Name extends ClaimForm>(name: Name, keep: (form: LoyaltyState[Name]) => AppAction) => ({
  *change({ text, type, editType = 'onChange' }: AppAction<'LY_MISSING_POINTS_VALUE_CHANGED'>['payload']) {
    const before = (yield* slice('loyalty'))[name];
    if (!isFieldOf(before, type)) return;
    const form = answerFieldEvent(before, type, text, editType);
    if (form !== before) yield* put(keep(form));
  },
  *judge() {
    const form = (yield* slice('loyalty'))[name];
    if (checkButtonisEnabled(form)) return form;
    yield* put(keep(updateValidationModel(form)));
    return undefined;
  },
});

const forms = {
  ticketNumber: claimForm('missingPointsTicketNumberValModel', (payload) => ({
    type: actionTypes.LY_UPDATE_MISSING_TICKET_VALIDATION_MODEL,
    payload,
  })),
  booking: claimForm('missingPointsBookingNumberValModel', (payload) => ({
    type: actionTypes.LY_UPDATE_MISSING_BOOKING_VALIDATION_MODEL,
    payload,
  })),
  route: claimForm('missingPointsRouteValModel', (payload) => ({
    type: actionTypes.LY_UPDATE_MISSING_ROUTE_VALIDATION_MODEL,
    payload,
  })),
};

export function* changeClaim({ payload }: AppAction<'LY_MISSING_POINTS_VALUE_CHANGED'>) {
  const { missingPointsSelectedTab } = yield* slice('loyalty');
  yield* forms[missingPointsSelectedTab].change(payload);
}

export function* claimPoints() {
  const { missingPointsSelectedTab: tab } = yield* slice('loyalty');
  const { missingPointsDepPortList, missingPointsArrPortList } = yield* slice('port');
  const [from = '', to = ''] = [missingPointsDepPortList[0]?.port, missingPointsArrPortList[0]?.port];
  const form = yield* forms[tab].judge();
  if (!form || (tab === 'route' && !(from && to))) return;
  yield* credit(generateMissingPointsBody(form, tab, from, to));
  yield* put(showHideMainInfoModal(translate('missing_points_miles_added_message'), true, 'success'));
  yield* put({ type: actionTypes.LY_RESET_MISSING_POINTS_DATA });
}

/** Milliseconds. What has become of the points is known by then: their new sum is all that's still to come. */
const SUM_PATIENCE = 5000;

const credit = underLoader(function* (body: MissingPointsBody) {
  const { key, memberToken, currency, language } = yield* callContext();
  const showSum = () => race([call(refreshMember), delay(SUM_PATIENCE)]);
  try {
    yield* call(apiService.lyClaimRewardsMiles, key, body, memberToken, currency, language);
  } catch (failure) {
    // Only the answer may have been lost, now or when the flight was claimed before
    yield* showSum();
    throw failure;
  }
  yield* showSum();
});

const refreshMember = contained(function* () {
  const { key, memberToken, currency, language } = yield* callContext();
  const memberData = yield* call(apiService.getMemberInformations, key, memberToken, currency, language);
  if (isRecord(memberData)) yield* put({ type: actionTypes.LY_SET_MEMBER_DATA, payload: memberData });
});
