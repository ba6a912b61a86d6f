import { all, call } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../app/initialActions';
import { apiService } from '../gateway/apiService';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import { appConstants } from '../store/appConstants';
import { callContext } from '../store/callContext';
import { contained } from '../store/contained';
import { orAsGuest } from '../store/orAsGuest';
import { put } from '../store/put';
import { screenRoutes } from '../store/screenRoutes';
import { slice } from '../store/slice';
import { whileLoading } from '../store/whileLoading';
import { translate } from '../texts/localization';
import { setEntry } from '../trip/flights/setEntry';
import { chosenFlight } from './checkinSlice';
import type { CheckinTraveller } from './checkinTraveller';
import { openApisForm } from './documents/openApisForm';
import { resetMrzScan } from './documents/scanSaga';
import { assignSeatsToPassengers } from './expectedSeats';
import { checkForSelectedPassengers, checkInfAndAdult } from './travellerRules';

const { INITIAL_NUMBER } = appConstants.CHECK_TYPES;

/** Chooses a passenger or leaves them out. Where documents are required, their form chooses the passenger. */
export function* pressTraveller({ payload }: AppAction<'CI_SET_TRAVELER_LIST'>) {
  const { passenger, index, navigation } = payload;
  // A second, quick press: the first one's form is open
  if (!navigation.isFocused()) return;
  if (!passenger.isElligibleForCheckin) {
    yield* put(showHideMainInfoModal(translate('check_in_eligibility_alert'), true, 'unavailable'));
    return;
  }

  const { lastlySelectedPassengerIndex: last } = yield* slice('checkin');
  if (last !== INITIAL_NUMBER && last !== index) yield* resetMrzScan({ payload: { passengerIndex: index } });
  yield* put({ type: actionTypes.CI_SET_LASTLY_SELECTED_PASSENGER_INDEX, payload: index });

  const checkin = yield* slice('checkin');
  const pressed = checkin.passengers[index];
  if (!pressed) return;
  if (chosenFlight(checkin)?.apisRequired && !pressed.selected) {
    yield* openApisForm(index, navigation);
    return;
  }
  const passengers = setEntry(checkin.passengers, index, { ...pressed, selected: !pressed.selected });
  yield* put({ type: actionTypes.CI_UPDATE_PASSENGERS, payload: passengers });
  const isNobodyChosen = !checkForSelectedPassengers(passengers);
  yield* put({ type: actionTypes.CI_SET_IS_CONTINUE_BUTTON_DISABLED, payload: isNobodyChosen });
}

/** Goes on to the dangerous goods with those who are chosen. */
export function* goOnWithTravellers({ payload: { navigation } }: AppAction<'CI_VALIDATE_PASSENGER_AND_CONTINUE'>) {
  const { passengers } = yield* slice('checkin');
  if (!checkForSelectedPassengers(passengers)) {
    yield* put(showHideMainInfoModal(translate('check_in_select_passenger_message'), true, 'error'));
  } else if (!checkInfAndAdult(passengers)) {
    yield* put(showHideMainInfoModal(translate('check_in_select_adult_message'), true, 'error'));
  } else {
    yield* call(navigation.navigate, screenRoutes.CHECKIN_DANGEROUS_GOODS_SCREEN);
  }
}

/** Whoever leaves the passengers gives back the seats to which the airline has moved them for this check-in. */
export function* releaseSeats() {
  const { passengers } = yield* slice('checkin');
  if (passengers.some(isMoved)) yield* giveBack(passengers);
  yield* put({ type: actionTypes.SUM_PASS_INFO, payload: [] });
}

const giveBack = whileLoading(
  (isLoading) => ({ type: actionTypes.CI_SET_PASSENGER_LOADING, payload: isLoading }),
  contained(orAsGuest(exchangeSeats)),
);

const isMoved = ({ expectedSeat, addedSeat }: CheckinTraveller) => Boolean(expectedSeat && addedSeat);

function* exchangeSeats(passengers: CheckinTraveller[]) {
  const segmentId = chosenFlight(yield* slice('checkin'))?.id ?? '';
  const { key, conversationToken, memberToken, currency, language } = yield* callContext('checkin');
  const { deleteSsr, getCheckinExpectedSeat } = apiService;
  yield* all(
    passengers.filter(isMoved).map(({ id, selectedSeat }) => {
      const seat = { segmentId, passengerId: id, ssrCode: 'SEAT', quantity: 1, seatNumber: selectedSeat?.seatNumber };
      return call(deleteSsr, key, conversationToken, seat, memberToken, currency, language);
    }),
  );
  const proposals = yield* call(
    getCheckinExpectedSeat,
    key,
    segmentId,
    passengers,
    conversationToken,
    currency,
    language,
  );
  const payload = passengers.map((passenger) => {
    if (!isMoved(passenger)) return passenger;
    const { expectedSeat: _, selectedSeat, ...rest } = passenger;
    const seatless = { ...rest, ...(rest.ticketed && { selectedSeat }), addedSeat: false, ticketed: false };
    return assignSeatsToPassengers([seatless], proposals)[0];
  });
  yield* put({ type: actionTypes.CI_UPDATE_PASSENGERS, payload });
}
