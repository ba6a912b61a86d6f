import { call } from 'typed-redux-saga';
import { bookingsDealtWith } from '../app/flows/bookingsDealtWith';
import { flowsBeneath } from '../app/flows/flowsBeneath';
import { showHideMainInfoModal } from '../app/initialActions';
import { apiService } from '../gateway/apiService';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import { appConstants } from '../store/appConstants';
import { callContext } from '../store/callContext';
import { contained } from '../store/contained';
import { isFlowShown } from '../store/flow';
import { put } from '../store/put';
import { screenRoutes } from '../store/screenRoutes';
import { slice } from '../store/slice';
import { underLoader } from '../store/underLoader';
import { translate } from '../texts/localization';
import { isPaidAlready } from '../trip/payment/openedPayments';
import { useBookingCurrency } from '../trip/payment/useBookingCurrency';
import { answerFieldEvent, checkButtonisEnabled, updateValidationModel } from '../ui/fields/validationUtils';
import { giveBack, retrieve, unpaidServices } from './heldBookingSaga';

const { MANAGE_ACTION } = appConstants;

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
  const found = yield* retrieve(false);
  // It may not have heard of its payment yet. Where nobody can tell, the booking is right: check-in doesn't wait for that
  if (found.data.needPayment && !(yield* contained(isPaidAlready)(found.data))) {
    // A message that was left at once takes nobody's seat
    if (!(yield* isFlowShown())) return;
    // Whoever only looks, and goes back, may have chosen them in a flow beneath
    if (flowsBeneath.size > 0) bookingsDealtWith.add(found.data.bookingId.toUpperCase());
    yield* giveBack(unpaidServices(found.data.specialRequests), found.conversationToken);
  }
  const { data, conversationToken } = found.data.needPayment ? yield* retrieve(true) : found;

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
  // A message's booking is asked for at once, and may have been left by now
  if (!(yield* isFlowShown())) return;
  const { CHECKIN_SCREEN, CHECKIN_FLIGHT_LIST } = screenRoutes;
  if (actionType === MANAGE_ACTION) navigation.navigate(CHECKIN_SCREEN, { screen: CHECKIN_FLIGHT_LIST });
  else navigation.navigate(CHECKIN_FLIGHT_LIST);
});
