import { expect, test } from 'vitest';
import { showHideMainInfoModal } from '../app/initialActions';
import { findSeatIndexes, TAKEN } from '../services/seats/seatMap';
import { testAirline } from '../store/testAirline';
import { enTranslations } from '../texts/enTranslations';
import { ciSummaryReCalculate, getBoardingPass } from './checkinActions';
import { openCheckin } from './testCheckin';

const airline = await testAirline({ now: '2030-03-04T12:00' });

/** The way from the passengers to their seats, and what is shown and held there */
async function openSeats(...names: string[]) {
  const app = openCheckin();
  const { state, onwards, acceptRules, store, navigation, act } = app;
  await app.find('ADT555', 'Lopez');
  await app.chooseFlight();
  await app.choose(...names);
  const goToSeats = async () => {
    await onwards();
    await acceptRules();
  };
  await goToSeats();
  expect(app.screens.at(-1)).toBe('SeatScreen');
  return {
    ...app,
    goToSeats,
    /** As the passengers' screen shows it */
    seatOf(name: string) {
      const { selectedSeat, seatInfo = [] } = state().passengers.find(({ givenName }) => givenName === name) ?? {};
      return (selectedSeat ?? seatInfo[0])?.seatNumber;
    },
    /** The total, and what its rows add up to */
    price: () => {
      const { totalAmount, priceDetailModalDataForSimpleDisplay: rows } = store.getState().payment;
      return [totalAmount, Object.values(rows).reduce((sum, { amount }) => sum + amount, 0)];
    },
    held: () =>
      Object.values(airline.state().bookings.ADT555.specialRequests ?? {}).flatMap((services) =>
        services.map(({ selectedValue }) => selectedValue),
      ),
    async pay() {
      airline.pay('APPROVED');
      await act({ type: 'PAY_RETRIEVE_PAYMENT_RESULT', payload: { nav: navigation, flow: 'checkin' } });
    },
  };
}

test.each([
  ['the booking can be read again', 0],
  ['nor can the booking be read', 1],
])('after a save whose answer is lost, check-in goes on with the seat that the booking holds: %s', async (_, times) => {
  const app = await openSeats('CARLOS');
  await app.sit('CARLOS', '20A');
  airline.next({ call: 'addBatchSsr', cut: 'after' });
  if (times) airline.next({ call: 'getBookingByPnrAndSurname', cut: 'before', times });
  await app.leaveSeats(true);
  expect([app.screens.at(-1), app.seatOf('CARLOS')]).toEqual(['CheckinPassengerScreen', times ? '11A' : '20A']);

  await app.goToSeats();
  expect([app.seatOf('CARLOS'), app.price()]).toEqual(['20A', [9.5, 9.5]]);
  await app.leaveSeats();
  await app.confirm();
  await app.pay();
  expect(app.screens.at(-1)).toBe('CheckinResult');
});

test('a seat that costs nothing is saved, also where the booking says nothing of a payment', async () => {
  const app = await openSeats('CARLOS');
  await app.sit('CARLOS', '25A');
  airline.next({ call: 'getBookingByPnrAndSurname', times: 9, patch: { needPayment: null, priceOverview: null } });
  await app.leaveSeats();
  expect([app.message(), app.screens.at(-1), app.price()]).toEqual([false, 'CheckinSummaryScreen', [0, 0]]);
  await app.confirm();
  expect([app.screens.at(-1), app.seatOf('CARLOS')]).toEqual(['CheckinResult', '25A']);
});

test('an odd entry in what check-in answers stops nobody', async () => {
  airline.next({ call: 'getCheckinExpectedSeat', patch: { 1: { passenger: null } } });
  airline.next({ call: 'performCheckin', patch: { checkinInformationList: { 0: { passenger: null } } } });
  const app = await openSeats('CARLOS');
  await app.leaveSeats();
  await app.confirm();
  expect([app.message(), app.screens.at(-1)]).toEqual([false, 'CheckinResult']);
});

test('nobody pays for the seat of somebody who is left out', async () => {
  const app = await openSeats('CARLOS');
  await app.sit('CARLOS', '3F');
  await app.leaveSeats(true);
  expect([app.seatOf('CARLOS'), app.price()]).toEqual(['3F', [15, 15]]);

  // Rosa goes alone, but not as long as the seat can't be given back
  await app.choose('CARLOS', 'ROSA');
  airline.next({ call: 'deleteSsr', status: 500 });
  airline.next({ call: 'deleteSsr', cut: 'after' });
  for (const held of [['3F'], []]) {
    await app.goToSeats();
    expect([app.screens.at(-1), app.message(), app.held()]).toEqual([
      'CheckinDangerousGoodsScreen',
      expect.stringMatching(/./),
      held,
    ]);
  }
  await app.goToSeats();
  expect([app.screens.at(-1), app.held(), app.price()]).toEqual(['SeatScreen', [], [0, 0]]);
  await app.leaveSeats();
  await app.confirm();
  expect([app.screens.at(-1), airline.log('initializePayment').length]).toEqual(['CheckinResult', 0]);
});

test('whoever was left out and comes along after all gets another seat than the others', async () => {
  const app = await openSeats('CARLOS', 'ROSA');
  const former = app.seatOf('CARLOS') ?? '';
  await app.sit('CARLOS', '3F');
  await app.sit('ROSA', former);
  await app.leaveSeats(true);
  await app.choose('CARLOS');
  airline.next({ call: 'deleteSsr', cut: 'after' });
  await app.goToSeats();
  await app.goToSeats();
  await app.leaveSeats(true);
  await app.choose('CARLOS');
  await app.goToSeats();
  expect(app.seatOf('CARLOS')).toBeDefined();
  expect(app.seatOf('CARLOS')).not.toBe(app.seatOf('ROSA'));
});

test('who comes along later, when somebody else has taken their proposed seat, gets another one', async () => {
  const app = await openSeats('CARLOS');
  const seat = app.seatOf('ROSA') ?? '';
  await app.sit('CARLOS', seat);
  await app.leaveSeats(true);
  expect([app.seatOf('CARLOS'), app.seatOf('ROSA')]).toEqual([seat, undefined]);
  await app.choose('ROSA');
  await app.goToSeats();
  expect([app.seatOf('CARLOS'), app.seatOf('ROSA')]).toEqual([seat, expect.not.stringMatching(seat)]);
  await app.leaveSeats();
  await app.confirm();
  await app.pay();
  expect(app.screens.at(-1)).toBe('CheckinResult');
});

test('who comes along later is proposed no seat on which somebody else has only been proposed to sit', async () => {
  const app = await openSeats('CARLOS', 'ROSA');
  await app.sit('ROSA', app.seatOf('MARIA') ?? '');
  await app.leaveSeats(true);
  await app.choose('MARIA');
  await app.goToSeats();
  await app.leaveSeats();
  await app.confirm();
  await app.pay();
  expect([app.screens.at(-1), app.message()]).toEqual(['CheckinResult', false]);
});

test('who gets another seat proposed when somebody comes along has left the one from before', async () => {
  const app = await openSeats('CARLOS', 'ROSA');
  const former = app.seatOf('CARLOS') ?? '';
  await app.sit('CARLOS', '3F');
  await app.sit('CARLOS', former);
  await app.sit('ROSA', app.seatOf('MARIA') ?? '');
  await app.leaveSeats(true);
  await app.choose('MARIA');
  await app.goToSeats();
  expect(app.seatOf('CARLOS')).not.toBe(former);
  await app.sit('CARLOS', former);
  await app.leaveSeats();
  await app.confirm();
  await app.pay();
  expect([app.screens.at(-1), app.message()]).toEqual(['CheckinResult', false]);
});

test('where not everybody is proposed a seat any more, nobody keeps one that a companion gets now', async () => {
  const app = await openSeats('CARLOS', 'ROSA');
  const former = app.seatOf('CARLOS') ?? '';
  await app.sit('ROSA', app.seatOf('MARIA') ?? '');
  await app.leaveSeats(true);
  await app.choose('MARIA');
  airline.next({ call: 'getCheckinExpectedSeat', patch: { 0: { seat: null }, 1: { seat: { seatNumber: former } } } });
  await app.goToSeats();
  expect([app.seatOf('CARLOS'), app.seatOf('MARIA')]).toEqual([undefined, former]);
});

test('nobody pays as long as a companion sits on the proposed seat of somebody who has lost another one', async () => {
  const app = await openSeats('CARLOS', 'ROSA');
  const proposed = app.seatOf('CARLOS') ?? '';
  await app.sit('CARLOS', '20A');
  await app.leaveSeats();
  app.screens.pop();
  await app.sit('CARLOS', proposed);
  airline.next({ call: 'deleteBatchSsr', cut: 'after' });
  airline.next({ call: 'getBookingByPnrAndSurname', cut: 'before' });
  await app.leaveSeats();
  await app.sit('ROSA', proposed);
  await app.leaveSeats();
  await app.confirm();
  expect([app.screens.at(-1), app.message()]).toEqual(['CheckinSummaryScreen', enTranslations.SEATS_ARE_NOT_ALLOCATED]);
  app.screens.pop();
  await app.sit('CARLOS', '25A');
  await app.leaveSeats();
  await app.confirm();
  await app.pay();
  expect(app.screens.at(-1)).toBe('CheckinResult');
});

test('whoever sits on a proposed seat can check in, though the answer that moved them there was lost', async () => {
  const app = await openSeats('CARLOS', 'ROSA');
  await app.sit('CARLOS', app.seatOf('MARIA') ?? '');
  await app.leaveSeats(true);
  airline.next({ call: 'getCheckinExpectedSeat', cut: 'after' });
  await app.goToSeats();
  await app.leaveSeats();
  await app.confirm();
  await app.pay();
  expect([app.screens.at(-1), app.message()]).toEqual(['CheckinResult', false]);
});

test('who got the chosen seat after all, though its answer was lost, isn’t told to choose again', async () => {
  const app = await openSeats('CARLOS');
  await app.sit('CARLOS', '20A');
  await app.leaveSeats();
  app.screens.pop();
  await app.sit('CARLOS', '25A');
  airline.next({ call: 'addBatchSsr', cut: 'after' });
  airline.next({ call: 'getBookingByPnrAndSurname', cut: 'before' });
  await app.leaveSeats();
  await app.act(showHideMainInfoModal('', false, ''));
  await app.leaveSeats();
  expect([app.screens.at(-1), app.message(), app.seatOf('CARLOS')]).toEqual(['CheckinSummaryScreen', false, '25A']);
});

test('whose seat the booking no longer holds, though nobody has heard of it, is back on the proposed one', async () => {
  const app = await openSeats('CARLOS');
  await app.sit('CARLOS', '25A');
  await app.leaveSeats(true);
  await app.goToSeats();
  await app.sit('CARLOS', '11A');
  airline.next({ call: 'deleteBatchSsr', cut: 'after' });
  airline.next({ call: 'getBookingByPnrAndSurname', cut: 'before' });
  await app.leaveSeats(true);
  app.screens.splice(2);
  await app.chooseFlight();
  await app.choose('CARLOS');
  await app.goToSeats();
  expect([app.seatOf('CARLOS'), app.price()]).toEqual(['11A', [0, 0]]);
});

test('the seat of a companion who has checked in is taken', async () => {
  const app = openCheckin();
  await app.find('MIX666', 'Doe');
  await app.chooseFlight();
  await app.choose('JACK');
  await app.onwards();
  await app.acceptRules();
  await app.sit('JACK', '20A');
  const [map = []] = app.store.getState().seatmap.seatMapList;
  expect(findSeatIndexes(map, '22D')).toMatchObject({ status: TAKEN });
});

test('who chooses the flight again begins with the proposed seats', async () => {
  const app = await openSeats('CARLOS');
  await app.sit('CARLOS', '3F');
  await app.leaveSeats(true);
  airline.next({ call: 'deleteSsr', status: 500 });
  await app.chooseFlight();
  expect([app.message(), app.held()]).toEqual([expect.stringMatching(/wrong/), ['3F']]);
  await app.chooseFlight();
  expect([app.seatOf('CARLOS'), app.held()]).toEqual(['11A', []]);
});

/** Carlos has paid for 20A, and the check-in after it has failed. */
async function openPaidSeat() {
  const app = await openSeats('CARLOS');
  await app.sit('CARLOS', '20A');
  await app.leaveSeats();
  await app.confirm();
  airline.next({ call: 'performCheckin', status: 500 });
  await app.pay();
  return app;
}

test('a seat that was paid before the check-in failed stays, and costs no more', async () => {
  const app = await openPaidSeat();
  expect([app.screens.at(-1), app.message()]).toEqual(['CheckinSummaryScreen', expect.stringMatching(/wrong/)]);

  app.screens.pop();
  expect([app.offer('CARLOS', '14C'), app.price()]).toEqual(['nothing', [0, 0]]);
  await app.leaveSeats(true);
  await app.goToSeats();
  await app.sit('CARLOS', '20A');
  expect([app.offer('CARLOS', '14C'), app.seatOf('CARLOS'), app.price()]).toEqual(['nothing', '20A', [0, 0]]);
  await app.leaveSeats();
  await app.confirm();
  expect([app.screens.at(-1), airline.log('initializePayment').length]).toEqual(['CheckinResult', 1]);
});

test('a seat that was paid costs no more, though the booking hasn’t heard of it yet; the next one does', async () => {
  const app = await openPaidSeat();
  const [{ services: specialRequests }] = app.store.getState().payment.openedPayments;
  const priceOverview = { totalAmount: [{ value: 9.5, currency: 'EUR' }] };
  const owed = { needPayment: true, priceOverview, specialRequests };
  airline.next({ call: 'getBookingByPnrAndSurname', patch: owed });
  await app.act(ciSummaryReCalculate());
  airline.next({ call: 'getBookingByPnrAndSurname', patch: owed });
  await app.confirm();
  expect([app.screens.at(-1), airline.log('initializePayment').length]).toEqual(['CheckinResult', 1]);

  // Who checks in next gives nothing of it back
  airline.next({ call: 'getBookingByPnrAndSurname', patch: owed, times: 4 });
  await app.find('ADT555', 'Lopez');
  await app.chooseFlight();
  await app.choose('MARIA');
  await app.goToSeats();
  expect([app.screens.at(-1), airline.log('deleteSsr')]).toEqual(['SeatScreen', []]);
  await app.sit('MARIA', '21A');
  await app.leaveSeats();
  expect(app.total()).toBe(9.5);
  await app.confirm();
  expect(app.screens.at(-1)).toBe('CheckinPaymentWebview');
});

test.each([
  ['says nothing of seats', null],
  ['knows of no seat', []],
  // But it proposes another one all the same
  ['knows it', [{ seatNumber: '20A' }]],
])('a paid seat shows, and is the one on the pass, also where check-in %s', async (_, seatInfo) => {
  const app = await openPaidSeat();

  const [{ id }] = app.state().passengers;
  airline.next({ call: 'getCheckinAvailablePassengers', patch: { 0: { seatInfo } } });
  airline.next({ call: 'getCheckinExpectedSeat', patch: { 0: { passenger: { id }, seat: { seatNumber: '20F' } } } });
  app.screens.splice(2);
  await app.chooseFlight();
  expect(app.seatOf('CARLOS')).toBe('20A');
  await app.choose('CARLOS');
  await app.goToSeats();
  await app.sit('CARLOS', '20A');
  expect(app.offer('CARLOS', '20A')).toBe('nothing');
  await app.leaveSeats();
  await app.confirm();
  await app.act(getBoardingPass());
  expect([app.seatOf('CARLOS'), app.state().boardingPassList]).toMatchObject(['20A', [{ seatName: '20A' }]]);
});
