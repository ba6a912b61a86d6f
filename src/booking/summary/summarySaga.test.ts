/*
 * Checks the summary's reading of a booking against a sandbox airline, through a real store. A
 * booking is fetched first and its parts are dispatched by hand to stand where earlier screens
 * would have put them. Three readings follow: one that succeeds, one that fails, and one in
 * another currency. They build on each other, so their order matters.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { apiService } from '../../gateway/apiService';
import { setClock } from '../../platform/clock';
import { settings } from '../../platform/settings';
import { testStore } from '../../store/testStore';
import { summaryReCalculate } from './summaryActions';

const airline = await startSandbox();
afterAll(airline.stop);
beforeEach(() => {
  airline.reset({ world: 'plain', now: '2030-02-01T09:00' });
  setClock(airline.time);
});

test('each showing reads the booking again; when that fails, the last one stays, but not its price', async () => {
  const held = { bookingId: 'ABC123', surname: 'Doe', recalculate: false };
  const { data, conversationToken = '' } = await apiService.getBookingByPnrAndSurname(settings.keys.gatewayIos, held);
  const { bookingId, passengers } = data;
  // Flattens the segments of all flights into one list, which is the shape the SSR slice is given.
  const segmentList = data.flights.flatMap(({ segments }) => segments);
  const store = testStore();
  const { getState: state, dispatch } = store;
  dispatch({ type: 'PAY_SWITCH_CURRENCY', payload: 'EUR' });
  dispatch({ type: 'BK_SET_CONVERSATION_TOKEN', payload: conversationToken });
  dispatch({ type: 'PASS_SET_PASSENGER_INIT', payload: { bookingId, passengers, adultArray: passengers } });
  dispatch({ type: 'SSR_SET_BOOKING_ID', payload: bookingId });
  dispatch({ type: 'SSR_SET_PASSENGERLIST', payload: { passengerList: passengers } });
  dispatch({ type: 'SSR_SET_SEGMENTLIST', payload: { segmentList, x_conversation_token: conversationToken } });
  // Loading may still be false just after a dispatch, so this alone could pass too early; the
  // first reading therefore waits for its price before it.
  const settled = () => vi.waitFor(() => expect(state().initial.loading).toBe(false));
  const services = () => state().summary.passengerInfo.map(({ flights }) => flights.map(({ newSsr }) => newSsr));

  const [, second] = passengers;
  const [segment] = segmentList;
  const help = [{ code: 'WCHR', group: 'OTH' }];
  // Requests are keyed by passenger and segment, so this one belongs to the second traveller
  // alone. That gives the expected [[undefined], [help]]: one flight for each of two passengers,
  // and help only for the latter.
  const patch = { specialRequests: { [`${second.id}_${segment.id}`]: help } };
  airline.next({ call: 'getBookingByPnrAndSurname', patch });
  dispatch({ type: 'SSR_SHOW_SUMMARY' });
  await vi.waitFor(() => expect(state().summary.isPriced).toBe(true));
  await settled();
  expect(services()).toEqual([[undefined], [help]]);
  expect(state().payment).toMatchObject({ bookingId, totalAmount: 245 });

  airline.next({ call: 'getBookingByPnrAndSurname', status: 500 });
  // Kept from before the failure, so the comparison below proves that everything but isPriced is
  // left as it was.
  const shown = state().summary;
  dispatch({ type: 'SSR_SHOW_SUMMARY' });
  await vi.waitFor(() => expect(state().initial.mainInfoModalVisibility).toBe(true));
  expect(state().summary).toEqual({ ...shown, isPriced: false });

  dispatch(summaryReCalculate('TND'));
  await vi.waitFor(() => expect(state().summary.isPriced).toBe(true));
  // The log holds the earlier calls too; the last entry is the one the recalculation caused.
  expect(airline.log('getBookingByPnrAndSurname').at(-1)?.headers['x-currency']).toBe('TND');
});
