import { all, call, type SagaGenerator } from 'typed-redux-saga';
import { apiService } from '../gateway/apiService';
import type { PricedBooking } from '../gateway/bookingParts';
import type { SpecialRequestItem, SpecialRequestMap } from '../gateway/bookingRecord';
import type { ConversationToken } from '../gateway/callArguments';
import { heldSeat } from '../services/flow/bookedSeats';
import { actionTypes } from '../store/actionTypes';
import { appConstants } from '../store/appConstants';
import { callContext } from '../store/callContext';
import { contained } from '../store/contained';
import { put } from '../store/put';
import { slice } from '../store/slice';
import { isPaidAlready } from '../trip/payment/openedPayments';
import { showPrice } from '../trip/prices/showPrice';
import { type CheckinState, chosenFlight } from './checkinSlice';
import type { CheckinTraveller } from './checkinTraveller';
import { assignSeatsToPassengers, createUnseatedPassengerList } from './expectedSeats';

const { SEAT } = appConstants.SSR_GROUP_NAMES;

/** The body that finds a booking. The airline knows names and references in capitals. */
const generateRetrieveBody = ({ bookingId, surname }: CheckinState['validationModel'], recalculate: boolean) => ({
  bookingId: bookingId.value.toUpperCase(),
  surname: surname.value.toUpperCase(),
  recalculate,
});

/** The booking that the form names. Outside of any conversation, the answer begins a new one. */
export function* retrieve(recalculate: boolean, conversation?: ConversationToken) {
  const { key, memberToken, currency, language } = yield* callContext();
  const body = generateRetrieveBody((yield* slice('checkin')).validationModel, recalculate);
  const read = apiService.getBookingByPnrAndSurname;
  const { data, conversationToken = '' } = yield* call(read, key, body, memberToken, currency, language, conversation);
  return { data, conversationToken };
}

/** As it stands now, at today's price. At check-in, one that says nothing of a payment owes none. */
export function* readBooking(): SagaGenerator<PricedBooking> {
  const { data } = yield* retrieve(true, (yield* slice('checkin')).checkinConversationToken);
  return { ...data, needPayment: data.needPayment === true };
}

/** Check-in goes by what the booking holds: services, seats and price. So does the seat map beneath. */
export function* followBooking(booking: PricedBooking) {
  const { specialRequests = {} } = booking;
  const checkin = yield* slice('checkin');
  const segmentId = chosenFlight(checkin)?.id ?? '';
  yield* showPrice(booking);
  yield* put({ type: actionTypes.CI_SET_SPECIAL_REQUESTS, payload: specialRequests });
  const payload = checkin.passengers.map((passenger) => {
    const { selectedSeat: _, ...rest } = passenger;
    const seat = heldSeat(passenger, segmentId, specialRequests);
    return seat ? { ...rest, selectedSeat: seat } : rest;
  });
  yield* put({ type: actionTypes.CI_UPDATE_PASSENGERS, payload });
  yield* put({ type: actionTypes.SSR_SHOW_BOOKING, payload: booking });
}

export const unpaidServices = (specialRequests: SpecialRequestMap = {}): SpecialRequestItem[] =>
  Object.values(specialRequests)
    .flat()
    .filter(({ needPayment }) => needPayment);

/** Nobody checks in with a service that isn't paid. It goes, and can be chosen again. */
export function* giveBack(services: readonly SpecialRequestItem[], conversationToken: ConversationToken) {
  const { key, memberToken, currency } = yield* callContext();
  yield* all(
    services.map(({ segmentId, passengerId, code, group, selectedValue, explanation }) => {
      const which = group === SEAT ? { seatNumber: String(selectedValue) } : { explanation };
      const body = { segmentId, passengerId, ssrCode: code, quantity: 1, ...which };
      return call(apiService.deleteSsr, key, conversationToken, body, memberToken, currency);
    }),
  );
}

/**
 * Only those who check in pay, and only for this flight. Whoever is left out gets a seat proposed anew: the others may
 * have taken the one from before. So does whoever was left out until now, if they have.
 */
export function* releaseOthers(): SagaGenerator<PricedBooking> {
  const booking = yield* readBooking();
  const checkin = yield* slice('checkin');
  const segmentId = chosenFlight(checkin)?.id;
  const isChosen = (service: SpecialRequestItem) =>
    service.segmentId === segmentId &&
    checkin.passengers.some(({ id, selected }) => selected && id === service.passengerId);
  // Where the booking only hasn't heard of their payment yet, nobody loses them
  const unpaid = (yield* contained(isPaidAlready)(booking)) ? [] : unpaidServices(booking.specialRequests);
  const others = unpaid.filter((service) => !isChosen(service));
  const seats = Object.values(booking.specialRequests ?? {})
    .flat()
    .filter((service) => service.group === SEAT && service.segmentId === segmentId);
  const losesSeat = ({ id, selectedSeat }: CheckinTraveller) =>
    seats.some((seat) => {
      if (others.includes(seat)) return seat.passengerId === id;
      return seat.passengerId !== id && selectedSeat?.expectedSeat && seat.selectedValue === selectedSeat.seatNumber;
    });
  const passengers = checkin.passengers.map((one) => (losesSeat(one) ? seatless(one) : one));
  // Before the seats go: the answer may be lost, and the next try finds none to give back
  yield* put({ type: actionTypes.CI_UPDATE_PASSENGERS, payload: passengers });
  yield* giveBack(others, checkin.checkinConversationToken);
  yield* put({ type: actionTypes.CI_UPDATE_PASSENGERS, payload: yield* withProposedSeats(passengers) });
  return others.length ? yield* readBooking() : booking;
}

/** Another seat can be proposed to them. */
export const seatless = ({
  selectedSeat: _,
  expectedSeat: __,
  hasExpectedSeat: ___,
  expectedSeatNumber: ____,
  ...passenger
}: CheckinTraveller): CheckinTraveller => ({ ...passenger, seatInfo: [] });

/** The passengers of the chosen flight, with a seat proposed to everybody who has none */
export function* withProposedSeats(passengers: CheckinTraveller[]) {
  const unseated = createUnseatedPassengerList(passengers);
  if (!unseated.length) return passengers;
  const segmentId = chosenFlight(yield* slice('checkin'))?.id ?? '';
  const { key, conversationToken, currency, language } = yield* callContext('checkin');
  const propose = apiService.getCheckinExpectedSeat;
  // Nobody holds a proposed seat: asked for one by one, two travellers could get the same
  const asked = passengers.filter((one) => unseated.includes(one) || one.selectedSeat?.expectedSeat);
  const ask = () => call(propose, key, segmentId, asked, conversationToken, currency, language);
  let proposals = yield* ask();
  // An answer that was lost may have moved those who already sat on a proposed one
  if (!proposals.length && asked.length > unseated.length) proposals = yield* ask();
  // Whoever isn't proposed another seat keeps the one from before, unless a companion gets it now
  const isGivenAnew = ({ selectedSeat }: CheckinTraveller) =>
    proposals.some(({ seat }) => seat && seat.seatNumber === selectedSeat?.seatNumber);
  const free = asked.map((one) => (isGivenAnew(one) ? seatless(one) : one));
  // Should the answer name others, too, they keep the seats that they have
  const seated = assignSeatsToPassengers(free, proposals);
  return passengers.map((passenger) => seated[asked.indexOf(passenger)] ?? passenger);
}
