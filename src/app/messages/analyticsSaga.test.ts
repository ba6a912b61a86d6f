import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, expect, test, vi } from 'vitest';
import { settings } from '../../platform/settings';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { testStore } from '../../store/testStore';
import { firebaseEmitClickEvent } from '../firebaseActions';

const events: unknown[] = [];
// It breaks off each time, and no traveller is to notice
const server = createServer(async (request) => {
  let text = '';
  for await (const chunk of request) text += chunk;
  const { name, parameters } = JSON.parse(text);
  events.push([name, parameters]);
  request.socket.destroy();
});
await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
settings.analytics = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
afterAll(() => server.close());

const service = (code: string) => ({ code });
const flightData = {
  flights: [
    { depPort: 'TUN', arrPort: 'CDG' },
    { depPort: 'CDG', arrPort: 'TUN' },
  ],
  specialRequests: {
    '1_a': ['ST', 'WFHM', 'BNDL'].map(service),
    '1_b': ['ST', 'WFHM'].map(service),
    '': [service('ST')],
  },
};
const booked = (item_name: string) => ({ item_name, item_category: 'Additional Service' });

test.each<[AppAction, unknown]>([
  [{ type: actionTypes.FB_ANALYTICS_EMIT_CHECKIN_SUCCESS_EVENT }, ['checkin_success', {}]],
  [
    { type: actionTypes.FB_ANALYTICS_EMIT_PURCHASE_EVENT, payload: { flightData } },
    [
      'purchase',
      {
        value: 120.5,
        currency: 'EUR',
        item_list_name: 'TUN - CDG | CDG - TUN',
        items: ['ST', 'WFHM', 'ST', 'WFHM'].map(booked),
      },
    ],
  ],
  [
    { type: actionTypes.FB_ANALYTICS_EMIT_LOGIN_EVENT, payload: { membershipId: { value: '1000234567' } } },
    ['login', { method: '1000234567' }],
  ],
  [
    { type: actionTypes.FB_ANALYTICS_EMIT_BOOKING_ROUTE_SELECTION_EVENT, payload: { route: 'TUN-CDG' } },
    ['booking_route_selection', { route: 'TUN-CDG' }],
  ],
  [firebaseEmitClickEvent('home_offer'), ['home_offer', {}]],
])('statistics learn of $type', async (action, event) => {
  const store = testStore();
  store.dispatch({ type: actionTypes.PAY_SET_TOTAL_AMOUNT, payload: 120.5 });
  store.dispatch({ type: actionTypes.PAY_SWITCH_CURRENCY, payload: 'EUR' });
  // None of these says anything
  store.dispatch(firebaseEmitClickEvent(''));
  store.dispatch({ type: actionTypes.FB_ANALYTICS_EMIT_LOGIN_EVENT, payload: {} });
  events.length = 0;
  store.dispatch(action);
  await vi.waitFor(() => expect(events).toEqual([event]));
  expect(store.getState().initial.mainInfoModalVisibility).toBe(false);
});
