import { call, type SagaGenerator, spawn } from 'typed-redux-saga';
import { apiService } from '../gateway/apiService';
import { GatewayError } from '../gateway/GatewayError';
import { actionTypes } from '../store/actionTypes';
import type { AppAction } from '../store/appAction';
import { callContext } from '../store/callContext';
import { put } from '../store/put';
import { screenRoutes } from '../store/screenRoutes';
import { slice } from '../store/slice';
import { underLoader } from '../store/underLoader';
import { chosenFlight } from './checkinSlice';
import { withBookedSeats } from './expectedSeats';
import { releaseOthers, unpaidServices, withProposedSeats } from './heldBookingSaga';
import { fetchMissingPasses } from './passes/boardingPassSaga';

/** Opens the passengers of the flight that is chosen. */
export const chooseFlight = orAtCounter(
  underLoader(function* ({ payload: { navigation } }: AppAction<'CI_SET_SELECTED_FLIGHT'>) {
    yield* put({ type: actionTypes.CI_SET_IS_CONTINUE_BUTTON_DISABLED, payload: true });
    // Another flight's documents say nothing about this one's
    yield* put({ type: actionTypes.CI_RESET_MRZ_SCAN_STATUS });
    yield* put({ type: actionTypes.APIS_RESET });
    yield* loadPassengers();
    yield* spawn(fetchMissingPasses);
    if (navigation.isFocused()) navigation.navigate(screenRoutes.CHECKIN_PASSENGER_SCREEN);
  }),
);

export const resetPassengerData = orAtCounter(underLoader(loadPassengers));

/** The chosen flight's passengers, with a seat proposed to everybody who has none */
function* loadPassengers(): SagaGenerator<void> {
  yield* put({ type: actionTypes.CI_SET_IS_PASSENGER_RESET_DATA_COMPLETE, payload: false });
  const { availableFlights, selectedFlightIndex, specialRequests } = yield* slice('checkin');
  const flight = chosenFlight({ availableFlights, selectedFlightIndex });
  if (!flight) throw new Error('No flight is chosen');
  if (unpaidServices(specialRequests).length) yield* beginAgain();
  const { key, conversationToken, currency, language } = yield* callContext('checkin');
  const { getCheckinAvailablePassengers } = apiService;
  const listed = yield* call(getCheckinAvailablePassengers, key, flight.id, conversationToken, currency, language);
  const proposed = yield* withProposedSeats(listed);
  const passengers = withBookedSeats(proposed, flight.id, (yield* slice('checkin')).specialRequests);
  yield* put({ type: actionTypes.CI_UPDATE_PASSENGERS_AND_FLIGHTS, payload: { availableFlights, passengers } });
  yield* put({ type: actionTypes.CI_SET_IS_PASSENGER_RESET_DATA_COMPLETE, payload: true });
}

/** Whoever comes back to choose a flight has chosen nobody yet, and no seat that isn't paid. */
function* beginAgain() {
  yield* put({ type: actionTypes.CI_UPDATE_PASSENGERS, payload: [] });
  const { specialRequests = {} } = yield* releaseOthers();
  yield* put({ type: actionTypes.CI_SET_SPECIAL_REQUESTS, payload: specialRequests });
}

/** The same step, but where a flight's passengers can only be checked in at the airport, it says so. */
function orAtCounter<Args extends unknown[]>(step: (...args: Args) => SagaGenerator<void>) {
  return function* (...args: Args): SagaGenerator<void> {
    try {
      yield* step(...args);
    } catch (failure) {
      if (!isCounterOnly(failure)) throw failure;
      yield* put({ type: actionTypes.CI_SET_FLIGHT_COUNTER_MODAL_VISIBILITY, payload: true });
    }
  };
}

const isCounterOnly = (failure: unknown): boolean =>
  failure instanceof GatewayError && failure.response?.data?.error === 'GET_EXPECTED_SEAT_SEAT_EMPTY_ERROR';
