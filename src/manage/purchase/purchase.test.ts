import { expect, test } from 'vitest';
import { ciCallCheckin, ciSetSearchValueChange } from '../../checkin/checkinActions';
import { endedSession } from '../../loyalty/testMember';
import { testAirline } from '../../store/testAirline';
import { payRetrievePaymentResult } from '../../trip/payment/paymentActions';
import {
  mbkAddServices,
  mbkCompleteReissue,
  mbkHandleServicePlusNavigation,
  mbkPurchaseReservation,
  mbkPurchaseReservationRetrieve,
  mbkUpdatePassengerSsrs,
} from '../manageBookingActions';
import { openBooking } from '../testBooking';

const airline = await testAirline({ world: 'plain', now: '2025-06-01T09:00' });

const PAGE = 'PurchaseReservationPaymentWebView';
const RESULT = 'PurchaseReservationResultScreen';

async function openHeldBooking() {
  const booking = await openBooking('AB12C3', 'MARTIN');
  const { act, navigation } = booking;
  return {
    ...booking,
    purchase: () => act(mbkPurchaseReservation(navigation)),
    /** The bank's page says that it has ended. */
    endPayment: () => act(payRetrievePaymentResult(navigation, 'mbkPurchaseReservation')),
    readResult: () => act(mbkPurchaseReservationRetrieve()),
  };
}

const payments = () => airline.state().payments.map(({ status }) => status);

test('a held booking is paid in its own currency, whatever was searched for meanwhile', async () => {
  const app = await openHeldBooking();
  // As after a look at the services, then at a shorter journey
  await app.act(mbkAddServices(app.navigation), mbkUpdatePassengerSsrs());
  const other = { bookingId: 'ABC123', x_conversation_token: 'c9' };
  await app.act(
    { type: 'SSR_SET_SEGMENTLIST', payload: { ...other, segmentList: [] } },
    { type: 'PAY_SWITCH_CURRENCY', payload: 'TND' },
    { type: 'PAY_INIT_PAYMENT', payload: other },
    { type: 'PAY_SET_TOTAL_AMOUNT', payload: 12 },
    mbkHandleServicePlusNavigation(app.navigation),
  );
  await app.purchase();
  const [{ body, headers }] = airline.log('initializePayment');
  expect(body).toEqual({ productNo: 'AB12C3', operation: 'SellPnr', otherPayment: { amount: 250.5 } });
  expect(headers).toMatchObject({ 'x-currency': 'EUR', 'x-conversation-token': 'c3' });
  expect(app.message()).toBe(false);

  airline.pay('DECLINED');
  await app.endPayment();
  expect([app.screens.at(-1), app.message()]).toEqual(['SPManageBooking', false]);
  await app.purchase();
  airline.pay('APPROVED');
  await app.endPayment();
  expect(app.screens.at(-1)).toBe(RESULT);

  // Nobody is told that anything went wrong
  airline.next({ call: 'getBooking', status: 500 });
  await app.readResult();
  expect([app.message(), app.state().purchaseReservationFlight.length]).toEqual([false, 2]);
  await app.act(mbkCompleteReissue(app.navigation));
  expect(app.screens).toEqual(['HomeScreen']);
  expect(app.state().retrieveData).toMatchObject({ bookingId: 'AB12C3', needPayment: false });
  expect(app.state().retrieveData.ticketTimeLimit).toBeUndefined();
});

test.each([
  ['pays nothing more', {}],
  [
    'neither while the booking hasn’t heard of it yet',
    { needPayment: true, priceOverview: { totalAmount: [{ value: 250.5, currency: 'EUR' }] } },
  ],
])('who has paid, and left before the page said so, %s', async (_, patch) => {
  const app = await openHeldBooking();
  // The services were looked at, and know those of another booking since
  await app.act(
    mbkAddServices(app.navigation),
    ciSetSearchValueChange('OWE222', 'bookingId', 'onChange'),
    ciSetSearchValueChange('DOE', 'surname', 'onChange'),
    ciCallCheckin(app.navigation),
  );
  await app.purchase();
  airline.pay('APPROVED');
  app.screens.pop();
  airline.next({ call: 'getBookingByPnrAndSurname', patch });
  await app.purchase();
  expect([app.screens.at(-1), payments()]).toEqual([RESULT, ['APPROVED']]);
});

test('the result shows the paid booking, also where the member’s session has ended', async () => {
  const app = await openHeldBooking();
  await app.purchase();
  airline.pay('APPROVED');
  await app.act(endedSession);
  await app.endPayment();
  await app.act(endedSession);
  await app.readResult();
  expect([app.screens.at(-1), app.message(), airline.log('getBooking').length]).toEqual([RESULT, false, 2]);
});

test('a payment that took longer than the conversation counts', async () => {
  const app = await openHeldBooking();
  await app.purchase();
  airline.pay('APPROVED');
  airline.clock({ add: 40 * 60 });
  await app.endPayment();
  await app.readResult();
  expect([app.screens.at(-1), app.message()]).toEqual([RESULT, false]);
});

test('where nothing is owed, nothing is paid', async () => {
  const app = await openBooking('MNG111');
  await app.act(mbkPurchaseReservation(app.navigation));
  expect([app.message(), payments()]).toEqual(["You don't have anything to purchase.", []]);
});

test('whatever fails, and however, pressing again pays the booking, once', async () => {
  const app = await openHeldBooking();
  await app.insist(airline, 'getBookingByPnrAndSurname', app.purchase, PAGE);
  app.screens.pop();
  await app.insist(airline, 'initializePayment', app.purchase, PAGE);
  airline.pay('APPROVED');
  await app.insist(airline, 'retrievePaymentResult', app.endPayment, RESULT);
  expect(payments()).toEqual(['APPROVED']);
});
