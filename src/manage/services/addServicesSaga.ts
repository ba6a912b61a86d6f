import type { PricedBooking } from '../../gateway/bookingParts';
import type { BookingRecord, Segment } from '../../gateway/bookingRecord';
import { resetServices } from '../../services/flow/resetServices';
import { generateSegmentList } from '../../services/flow/segmentLists';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { appConstants } from '../../store/appConstants';
import { contained } from '../../store/contained';
import type { Navigation } from '../../store/navigationRef';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { newest } from '../../store/watch';
import { isPaidAlready, knownOutcomeOf, openedPayments } from '../../trip/payment/openedPayments';
import { showPaymentResult } from '../../trip/payment/payBookingSaga';
import { bookingAtShownPrice, shownPrice } from '../../trip/payment/shownPrice';
import { showPrice } from '../../trip/prices/showPrice';
import { payBooking } from '../payBooking';
import { priceFoundBooking, readFoundBooking } from '../search/foundBooking';
import { rereadBooking } from '../search/retrieveBookingSaga';

/** Seats, bags and all else that can be added to a booking later */
export function* servicesWatcher() {
  yield* newest(actionTypes.MBK_ADD_SERVICES, addServices);
  yield* newest(actionTypes.MBK_SERVICES_RE_CALCULATE, priceServices);
  yield* newest(actionTypes.MBK_SERVICES_RETRIEVE, readPaidServices);
  // Whoever comes back may have added something, and left it unpaid
  yield* newest(actionTypes.MBK_UPDATE_PASSENGER_SSRS, rereadBooking);
}

/** Tells the services for whom and on which flights they're chosen. They begin afresh. */
export function* handToServices(
  booking: Pick<BookingRecord, 'bookingId' | 'passengers' | 'specialRequests'>,
  segmentList: Segment[],
) {
  const { conversationToken: x_conversation_token } = yield* slice('manageBooking');
  const { passengers, specialRequests = {}, bookingId } = booking;
  yield* resetServices();
  yield* put({
    type: actionTypes.SSR_INIT_FOR_MANAGE_BOOKING,
    payload: { x_conversation_token, passengers, segmentList, specialRequests, bookingId },
  });
}

const addServices = underLoader(function* ({ payload: navigation }: AppAction<'MBK_ADD_SERVICES'>) {
  const booking = yield* priceFoundBooking();
  yield* showPrice(booking);
  // The summary has its flights at once, and none of another booking
  yield* put({ type: actionTypes.MBK_SET_SERVICES_SUMMARY_RETRIEVE_RESPONSE, payload: booking });
  yield* handToServices(booking, generateSegmentList(booking.flights));
  const { MANAGE_ACTION: actionType } = appConstants;
  yield* put({ type: actionTypes.SSR_GET_AVAILABLE_SSR, payload: { navigation, actionType } });
});

/** Prices the booking for the summary of its services. Whoever goes on from there pays what it shows. */
const priceServices = underLoader(function* ({ payload: navigation }: AppAction<'MBK_SERVICES_RE_CALCULATE'>) {
  if (!navigation) {
    yield* showServicesPrice();
    return;
  }
  const booking = yield* bookingAtShownPrice(showServicesPrice);
  if (booking) yield* payServices(booking, navigation);
});

function* showServicesPrice() {
  const booking = yield* priceFoundBooking();
  yield* put({ type: actionTypes.MBK_SET_SERVICES_SUMMARY_RETRIEVE_RESPONSE, payload: booking });
  yield* showPrice(booking);
  yield* put({ type: actionTypes.SSR_SHOW_BOOKING, payload: booking });
  return booking;
}

function* payServices(booking: PricedBooking, nav: Navigation) {
  // The result has something to show, should the booking not be read again
  yield* put({ type: actionTypes.MBK_SET_SERVICES_RETRIEVE_RESPONSE, payload: booking });
  const { bookingId } = booking;
  const due = yield* shownPrice();
  const isPaid = due.value === 0 ? yield* werePaid(bookingId) : yield* isPaidAlready(booking);
  if (isPaid) yield* showPaymentResult(nav, 'mbkServices');
  else yield* payBooking(bookingId, due, { nav, flow: 'mbkServices' });
}

/** Who left the payment's page before it told how it ended may have paid. */
function* werePaid(bookingId: string) {
  const opened = yield* openedPayments('mbkServices');
  return (yield* knownOutcomeOf(opened.filter((payment) => payment.bookingId === bookingId))) === 'paid';
}

/** The result shows the booking already. Whoever is told that this failed would think that the payment had. */
const readPaidServices = contained(function* () {
  const booking = yield* readFoundBooking();
  yield* put({ type: actionTypes.MBK_SET_SERVICES_RETRIEVE_RESPONSE, payload: booking });
});
