/*
 * Fetches a member's tickets into the loyalty slice and leads from one of them to its booking.
 * `loadTickets` decides whether a request may go out, `showTickets` fetches under the loader, and
 * `keepTickets` stores the list split by time. `openTicket` then fills the search form of check-in
 * or of booking management with the ticket's reference and a surname, and starts the same search
 * that form would.
 */
import { call } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { openSearchForm, withBooking } from '../../app/messages/bookingSearchForm';
import { apiService } from '../../gateway/apiService';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { translate } from '../../texts/localization';
import { checkButtonisEnabled, updateValidationModel } from '../../ui/fields/validationUtils';
import { decideListByTimeToDep, generateReservationListWithResponse, surnameOn } from './reservationList';

export function* loadTickets({ payload }: AppAction<'LY_GET_RESERVATION_LIST'>) {
  const { myTicketsValidationModel: period } = yield* slice('loyalty');
  // The member's home needs no period. From the filter an incomplete one sends no request; its
  // model is stored again with its errors marked.
  if (payload.flow === 'MemberScreen' || checkButtonisEnabled(period)) yield* showTickets(payload);
  else yield* put({ type: actionTypes.LY_SET_MY_TICKETS_VALIDATION_MODEL, payload: updateValidationModel(period) });
}

/** All of them from the member's home, from the filter those of its period */
const showTickets = underLoader(function* ({ navigation, flow }: AppAction<'LY_GET_RESERVATION_LIST'>['payload']) {
  const { key, memberToken, currency, language } = yield* callContext();
  // The request carries no period, so both flows fetch the same full list and the filter narrows
  // it afterwards.
  const reservations = yield* call(apiService.lyReservationList, key, memberToken, currency, language);
  if (flow === 'MyTicketsFilter') {
    const { reservationListSearchType, myTicketsValidationModel } = yield* slice('loyalty');
    const { startDate, endDate } = myTicketsValidationModel;
    const period = [reservationListSearchType, startDate.value, endDate.value] as const;
    // An empty result is stored like any other and brings no message, unlike the empty list
    // further down.
    yield* keepTickets(generateReservationListWithResponse(reservations, ...period));
    navigation.pop();
    return;
  }

  const tickets = generateReservationListWithResponse(reservations);
  // Leaves before anything is stored, so the tickets of an earlier load stay in the slice and the
  // member stays on the screen.
  if (tickets.length === 0) {
    yield* put(showHideMainInfoModal(translate('loyalty_my_tickets_error_text'), true, 'error'));
    return;
  }
  // Stored before the navigation, so that the result screen opens on the new tickets.
  yield* keepTickets(tickets);
  navigation.navigate(screenRoutes.MY_TICKETS_RESULT_SCREEN);
});

const keepTickets = (tickets: Parameters<typeof decideListByTimeToDep>[0]) =>
  put({ type: actionTypes.LY_SET_RESERVATION_LIST_RESPONSE, payload: decideListByTimeToDep(tickets) });

/** Finds a ticket's booking, as if its reference and a surname had been typed in. */
export const openTicket = contained(function* ({ payload }: AppAction<'LY_MY_TICKETS_TO_MBK_CHECK_IN'>) {
  const { type, item, navigation } = payload;
  const { memberData } = yield* slice('loyalty');
  // The order matters, as the pair is spread into `withBooking`: reference first, then surname. A
  // ticket for DOE and MANSOUR gives MANSOUR in the test.
  const booking = [item.bookingId[0], surnameOn(item, memberData.surname)] as const;
  // Check-in starts at once, without the check of the form that booking management makes below.
  if (type === 'checkin') {
    const { validationModel } = yield* slice('checkin');
    yield* put({ type: actionTypes.CI_SET_PNR_SEARCH_MODAL, payload: withBooking(validationModel, ...booking) });
    yield* put({ type: actionTypes.CI_CALL_CHECKIN, payload: { navigation } });
    return;
  }

  const { mbkValidationModel } = yield* slice('manageBooking');
  const form = withBooking(mbkValidationModel, ...booking);
  // The retrieval is handed only the navigation, so the form has to be in the slice before it
  // starts.
  if (checkButtonisEnabled(form)) {
    yield* put({ type: actionTypes.MBK_SET_VALIDATION, payload: form });
    yield* put({ type: actionTypes.MBK_RETRIEVE_BOOKING, payload: navigation });
    return;
  }
  // Not every surname fits the form's rule: the member sees what to put right
  yield* openSearchForm(actionTypes.MBK_RESET_SEARCH_VALUES, () =>
    navigation.navigate(screenRoutes.MANAGE_BOOKING_SEARCH),
  );
  // Must follow the opening of the form, which resets its values; written earlier, the reference
  // and surname would be wiped.
  yield* put({ type: actionTypes.MBK_SET_VALIDATION, payload: updateValidationModel(form) });
});
