import equal from 'fast-deep-equal';
import { all, call, delay, join, race, spawn } from 'typed-redux-saga';
import { apiService } from '../../gateway/apiService';
import type { AvailabilityFlight } from '../../gateway/availabilityRecords';
import type { BookingAnswer } from '../../gateway/bookingParts';
import type { BookingRecord } from '../../gateway/bookingRecord';
import { otherwise } from '../../gateway/call';
import { isRefusal } from '../../gateway/GatewayError';
import { now } from '../../platform/clock';
import { logFailure } from '../../platform/logFailure';
import { getWchData } from '../../services/flow/getWchData';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { appConstants } from '../../store/appConstants';
import { callContext } from '../../store/callContext';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { chosenFare, chosenFlight, chosenPackage, type FlightChoice } from '../../trip/flights/chosenFlight';
import { generateBookingCreateRequestBody } from '../choice/bookingRequests';
import { decideDomesticOrInternational } from '../choice/journeyKind';
import { emptyForms, withMember } from './newForms';
import { devicePassengers, updateStoredPassengersAccordingToDob } from './storedPassengers';

/** Milliseconds. Few travellers need help, and all of them wait for the list of it, with a booking that exists. */
const HELP_PATIENCE = 5000;

/** Books what was chosen, and opens the forms of those who fly. */
export function* createReservation({ payload: navigation }: AppAction<'BK_RESERVATION_BOOKING_CREATE'>) {
  // Pressed while the review is closing already: the traveller has gone back, or the forms are coming in
  if (!navigation.isFocused()) return;
  yield* bookAndOpenForms();
  navigation.reset({ index: 0, routes: [{ name: screenRoutes.PASSENGER_INFORMATIONS_NAV }] });
}

const bookAndOpenForms = underLoader(function* () {
  yield* put({ type: actionTypes.PASS_RESET_PASSENGER_PROPS });
  const booking = yield* book();

  // The booking exists: whatever else is missing, nobody is sent back to book again
  yield* keepBooking(booking);
  // A list that comes late still finds its way into the open form
  const help = yield* spawn(loadAssistance);
  yield* all([race([join(help), delay(HELP_PATIENCE)]), call(offerStoredPassengers)]);
  yield* openForms(booking);
});

/** Milliseconds. The same choice, sent again in the same conversation, leads to the same booking: a new press will do. */
const READING_PATIENCE = 5000;

/**
 * Without a readable answer, nobody knows whether there's a booking: it's looked for before the traveller hears of a
 * failure. One that holds another choice was made before, and gives way to the next press.
 */
function* book() {
  const { key, conversationToken, memberToken, language, currency } = yield* callContext('booking');
  const choice = yield* slice('booking');
  const body = generateBookingCreateRequestBody(choice);
  let failure: unknown = new Error('The booking comes without its flights or passengers');
  try {
    const { createBooking } = apiService;
    const booking = yield* call(createBooking, key, conversationToken, body, memberToken, currency, language);
    if (saysWhoFlies(booking)) return booking;
  } catch (thrown) {
    logFailure(thrown);
    if (isRefusal(thrown)) throw thrown;
    failure = thrown;
  }
  const readBooking = otherwise(apiService.getBooking, undefined);
  const { found } = yield* race({
    found: call(readBooking, key, conversationToken, memberToken, currency, language),
    late: delay(READING_PATIENCE),
  });
  if (found && saysWhoFlies(found) && holdsChoice(found, choice)) return found;
  yield* put({ type: actionTypes.BK_SET_UNSURE_CONVERSATION, payload: conversationToken });
  throw failure;
}

/** One that was read after a lost answer needn't say what it costs, or until when it's held. */
type NewBooking = Pick<BookingRecord, 'bookingId' | 'pnrReferenceId' | 'flights' | 'passengers'> &
  Partial<BookingAnswer<'createBooking'>>;

const saysWhoFlies = ({ flights, passengers }: NewBooking): boolean => Boolean(flights?.length && passengers?.length);

/** Nobody is sent on with another bundle than the chosen one: without its name, the next press books anew. */
const holdsChoice = (
  { flights, packages }: Pick<BookingRecord, 'flights' | 'packages'>,
  choice: FlightChoice,
): boolean =>
  choice.journeyList.every((_, leg) => {
    const chosen = [
      departuresOf(chosenFlight(choice, leg)?.flights[0]),
      chosenFare(choice, leg)?.displayContainer,
      chosenPackage(choice, leg)?.id ?? '',
    ];
    const [segment] = flights[leg]?.segments ?? [];
    return equal(chosen, [departuresOf(flights[leg]), segment?.segmentCodes?.fareGroup, packages?.[leg]?.id ?? '']);
  });

/** A search's flights have no ids. */
const departuresOf = (flight: AvailabilityFlight | undefined) =>
  flight?.segments.map(({ airline, flightNumber, depDateTime }) => [airline, flightNumber, depDateTime.slice(0, 16)]);

function* keepBooking(booking: NewBooking) {
  const { pnrReferenceId, ticketTimeLimit, bookingCreateDate, flights, specialRequests } = booking;
  const { x_conversation_token } = yield* slice('booking');
  const { selectedCurrency } = yield* slice('payment');
  // An offer opens the search over an earlier booking, whose payment and summary aren't this one's
  yield* put({ type: actionTypes.PAY_RESET_PAYMENT_PROPS, payload: selectedCurrency });
  // Where the airline names no price, the forms show none
  yield* put({ type: actionTypes.PAY_SET_TOTAL_AMOUNT, payload: Number.NaN });
  yield* put({ type: actionTypes.SUM_RESET_SUMMARY_PROPS });

  const segmentList = flights.flatMap(({ segments }) => segments);
  yield* put({ type: actionTypes.BK_SET_UNSURE_CONVERSATION, payload: 0 });
  yield* put({ type: actionTypes.FB_SEND_FCM_TOKEN, payload: pnrReferenceId });
  yield* put({ type: actionTypes.BK_SET_TICKET_TIME_LIMIT, payload: ticketTimeLimit ?? 0 });
  yield* put({ type: actionTypes.BK_SET_PNR_REFERENCE_ID, payload: pnrReferenceId });
  yield* put({ type: actionTypes.BK_SET_BOOKING_CREATE_DATE, payload: bookingCreateDate?.split(' ')[0] || now() });
  yield* put({ type: actionTypes.BK_SET_JOURNEY_IS_DOMESTIC, payload: decideDomesticOrInternational(flights) });
  yield* put({ type: actionTypes.BK_SEGMENT_LIST_TO_PASSENGER, payload: segmentList });
  const { needPayment, priceOverview, priceDetails } = booking;
  if (priceDetails) {
    const payload = { needPayment, priceOverview, priceDetails };
    yield* put({ type: actionTypes.PAY_SIMPLE_DISPLAY_OPERATIONS, payload });
  }
  yield* put({ type: actionTypes.SSR_SET_SPECIAL_REQUESTS, payload: specialRequests ?? {} });
  yield* put({ type: actionTypes.SSR_SET_SEGMENTLIST, payload: { segmentList, x_conversation_token } });
}

/** Without a readable answer, the forms don't ask who needs help. */
const loadAssistance = contained(function* () {
  // What an earlier booking's flights offered
  yield* put({ type: actionTypes.SSR_SET_WCH_DATA, payload: getWchData([]) });
  if (!appConstants.IS_WCH_REQUIRED) return;
  const { key, conversationToken, currency, language } = yield* callContext('booking');
  const { FREE } = appConstants.SSR_GROUP_NAMES;
  const offers = yield* call(apiService.getSsrSeperately, key, conversationToken, currency, language, FREE, true);
  const { x_conversation_token } = yield* slice('booking');
  if ('error' in offers || x_conversation_token !== conversationToken) return;
  yield* put({ type: actionTypes.SSR_SET_WCH_DATA, payload: getWchData(offers) });
});

/** The phone's passengers, without children who have grown up */
const offerStoredPassengers = contained(function* () {
  const { isJourneyDomestic, departureDateList } = yield* slice('booking');
  const { CHLD: limits = {} } = (yield* slice('initial')).initialAgeLimits;
  const limit = limits[isJourneyDomestic || appConstants.INTERNATIONAL] ?? Object.values(limits)[0];
  const stored = yield* call(devicePassengers.read);
  if (!stored || !limit) return;
  const largest = Math.max(...Object.values(limits).map(({ max }) => max));
  const offered = updateStoredPassengersAccordingToDob(stored, limit, departureDateList[0], largest);
  const { updatedStoredPassengers, updateStorageRequired } = offered;
  yield* put({ type: actionTypes.PASS_SET_STORED_DATA, payload: updatedStoredPassengers });
  const counter = { currentLength: updatedStoredPassengers.length };
  yield* put({ type: actionTypes.PASS_SET_STORED_PASSENGER_LENGTH, payload: counter });
  if (updateStorageRequired) yield* call(devicePassengers.write, updatedStoredPassengers);
});

/** One form for each passenger, in the booking's order. A member finds theirs filled in. */
function* openForms({ passengers, bookingId }: NewBooking) {
  const { loggedIn, personalInfoValidationModel: member } = yield* slice('loyalty');
  const { contactPersonValidationForm } = yield* slice('passenger');
  const empty = { forms: emptyForms(passengers), contact: contactPersonValidationForm };
  const { forms, contact } = loggedIn ? withMember(empty, member) : empty;
  const travellers = passengers.map((passenger) =>
    passenger.passengerType === 'ADLT' ? { ...passenger, hasInfant: false } : passenger,
  );
  const adultArray = travellers.filter(({ passengerType }) => passengerType === 'ADLT');
  yield* put({ type: actionTypes.PASS_SET_VALIDATION_MODEL, payload: forms });
  yield* put({ type: actionTypes.PASS_SET_CONTACT_VALIDATION_MODEL, payload: contact });
  yield* put({
    type: actionTypes.PASS_SET_PASSENGER_INIT,
    payload: { bookingId, passengers: travellers, adultArray },
  });
}
