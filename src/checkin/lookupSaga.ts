import { all, call } from 'typed-redux-saga';
import { appConstants } from '../app/appConstants';
import { showHideMainInfoModal } from '../app/initialActions';
import { screenRoutes } from '../app/screenRoutes';
import { apiService } from '../gateway/apiService';
import type { SpecialRequestMap } from '../gateway/bookingRecord';
import type { ConversationToken } from '../gateway/callArguments';
import type { SsrModifyBody } from '../gateway/serviceRecords';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import { callContext } from '../store/callContext';
import { put } from '../store/put';
import { slice } from '../store/slice';
import { underLoader } from '../store/underLoader';
import { translate } from '../texts/localization';
import { useBookingCurrency } from '../trip/payment/useBookingCurrency';
import { answerFieldEvent, checkButtonisEnabled, updateValidationModel } from '../ui/fields/validationUtils';
import type { CheckinState } from './checkinSlice';

const { MANAGE_ACTION, SSR_GROUP_NAMES } = appConstants;

export function* editSearch({ payload: { value, type, editType } }: AppAction<'CI_SET_SEARCH_VALUE'>) {
  const { validationModel } = yield* slice('checkin');
  const payload = answerFieldEvent(validationModel, type, value, editType);
  if (payload !== validationModel) yield* put({ type: actionTypes.CI_SET_PNR_SEARCH_MODAL, payload });
}

/** Finds the booking that the form names, and opens its flights. */
export function* callCheckin({ payload }: Pick<AppAction<'CI_CALL_CHECKIN'>, 'payload'>) {
  const { validationModel } = yield* slice('checkin');
  if (!checkButtonisEnabled(validationModel)) {
    const judged = updateValidationModel(validationModel);
    yield* put({ type: actionTypes.CI_SET_PNR_SEARCH_MODAL, payload: judged });
    return;
  }
  if (!(yield* slice('initial')).checkinAvailable) {
    yield* put(showHideMainInfoModal(translate('check_in_manage_booking_not_available_text'), true, 'error'));
    return;
  }
  yield* findBooking(payload);
}

const findBooking = underLoader(function* ({ navigation, actionType }: AppAction<'CI_CALL_CHECKIN'>['payload']) {
  yield* put({ type: actionTypes.CI_SET_SELECTED_FLIGHT_INDEX, payload: -1 });
  const { validationModel } = yield* slice('checkin');
  const found = yield* retrieve(validationModel, false);
  const { data, conversationToken } = found.data.needPayment ? yield* withoutUnpaid(found, validationModel) : found;

  yield* put({ type: actionTypes.CI_SET_PNR_REFERENCE_ID, payload: data.pnrReferenceId });
  yield* useBookingCurrency(found.data);
  const specialRequests = data.specialRequests ?? {};
  yield* put({ type: actionTypes.CI_SET_SPECIAL_REQUESTS, payload: specialRequests });
  yield* put({ type: actionTypes.SSR_SET_SPECIAL_REQUESTS, payload: specialRequests });

  const { key, currency, language } = yield* callContext();
  const { getCheckinAvailableFlights } = apiService;
  const availableFlights = yield* call(getCheckinAvailableFlights, key, conversationToken, currency, language);
  const { bookingId } = data;
  yield* put({
    type: actionTypes.CI_CALL_CHECKIN_SUCCESS,
    payload: { data, availableFlights, conversationToken, bookingId },
  });
  const { CHECKIN_SCREEN, CHECKIN_FLIGHT_LIST } = screenRoutes;
  if (actionType === MANAGE_ACTION) navigation.navigate(CHECKIN_SCREEN, { screen: CHECKIN_FLIGHT_LIST });
  else navigation.navigate(CHECKIN_FLIGHT_LIST);
});

/** The body that finds a booking. The airline knows names and references in capitals. */
export const generateRetrieveBody = (
  { bookingId, surname }: CheckinState['validationModel'],
  recalculate: boolean,
) => ({ bookingId: bookingId.value.toUpperCase(), surname: surname.value.toUpperCase(), recalculate });

/** Outside of any conversation: the answer begins a new one. */
function* retrieve(form: CheckinState['validationModel'], recalculate: boolean) {
  const { key, memberToken, currency, language } = yield* callContext();
  const body = generateRetrieveBody(form, recalculate);
  const { getBookingByPnrAndSurname } = apiService;
  const { data, conversationToken = '' } = yield* call(
    getBookingByPnrAndSurname,
    key,
    body,
    memberToken,
    currency,
    language,
  );
  return { data, conversationToken };
}

type Found = { data: { specialRequests?: SpecialRequestMap }; conversationToken: ConversationToken };

/** Nobody checks in with a service that isn't paid. It goes, and can be chosen again. */
function* withoutUnpaid({ data, conversationToken }: Found, form: CheckinState['validationModel']) {
  const { key, memberToken, currency } = yield* callContext();
  const unpaid = adjustCallableSeatDeleteArray(data.specialRequests);
  yield* all(unpaid.map((one) => call(apiService.deleteSsr, key, conversationToken, one, memberToken, currency)));
  return yield* retrieve(form, true);
}

/** What has to be deleted so that nothing is owed any more */
const adjustCallableSeatDeleteArray = (specialRequests: SpecialRequestMap = {}): SsrModifyBody[] =>
  Object.values(specialRequests)
    .flat()
    .filter(({ needPayment }) => needPayment)
    .map(({ segmentId, passengerId, code, group, selectedValue, explanation }) => ({
      ...{ segmentId, passengerId, ssrCode: code, quantity: 1 },
      ...(group === SSR_GROUP_NAMES.SEAT ? { seatNumber: String(selectedValue) } : { explanation }),
    }));
