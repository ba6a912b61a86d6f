/*
 * Runs the store against a sandbox airline and follows what the summary holds after good,
 * incomplete and failed answers. The steps of the test build on each other: each compares with the
 * state that the one before has left.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { setClock } from '../../platform/clock';
import { openHeldBooking } from '../travellers/testBooking';
import { summaryReCalculate } from './summaryActions';

/**
 * One sandbox serves the whole file; it's reset before each test.
 */
const airline = await startSandbox();
afterAll(airline.stop);
beforeEach(() => {
  airline.reset({ world: 'plain', now: '2030-02-01T09:00' });
  setClock(airline.time);
});

test('each showing reads the booking again; when that fails, the last one stays', async () => {
  const { store, bookingId, passengers, segmentList } = await openHeldBooking();
  const { getState: state, dispatch, settled } = store;
  // By passenger, then by flight, the services booked there.
  const services = () => state().summary.passengerInfo.map(({ flights }) => flights.map(({ newSsr }) => newSsr));

  const [, second] = passengers;
  const [segment] = segmentList;
  const help = [{ code: 'WCHR', group: 'OTH' }];
  const patch = { specialRequests: { [`${second.id}_${segment.id}`]: help } };
  airline.next({ call: 'getBookingByPnrAndSurname', patch });
  dispatch({ type: 'SSR_SHOW_SUMMARY' });
  await vi.waitFor(() => expect(state().summary.flightList).toHaveLength(1));
  await settled();
  // The request is keyed by passenger and segment, so the first passenger has none.
  expect(services()).toEqual([[undefined], [help]]);
  expect(state().payment).toMatchObject({ bookingId, totalAmount: 245 });

  const { flightList } = state().summary;
  // An answer without flights leaves the former ones in the summary.
  airline.next({ call: 'getBookingByPnrAndSurname', patch: { flights: null } });
  dispatch({ type: 'SSR_SHOW_SUMMARY' });
  await settled();
  expect(state().summary.flightList).toEqual(flightList);

  airline.next({ call: 'getBookingByPnrAndSurname', status: 500 });
  const shown = state().summary;
  dispatch({ type: 'SSR_SHOW_SUMMARY' });
  // The wait for the message comes first: until the failure has arrived, the comparison below
  // would hold anyway.
  await vi.waitFor(() => expect(state().initial.mainInfoModalVisibility).toBe(true));
  expect(state().summary).toEqual(shown);

  dispatch(summaryReCalculate('TND'));
  // A function, as the call is logged only some time after the dispatch.
  const currency = () => airline.log('getBookingByPnrAndSurname').at(-1)?.headers['x-currency'];
  await vi.waitFor(() => expect(currency()).toBe('TND'));
});
