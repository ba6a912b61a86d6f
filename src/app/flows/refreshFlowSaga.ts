import equal from 'fast-deep-equal';
import { call, delay, race } from 'typed-redux-saga';
import { chosenFlight } from '../../checkin/checkinSlice';
import type { BookingRecord } from '../../gateway/bookingRecord';
import { findAgain, storeBooking } from '../../manage/search/retrieveBookingSaga';
import { actionTypes } from '../../store/actionTypes';
import { contained } from '../../store/contained';
import { closeFlowAbove, navigationRef } from '../../store/navigationRef';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { showPaymentResult } from '../../trip/payment/payBookingSaga';
import { bookingsDealtWith, wasDealtWith } from './bookingsDealtWith';
import { flowsBeneath } from './flowsBeneath';
import { isScreenOpen, uncover } from './openScreens';

const { BOOKING_SCREEN, CHECKIN_FLIGHT_LIST, CHECKIN_RESULT_SCREEN, HOME_SCREEN, MANAGE_BOOKING_SCREEN } = screenRoutes;

/**
 * A flow shows again. What was dealt with above it may be another booking by now: it's read again, and nothing that was
 * begun with the old one goes on.
 */
export function* refreshFlow() {
  yield* refreshManaged();
  yield* refreshCheckin();
  const kept = yield* refreshBegun();
  if (flowsBeneath.size > 0) return;
  bookingsDealtWith.clear();
  // It's paid, or may be: giving it up doesn't cancel it
  if (kept) bookingsDealtWith.add(kept.toUpperCase());
}

/** Milliseconds that the flow waits for its booking */
const PATIENCE = 5000;

/** Nobody is told when this fails: what the flow holds stays, and the airline refuses what can't be any more. */
const readAgain = contained(
  underLoader(function* (bookingId: string, surname: string) {
    const { found } = yield* race({ found: call(findAgain, { bookingId, surname }), isLate: delay(PATIENCE) });
    return found;
  }),
);

/** The booking to manage, also where it's only kept for the services */
function* refreshManaged() {
  const { bookingId, surname, retrieveData } = yield* slice('manageBooking');
  if (!retrieveData.flights || !wasDealtWith(bookingId)) return;
  const isOpen = isScreenOpen(MANAGE_BOOKING_SCREEN);
  const found = yield* readAgain(bookingId, surname);
  if (found?.data.flights?.length) {
    const { specialRequests = retrieveData.specialRequests } = yield* servicesOf(retrieveData.bookingId);
    if (equal(whatCounts(found.data), whatCounts({ ...retrieveData, specialRequests }))) return;
    yield* storeBooking(found.data, found.conversationToken);
    if (!isOpen) return;
    uncover(MANAGE_BOOKING_SCREEN);
    navigationRef.navigate({ name: MANAGE_BOOKING_SCREEN, key: 'changed booking' });
  } else if (found || !isOpen) {
    yield* put({ type: actionTypes.MBK_SET_RETRIEVE_RESPONSE, payload: {} });
    if (isOpen) leaveCancelled();
  }
}

/** The services know best what was added in this flow. */
function* servicesOf(reference = '') {
  const { bookingId, specialRequests } = yield* slice('ssr');
  return bookingId === reference ? { specialRequests } : {};
}

/** Prices may be today's, and are read again before anything is paid. */
const whatCounts = ({ flights, passengers, contacts, specialRequests, ticketTimeLimit }: Partial<BookingRecord>) => ({
  ...{ flights, passengers, contacts, specialRequests, ticketTimeLimit },
});

/** Check-in begins again with the booking's flights, unless the booking was only looked at. */
function* refreshCheckin() {
  const checkin = yield* slice('checkin');
  const { bookingId, validationModel, data, specialRequests } = checkin;
  if (!wasDealtWith(bookingId) || !isScreenOpen(CHECKIN_FLIGHT_LIST)) return;
  const found = yield* readAgain(bookingId, validationModel.surname.value);
  if (!found) return;
  if (!found.data.flights?.length) {
    leaveCancelled();
    return;
  }
  const segments = found.data.flights.flatMap((flight) => flight.segments);
  // One that's done shows its boarding passes, whatever was added above
  if (isScreenOpen(CHECKIN_RESULT_SCREEN) && segments.some(({ id }) => id === chosenFlight(checkin)?.id)) return;
  if (equal(whatIsBooked(found.data), whatIsBooked({ ...data, specialRequests }))) return;
  uncover(CHECKIN_FLIGHT_LIST);
  navigationRef.navigate({ name: CHECKIN_FLIGHT_LIST, key: 'changed booking' });
  yield* put({ type: actionTypes.CI_CALL_CHECKIN, payload: { navigation: navigationRef } });
}

/** What check-in goes by. The booking was found by another call, which may tell all else in its own way. */
const whatIsBooked = ({ flights = [], passengers = [], specialRequests = {} }: Partial<BookingRecord>) => [
  flights.flatMap(({ segments }) => segments.map(({ id, depDateTime }) => [id, depDateTime])),
  passengers.map(({ id }) => id),
  Object.values(specialRequests)
    .flat()
    .map(({ code, passengerId, segmentId, selectedValue, needPayment }) =>
      [code, passengerId, segmentId, selectedValue, Boolean(needPayment)].join(),
    )
    .sort(),
];

/** A new booking that was paid above is done. Gives the reference of one that isn't known to be unpaid. */
function* refreshBegun() {
  const { bookingId, passengerList } = yield* slice('passenger');
  const isHeld = (yield* slice('booking')).x_conversation_token && isScreenOpen(BOOKING_SCREEN);
  if (!isHeld || !wasDealtWith(bookingId)) return undefined;
  const found = yield* readAgain(bookingId, passengerList[0]?.surname ?? '');
  if (!found) return bookingId;
  if (!found.data.flights?.length) {
    yield* put({ type: actionTypes.BK_SET_CONVERSATION_TOKEN, payload: 0 });
    leaveCancelled();
  } else if (found.data.needPayment === false) {
    // The result goes by the summary, which may never have shown
    yield* put({ type: actionTypes.SUM_INIT, payload: { bookingId } });
    yield* put({ type: actionTypes.SUM_SET_PASS_LIST, payload: passengerList });
    uncover(BOOKING_SCREEN);
    yield* showPaymentResult(navigationRef, 'booking');
  } else {
    // The next press asks what is due by now
    yield* put({ type: actionTypes.PAY_INIT_PAYMENT, payload: { bookingId: '', x_conversation_token: '' } });
    // Without a time limit it's paid, and owes only what was added to it above
    if (!found.data.ticketTimeLimit) return bookingId;
    // Nobody has paid it yet, and no flow beneath holds it: giving it up cancels it again
    bookingsDealtWith.delete(bookingId.toUpperCase());
  }
  return undefined;
}

/** Home, or to what lies beneath. Whoever has just cancelled the booking needn't be told. */
function leaveCancelled(): void {
  if (!closeFlowAbove()) navigationRef.navigate({ name: HOME_SCREEN, key: 'cancelled booking' });
}
