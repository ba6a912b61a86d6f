import { expect, test } from 'vitest';
import type { CallName } from '../../../sandbox/desk/Call.ts';
import { showHideMainInfoModal } from '../../app/initialActions';
import { testAirline } from '../../store/testAirline';
import { payRetrievePaymentResult } from '../../trip/payment/paymentActions';
import {
  mbkAddServices,
  mbkCompleteReissue,
  mbkFlightChangeEndOperations,
  mbkFlightChangeOperation,
  mbkFlightChangeRetrieve,
  mbkFlightSelected,
  mbkNavigateChangeRoute,
  mbkNavigateToFlightSearchScreen,
  mbkSearchFlight,
  mbkServicesReCalculate,
  mbkSetDate,
  mbkSetSelectedFlightChangeIndex,
  mbkShowHideChangeFlightEndModal,
  mbkShowHideFlightChangeModal,
} from '../manageBookingActions';
import { openBooking } from '../testBooking';

const airline = await testAirline({ world: 'plain', now: '2025-06-01T09:00' });

async function openChange(bookingId: string) {
  const booking = await openBooking(bookingId);
  const { act, state, confirm, navigation } = booking;
  await act(mbkNavigateChangeRoute(navigation));
  return {
    ...booking,
    chooseOld: (index: number) =>
      act(mbkSetSelectedFlightChangeIndex(index), mbkNavigateToFlightSearchScreen(navigation)),
    setDay: (day: string) => act(mbkSetDate({ startDate: new Date(`${day}T12:00`), endDate: null }, 0, 'ONE_WAY')),
    search: () => act(mbkSearchFlight('create', undefined, undefined, navigation)),
    searchDay: (day: string) => {
      const place = state().journeyList[0].journeys.findIndex(({ date }) => date === day);
      return act(mbkSearchFlight('update', day, place, navigation));
    },
    chooseNew: (index = 0, family = 0) => act(mbkFlightSelected(index, navigation, family)),
    quote: () => act(mbkFlightChangeOperation('CALCULATE', navigation)),
    change: () => confirm(mbkShowHideFlightChangeModal(true), mbkFlightChangeOperation('PERSIST', navigation)),
    giveUp: () => confirm(mbkShowHideChangeFlightEndModal(true), mbkFlightChangeEndOperations(navigation)),
    /** The bank's page says that it has ended. */
    endPayment: () => act(payRetrievePaymentResult(navigation, 'manageBooking')),
    readResult: () => act(mbkFlightChangeRetrieve()),
    goHome: () => act(mbkCompleteReissue(navigation)),
  };
}

const bodies = (call: CallName) => airline.log(call).map(({ body }) => body);
const days = (flights: readonly { depDateTime: string }[] = []) =>
  flights.map(({ depDateTime }) => depDateTime.slice(0, 5));

async function openQuote(day: string) {
  const app = await openChange('MNG111');
  await app.chooseOld(0);
  await app.setDay(day);
  await app.search();
  await app.chooseNew();
  await app.quote();
  return app;
}

test('a later flight is paid for, after a declined payment too, and takes its services along', async () => {
  const app = await openQuote('2025-07-03');
  expect(JSON.stringify(bodies('getManageBookingAvailability')[0])).toBe(
    '{"tripType":"ONE_WAY","currency":"EUR","isReissue":true,"dateOffset":2,"cabinClass":"ECONOMY",' +
      '"flightRequestList":[{"depPort":"AAA","arrPort":"BBB","date":"03.07.2025"}]}',
  );
  const { journeys, currentIndex } = app.state().journeyList[0];
  expect([journeys[0].date, journeys[12].date, currentIndex]).toEqual(['2025-06-27', '2025-07-09', 6]);
  const change = { removedSegments: ['QV101-20250701'], newSegments: [{ fareReferenceId: 'OUT-1', packageId: '' }] };
  expect(bodies('reissuePnr')).toEqual([{ ...change, purpose: 'CALCULATE' }]);
  expect(airline.log('reissuePnr')[0].headers['x-currency']).toBeUndefined();
  expect(app.state()).toMatchObject({
    changeFlightAmount: { value: 35.5, currency: 'EUR' },
    changeFlightIsRefund: false,
    changeFlightPrevFlight: { depDateTime: '01.07.2025 10:00:00' },
    changeFlightNewFlight: { depDateTime: '03.07.2025 10:00:00' },
  });

  await app.change();
  expect(app.screens.at(-1)).toBe('MbkPaymentWebView');
  expect(app.payment()).toMatchObject({ bookingId: 'MNG111', totalAmount: 35.5, selectedCurrency: 'EUR' });
  airline.pay('DECLINED');
  await app.endPayment();
  expect(app.screens.at(-1)).toBe('FlightChangeInfoScreen');
  await app.change();
  expect(bodies('reissuePnr').slice(1)).toEqual([1, 2].map(() => ({ ...change, purpose: 'PERSIST' })));
  airline.pay('APPROVED');
  await app.endPayment();
  expect([app.screens.at(-1), airline.log('ticketWithoutPayment').length]).toEqual(['FlightChangeResultScreen', 0]);

  await app.readResult();
  expect(days(app.state().flightChangeNewFlight)).toEqual(['03.07', '08.07']);
  expect(app.state().flightChangePassengers[0]).toMatchObject({
    flights: [{ id: 'QV101-20250703', newSsr: [{ code: 'LNGE' }] }, {}],
  });
  const token = app.state().conversationToken;
  await app.goHome();
  expect(app.screens).toEqual(['HomeScreen']);
  expect(days(app.state().retrieveData.flights)).toEqual(['03.07', '08.07']);
  expect(app.state().conversationToken).not.toBe(token);
});

test('an earlier flight gives money back, without a payment', async () => {
  const app = await openQuote('2025-06-29');
  expect(app.state()).toMatchObject({ changeFlightAmount: { value: -35.5 }, changeFlightIsRefund: true });
  await app.change();
  expect(app.screens.at(-1)).toBe('FlightChangeResultScreen');
  expect([bodies('ticketWithoutPayment'), airline.state().payments]).toEqual([[{ productNo: 'MNG111' }], []]);

  // The result isn't read again, nor the booking: nobody is shown the old flights, or told that anything went wrong
  for (const answer of [{ status: 500 }, { patch: { flights: null } }]) {
    airline.next({ call: 'getBooking', ...answer });
    await app.readResult();
    expect([app.message(), days(app.state().flightChangeNewFlight)]).toEqual([false, ['29.06', '08.07']]);
  }
  // The lounge went along, but nobody has said so
  expect(app.state().flightChangePassengers).toEqual(airline.state().bookings.MNG111.passengers);
  airline.next({ call: 'getManageBooking', status: 500 });
  await app.goHome();
  expect([app.message(), app.state().retrieveData]).toEqual([false, {}]);
});

test('a seat that was lost with a change of flights is paid anew, also back on the flight that it was paid for', async () => {
  const app = await openChange('MNG111');
  const buySeat = async () => {
    await app.act(mbkAddServices(app.navigation));
    await app.sit('14C');
    await app.act(mbkServicesReCalculate(), mbkServicesReCalculate(app.navigation));
    expect(app.screens.at(-1)).toBe('MbkServicesPaymentWebView');
    airline.pay('APPROVED');
    await app.act(payRetrievePaymentResult(app.navigation, 'mbkServices'));
    await app.goHome();
  };
  await buySeat();
  for (const day of ['2025-06-29', '2025-07-01']) {
    await app.act(mbkNavigateChangeRoute(app.navigation));
    await app.chooseOld(0);
    await app.setDay(day);
    await app.search();
    await app.chooseNew();
    await app.quote();
    await app.change();
    if (app.screens.at(-1) === 'MbkPaymentWebView') {
      airline.pay('APPROVED');
      await app.endPayment();
    }
    const booking = airline.airline().bookings.get('MNG111');
    Object.assign(booking ?? {}, { services: booking?.services.filter(({ code }) => code !== 'SEAT') });
    await app.goHome();
  }
  await buySeat();
});

test('the new flight is known, whether the airline tells the seconds or not', async () => {
  const app = await openQuote('2025-07-03');
  const depDateTime = '03.07.2025 10:00';
  airline.next({ call: 'reissuePnr', patch: { flights: { 0: { depDateTime } } } });
  await app.quote();
  expect(app.state().changeFlightNewFlight).toMatchObject({ depPort: 'AAA', depDateTime });
});

test.each([
  ['2025-06-29', { refundPriceOverview: { refundableAmount: [{ value: -1, currency: 'EUR' }] } }, -1],
  ['2025-07-03', { priceOverview: { totalAmount: [{ value: 99, currency: 'EUR' }] } }, 99],
  ['2025-07-03', { priceOverview: { totalAmount: [{ value: 0, currency: 'EUR' }] } }, 0],
])('to %s: an amount that has changed since its quote shows, and is agreed to first', async (day, patch, value) => {
  const app = await openQuote(day);
  airline.next({ call: 'reissuePnr', match: 'PERSIST', patch, times: 2 });
  await app.change();
  expect([app.screens.at(-1), app.message()]).toEqual(['FlightChangeInfoScreen', expect.stringMatching(/amount/)]);
  expect(app.state().changeFlightAmount.value).toBe(value);
  expect([bodies('ticketWithoutPayment'), bodies('initializePayment')]).toEqual([[], []]);
  await app.act(showHideMainInfoModal('', false, ''));
  await app.change();
  expect(airline.log(value > 0 ? 'initializePayment' : 'ticketWithoutPayment')).toHaveLength(1);
});

test('of a journey’s two flights one is changed, at the fare that its row shows', async () => {
  airline.reset({ now: '2025-06-01T09:00' });
  const app = await openChange('SEG222');
  expect(app.state().flightChangeSelectionList).toMatchObject([{ depPort: 'DJE' }, { depPort: 'TUN' }]);
  await app.chooseOld(1);
  await app.setDay('2025-07-02');
  await app.search();
  const [option] = app.state().journeyList[0].journeys[6].data ?? [];
  const shown = option.fareTypes.findIndex(({ lowestPrice }) => lowestPrice);
  expect([option.fareTypes[shown].lowestPrice?.value, option.fares[0].lowestPrice.value]).toEqual([196, 274]);
  await app.chooseNew(0, shown);
  await app.quote();
  const fareReferenceId = option.fares.find(({ displayContainer }) => displayContainer === 'PROMO')?.referenceId;
  expect(bodies('reissuePnr')).toMatchObject([
    { removedSegments: ['QV501-20250701'], newSegments: [{ fareReferenceId }] },
  ]);
  expect(app.state().changeFlightNewFlight).toMatchObject({
    depPort: 'TUN',
    arrPort: 'FRA',
    depDateTime: '02.07.2025 11:30:00',
  });
});

test('a fixed day is there from the start', async () => {
  const app = await openChange('FIX333');
  await app.chooseOld(0);
  expect(app.state().mbkDepartureDateList).toEqual(['2025-07-01']);
  await app.search();
  expect(app.screens.at(-1)).toBe('FlightChangeSelectScreen');
});

test('when another day’s search fails, the last answer shows again, whatever was pressed in between', async () => {
  const app = await openQuote('2025-07-03');
  const answered = app.state().journeyList[0];
  airline.next({ call: 'getManageBookingAvailability', delay: -1 });
  airline.next({ call: 'getManageBookingAvailability', status: 500 });
  void app.searchDay('2025-07-05');
  await app.searchDay('2025-07-06');
  const { journeyList, scrollerLoading, mbkDepartureDateList } = app.state();
  expect([journeyList[0].currentIndex, journeyList[0].journeys[6].data?.length]).toEqual([6, 1]);
  expect(journeyList[0].journeys.map(({ info }) => info)).toEqual(answered.journeys.map(({ info }) => info));
  expect([scrollerLoading, mbkDepartureDateList]).toEqual([[false, false], ['2025-07-03']]);
  expect([app.payment().paymentFooterVisible, app.message()]).toEqual([false, expect.stringMatching(/wrong/)]);

  await app.searchDay('2025-07-06');
  expect([app.state().journeyList[0].currentIndex, app.state().mbkDepartureDateList]).toEqual([9, ['2025-07-06']]);
});

test('who goes back while another day is searched for leaves nothing loading', async () => {
  const app = await openChange('MNG111');
  await app.chooseOld(0);
  await app.setDay('2025-07-03');
  await app.search();
  const searched = app.searchDay('2025-07-05');
  expect(app.state().scrollerLoading).toEqual([true, false]);
  app.navigation.isFocused.mockReturnValue(false);
  await searched;
  expect(app.state().scrollerLoading).toEqual([false, false]);
});

test('only a flight that is still chosen is priced, however quickly another day is pressed', async () => {
  const app = await openChange('MNG111');
  await app.chooseOld(0);
  await app.setDay('2025-07-03');
  await app.search();
  await app.chooseNew();
  // The button acts a moment after its press
  void app.searchDay('2025-07-04');
  await app.quote();
  expect([airline.log('reissuePnr'), app.message()]).toEqual([[], false]);

  await app.chooseNew();
  void app.quote();
  await app.searchDay('2025-07-05');
  expect([app.screens.at(-1), app.state().mbkDepartureDateList]).toEqual(['FlightChangeSelectScreen', ['2025-07-05']]);
});

test.each([
  ['APPROVED', 'FlightChangeResultScreen', false],
  ['DECLINED', 'MbkPaymentWebView', 'Your session ended.'],
] as const)('a payment that outlasts its conversation, %s, is known all the same', async (status, screen, message) => {
  const app = await openQuote('2025-07-03');
  await app.change();
  airline.pay(status);
  airline.clock({ add: 31 * 60 });
  await app.endPayment();
  expect([app.screens.at(-1), app.message()]).toEqual([screen, message]);
});

test('giving up shows what the airline holds: the change, if it was paid after all', async () => {
  const app = await openQuote('2025-07-03');
  await app.change();
  // The bank's page is left before it tells how it ended
  airline.pay('APPROVED');
  app.screens.pop();
  airline.next({ call: 'getManageBooking', cut: 'before' });
  await app.giveUp();
  expect([app.screens.at(-1), days(app.state().retrieveData.flights)]).toEqual([
    'FlightChangeInfoScreen',
    ['01.07', '08.07'],
  ]);
  await app.giveUp();
  expect(app.screens.at(-1)).toBe('FlightChangeNavigation');
  expect(days(app.state().flightChangeSelectionList)).toEqual(['03.07', '08.07']);
  expect([app.state().changeFlightSelectedIndex, app.state().mbkDepartureDateList]).toEqual([-1, []]);
});

test.each([
  ['2025-07-03', ['initializePayment', 'retrievePaymentResult']],
  ['2025-06-29', ['ticketWithoutPayment']],
] as const)('to %s: whatever fails, and however, pressing again goes on, and it’s paid once', async (day, last) => {
  const app = await openChange('MNG111');
  const press = (call: CallName, step: () => Promise<void>, screen: string) => app.insist(airline, call, step, screen);
  await app.chooseOld(0);
  await app.setDay(day);
  await press('getManageBookingAvailability', app.search, 'FlightChangeSelectScreen');
  await app.chooseNew();
  await press('reissuePnr', app.quote, 'FlightChangeInfoScreen');
  const [call, result] = last;
  await press('reissuePnr', app.change, result ? 'MbkPaymentWebView' : 'FlightChangeResultScreen');
  if (result) {
    app.screens.pop();
    await press(call, app.change, 'MbkPaymentWebView');
    airline.pay('APPROVED');
    await press(result, app.endPayment, 'FlightChangeResultScreen');
  }
  expect(airline.state().payments.map(({ status }) => status)).toEqual(result ? ['APPROVED'] : []);
  await app.readResult();
  expect(days(app.state().flightChangeNewFlight)).toEqual([day === '2025-07-03' ? '03.07' : '29.06', '08.07']);
});
