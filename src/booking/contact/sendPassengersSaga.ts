import { all, call, delay, spawn } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { apiService } from '../../gateway/apiService';
import type { BookingAnswer } from '../../gateway/bookingParts';
import type { BookingPassenger, SpecialRequestItem } from '../../gateway/bookingRecord';
import { findAgain } from '../../manage/search/retrieveBookingSaga';
import { resetServices } from '../../services/flow/resetServices';
import { getInsuranceAndAddLowestPrice } from '../../services/insurance/insuranceSaga';
import { readBooked } from '../../services/items/itemSaga';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { appConstants } from '../../store/appConstants';
import { callContext } from '../../store/callContext';
import { contained } from '../../store/contained';
import type { Navigation } from '../../store/navigationRef';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { translate } from '../../texts/localization';
import { showPrice } from '../../trip/prices/showPrice';
import { checkButtonisEnabled, updateValidationModel } from '../../ui/fields/validationUtils';
import { neededCodes } from '../passengers/assistanceNeeds';
import { judgePassenger, markPassengers } from '../passengers/judgePassenger';
import { type AssistanceRequest, compareAssistance } from './assistanceRequests';
import { buildBookingContact, buildBookingPassengers } from './buildBookingPassengers';

const { FREE } = appConstants.SSR_GROUP_NAMES;

/** From the list of passengers to their contact, or to what is still missing */
export function* checkPassengers({ payload: navigation }: AppAction<'PASS_CHECK_AND_NAVIGATE'>) {
  const { passengerValidationModel: forms, passengerList: passengers } = yield* slice('passenger');
  const marks = markPassengers(forms);
  if (marks.some(({ error }) => error)) {
    yield* put({ type: actionTypes.PASS_SET_VALIDATION_MODEL, payload: forms.map(judgePassenger) });
    yield* put({ type: actionTypes.PASS_SET_ERROR_ARRAY, payload: marks });
    return;
  }
  const passengerList = buildBookingPassengers(forms, passengers);
  yield* put({ type: actionTypes.PASS_SET_PASSENGER_INFO_TO_PROPS, payload: { passengerList } });
  yield* put({ type: actionTypes.SSR_SET_PASSENGERLIST, payload: { passengerList } });
  navigation.navigate(screenRoutes.CONTACT_INFORMATION_SCREEN, { title: translate('header_contact_information') });
}

/** Tells the airline who flies, whom to reach and who needs help. */
export function* sendPassengers({ payload: navigation }: AppAction<'PASS_POST_PASSENGER_INFO'>) {
  const { contactPersonValidationForm: contact, isCheckedTermsPrivacy } = yield* slice('passenger');
  if (!checkButtonisEnabled(contact)) {
    yield* put({ type: actionTypes.PASS_SET_CONTACT_VALIDATION_MODEL, payload: updateValidationModel(contact) });
    return;
  }
  if (!isCheckedTermsPrivacy) {
    yield* put(showHideMainInfoModal(translate('loyalty_register_privacy_policy_warning'), true, 'error'));
    return;
  }

  const isAssistanceAsked = yield* saveAndGoOn(navigation);
  if (isAssistanceAsked) yield* put({ type: actionTypes.PASS_SHOW_DISABLED_MODAL, payload: true });
}

/** Tells whether there are answers to read before the services open. */
const saveAndGoOn = underLoader(function* (navigation: Navigation) {
  const requests = yield* saveOnBooking();
  if (requests.length > 0) {
    yield* requestAssistance(requests);
    return true;
  }
  // The loader stays until the services have come
  yield* put({ type: actionTypes.INITIALIZE_SSR, payload: { navigation } });
  yield* delay(300);
  return false;
});

/** The booking then knows its passengers and their contact. What remains is the help that they need. */
function* saveOnBooking() {
  try {
    const passengers = yield* slice('passenger');
    const { passengerList, bookingId, isCheckedMarket, passengerValidationModel } = passengers;
    const { sList, pnrReferenceId } = yield* slice('booking');
    const { key, conversationToken, memberToken, currency, language } = yield* callContext('booking');
    const contacts = [buildBookingContact(passengers.contactPersonValidationForm, isCheckedMarket)];
    const body = { passengers: passengerList, contacts };
    const saved = yield* call(apiService.modifyBooking, key, conversationToken, body, memberToken, currency, language);
    const booking = appConstants.IS_INSURANCE_REQUIRED ? yield* insure(saved, passengerList) : saved;
    yield* showPrice(booking);
    yield* spawn(readTimeLimit, bookingId, passengerList[0].surname ?? '');

    yield* put({ type: actionTypes.FB_SEND_FCM_TOKEN, payload: pnrReferenceId });
    yield* put({ type: actionTypes.PASS_UPDATE_STORE_PASSENGER_DATA });
    yield* put({ type: actionTypes.SSR_SET_INSURANCE_RESPONSE, payload: booking });
    yield* put({ type: actionTypes.SSR_SET_BOOKING_ID, payload: bookingId });
    yield* put({ type: actionTypes.SSR_SET_PASSENGERLIST, payload: { passengerList } });
    const { withdrawn, requests } = compareAssistance(
      sList,
      passengerList,
      passengerValidationModel,
      yield* readAssistance(),
    );
    yield* withdrawAssistance(withdrawn);
    return requests;
  } catch (failure) {
    yield* put({ type: actionTypes.PASS_POST_PASSENGER_INFO_FAIL });
    throw failure;
  }
}

/** A booking that was read after its first answer was lost hasn't said until when it's held. */
const readTimeLimit = contained(function* (bookingId: string, surname: string) {
  const { ticketTimeLimit, x_conversation_token: asked } = yield* slice('booking');
  if (ticketTimeLimit) return;
  const { data } = yield* findAgain({ bookingId, surname });
  if ((yield* slice('booking')).x_conversation_token !== asked) return;
  yield* put({ type: actionTypes.BK_SET_TICKET_TIME_LIMIT, payload: data.ticketTimeLimit ?? 0 });
});

/** What is booked already, which the answer about passengers doesn't tell. Most have never asked for help. */
function* readAssistance() {
  const { passengerValidationModel: forms, disabledPassengerList: asked } = yield* slice('passenger');
  if (!asked.length && forms.every(({ disabled }) => !neededCodes(disabled).length)) return {};
  return { specialRequests: yield* readBooked() };
}

/** The booking, with the cheapest insurance for those who can have one */
function* insure(booking: BookingAnswer<'modifyBooking'>, passengers: BookingPassenger[]) {
  yield* put({ type: actionTypes.SSR_SET_INSURANCE_LIST, payload: [] });
  return { ...booking, ...(yield* getInsuranceAndAddLowestPrice(passengers)) };
}

/** Before anything is asked for, or a traveller would have two wheelchairs */
function* withdrawAssistance(withdrawn: SpecialRequestItem[]) {
  const { key, conversationToken, currency, language } = yield* callContext('booking');
  yield* all(
    withdrawn.map(({ segmentId, passengerId, code: ssrCode, explanation }) => {
      const body = { segmentId, passengerId, ssrCode, quantity: 1, explanation };
      return call(apiService.deleteSsr, key, conversationToken, body, undefined, currency, language);
    }),
  );
}

/** A refusal holds nobody up: the traveller reads the answers, refusals first, and goes on. */
function* requestAssistance(requests: AssistanceRequest[]) {
  const { key, conversationToken, currency, language } = yield* callContext('booking');
  const answers = yield* all(
    requests.map(({ passenger, segment, ssrType }) => {
      const body = {
        segmentId: segment.id,
        passengerId: passenger.id,
        ssrCode: ssrType,
        quantity: 1,
        explanation: ssrType,
      };
      return call(apiService.modifySsr, key, conversationToken, body, undefined, currency, language, true);
    }),
  );
  yield* put({ type: actionTypes.PASS_POST_PASSENGER_INFO_SUCCESS });
  const results = requests.map((request, index) => ({ ...request, ssrFailed: 'error' in answers[index] }));
  const refusalsFirst = [
    ...results.filter(({ ssrFailed }) => ssrFailed),
    ...results.filter(({ ssrFailed }) => !ssrFailed),
  ];
  yield* put({ type: actionTypes.PASS_DISABLED_PASSENGER_LIST, payload: refusalsFirst });
}

export function* continueAfterAssistance({
  payload: { navigation },
}: AppAction<'PASS_DISABLED_MODAL_CONTINUE_PRESSED'>) {
  yield* put({ type: actionTypes.PASS_SHOW_DISABLED_MODAL, payload: false });
  yield* put({ type: actionTypes.INITIALIZE_SSR, payload: { navigation } });
}

/** Hands the booking over to the additional services, which begin afresh. */
export const initializeServices = contained(function* ({ payload }: AppAction<'INITIALIZE_SSR'>) {
  yield* resetServices();
  const { navigation } = payload;
  yield* put({
    type: actionTypes.SSR_GET_AVAILABLE_SSR,
    payload: { navigation, actionType: appConstants.BOOKING_ACTION },
  });
});

/** Asks for the free services, whose answer nobody waits for. */
export const getFreeServices = contained(function* () {
  const { key, conversationToken, currency, language } = yield* callContext('booking');
  yield* call(apiService.getSsrSeperately, key, conversationToken, currency, language, FREE, true);
});
