import { beforeEach, expect, test, vi } from 'vitest';
import { bkCancelReservation } from '../../booking/bookingActions';
import { testScreens } from '../../booking/testScreens';
import { BASE_DYNAMIC_LINK } from '../../gateway/serviceConfig';
import { mbkPurchaseReservation, mbkRetrieveBooking, mbkValueChanged } from '../../manage/manageBookingActions';
import { links } from '../../platform/links';
import type { AppAction } from '../../store/appAction';
import { initialState } from '../../store/rootReducer';
import { testAirline } from '../../store/testAirline';
import { payRetrievePaymentResult, payRetrievePNR } from '../../trip/payment/paymentActions';
import { openHeldBooking } from '../../trip/travellers/testBooking';
import { firebaseHandleNotificationUserInteraction } from '../firebaseActions';
import { showHideMainInfoModal } from '../initialActions';
import { directionLinkListener } from '../messages/linkSaga';
import { bookingsDealtWith } from './bookingsDealtWith';
import { flowsBeneath } from './flowsBeneath';

const airline = await testAirline({ world: 'plain', now: '2030-02-01T09:00' });
beforeEach(() => {
  flowsBeneath.clear();
  bookingsDealtWith.clear();
});

type Above = { screens: ReturnType<typeof testScreens>; act: (...actions: AppAction[]) => Promise<void> };

/** A new booking. Messages open above it; in the last one's flow the traveller opens the page to pay it, and comes back. */
async function payAbove(messages: string[], beforeReturn: (above: Above) => void | Promise<void> = () => {}) {
  const listen = vi.spyOn(links, 'listen').mockReturnValue(() => {});
  vi.spyOn(links, 'followed').mockReturnValue();
  const { store } = await openHeldBooking(directionLinkListener);
  const screens = testScreens(store);
  const act = async (...actions: AppAction[]) => {
    for (const action of actions) {
      store.dispatch(action);
      await store.settled();
    }
  };
  screens.open('PassengerInformation');
  for (const actionType of messages) {
    const data = { actionType, pnr: 'abc123', surname: 'doe' };
    await act(firebaseHandleNotificationUserInteraction({ identifier: 'm1', data }));
  }
  await act(mbkPurchaseReservation(screens.navigationOf()));
  expect([screens.top().name, screens.depth()]).toEqual(['PurchaseReservationPaymentWebView', messages.length + 1]);
  await beforeReturn({ screens, act });
  while (screens.depth() > 1) {
    screens.goBack();
    await store.settled();
  }
  const follow = async (address: string) => {
    listen.mock.lastCall?.[0](address);
    await store.settled();
  };
  return { store, screens, act, follow };
}

type App = Awaited<ReturnType<typeof payAbove>>;

const leave = ({ act, screens }: App) => act(bkCancelReservation(screens.navigationOf(), true));
const search = 'tripType=ONE_WAY&depPort=AAA&arrPort=BBB&adult=1&child=0&infant=0&departureDate=01/08/2030';
const followLink = async ({ store, follow }: App) => {
  const { initialAgeLimits: ageLimits, ...initial } = store.getState().initial;
  const portMatrix = [{ port: 'AAA', arrPorts: [{ port: 'BBB' }] }];
  store.dispatch({ type: 'INITIAL_SET_INITIAL_DATA', payload: { ...initial, ageLimits, portMatrix } });
  await follow(BASE_DYNAMIC_LINK + search);
  expect(store.getState().booking.departureDateList).toEqual(['2030-08-01']);
};
const approve = () => airline.pay('APPROVED');

const conversationEnds = () => {
  approve();
  airline.clock({ add: 31 * 60 });
};

test.each<[string, string[], () => void, (app: App) => Promise<void>, string]>([
  ['stays when it’s left', ['manage-booking'], approve, leave, 'TICKETED'],
  ['stays when a link takes its place', ['manage-booking'], approve, followLink, 'TICKETED'],
  ['stays when two flows lay above it', ['news', 'manage-booking'], approve, leave, 'TICKETED'],
  ['stays when the payment’s conversation has ended', ['manage-booking'], conversationEnds, leave, 'TICKETED'],
  ['is cancelled when nobody has paid', ['manage-booking'], () => {}, leave, 'CANCELLED'],
])('a new booking whose payment’s page was left above %s', async (_, messages, meanwhile, end, status) => {
  const app = await payAbove(messages);
  expect(app.screens.top().name).toBe('PassengerInformation');
  meanwhile();
  await end(app);
  const { mainInfoModalText: message } = app.store.getState().initial;
  const isToldPaid = message.includes('ABC123');
  expect([airline.state().bookings.ABC123.status, isToldPaid]).toEqual([status, status === 'TICKETED']);
});

test('a new booking that was paid above shows its result, with reference and flights', async () => {
  const { store, screens, act } = await payAbove(['manage-booking'], approve);
  expect(screens.top().name).toBe('PaymentResultScreen');
  await act(payRetrievePNR());
  const { summary, payment } = store.getState();
  const { bookingId, flights } = payment.paymentResultRetrieveData;
  expect([summary.bookingId, bookingId, flights?.length]).toEqual(['ABC123', 'ABC123', 1]);
});

test('a new booking that was paid above stays when it’s left, though it owes what was added to it there', async () => {
  const app = await payAbove(['manage-booking'], async ({ screens, act }) => {
    approve();
    await act(payRetrievePaymentResult(screens.navigationOf(), 'mbkPurchaseReservation'));
    airline.next({ call: 'getManageBooking', patch: { needPayment: true } });
  });
  expect(app.screens.top().name).toBe('PassengerInformation');
  await leave(app);
  expect(airline.state().bookings.ABC123.status).toBe('TICKETED');
});

test('a new booking that was paid above stays when it’s left, though it hasn’t heard of the payment by then', async () => {
  const app = await payAbove(['manage-booking'], async ({ screens, act }) => {
    approve();
    await act(payRetrievePaymentResult(screens.navigationOf(), 'mbkPurchaseReservation'));
    airline.next({ call: 'getManageBooking', patch: { needPayment: true, ticketTimeLimit: '04.02.2030 18:30:00' } });
  });
  expect(app.screens.top().name).toBe('PassengerInformation');
  await leave(app);
  expect(airline.state().bookings.ABC123.status).toBe('TICKETED');
});

test('a booking that was found, and paid above, is paid once, though it hasn’t heard of the payment yet', async () => {
  await payAbove(['manage-booking', 'manage-booking'], async ({ screens, act }) => {
    approve();
    const patch = { needPayment: true, priceOverview: { totalAmount: [{ value: 245, currency: 'EUR' }] } };
    airline.next({ call: 'getManageBooking', patch: { ...patch, ticketTimeLimit: '04.02.2030 18:30:00' }, times: 2 });
    airline.next({ call: 'getBookingByPnrAndSurname', patch });
    while (screens.depth() > 2) screens.goBack();
    // Once the flow beneath has read its booking again
    await act(showHideMainInfoModal('', false, ''), mbkPurchaseReservation(screens.navigationOf()));
    expect([screens.top().name, airline.log('initializePayment').length]).toEqual([
      'PurchaseReservationResultScreen',
      1,
    ]);
  });
});

test('a new booking whose payment’s page was left above stays, though another one was paid there after it', async () => {
  const app = await payAbove(['manage-booking'], async ({ screens, act }) => {
    screens.goBack();
    const navigation = screens.navigationOf();
    await act(
      mbkValueChanged('AB12C3', 'bookingId', 'onChange'),
      mbkValueChanged('MARTIN', 'surname', 'onChange'),
      mbkRetrieveBooking(navigation),
      mbkPurchaseReservation(navigation),
    );
    approve();
    await act(payRetrievePaymentResult(screens.navigationOf(), 'mbkPurchaseReservation'));
    expect(screens.top().name).toBe('PurchaseReservationResultScreen');
  });
  approve();
  await leave(app);
  const { ABC123, AB12C3 } = airline.state().bookings;
  expect([ABC123.status, AB12C3.status]).toEqual(['TICKETED', 'TICKETED']);
});

test('a new booking that nobody has paid above is cancelled when it’s left, also where another flow lies beneath', async () => {
  const app = await payAbove(['manage-booking'], () => void flowsBeneath.set('news', { held: initialState }));
  await leave(app);
  expect(airline.state().bookings.ABC123.status).toBe('CANCELLED');
});
