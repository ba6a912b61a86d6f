import { expect, test } from 'vitest';
import type { CallName } from '../../../sandbox/desk/Call.ts';
import { showHideMainInfoModal } from '../../app/initialActions';
import { testAirline } from '../../store/testAirline';
import { payRetrievePaymentResult } from '../../trip/payment/paymentActions';
import {
  mbkAddServices,
  mbkCompleteReissue,
  mbkServicesReCalculate,
  mbkServicesRetrieve,
  mbkUpdatePassengerSsrs,
} from '../manageBookingActions';
import { openBooking } from '../testBooking';

const airline = await testAirline({ now: '2025-06-01T09:00' });

async function openServices(bookingId = 'MNG111', surname = 'LOPEZ') {
  const booking = await openBooking(bookingId, surname);
  const { act, navigation } = booking;
  await act(mbkAddServices(navigation));
  return {
    ...booking,
    openSummary: () => act(mbkServicesReCalculate()),
    goOn: () => act(mbkServicesReCalculate(navigation)),
    endPayment: () => act(payRetrievePaymentResult(navigation, 'mbkServices')),
    readResult: () => act(mbkServicesRetrieve()),
    goHome: () => act(mbkCompleteReissue(navigation)),
    leave: () => act(mbkUpdatePassengerSsrs()),
    closeMessage: () => act(showHideMainInfoModal('', false, '')),
  };
}

const bodies = (call: CallName) => airline.log(call).map(({ body }) => body);

test('a seat for a paid booking is paid in the booking’s currency, whatever was priced since', async () => {
  const app = await openServices();
  expect([app.screens.at(-1), app.payment().totalAmount]).toEqual(['SsrNavigation', 0]);
  await app.sit('14C');
  await app.openSummary();
  expect([app.payment().totalAmount, app.payment().selectedCurrency]).toEqual([12, 'EUR']);

  await app.act(
    { type: 'PAY_SWITCH_CURRENCY', payload: 'TND' },
    { type: 'PAY_SET_TOTAL_AMOUNT', payload: 999 },
    { type: 'PAY_INIT_PAYMENT', payload: { bookingId: 'OTHER1', x_conversation_token: 'c99' } },
  );
  // What stood on the screen isn't what is due: that shows first
  await app.goOn();
  expect([app.screens.at(-1), app.message()]).toEqual(['SsrNavigation', expect.stringMatching(/amount/)]);
  expect([app.payment().totalAmount, airline.log('initializePayment')]).toEqual([12, []]);
  await app.closeMessage();
  await app.goOn();
  airline.pay('DECLINED');
  await app.endPayment();
  await app.goOn();
  expect(bodies('initializePayment')).toEqual(
    [1, 2].map(() => ({ productNo: 'MNG111', operation: 'SellPnr', otherPayment: { amount: 12 } })),
  );
  const { headers } = airline.log('initializePayment')[0];
  expect([headers['x-currency'], headers['x-conversation-token']]).toEqual(['EUR', app.state().conversationToken]);
  airline.pay('APPROVED');
  await app.endPayment();
  expect(app.screens.at(-1)).toBe('AdditionalServicesResultScreen');

  // Nobody is told that anything went wrong
  airline.next({ call: 'getBooking', status: 500 });
  await app.readResult();
  expect([app.message(), app.state().mbkServicesFlights.length]).toEqual([false, 2]);
  await app.goHome();
  expect([app.screens, app.seats()]).toEqual([['HomeScreen'], ['14C']]);
});

test('a booking that named no currency while it owed nothing is paid in that of its services', async () => {
  const patch = { priceOverview: null };
  for (const call of ['getManageBooking', 'getBookingByPnrAndSurname'] as const) airline.next({ call, patch });
  const app = await openServices();
  await app.act({ type: 'PAY_SWITCH_CURRENCY', payload: 'TND' });
  await app.sit('14C');
  await app.openSummary();
  expect(app.payment()).toMatchObject({ totalAmount: 12, selectedCurrency: 'EUR' });
  await app.goOn();
  expect([app.screens.at(-1), app.message()]).toEqual(['MbkServicesPaymentWebView', false]);
});

test('whoever comes back from the services sees what the booking holds now, in a conversation of its own', async () => {
  const app = await openServices('AB12C3', 'MARTIN');
  expect(app.payment().totalAmount).toBe(250.5);
  await app.sit('14C');
  // The search form is empty by now
  await app.act({ type: 'MBK_RESET_SEARCH_VALUES' });
  airline.next({ call: 'getManageBooking', status: 500 });
  await app.leave();
  expect([app.seats(), app.state().conversationToken, app.message()]).toEqual([[], 'c2', expect.stringMatching(/./)]);
  await app.leave();
  expect([app.seats(), app.state().conversationToken]).toEqual([['14C'], 'c3']);
  expect(bodies('getManageBooking').at(-1)).toEqual({ bookingId: 'AB12C3', surname: 'MARTIN', recalculate: true });
});

test.each([
  ['knows', {}],
  ['hasn’t heard', { needPayment: true, priceOverview: { totalAmount: [{ value: 12, currency: 'EUR' }] } }],
])('nobody pays nothing, nor twice, nor is one payment taken for the next: the booking %s of it', async (_, patch) => {
  const app = await openServices();
  const nothing = "You don't have anything to purchase.";
  await app.goOn();
  expect([app.message(), airline.log('initializePayment')]).toEqual([nothing, []]);
  await app.closeMessage();

  await app.sit('14C');
  await app.openSummary();
  await app.goOn();
  // The bank's page is left before it tells how it ended
  airline.pay('APPROVED');
  app.screens.pop();
  airline.next({ call: 'getBookingByPnrAndSurname', patch });
  await app.goOn();
  expect([app.screens.at(-1), app.message(), airline.log('initializePayment').length]).toEqual([
    'AdditionalServicesResultScreen',
    false,
    1,
  ]);

  await app.goHome();
  await app.act(mbkAddServices(app.navigation));
  await app.goOn();
  expect([app.screens.at(-1), app.message()]).toEqual(['SsrNavigation', nothing]);
});

test('a payment that ends after its conversation counts', async () => {
  const app = await openServices();
  await app.sit('14C');
  await app.openSummary();
  await app.goOn();
  airline.pay('APPROVED');
  airline.clock({ add: 3600 });
  await app.endPayment();
  expect([app.screens.at(-1), app.message()]).toEqual(['AdditionalServicesResultScreen', false]);
});

test('whatever fails, and however, pressing again goes on, and it’s paid once', async () => {
  const app = await openBooking('MNG111');
  const { act, navigation, insist } = app;
  const open = () => act(mbkAddServices(navigation));
  await insist(airline, 'getBookingByPnrAndSurname', open, 'SsrNavigation');
  app.screens.pop();
  await insist(airline, 'getSsrs', open, 'SsrNavigation');
  await app.sit('14C');
  await act(mbkServicesReCalculate());
  const goOn = () => act(mbkServicesReCalculate(navigation));
  await insist(airline, 'getBookingByPnrAndSurname', goOn, 'MbkServicesPaymentWebView');
  app.screens.pop();
  await insist(airline, 'initializePayment', goOn, 'MbkServicesPaymentWebView');
  airline.pay('APPROVED');
  const endPayment = () => act(payRetrievePaymentResult(navigation, 'mbkServices'));
  await insist(airline, 'retrievePaymentResult', endPayment, 'AdditionalServicesResultScreen');
  expect(airline.state().payments.map(({ status }) => status)).toEqual(['APPROVED']);
});
