import { call } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { apiService } from '../../gateway/apiService';
import type { BookingAnswer } from '../../gateway/bookingParts';
import type { ConversationToken } from '../../gateway/callArguments';
import { hasSessionEnded, UnreadableAnswer } from '../../gateway/GatewayError';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { appConstants } from '../../store/appConstants';
import { callContext } from '../../store/callContext';
import { isFlowShown } from '../../store/flow';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { translate } from '../../texts/localization';
import { useBookingCurrency } from '../../trip/payment/useBookingCurrency';
import { buildSummaryPassengers } from '../../trip/travellers/buildSummaryPassengers';
import { answerFieldEvent, checkButtonisEnabled, updateValidationModel } from '../../ui/fields/validationUtils';
import { decideFlightChangeSelectionList } from '../change/changeableFlights';
import { setContactPerson, updateContactPersonValidationForm } from '../contact/bookedContact';
import { decidePassengerTypeCounts, generateManageBookingController } from './manageBookingController';

export function* editSearchForm({ payload: { value, type, editType } }: AppAction<'MBK_VALUE_CHAGED'>) {
  if (editType === 'countryCode') return;
  const { mbkValidationModel } = yield* slice('manageBooking');
  const payload = answerFieldEvent(mbkValidationModel, type, value, editType);
  if (payload !== mbkValidationModel) yield* put({ type: actionTypes.MBK_SET_VALIDATION, payload });
}

/** Whoever comes back finds an empty form. What a failed search has marked in an empty one stays. */
export function* resetSearchForm() {
  const { mbkValidationModel: form } = yield* slice('manageBooking');
  const { bookingId, name, surname } = form;
  if (!bookingId.value && !name.value && !surname.value) return;
  const empty = { value: '', error: false };
  const payload = {
    bookingId: { ...bookingId, ...empty },
    name: { ...name, ...empty },
    surname: { ...surname, ...empty },
  };
  yield* put({ type: actionTypes.MBK_SET_VALIDATION, payload });
}

/** Finds the booking that the form names, and opens it. */
export function* mbkRetrieveBooking({ payload: navigation }: AppAction<'MBK_RETRIEVE_BOOKING'>) {
  const { mbkValidationModel: form } = yield* slice('manageBooking');
  if (!checkButtonisEnabled(form)) {
    yield* put({ type: actionTypes.MBK_SET_VALIDATION, payload: updateValidationModel(form) });
    return;
  }
  if (!(yield* slice('initial')).manageAvailable) {
    yield* put(showHideMainInfoModal(translate('check_in_manage_booking_not_available_text'), true, 'error'));
    return;
  }
  if (yield* retrieve({ bookingId: form.bookingId.value, surname: form.surname.value }, false)) {
    // A message's booking is asked for at once, and may have been left by now
    if (yield* isFlowShown()) navigation.navigate(screenRoutes.MANAGE_BOOKING);
  } else {
    yield* put(showHideMainInfoModal(translate('manage_booking_pnr_not_found'), true, 'error'));
  }
}

/** Reads the stored booking again, whatever the form holds by now. One that's gone isn't shown any more. */
export function* rereadBooking() {
  const { bookingId, surname } = yield* slice('manageBooking');
  if (!bookingId || !surname || (yield* retrieve({ bookingId, surname }, true))) return;
  yield* put({ type: actionTypes.MBK_SET_RETRIEVE_RESPONSE, payload: {} });
  yield* put(showHideMainInfoModal(translate('Canceled PNR'), true, 'error'));
}

type Wanted = { bookingId: string; surname: string };

/** Stores the booking, and tells whether there's one. A failure leaves the one that was found before. */
const retrieve = underLoader(function* (wanted: Wanted, atTodaysPrice: boolean) {
  const first = yield* ask(wanted, atTodaysPrice);
  // What isn't paid costs what it costs today
  const isDated = first.data.needPayment && !atTodaysPrice;
  const { data, conversationToken } = isDated ? yield* ask(wanted, true) : first;
  if (!data.flights?.length) return false;
  yield* put({ type: actionTypes.MBK_SET_SEARCH_VALUES, payload: wanted });
  yield* storeBooking(data, conversationToken);
  return true;
});

/** As the airline has it now. One that's cancelled has no flights. */
export const findAgain = (wanted: Wanted) => ask(wanted, true);

function* ask({ bookingId, surname }: Wanted, recalculate: boolean) {
  const { key, memberToken, currency, language } = yield* callContext();
  const body = { bookingId: bookingId.toUpperCase(), surname: surname.toUpperCase(), recalculate };
  const found = yield* call(apiService.getManageBooking, key, body, memberToken, currency, language);
  // Without flights, there's no such booking any more. An answer that names nothing at all says nothing
  if (!found.data.bookingId && !found.data.flights) throw new UnreadableAnswer();
  return found;
}

/** The booking, with all that follows from it */
export function* storeBooking(booking: BookingAnswer<'getManageBooking'>, conversationToken: ConversationToken = '') {
  const { flights, passengers = [], contacts } = booking;
  const manageBookingController = generateManageBookingController(booking);
  const { changeFlight } = manageBookingController;
  const segments = flights.flatMap(({ segments }) => segments);
  yield* useBookingCurrency(booking);
  yield* put({ type: actionTypes.MBK_SET_PNR_REFERENCE_ID, payload: booking.pnrReferenceId });
  yield* put({
    type: actionTypes.MBK_SET_PASSENGERLIST_WITH_SSR_DATA,
    payload: buildSummaryPassengers(booking, segments, passengers),
  });
  yield* put({
    type: actionTypes.MBK_SET_RETRIEVE_DATA,
    payload: {
      retrieveData: booking,
      contactPersonValidationForm: updateContactPersonValidationForm(contacts),
      contactPerson: setContactPerson(contacts?.[0]),
      passengerTypeCounts: decidePassengerTypeCounts(passengers),
      conversationToken,
      manageBookingController,
      flightChangeSelectionList: changeFlight.active
        ? decideFlightChangeSelectionList(booking, changeFlight)
        : undefined,
    },
  });
}

export function* openDetails({ payload: { navigate } }: AppAction<'MBK_RESERVATION_DETAILS'>) {
  yield* call(() => navigate('MBK_ReservationDetailsScreen'));
}

/** Hands the booking to online check-in. */
export function* goToCheckin({ payload: { navigation } }: AppAction<'MBK_TO_CHECKIN'>) {
  const { bookingId, surname } = yield* slice('manageBooking');
  const { validationModel } = yield* slice('checkin');
  const payload = {
    ...validationModel,
    bookingId: { ...validationModel.bookingId, value: bookingId },
    surname: { ...validationModel.surname, value: surname },
  };
  yield* put({ type: actionTypes.CI_SET_PNR_SEARCH_MODAL, payload });
  yield* put({
    type: actionTypes.CI_CALL_CHECKIN,
    payload: { navigation, actionType: appConstants.MANAGE_ACTION },
  });
}

/** From the catalogue of extra services to the stored booking, or to the search for one */
export function* openFromServices({ payload: { navigation } }: AppAction<'MBK_SERVICE_PLUS_CHECK_AND_NAVIGATE'>) {
  const { retrieveData } = yield* slice('manageBooking');
  if (retrieveData.flights?.length) {
    yield* useBookingCurrency(retrieveData);
    navigation.navigate('SPManageBooking');
  } else {
    navigation.navigate(screenRoutes.MANAGE_BOOKING_SEARCH);
  }
}

/** What the airline has closed can't be worked on: it has to be found again. */
export function* forgetEndedBooking({ payload: failure }: AppAction<'ERROR_HANDLE'>) {
  const { retrieveData } = yield* slice('manageBooking');
  if (hasSessionEnded(failure) && retrieveData.flights)
    yield* put({ type: actionTypes.MBK_SET_RETRIEVE_RESPONSE, payload: {} });
}
