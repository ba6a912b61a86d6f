import { beforeEach, expect, test, vi } from 'vitest';
import { resetCheckin } from '../../checkin/checkinActions';
import { chooseSeat, openCheckin } from '../../checkin/testCheckin';
import {
  mbkAddServices,
  mbkCancelReservation,
  mbkRetrieveBooking,
  mbkShowHideCancelReservationModal,
  mbkValueChanged,
} from '../../manage/manageBookingActions';
import { openBooking } from '../../manage/testBooking';
import { navigationRef } from '../../store/navigationRef';
import { initialState } from '../../store/rootReducer';
import { testAirline } from '../../store/testAirline';
import { bookingsDealtWith } from './bookingsDealtWith';
import { flowsBeneath, returnTo } from './flowsBeneath';

const airline = await testAirline({ now: '2025-06-01T09:00' });

const navigate = vi.spyOn(navigationRef, 'navigate').mockReturnValue();
const overview = { name: 'ManageBookingScreen' };
const flow = { key: 'main', name: 'MainNavigation', state: { routes: [overview, { name: 'FlightChangeNavigation' }] } };
const rootState = vi.spyOn(navigationRef, 'getRootState').mockReturnValue({ routes: [flow] } as never);
beforeEach(() => {
  navigate.mockClear();
  bookingsDealtWith.clear();
});

type App = Awaited<ReturnType<typeof openBooking>>;

const look = ({ act, navigation }: App) => act(mbkRetrieveBooking(navigation));
const cancel = async (app: App) => {
  await look(app);
  await app.act(mbkCancelReservation('calculate', app.navigation));
  await app.confirm(mbkShowHideCancelReservationModal(true), mbkCancelReservation('persist', app.navigation));
};
const takeSeat = async (app: App) => {
  await look(app);
  await app.act(mbkAddServices(app.navigation));
  await app.sit('14C');
};
const openServices = async (app: App) => {
  await look(app);
  await app.act(mbkAddServices(app.navigation));
};

test.each<[string, (app: App) => Promise<void>, object]>([
  ['only looked at goes on as it was', look, { flights: 2, seats: [], read: 0 }],
  ['left as it was goes on, too', openServices, { flights: 2, seats: [], read: 1 }],
  ['changed shows what it holds now', takeSeat, { flights: 2, seats: ['14C'], read: 1, opened: overview.name }],
  ['cancelled leads home', cancel, { flights: undefined, seats: [], read: 1, opened: 'HomeScreen' }],
  [
    'cancelled stays where it can’t be read, and nobody is told',
    (app) => cancel(app).then(() => airline.next({ call: 'getManageBooking', cut: 'before' })),
    { flights: 2, seats: [], read: 1 },
  ],
  [
    'cancelled stays, too, where the answer says nothing of its flights',
    (app) => cancel(app).then(() => airline.next({ call: 'getManageBooking', body: {} })),
    { flights: 2, seats: [], read: 1 },
  ],
])('a booking that the flow above has %s', async (_, above, { opened, ...outcome }: { opened?: string }) => {
  const app = await openBooking('MNG111');
  const token = app.state().conversationToken;
  flowsBeneath.set(flow.key, { held: app.store.getState() });
  await above(app);
  airline.clearLog();
  returnTo(flow.key, app.store);
  await app.store.settled();
  const { retrieveData, conversationToken } = app.state();
  const read = airline.log('getManageBooking').length;
  expect({ flights: retrieveData.flights?.length, seats: app.seats(), read }).toEqual(outcome);
  expect(navigate.mock.calls).toEqual(opened ? [[expect.objectContaining({ name: opened })]] : []);
  // What was begun goes on in its conversation
  expect([conversationToken === token, app.message()]).toEqual([opened !== overview.name, false]);
});

type Checkin = ReturnType<typeof openCheckin>;

const openServicesOf = ({ act, navigation }: Checkin) =>
  act(
    mbkValueChanged('CHK111', 'bookingId', 'onChange'),
    mbkValueChanged('LOPEZ', 'surname', 'onChange'),
    mbkRetrieveBooking(navigation),
    mbkAddServices(navigation),
  );

/** A check-in up to its summary, with a seat that isn't paid, and what has opened above its flights */
function openSummary(...above: { name: string }[]) {
  const routes = [{ name: 'CheckinFlightList' }, ...above];
  rootState.mockReturnValue({ routes: [{ ...flow, state: { routes } }] } as never);
  return chooseSeat('CHK111');
}

const cover = (app: Checkin) => {
  flowsBeneath.set(flow.key, { held: app.store.getState() });
  return app.act({ type: 'INITIAL_OPEN_FLOW', payload: initialState });
};

test.each<[string, (app: Checkin) => Promise<void>, unknown[]]>([
  ['goes on where the services were only looked at above', openServicesOf, []],
  [
    'goes on, too, where the booking is told in another way',
    async (app) => {
      await openServicesOf(app);
      const patch = {
        flights: { 0: { flightDuration: 1 } },
        passengers: { 0: { title: 'MR' } },
        specialRequests: { 2: [] },
      };
      airline.next({ call: 'getManageBooking', patch });
    },
    [],
  ],
  [
    'begins again where its unpaid seat was lost to another look at it',
    (app) => app.find('CHK111', 'LOPEZ').then(() => app.act(resetCheckin())),
    [{ name: 'CheckinFlightList' }, 'CheckinFlightList'],
  ],
])('a check-in %s', async (_, above, opened) => {
  const app = await openSummary();
  await cover(app);
  await above(app);
  returnTo(flow.key, app.store);
  await app.store.settled();
  const calls = navigate.mock.calls.map(([to]) => to);
  expect(calls).toEqual(opened.map((to) => (typeof to === 'string' ? to : expect.objectContaining(to))));
});

test('a check-in that is done goes on showing its boarding passes', async () => {
  const app = await openSummary({ name: 'CheckinResult' });
  await app.confirm();
  airline.pay('APPROVED');
  await app.act({ type: 'PAY_RETRIEVE_PAYMENT_RESULT', payload: { nav: app.navigation, flow: 'checkin' } });
  expect(app.screens.at(-1)).toBe('CheckinResult');
  await cover(app);
  await openServicesOf(app);
  returnTo(flow.key, app.store);
  await app.store.settled();
  expect([airline.log('getManageBooking').length > 1, navigate.mock.calls]).toEqual([true, []]);
});

test('a look at the booking that was left at once takes no seat from the check-in beneath', async () => {
  const app = await openSummary();
  await cover(app);
  airline.next({ call: 'getBookingByPnrAndSurname', delay: 100 });
  const looked = app.find('CHK111', 'LOPEZ');
  await vi.waitFor(() => expect(app.store.getState().initial.loading).toBe(true));
  returnTo(flow.key, app.store);
  await looked;
  expect(airline.log('deleteSsr')).toEqual([]);
});

test('a check-in begins again beneath another one that has begun again, and was left', async () => {
  const routes = [{ name: 'CheckinFlightList' }];
  rootState.mockReturnValue({ routes: [{ ...flow, state: { routes } }] } as never);
  const app = openCheckin();
  await app.find('CHK111', 'LOPEZ');
  for (const place of ['lowest', 'middle']) flowsBeneath.set(place, { held: app.store.getState() });
  for (const place of ['middle', 'lowest']) {
    navigate.mockClear();
    returnTo(place, app.store);
    await app.store.settled();
    expect(navigate).toHaveBeenCalled();
    await app.act(resetCheckin());
  }
});
