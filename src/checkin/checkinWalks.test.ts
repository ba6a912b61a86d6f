import { expect, test } from 'vitest';
import { showHideMainInfoModal } from '../app/initialActions';
import { offerSeat } from '../services/seats/seatChoice';
import { randomNumbers } from '../store/randomNumbers';
import { testAirline } from '../store/testAirline';
import { addUp } from '../trip/prices/money';
import { ciDeletePassengerSeats } from './checkinActions';
import { openCheckin } from './testCheckin';

// A walk's number says what is pressed: it's the same each time.
const WALKS = 40;
const STEPS = 30;

const airline = await testAirline({ now: '2030-03-04T12:00' });

const bookings = [
  ['ADT555', 'Lopez'],
  ['CHK111', 'Lopez'],
  ['OWE222', 'Doe'],
  ['MIX666', 'Doe'],
] as const;
const calls = [
  'addBatchSsr',
  'deleteBatchSsr',
  'deleteSsr',
  'getBookingByPnrAndSurname',
  'getSsrs',
  'performCheckin',
  'initializePayment',
  'retrievePaymentResult',
] as const;
const troubles = [{ status: 500 }, { cut: 'before' }, { cut: 'after' }, { body: '<h1>Welcome</h1>' }] as const;

async function walk(seed: number) {
  const { random, oneOf } = randomNumbers(seed);
  const [reference, surname] = oneOf(bookings);
  const app = openCheckin();
  const { screens, state, store, act, navigation } = app;
  const trail: string[] = [reference];
  const check = (seen: unknown, expected: unknown) => expect(seen, trail.join(', ')).toEqual(expected);
  const charged = () => airline.log('initializePayment').map(({ body }) => body);
  const owed = () => airline.state().bookings[reference].priceOverview?.totalAmount[0].value;
  const price = () => {
    const { totalAmount, priceDetailModalDataForSimpleDisplay: rows } = store.getState().payment;
    check(addUp(...Object.values(rows).map(({ amount }) => amount)), totalAmount);
    return totalAmount;
  };

  const waiting = () => state().passengers.filter((one) => one.isElligibleForCheckin && !one.isChecked);
  const press = () => app.choose(oneOf(waiting()).givenName ?? '');
  const sit = async () => {
    const { ssr, seatmap } = store.getState();
    const passenger = oneOf(ssr.passengerBySegment[0].filter(({ passengerType }) => passengerType !== 'INFT'));
    const seats = (seatmap.seatMapList[0] ?? []).flatMap(({ data }) => data.flatMap((row) => row.seats));
    const free = seats.filter(
      (seat) => seat.status === 'A' && /add|change/.test(offerSeat(passenger, seat, 'CHECKIN')),
    );
    await app.sit(passenger.givenName ?? '', free.length ? oneOf(free).seatNumber : '20A');
  };
  const leave = async () => void screens.pop();
  const payAndLeave = async () => {
    if (owed()) airline.pay('APPROVED');
    await leave();
  };
  const pay = () => {
    if (owed()) airline.pay('APPROVED');
    return act({ type: 'PAY_RETRIEVE_PAYMENT_RESULT', payload: { nav: navigation, flow: 'checkin' } });
  };
  /** What can be pressed, first of all what leads on */
  const moves: Record<string, (() => Promise<void>)[]> = {
    CheckinFlightList: [app.chooseFlight],
    CheckinPassengerScreen: [app.onwards, press, press, () => leave().then(() => act(ciDeletePassengerSeats()))],
    CheckinDangerousGoodsScreen: [app.acceptRules],
    SeatScreen: [() => app.leaveSeats(), sit, sit, () => app.leaveSeats(true)],
    CheckinSummaryScreen: [app.confirm, leave],
    CheckinPaymentWebview: [pay, leave, payAndLeave],
  };

  await app.find(reference, surname);
  let message: string | false = false;
  // Who may check in is known once the flight is chosen
  const isUnderWay = () => waiting().length > 0 || screens.at(-1) === 'CheckinFlightList';
  for (let step = 1; screens.at(-1) !== 'CheckinResult' && isUnderWay(); step += 1) {
    const screen = screens.at(-1) ?? '';
    const isCalm = step > STEPS;
    const move = isCalm && !message ? 0 : Math.floor(random() * moves[screen].length);
    trail.push(`${screen} ${move}`);
    if (!isCalm && random() < 0.25) airline.next({ call: oneOf(calls), ...oneOf(troubles) });
    const [shown, payments] = [store.getState().payment.totalAmount, charged().length];
    await moves[screen][move]();

    message = app.message();
    await act(showHideMainInfoModal('', false, ''));
    for (const body of charged().slice(payments))
      check(body, expect.objectContaining({ otherPayment: { amount: shown } }));
    const top = screens.at(-1);
    if (top === 'SeatScreen') price();
    if (top === 'CheckinSummaryScreen' && move === 0 && !message) check(price(), owed());
    check(step < 10 * STEPS, true);
  }
  check([owed(), airline.log('performCheckin').length > 0], [0, true]);
}

test('whatever is pressed, and whatever fails: what is shown is charged, and all get through', async () => {
  for (let seed = 1; seed <= WALKS; seed += 1) {
    airline.reset({ now: '2030-03-04T12:00' });
    await walk(seed);
  }
}, 120_000);
