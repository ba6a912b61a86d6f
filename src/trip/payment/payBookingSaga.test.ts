import { afterAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { showHideMainInfoModal } from '../../app/initialActions';
import { testNavigation } from '../../app/testNavigation';
import { bkCancelReservation, bkSetConversationToken } from '../../booking/bookingActions';
import { apiService } from '../../gateway/apiService';
import { endedSession } from '../../loyalty/testMember';
import { mbkPurchaseReservation, mbkRetrieveBooking, mbkValueChanged } from '../../manage/manageBookingActions';
import { setClock } from '../../platform/clock';
import { settings } from '../../platform/settings';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import { openHeldBooking } from '../travellers/testBooking';
import { paymentsFor } from './openedPayments';
import { payRetrievePaymentResult, payRetrievePNR } from './paymentActions';

const airline = await startSandbox();
afterAll(airline.stop);
beforeEach(() => {
  airline.reset({ world: 'plain', now: '2030-02-01T09:00' });
  setClock(airline.time);
  setI18nConfig('en', JSON.stringify(enTranslations));
});

type Outcome = Parameters<typeof airline.pay>[0];

/** The summary of a booking that waits for its payment */
async function openSummary(before = () => {}) {
  const { store } = await openHeldBooking();
  const state = store.getState;
  airline.clearLog();
  before();

  /** The booking flow's screens, with the summary on top */
  const screens = ['PassengerInformation', 'FlightSummarySSR'];
  const page = { isBegunAnew: false };
  const nav = testNavigation({
    navigate: (screen) => screens.includes(screen) || screens.push(screen),
    pop: () => screens.pop(),
    popToTop: () => screens.splice(1),
    isFocused: () => screens.at(-1) === 'PaymentWebView',
    setParams: (params) => Object.assign(page, params),
  });
  const settled = async (act: () => void) => {
    act();
    await store.settled();
  };
  const raise = (type: 'PAY_INITIALIZE_PAYMENT' | 'PAY_RETRIEVE_PAYMENT_RESULT') =>
    store.dispatch({ type, payload: { nav, flow: 'booking' } });
  const app = {
    store,
    state,
    screens,
    nav,
    page,
    settled,
    top: () => screens.at(-1),
    message: () => state().initial.mainInfoModalVisibility && state().initial.mainInfoModalText,
    closeMessage: () => store.dispatch(showHideMainInfoModal('', false, '')),
    pay: () => settled(() => raise('PAY_INITIALIZE_PAYMENT')),
    /** The page says that it's over. */
    async end(outcome?: Outcome) {
      if (outcome) airline.pay(outcome);
      await settled(() => raise('PAY_RETRIEVE_PAYMENT_RESULT'));
    },
  };
  await settled(() => store.dispatch({ type: 'SSR_SHOW_SUMMARY' }));
  return app;
}

const calls = (from = 0) =>
  airline
    .log()
    .slice(from)
    .map(({ call }) => call);

test('a declined payment leads back to the summary, an approved one to its result', async () => {
  const app = await openSummary();
  await app.pay();
  expect(app.top()).toBe('PaymentWebView');
  // The page may say twice how it ended
  await app.end('DECLINED');
  await app.end();
  expect([app.top(), app.message()]).toEqual(['FlightSummarySSR', false]);

  await app.pay();
  await app.end('APPROVED');
  expect(app.top()).toBe('PaymentResultScreen');
  app.store.dispatch(payRetrievePNR());
  await app.store.settled();
  expect(app.state().payment.paymentResultRetrieveData.bookingId).toBe('ABC123');

  const price = { productNo: 'ABC123', operation: 'SellPnr', otherPayment: { amount: 245 } };
  expect(airline.log('initializePayment').map(({ body }) => body)).toEqual([price, price]);
  // At the summary and at each press, then for what is still due and for the result
  const reads = airline.log('getBookingByPnrAndSurname');
  expect(reads.map(({ body }) => body)).toEqual(
    [true, true, true, true, false].map((recalculate) => ({ bookingId: 'ABC123', surname: 'DOE', recalculate })),
  );
  expect(reads[4].headers).not.toHaveProperty('x-conversation-token');
});

type App = Awaited<ReturnType<typeof openSummary>>;

/** One more page of which the airline knows nothing */
const openLostPage = ({ store }: App) => {
  const page = { payReferenceId: 'pay-9', payUrl: '', flow: 'booking' } as const;
  store.dispatch({ type: 'PAY_SET_INITIALIZE_PAYMENT_RESPONSE', payload: page });
};

describe('a booking that is given up', () => {
  const paid = 'Your payment was successful. Thank you for choosing Quilvara! PNR CODE: ABC123';
  test.each<[string, (app: App) => unknown, string[], string | false]>([
    ['is cancelled', () => {}, ['cancelBooking'], false],
    ['is cancelled when nobody has paid', (app) => app.pay(), ['retrievePaymentResult', 'cancelBooking'], false],
    [
      'stays when the payment went through and its page was left before it said so',
      (app) => app.pay().then(() => airline.pay('APPROVED')),
      ['retrievePaymentResult'],
      paid,
    ],
    [
      'stays when another flow has paid for something since',
      async (app) => {
        await app.pay();
        airline.pay('APPROVED');
        const other = { x_conversation_token: 'c9', bookingId: 'OTHER1' };
        app.store.dispatch({ type: 'PAY_INIT_PAYMENT', payload: other });
        const page = { payReferenceId: 'pay-9', payUrl: '', flow: 'checkin' } as const;
        app.store.dispatch({ type: 'PAY_SET_INITIALIZE_PAYMENT_RESPONSE', payload: page });
      },
      ['retrievePaymentResult'],
      paid,
    ],
    [
      'stays when the last page is unknown and an earlier one was paid on',
      async (app) => {
        await app.pay();
        airline.pay('APPROVED');
        openLostPage(app);
      },
      ['retrievePaymentResult', 'retrievePaymentResult'],
      paid,
    ],
    [
      'stays when an offer has led to a search over it that found nothing',
      async (app) => {
        await app.pay();
        airline.pay('APPROVED');
        app.store.dispatch({ type: 'PASS_RESET_PASSENGER_PROPS' });
      },
      ['retrievePaymentResult'],
      paid,
    ],
    [
      'stays while the airline doesn’t say of every payment what became of it',
      async (app) => {
        await app.pay();
        airline.next({ call: 'retrievePaymentResult', body: {} });
        await app.end();
        expect([app.top(), app.message()]).toEqual(['FlightSummarySSR', false]);
        openLostPage(app);
        airline.next({ call: 'retrievePaymentResult', match: 'pay-9', body: { status: 'DECLINED' } });
        airline.next({ call: 'retrievePaymentResult', match: 'pay-1', body: {} });
      },
      ['retrievePaymentResult', 'retrievePaymentResult'],
      false,
    ],
    [
      'stays when something on the way answers in the airline’s place',
      (app) => app.pay().then(() => airline.next({ call: 'retrievePaymentResult', body: '<h1>Welcome</h1>' })),
      ['retrievePaymentResult'],
      false,
    ],
    [
      'stays when it was paid after its conversation had ended',
      async (app) => {
        await app.pay();
        airline.clock({ add: 31 * 60 });
        airline.pay('APPROVED');
      },
      ['retrievePaymentResult', 'getBookingByPnrAndSurname'],
      paid,
    ],
    [
      'stays when nobody can tell',
      (app) => app.pay().then(() => airline.next({ call: 'retrievePaymentResult', cut: 'before' })),
      ['retrievePaymentResult'],
      false,
    ],
    ['stays once its payment was read', (app) => app.pay().then(() => app.end('APPROVED')), [], false],
    ['stays once it is held for later', ({ store }) => store.dispatch(bkSetConversationToken(0)), [], false],
  ])('%s', async (_case, before, asked, message) => {
    const app = await openSummary();
    await before(app);
    const already = airline.log().length;
    app.store.dispatch(bkCancelReservation());
    await app.store.settled();
    expect([calls(already), app.message()]).toEqual([asked, message]);
    const { booking, payment } = app.state();
    expect([booking.x_conversation_token, paymentsFor('booking', payment)]).toEqual([0, []]);
  });
});

test('a member whose session has ended gives up the booking all the same, as a guest', async () => {
  const app = await openSummary();
  await app.pay();
  app.store.dispatch(endedSession);
  await app.settled(() => app.store.dispatch(bkCancelReservation()));
  expect([app.message(), airline.state().bookings.ABC123.status]).toEqual([false, 'CANCELLED']);
  expect(app.state().loyalty).toMatchObject({ loggedIn: false, x_loyalty_token: '' });
});

test.each<[string, (app: App) => Promise<void>]>([
  ['on the bank’s page', (app) => app.end('APPROVED')],
  ['that was left before it said so', (app) => app.settled(() => airline.pay('APPROVED')).then(app.pay)],
])('a payment %s is one, also where the member’s session has ended meanwhile', async (_, end) => {
  const app = await openSummary();
  await app.pay();
  app.store.dispatch(endedSession);
  await end(app);
  app.store.dispatch(endedSession);
  await app.settled(() => app.store.dispatch(payRetrievePNR()));
  expect([app.top(), app.message(), airline.state().payments.length]).toEqual(['PaymentResultScreen', false, 1]);
  expect(app.state().payment.paymentResultRetrieveData.bookingId).toBe('ABC123');
});

test('who leaves the booking waits for the airline, and finds the flow closed', async () => {
  const app = await openSummary();
  const payload = { navigation: app.nav, hidePrevModal: true };
  await app.settled(() => app.store.dispatch({ type: 'BK_CANCEL_RESERVATION', payload }));
  expect([app.screens, airline.state().bookings.ABC123.status]).toEqual([['PassengerInformation'], 'CANCELLED']);
});

test('nobody pays twice: a payment whose result was lost counts', async () => {
  const app = await openSummary();
  await app.pay();
  airline.next({ call: 'retrievePaymentResult', status: 500 });
  await app.end('APPROVED');
  expect([app.top(), app.message()]).toEqual(['PaymentWebView', enTranslations.something_went_wrong]);

  app.nav.pop();
  await app.pay();
  expect([app.top(), airline.log('initializePayment')]).toEqual(['PaymentResultScreen', [expect.anything()]]);
  expect(app.state().booking.x_conversation_token).toBe(0);
});

test('what was added after the payment is still to pay', async () => {
  const app = await openSummary();
  await app.pay();
  airline.pay('APPROVED');
  app.nav.pop();
  const { segmentList, x_conversation_token } = app.state().ssr;
  const addBag = (passengerId: string) => {
    const bag = { segmentId: segmentList[0].id, passengerId, ssrCode: 'XBAG', quantity: 20, explanation: 'XBAG' };
    return apiService.modifySsr(settings.keys.gatewayIos, x_conversation_token, bag, '', 'EUR', 'en');
  };
  await addBag('1');

  await app.pay();
  expect([app.top(), app.state().payment.totalAmount]).toEqual(['FlightSummarySSR', 28]);
  expect(app.message()).toBe(enTranslations.payment_amount_changed);
  app.closeMessage();
  await app.pay();
  expect(app.top()).toBe('PaymentWebView');
  await app.end('DECLINED');
  expect([app.top(), app.message()]).toEqual(['FlightSummarySSR', false]);
  await app.pay();
  airline.pay('APPROVED');
  app.nav.pop();
  // Another one costs as much as the one that was paid
  await addBag('2');
  await app.pay();
  expect(app.top()).toBe('PaymentWebView');
  await app.end('APPROVED');
  expect(app.top()).toBe('PaymentResultScreen');
  expect(airline.state().payments.map(({ amount }) => amount)).toEqual([245, 28, 28, 28]);
});

test.each<[string, (app: App) => Promise<void>]>([
  ['on the bank’s page', (app) => app.end('APPROVED')],
  ['that was left before it said so', (app) => app.settled(() => airline.pay('APPROVED')).then(app.pay)],
])('a payment %s is one, though the booking hasn’t heard of it yet', async (_, end) => {
  const app = await openSummary();
  await app.pay();
  const answer = (recalculate: boolean, owed: number) =>
    airline.next({
      call: 'getBookingByPnrAndSurname',
      match: `"recalculate":${recalculate}`,
      patch: { needPayment: true, ...owes(owed) },
      times: 2,
    });
  answer(true, 245);
  // It was cheaper when it was made
  answer(false, 240);
  await end(app);
  expect([app.top(), app.message(), airline.log('initializePayment').length]).toEqual([
    'PaymentResultScreen',
    false,
    1,
  ]);
});

test('who finds the booking again right after its payment pays nothing more, though it hasn’t heard of it yet', async () => {
  const app = await openSummary();
  await app.pay();
  await app.end('APPROVED');
  for (const call of ['getManageBooking', 'getBookingByPnrAndSurname'] as const)
    airline.next({ call, patch: { needPayment: true, ...owes(245) }, times: 2 });
  for (const action of [
    bkCancelReservation(),
    mbkValueChanged('ABC123', 'bookingId', 'onChange'),
    mbkValueChanged('DOE', 'surname', 'onChange'),
    mbkRetrieveBooking(app.nav),
    mbkPurchaseReservation(app.nav),
  ])
    await app.settled(() => app.store.dispatch(action));
  expect([app.top(), app.message(), airline.log('initializePayment').length]).toEqual([
    'PurchaseReservationNavigation',
    false,
    1,
  ]);
});

test('who has paid, and may owe more, is asked for no unknown amount: the next press finds out', async () => {
  const app = await openSummary();
  await app.pay();
  airline.pay('APPROVED');
  app.nav.pop();
  const patch = { needPayment: true, priceOverview: { totalAmount: [] } };
  airline.next({ call: 'getBookingByPnrAndSurname', patch });
  await app.pay();
  expect([app.top(), app.message()]).toEqual(['FlightSummarySSR', enTranslations.something_went_wrong]);
  await app.pay();
  expect([app.top(), airline.log('initializePayment').length]).toEqual(['PaymentResultScreen', 1]);
});

test.each<[string, Outcome | undefined, string, string | false]>([
  ['went through leads to its result', 'APPROVED', 'PaymentResultScreen', false],
  ['didn’t leaves the booking to be made again', 'DECLINED', 'PaymentWebView', enTranslations.your_session_ended],
])('half an hour on the bank’s page: a payment that %s', async (_, outcome, screen, message) => {
  const app = await openSummary();
  await app.pay();
  airline.clock({ add: 31 * 60 });
  await app.end(outcome);
  expect([app.top(), app.message()]).toEqual([screen, message]);
  const { body, headers } = airline.log('getBookingByPnrAndSurname')[2];
  expect(body).toEqual({ bookingId: 'ABC123', surname: 'DOE', recalculate: false });
  expect(headers).not.toHaveProperty('x-conversation-token');
});

type Lost = [string, 'ended' | 'endedAgain', (app: App) => void, string, boolean, string | false];

test.each<Lost>([
  ['leads to its result if it was paid', 'ended', () => airline.pay('APPROVED'), 'PaymentResultScreen', false, false],
  ['begins anew if it wasn’t', 'ended', () => {}, 'PaymentWebView', true, false],
  ['leads back if it ends again', 'endedAgain', () => {}, 'FlightSummarySSR', false, false],
  [
    'leads back while nobody can tell',
    'ended',
    () => airline.next({ call: 'retrievePaymentResult', cut: 'before' }),
    'FlightSummarySSR',
    false,
    enTranslations.check_internet_connection,
  ],
  [
    'leads back if the airline doesn’t say',
    'ended',
    () => airline.next({ call: 'retrievePaymentResult', body: {} }),
    'FlightSummarySSR',
    false,
    false,
  ],
  [
    'leads to the result of an earlier one that was paid',
    'ended',
    (app) => {
      airline.pay('APPROVED');
      openLostPage(app);
      airline.next({ call: 'retrievePaymentResult', match: 'pay-9', body: { status: 'PENDING' } });
    },
    'PaymentResultScreen',
    false,
    false,
  ],
])('a bank’s page that the phone has ended %s', async (_, page, before, screen, isBegunAnew, message) => {
  const app = await openSummary();
  await app.pay();
  before(app);
  await app.settled(() => app.store.dispatch(payRetrievePaymentResult(app.nav, 'booking', page)));
  expect([app.top(), app.page.isBegunAnew, app.message()]).toEqual([screen, isBegunAnew, message]);
  expect(airline.log('initializePayment')).toHaveLength(1);
});

const owes = (value: number, currency = 'EUR') => ({ priceOverview: { totalAmount: [{ value, currency }] } });

test.each([
  ['rises', owes(260.5), [260.5, 'EUR']],
  ['falls', owes(199), [199, 'EUR']],
  ['stands in another currency', owes(245, 'TND'), [245, 'TND']],
])(
  'a price that %s while the summary stands open is shown at once, and paid by the next press',
  async (_, patch, now) => {
    const app = await openSummary();
    airline.next({ call: 'getBookingByPnrAndSurname', patch, times: 2 });
    await app.pay();
    expect([app.top(), app.message()]).toEqual(['FlightSummarySSR', enTranslations.payment_amount_changed]);
    const { totalAmount, selectedCurrency } = app.state().payment;
    expect([[totalAmount, selectedCurrency], airline.log('initializePayment')]).toEqual([now, []]);
    app.closeMessage();
    airline.next({ call: 'initializePayment', body: { referenceId: 'pay-1', url: 'https://bank.example' } });
    await app.pay();
    expect([app.top(), app.message()]).toEqual(['PaymentWebView', false]);
    const [{ body, headers }] = airline.log('initializePayment');
    expect([body, headers['x-currency']]).toEqual([
      expect.objectContaining({ otherPayment: { amount: now[0] } }),
      now[1],
    ]);
  },
);

test('a payment that is approved while the next press asks for the price is the only one', async () => {
  const app = await openSummary();
  await app.pay();
  app.nav.pop();
  airline.next({ call: 'retrievePaymentResult', body: { status: 'PENDING' } });
  airline.pay('APPROVED');
  await app.pay();
  expect([app.top(), app.message(), airline.state().payments.length]).toEqual(['PaymentResultScreen', false, 1]);
});

test.each(['url', 'referenceId'])('a payment that comes without its %s opens no empty page', async (missing) => {
  const app = await openSummary();
  airline.next({ call: 'initializePayment', patch: { [missing]: null } });
  await app.pay();
  expect([app.top(), app.message()]).toEqual(['FlightSummarySSR', enTranslations.something_went_wrong]);
});

test('nobody pays for what the summary couldn’t show: the first press shows it, the next one pays', async () => {
  const app = await openSummary(() => airline.next({ call: 'getBookingByPnrAndSurname', status: 500 }));
  expect(app.state().summary.flightList).toEqual([]);
  await app.pay();
  expect([app.top(), app.state().summary.flightList.length]).toEqual(['FlightSummarySSR', 1]);
  await app.pay();
  expect(app.top()).toBe('PaymentWebView');
});

test('over a successful payment, nothing speaks of a failure and nothing keeps waiting', async () => {
  const app = await openSummary();
  airline.next({ call: 'getBookingByPnrAndSurname', delay: 30, status: 500 });
  const shown = vi.fn();
  app.store.subscribe(() => shown(app.state().initial.loading, app.message()));
  app.store.dispatch(payRetrievePNR());
  await app.store.settled();
  expect(shown.mock.calls.flat().filter(Boolean)).toEqual([]);
  expect(app.state().summary.bookingId).toBe('ABC123');
});

test('an earlier page that the airline knows nothing of hides neither a refusal of the bank nor a payment', async () => {
  const app = await openSummary();
  openLostPage(app);
  await app.pay();
  await app.end('DECLINED');
  expect([app.top(), app.message()]).toEqual(['FlightSummarySSR', false]);

  await app.pay();
  airline.pay('APPROVED');
  app.nav.pop();
  openLostPage(app);
  await app.pay();
  expect([app.top(), airline.log('initializePayment').length]).toEqual(['PaymentResultScreen', 2]);
});

test.each([
  ['a payment that the airline never heard of keeps nobody from paying', { status: 404 }, 'PaymentWebView'],
  [
    'nor does one of which its reservation system says so',
    { status: 502, body: { error: 'ERR003', source: 'ERRRES' } },
    'PaymentWebView',
  ],
  ['nor does one without a result, as long as the booking is owed', { body: {} }, 'PaymentWebView'],
  ['while nobody can tell whether it is paid, nobody pays again', { status: 503 }, 'FlightSummarySSR'],
])('%s', async (_, answer, screen) => {
  const app = await openSummary();
  await app.pay();
  app.nav.pop();
  airline.next({ call: 'retrievePaymentResult', ...answer });
  await app.pay();
  expect(app.top()).toBe(screen);
});

test('nobody pays a price that could not be read again, nor that of another booking', async () => {
  const app = await openSummary();
  const other = { x_conversation_token: 'c9', bookingId: 'OTHER1' };
  app.store.dispatch({ type: 'PAY_INIT_PAYMENT', payload: other });
  airline.next({ call: 'getBookingByPnrAndSurname', status: 500 });
  await app.pay();
  expect([app.top(), calls()]).toEqual([
    'FlightSummarySSR',
    ['getBookingByPnrAndSurname', 'getBookingByPnrAndSurname'],
  ]);
  await app.pay();
  expect([app.top(), airline.state().payments]).toEqual(['PaymentWebView', [expect.objectContaining({ amount: 245 })]]);
});

test('a member may ask what a booking costs in miles', async () => {
  const app = await openSummary();
  const ask = () => app.store.dispatch({ type: 'PAY_REQUIRED_POINTS' });
  ask();
  const { personalInfoValidationModel } = app.state().loyalty;
  const member = { loggedIn: true, loyaltyToken: 'm1', memberData: {}, personalInfoValidationModel };
  app.store.dispatch({ type: 'LY_SET_AUTH_DATA', payload: member });
  airline.next({ call: 'lyGetRequiredPoints', body: { totalMiles: 24_850, requiredMiles: 19_600 } });
  ask();
  await vi.waitFor(() => expect(app.state().payment).toMatchObject({ totalMiles: 24_850, requiredMiles: 19_600 }));
  expect(airline.log('lyGetRequiredPoints').map(({ body }) => body)).toEqual([
    { amount: { currency: 'EUR', value: 245, redeemedMiles: 0 }, bookingId: 'ABC123' },
  ]);
});
