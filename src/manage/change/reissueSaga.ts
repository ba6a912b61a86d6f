import { call } from 'typed-redux-saga';
import { setModalVisibility } from '../../app/setModalVisibility';
import { apiService } from '../../gateway/apiService';
import type { Purpose } from '../../gateway/availabilityRecords';
import type { BookingRecord } from '../../gateway/bookingRecord';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import type { Navigation } from '../../store/navigationRef';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { chosenFare, chosenFlight } from '../../trip/flights/chosenFlight';
import { isSettled } from '../../trip/payment/openedPayments';
import { isStillAgreed } from '../../trip/payment/shownPrice';
import { buildSummaryPassengers } from '../../trip/travellers/buildSummaryPassengers';
import { payBooking } from '../payBooking';
import { findNewFlight, generateChangeFlightBody, priceOfChange } from './reissue';

/** Prices the change, then makes it. Made once more, it costs nothing: whoever missed the answer presses again. */
export function* changeFlight({ payload: { type, navigation } }: AppAction<'MBK_FLIGHT_CHANGE_OPERATIONS'>) {
  if (type === 'CALCULATE') {
    const { flightSelectionIndexList } = yield* slice('manageBooking');
    // Else another day was pressed right after the button
    if (flightSelectionIndexList[0] >= 0) yield* quoteChange(navigation);
  } else {
    yield* setModalVisibility(false, 'MBK_CHANGE_FLIGHT_POPUP');
    yield* makeChange(navigation);
  }
}

/** Whoever presses another flight, another day or back before the loader shows isn't led on. */
const quoteChange = underLoader(function* (navigation: Navigation) {
  const { journeyList } = yield* slice('manageBooking');
  yield* askForChange('CALCULATE');
  const isStillAsked = journeyList === (yield* slice('manageBooking')).journeyList && navigation.isFocused();
  if (isStillAsked) navigation.navigate(screenRoutes.FLIGHT_CHANGE_INFO_SCREEN);
});

/** It takes effect with its payment, or once it's ticketed without one: at the price that was shown, and no other. */
const makeChange = underLoader(function* (navigation: Navigation) {
  const { changeFlightAmount: agreed, surname, retrieveData } = yield* slice('manageBooking');
  const { booking, amount, isRefund } = yield* askForChange('PERSIST');
  // The result has something to show, should the booking not be read again: the same people fly. Which services go along
  // isn't known yet, and a flight without any would look as if they were lost
  yield* put({
    type: actionTypes.MBK_SET_FLIGHT_CHANGE_RETRIEVE_RESPONSE,
    payload: { flights: booking.flights, passengers: retrieveData.passengers ?? [] },
  });
  // A change that has taken effect costs nothing more
  const isDone =
    amount.value === 0 &&
    agreed.value !== 0 &&
    (yield* isSettled({ flow: 'manageBooking', bookingId: booking.bookingId, surname }));
  if (!isDone && !(yield* isStillAgreed(agreed, amount))) return;
  yield* put({ type: actionTypes.PAY_FORGET_PAYMENTS, payload: booking.bookingId });
  if (!isRefund && amount.value > 0)
    yield* payBooking(booking.bookingId, amount, { nav: navigation, flow: 'manageBooking' });
  else yield* ticketChange(booking.bookingId, navigation);
});

/** Shows what is answered, too: the price may be another one by now. */
function* askForChange(purpose: Purpose) {
  const { manageBookingController: _, ...change } = yield* slice('manageBooking');
  const choice = { ...change, bundleIndexList: [] };
  const item = change.flightChangeSelectionList?.[change.changeFlightSelectedIndex];
  const [option, fare] = [chosenFlight(choice, 0), chosenFare(choice, 0)];
  if (!item || !option || !fare) throw new Error('There is no flight to change, or none in its place');

  const { key, conversationToken, memberToken, currency, language } = yield* callContext('manageBooking');
  const body = generateChangeFlightBody(item, fare, purpose);
  const booking = yield* call(apiService.reissuePnr, key, conversationToken, body, memberToken, language);
  const { amount, isRefund } = priceOfChange(booking, currency);
  yield* put({
    type: actionTypes.MBK_FLIGHT_CHANGE_SET_CALCULATE_RESPONSE,
    payload: {
      changeFlightPrevFlight: item,
      changeFlightNewFlight: findNewFlight(booking, option.flights[0]) ?? {},
      changeFlightAmount: amount,
      changeFlightIsRefund: isRefund,
    },
  });
  return { booking, amount, isRefund };
}

function* ticketChange(productNo: string, navigation: Navigation) {
  const { key, conversationToken, memberToken, currency, language } = yield* callContext('manageBooking');
  const { ticketWithoutPayment } = apiService;
  yield* call(ticketWithoutPayment, key, conversationToken, { productNo }, memberToken, currency, language);
  navigation.navigate(screenRoutes.FLIGHT_CHANGE_RESULT_SCREEN);
  const { pnrReferenceId } = yield* slice('manageBooking');
  yield* put({ type: actionTypes.FB_SEND_FCM_TOKEN, payload: pnrReferenceId });
}

/** With what is booked for each traveller on each flight */
export function* showChangedBooking(booking: Pick<BookingRecord, 'flights' | 'passengers' | 'specialRequests'>) {
  const { flights, passengers } = booking;
  const segments = flights.flatMap(({ segments }) => segments);
  yield* put({
    type: actionTypes.MBK_SET_FLIGHT_CHANGE_RETRIEVE_RESPONSE,
    payload: { flights, passengers: buildSummaryPassengers(booking, segments, passengers) },
  });
}
