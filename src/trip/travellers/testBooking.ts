import { apiService } from '../../gateway/apiService';
import { settings } from '../../platform/settings';
import { testStore } from '../../store/testStore';

/**
 * For tests: the app before the summary of two people's booking, which the stand-in airline holds until it's paid. As with
 * `testStore`, one more workflow may watch.
 */
export async function openHeldBooking(workflow?: () => Generator) {
  const held = { bookingId: 'ABC123', surname: 'Doe', recalculate: false };
  const { data, conversationToken = '' } = await apiService.getBookingByPnrAndSurname(settings.keys.gatewayIos, held);
  const { bookingId, passengers } = data;
  const segmentList = data.flights.flatMap(({ segments }) => segments);

  const store = testStore(workflow);
  store.dispatch({ type: 'PAY_SWITCH_CURRENCY', payload: 'EUR' });
  store.dispatch({ type: 'BK_SET_CONVERSATION_TOKEN', payload: conversationToken });
  store.dispatch({ type: 'PASS_SET_PASSENGER_INIT', payload: { bookingId, passengers, adultArray: passengers } });
  store.dispatch({ type: 'SSR_SET_BOOKING_ID', payload: bookingId });
  store.dispatch({ type: 'SSR_SET_PASSENGERLIST', payload: { passengerList: passengers } });
  store.dispatch({ type: 'SSR_SET_SEGMENTLIST', payload: { segmentList, x_conversation_token: conversationToken } });
  return { store, bookingId, passengers, segmentList };
}
