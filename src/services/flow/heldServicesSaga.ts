import { call, type SagaGenerator } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import type { BookingAnswer, PricedBooking } from '../../gateway/bookingParts';
import { logFailure } from '../../platform/logFailure';
import { actionTypes } from '../../store/actionTypes';
import { callContext } from '../../store/callContext';
import { orAsGuest } from '../../store/orAsGuest';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { showPrice } from '../../trip/prices/showPrice';
import { seatPassengers } from '../seats/seatMap';
import { asBooked } from './asBooked';
import { withBookedTerms } from './bookedSeats';

/** After every change of the booking: its services and its price are what the airline answered. */
export function* showAnswer(booking: BookingAnswer<'modifySsr'>) {
  const { specialRequests = {} } = booking;
  yield* showPrice(booking);
  yield* put({ type: actionTypes.SSR_SET_SPECIAL_REQUESTS, payload: specialRequests });
  const { passengerBySegment, segmentList } = yield* slice('ssr');
  const payload = passengerBySegment.map((passengers, index) =>
    passengers.map((passenger) => withBookedTerms(passenger, segmentList[index].id, specialRequests)),
  );
  yield* put({ type: actionTypes.SSR_SET_PASSENGER_BY_SEGMENT, payload });
  yield* keepHeldServices();
  // The hub may be open again by now
  yield* put({ type: actionTypes.SSR_NAVIGATOR_GET_SSR_QUANTITIES });
}

/** Keeps the services and the price that are shown as those that the booking holds. */
export function* keepHeldServices() {
  const { specialRequests } = yield* slice('ssr');
  const { priceDetailModalDataForSimpleDisplay: prices, totalAmount } = yield* slice('payment');
  yield* put({ type: actionTypes.SSR_SET_HELD_SERVICES, payload: { specialRequests, prices, totalAmount } });
}

/** Everything that the services show is what the booking holds: requests, units, seats and price. */
export function* showBooking(booking: PricedBooking) {
  yield* showAnswer(booking);
  yield* put({ type: actionTypes.SSR_SET_INSURANCE_RESPONSE, payload: booking });
  yield* forgetChoices();
}

/**
 * After a change that failed, or whose answer was lost: requests, units, seats and price are those of the booking, read
 * again or, where that fails too, as the airline last told them.
 */
export function* returnToBooking() {
  try {
    yield* showBooking(yield* readBooking());
  } catch (failure) {
    logFailure(failure);
    const { specialRequests, prices, totalAmount } = (yield* slice('ssr')).heldServices;
    yield* put({ type: actionTypes.SSR_SET_SPECIAL_REQUESTS, payload: specialRequests });
    yield* put({ type: actionTypes.PAY_SET_PRICE_DETAIL_MODAL_DATA_FOR_SIMPLE_DISPLAY, payload: prices });
    yield* put({ type: actionTypes.PAY_SET_TOTAL_AMOUNT, payload: totalAmount });
    yield* forgetChoices();
  }
}

function* forgetChoices() {
  const { passengerBySegment, segmentList, specialRequests } = yield* slice('ssr');
  const payload = asBooked(passengerBySegment, segmentList, specialRequests);
  yield* put({ type: actionTypes.SSR_SET_PASSENGER_BY_SEGMENT, payload });
  yield* seatEverybody();
}

/** All loaded maps show who sits where now. */
export function* seatEverybody() {
  const { passengerBySegment } = yield* slice('ssr');
  const { seatMapList } = yield* slice('seatmap');
  const payload = seatMapList.map(
    (sections, index) => sections && seatPassengers(sections, passengerBySegment[index] ?? []),
  );
  yield* put({ type: actionTypes.SEAT_MAP_SET_LIST, payload });
}

/** How a save step ends that has failed: with the booking as it is, and one message. */
export function* failSave(failure: unknown): SagaGenerator<{ error: true }> {
  yield* returnToBooking();
  yield* put({ type: actionTypes.ERROR_HANDLE, payload: failure });
  return { error: true };
}

/** What the booking holds now. Asked outside the conversation, in which the airline would go on with the former price */
export const readBooking = orAsGuest(function* (): SagaGenerator<PricedBooking> {
  const { bookingId, passengers } = yield* slice('ssr');
  const { key, memberToken, currency, language } = yield* callContext();
  const surname = passengers[0]?.surname ?? '';
  const body = { bookingId: bookingId.toUpperCase(), surname: surname.toUpperCase(), recalculate: true };
  const { data } = yield* call(apiService.getBookingByPnrAndSurname, key, body, memberToken, currency, language);
  return data;
});
