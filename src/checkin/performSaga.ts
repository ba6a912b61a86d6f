import { call, delay, race } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../app/initialActions';
import { apiService } from '../gateway/apiService';
import type { CheckinSegment } from '../gateway/checkinRecords';
import { resetServices } from '../services/flow/resetServices';
import type { SelectedSeat } from '../services/flow/segmentPassenger';
import { needsSeat } from '../services/seats/seatMap';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import { appConstants } from '../store/appConstants';
import { callContext } from '../store/callContext';
import { contained } from '../store/contained';
import type { Navigation } from '../store/navigationRef';
import { put } from '../store/put';
import { screenRoutes } from '../store/screenRoutes';
import { slice } from '../store/slice';
import { switchOverlay } from '../store/switchOverlay';
import { underLoader } from '../store/underLoader';
import { translate } from '../texts/localization';
import { isPaidAlready } from '../trip/payment/openedPayments';
import { bookingAtShownPrice } from '../trip/payment/shownPrice';
import { chosenFlight } from './checkinSlice';
import { followBooking, readBooking, releaseOthers } from './heldBookingSaga';
import { generatePassengerInfoList, seated } from './passengerInfoList';
import { checkAllSelectedPassengerAreInfant } from './travellerRules';

const { CHECKIN_ACTION } = appConstants;

/** From the accepted rules to the seats. Infants have none: alone, they go on to the summary. */
export function* openSeats({ payload: { navigation } }: AppAction<'CI_CONTINUE_CHECKIN'>) {
  const checkin = yield* slice('checkin');
  const flight = chosenFlight(checkin);
  if (!checkin.hasAcceptedRules || !flight) {
    yield* put(showHideMainInfoModal(translate('check_in_accept_rules_message'), true, 'error'));
    return;
  }
  yield* handToServices(navigation, flight);
}

const handToServices = underLoader(function* (navigation: Navigation, flight: CheckinSegment) {
  const booking = yield* releaseOthers();
  yield* resetServices();
  yield* followBooking(booking);
  const checkin = yield* slice('checkin');
  const { specialRequests, bookingId, checkinConversationToken: x_conversation_token } = checkin;
  const passengers = checkin.passengers.filter(({ selected }) => selected);
  yield* put({
    type: actionTypes.SSR_SET_PASS_SEGMENT_SPECIAL_REQUEST_FOR_CHECKIN,
    payload: { specialRequests, bookingId, segmentList: [flight], x_conversation_token, passengers },
  });
  if (checkAllSelectedPassengerAreInfant(passengers)) {
    navigation.replace(screenRoutes.CHECKIN_SUMMARY_SCREEN, { actionType: CHECKIN_ACTION });
  } else {
    yield* put({ type: actionTypes.SSR_GET_AVAILABLE_SSR, payload: { navigation, actionType: CHECKIN_ACTION } });
  }
});

/** Prices the booking for its summary. Until that's done, there's no price to go by. */
export const priceSummary = underLoader(function* () {
  // Who comes back from here accepts the rules anew, also where no seats came in between
  yield* put({ type: actionTypes.CI_SET_RULES, payload: false });
  yield* put({ type: actionTypes.CI_SET_SUMMARY_RE_CALCULATE_RESPONSE, payload: {} });
  const seats = yield* seatsToTake();
  yield* priceAgain();
  yield* areSeatsLost(seats);
});

function* priceAgain() {
  const booking = yield* readBooking();
  yield* followBooking(booking);
  yield* put({ type: actionTypes.CI_SET_SUMMARY_RE_CALCULATE_RESPONSE, payload: booking });
  const { checkinConversationToken: x_conversation_token } = yield* slice('checkin');
  const { bookingId } = booking;
  yield* put({ type: actionTypes.PAY_INIT_PAYMENT, payload: { x_conversation_token, bookingId } });
  return booking;
}

/** Of those who check in, in their order. An infant has none. */
function* seatsToTake() {
  const { passengers } = yield* slice('checkin');
  return passengers.filter((one) => one.selected && needsSeat(one)).map(({ selectedSeat }) => selectedSeat);
}

/**
 * Whoever looks the booking up elsewhere gives back its unpaid seats. Nobody checks in on the proposed one instead
 * unasked, nor where a companion sits by now. Another one that's booked was chosen, too: only its answer was lost.
 */
function* areSeatsLost(before: (SelectedSeat | undefined)[]) {
  const now = yield* seatsToTake();
  const isChosen = (seat?: SelectedSeat) => seat && !seat.expectedSeat;
  const numbers = now.flatMap((seat) => seat?.seatNumber || []);
  const isShared = new Set(numbers).size < numbers.length;
  if (!isShared && before.every((seat, index) => !isChosen(seat) || isChosen(now[index]))) return false;
  yield* put(showHideMainInfoModal(translate('SEATS_ARE_NOT_ALLOCATED'), true, 'error'));
  return true;
}

/** Pays what is due, if that's what was shown, else checks in at once. */
export function* confirmCheckin({ payload: navigation }: AppAction<'CI_SUMMARY_CONTINUE_PRESSED'>) {
  const { error } = yield* switchOverlay(false, 'CHECKIN_PERFORM_POPUP');
  if (!error) yield* payOrPerform(navigation);
}

const payOrPerform = underLoader(function* (navigation: AppAction<'CI_SUMMARY_CONTINUE_PRESSED'>['payload']) {
  const { needPayment } = (yield* slice('checkin')).checkInSummaryReCalculateResponse;
  const seats = yield* seatsToTake();
  const booking = yield* bookingAtShownPrice(priceAgain, needPayment !== undefined);
  if ((yield* areSeatsLost(seats)) || !booking) return;
  if (booking.needPayment && !(yield* isPaidAlready(booking)))
    yield* put({ type: actionTypes.PAY_INITIALIZE_PAYMENT, payload: { nav: navigation, flow: 'checkin' } });
  else yield* put({ type: actionTypes.CI_PERFORM_CHECKIN, payload: navigation });
});

/** Milliseconds. Without an answer, the next step asks again. */
const READING_PATIENCE = 5000;

/** Checks in those who are chosen. Should that fail, the seat map beneath learns what has been paid. */
export const performCheckin = underLoader(function* ({ payload: navigation }: AppAction<'CI_PERFORM_CHECKIN'>) {
  try {
    yield* checkIn(navigation);
  } catch (failure) {
    yield* race([call(contained(priceAgain)), delay(READING_PATIENCE)]);
    throw failure;
  }
});

function* checkIn(navigation: AppAction<'CI_PERFORM_CHECKIN'>['payload']) {
  const checkin = yield* slice('checkin');
  const segmentId = chosenFlight(checkin)?.id;
  const passengerInfoList = generatePassengerInfoList(checkin.passengers);
  if (!segmentId || !passengerInfoList.length) throw new Error('Nobody is chosen');
  const { key, conversationToken, currency, language } = yield* callContext('checkin');
  // It has been paid, or there was nothing to pay. Should this fail, the next try asks again what is due.
  const { flights } = checkin.checkInSummaryReCalculateResponse;
  yield* put({ type: actionTypes.CI_SET_SUMMARY_RE_CALCULATE_RESPONSE, payload: { flights } });
  const body = { segmentId, passengerInfoList };
  const answer = yield* call(apiService.performCheckin, key, conversationToken, body, currency, language);

  const payload = checkin.passengers.map((passenger) => {
    if (!passenger.selected) return passenger;
    const done = answer.checkinInformationList.findLast((one) => one.passenger?.id === passenger.id);
    return { ...seated(passenger), isBoardingCardPrintable: done?.boardingCardPrintable };
  });
  yield* put({ type: actionTypes.CI_UPDATE_PASSENGERS, payload });
  navigation.navigate(screenRoutes.CHECKIN_RESULT_SCREEN);
}
