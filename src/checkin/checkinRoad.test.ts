import { expect, test, vi } from 'vitest';
import type { CallName } from '../../sandbox/desk/Call.ts';
import { showHideMainInfoModal } from '../app/initialActions';
import { apiService } from '../gateway/apiService';
import { settings } from '../platform/settings';
import { testAirline } from '../store/testAirline';
import { enTranslations } from '../texts/enTranslations';
import {
  ciCallCheckin,
  ciDeletePassengerSeats,
  ciSummaryReCalculate,
  getBoardingPass,
  resetCheckin,
  setSelectedTraveler,
} from './checkinActions';
import { passOf } from './passes/passOf';
import { chooseSeat, openCheckin } from './testCheckin';

const airline = await testAirline({ now: '2030-03-04T12:00' });

const bodies = (call: Parameters<typeof airline.log>[0]) => airline.log(call).map(({ body }) => body);

test('a booking that owes services is found without them, and costs nothing', async () => {
  const app = openCheckin();
  await app.act(ciCallCheckin(app.navigation));
  const { bookingId, surname, name } = app.state().validationModel;
  expect([bookingId.error, surname.error, name.error, airline.log().length]).toEqual([true, true, false, 0]);

  // Another booking was priced before
  const owed = await apiService.getBookingByPnrAndSurname(settings.keys.gatewayIos, {
    bookingId: 'ABC123',
    surname: 'DOE',
    recalculate: false,
  });
  await app.act({ type: 'PAY_SIMPLE_DISPLAY_OPERATIONS', payload: owed.data });
  expect(app.total()).toBeGreaterThan(0);
  airline.clearLog();

  await app.find('owe222', 'doe');
  expect(bodies('getBookingByPnrAndSurname')).toEqual([
    { bookingId: 'OWE222', surname: 'DOE', recalculate: false },
    { bookingId: 'OWE222', surname: 'DOE', recalculate: true },
  ]);
  expect(bodies('deleteSsr')).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ ssrCode: 'SEAT', quantity: 1, seatNumber: '12A' }),
      expect.objectContaining({ ssrCode: 'XBAG', quantity: 1, explanation: '20KG' }),
    ]),
  );
  expect(bodies('deleteSsr')).toHaveLength(2);
  expect(Object.values(app.state().specialRequests).flat()).toMatchObject([{ group: 'CATERING' }]);
  expect([app.screens.at(-1), app.state().availableFlights.length]).toEqual(['CheckinFlightList', 1]);

  await app.chooseFlight();
  await app.choose('JOHN');
  await app.onwards();
  await app.acceptRules();
  expect([app.screens.at(-1), app.total()]).toEqual(['SeatScreen', 0]);
});

test('an infant needs its adult, and alone goes past the seats', async () => {
  const app = openCheckin();
  await app.find('CHK111', 'Lopez');
  await app.chooseFlight();
  await app.choose('LEO');
  await app.onwards();
  expect([app.message(), app.screens.at(-1)]).toEqual([
    'Please select infant with adult to continue Check-in',
    'CheckinPassengerScreen',
  ]);
  await app.choose('MARIA');
  await app.onwards();
  expect(app.screens.at(-1)).toBe('CheckinDangerousGoodsScreen');
});

test('who isn’t allowed to check in online is told so, and a flight for the counter only says that', async () => {
  const app = openCheckin();
  await app.find('MIX666', 'Doe');
  await app.chooseFlight();
  const isOut = app.state().passengers.findIndex(({ isElligibleForCheckin }) => !isElligibleForCheckin);
  await app.act(setSelectedTraveler(app.state().passengers[isOut], isOut, app.navigation));
  expect(app.message()).toMatch(/not eligible/);
  expect([app.state().passengers[isOut].selected, app.state().isContinueButtonDisabled]).toEqual([undefined, true]);

  const other = openCheckin();
  await other.find('DSK444', 'Lopez');
  await other.chooseFlight();
  expect([other.state().flightListVisitCounterModal, other.screens.at(-1), other.message()]).toEqual([
    true,
    'CheckinFlightList',
    false,
  ]);
});

test('passes come for those who may have one, each with its own', async () => {
  const app = openCheckin();
  await app.find('ADT555', 'Lopez');
  await app.chooseFlight();
  await app.choose('CARLOS', 'MARIA', 'ROSA');
  await app.act(ciSummaryReCalculate());
  await app.confirm();
  expect(app.screens.at(-1)).toBe('CheckinResult');
  await app.act(getBoardingPass());
  expect(bodies('createCheckinBoardingPass')).toMatchObject([
    { passengerList: [{ givenName: 'CARLOS' }, { givenName: 'ROSA' }] },
  ]);
  const chosen = app.state().passengers.filter(({ selected }) => selected);
  const namesFor = (passes = app.state().boardingPassList) =>
    chosen.map((_, place) => passOf(place, chosen, passes)?.passengerName);
  const each = ['LOPEZ/CARLOS', undefined, 'LOPEZ/ROSA'];
  expect(namesFor()).toEqual(each);
  expect(namesFor(app.state().boardingPassList.toReversed())).toEqual(each);
  expect(namesFor(app.state().boardingPassList.slice(1))).toEqual([undefined, undefined, 'LOPEZ/ROSA']);
});

test('who has paid for a seat never pays again, though the check-in fails at first', async () => {
  const app = openCheckin();
  await app.find('ADT555', 'Lopez');
  await app.chooseFlight();
  await app.choose('CARLOS');
  const { checkinConversationToken: token, availableFlights, passengers } = app.state();
  const seat = { segmentId: availableFlights[0].id, passengerId: passengers[0].id, ssrCode: 'SEAT', quantity: 1 };
  await apiService.addBatchSsr(settings.keys.gatewayIos, token, [{ ...seat, seatNumber: '20A' }]);
  const moved = { ...passengers[0], selectedSeat: { seatNumber: '20A' } };
  app.screens.push('CheckinSummaryScreen');
  await app.act({ type: 'CI_UPDATE_PASSENGERS', payload: [moved, ...passengers.slice(1)] }, ciSummaryReCalculate());
  expect(app.total()).toBe(9.5);

  await app.confirm();
  expect(app.screens.at(-1)).toBe('CheckinPaymentWebview');
  airline.pay('APPROVED');
  airline.next({ call: 'performCheckin', status: 500 });
  const asked = airline.log('getBookingByPnrAndSurname').length;
  const ended = { type: 'PAY_RETRIEVE_PAYMENT_RESULT', payload: { nav: app.navigation, flow: 'checkin' } } as const;
  await app.act(ended);
  expect([app.screens.at(-1), app.message()]).toEqual(['CheckinSummaryScreen', expect.stringMatching(/wrong/)]);

  await app.confirm();
  expect(app.screens.at(-1)).toBe('CheckinResult');
  expect(airline.log('getBookingByPnrAndSurname')).toHaveLength(asked + 2);
  expect(airline.log('initializePayment')).toHaveLength(1);
  expect(app.state().passengers[0]).toMatchObject({ isBoardingCardPrintable: true, seatInfo: [{ seatNumber: '20A' }] });
});

test.each([
  ['nothing was due before', [], 12],
  ['another amount was', ['20A'], 21.5],
])('a seat taken on another phone is paid, too: %s', async (_, seats, total) => {
  const app = openCheckin();
  await app.find('ADT555', 'Lopez');
  await app.chooseFlight();
  await app.choose('CARLOS');
  const { checkinConversationToken: token, availableFlights, passengers } = app.state();
  const take = (seatNumber: string, { id: passengerId }: { id: string }) => {
    const seat = { segmentId: availableFlights[0].id, passengerId, ssrCode: 'SEAT', quantity: 1, seatNumber };
    return apiService.addBatchSsr(settings.keys.gatewayIos, token, [seat]);
  };
  for (const seat of seats) await take(seat, passengers[0]);
  app.screens.push('CheckinSummaryScreen');
  await app.act(ciSummaryReCalculate());
  await take('20B', passengers[1]);

  // Nobody pays what they haven't seen
  await app.confirm();
  expect([app.screens.at(-1), app.total(), app.message()]).toEqual([
    'CheckinSummaryScreen',
    total,
    enTranslations.payment_amount_changed,
  ]);
  expect([airline.log('performCheckin'), airline.log('initializePayment')]).toEqual([[], []]);
  await app.confirm();
  expect([app.screens.at(-1), app.total()]).toEqual(['CheckinPaymentWebview', total]);
});

test('who has lost a chosen seat to a look at the booking on another phone hears of it before the check-in', async () => {
  const app = await chooseSeat('ADT555');
  await openCheckin().find('ADT555', 'Lopez');

  await app.confirm();
  expect([app.message(), airline.log('performCheckin')]).toEqual([enTranslations.SEATS_ARE_NOT_ALLOCATED, []]);
  await app.confirm();
  expect(app.screens.at(-1)).toBe('CheckinResult');
});

test('whoever has left the bank’s page checks in without the seat, though nobody can say what became of the payment', async () => {
  const app = await chooseSeat('ADT555');
  await app.confirm();
  expect(app.screens.pop()).toBe('CheckinPaymentWebview');
  airline.next({ call: 'retrievePaymentResult', status: 503, times: 9 });
  await app.find('ADT555', 'Lopez');
  await app.chooseFlight();
  await app.choose('CARLOS');
  await app.act(ciSummaryReCalculate());
  await app.confirm();
  expect([app.screens.at(-1), app.message()]).toEqual(['CheckinResult', false]);
});

test('whatever fails, and however, pressing again goes on', async () => {
  const failures = [{ status: 500 }, { status: 409 }, { cut: 'before' }, { cut: 'after' }, { body: '<html>' }] as const;
  const app = openCheckin();
  const press = async (call: CallName, step: () => Promise<void>, isDone: () => boolean) => {
    for (const failure of failures) airline.next({ call, ...failure });
    for (const failure of failures) {
      await step();
      expect([call, failure, isDone(), app.message()]).toEqual([call, failure, false, expect.stringMatching(/./)]);
      await app.act(showHideMainInfoModal('', false, ''));
    }
    await step();
    expect([call, isDone(), app.message()]).toEqual([call, true, false]);
  };
  const shows = (screen: string) => () => app.screens.at(-1) === screen;
  const find = () => app.find('ADT555', 'Lopez');
  await press('getBookingByPnrAndSurname', find, shows('CheckinFlightList'));
  await app.act(resetCheckin());
  app.screens.pop();
  await press('getCheckinAvailableFlights', find, shows('CheckinFlightList'));
  await press('getCheckinAvailablePassengers', app.chooseFlight, shows('CheckinPassengerScreen'));
  await app.choose('ROSA');
  const price = () => app.act(ciSummaryReCalculate());
  await press('getBookingByPnrAndSurname', price, () => 'bookingId' in app.state().checkInSummaryReCalculateResponse);
  await press('performCheckin', app.confirm, shows('CheckinResult'));
  const ask = () => app.act(getBoardingPass());
  await press('createCheckinBoardingPass', ask, () => app.state().boardingPassList.length === 1);
});

test('after a check-in whose answer is lost, the passes come with the next look at the flight', async () => {
  const app = openCheckin();
  const look = async () => {
    app.screens.splice(1);
    await app.find('ADT555', 'Lopez');
    await app.chooseFlight();
    return app.state().cachedBoardingPassList.map(({ passengerName }) => passengerName);
  };
  expect(await look()).toEqual([]);
  await app.choose('CARLOS', 'MARIA', 'ROSA');
  await app.act(ciSummaryReCalculate());
  airline.next({ call: 'performCheckin', cut: 'after' });
  await app.confirm();
  expect([app.screens.at(-1), app.message()]).toEqual(['CheckinPassengerScreen', expect.stringMatching(/connection/)]);
  await app.act(showHideMainInfoModal('', false, ''));
  // Maria has an infant, and gets hers at the counter
  airline.next({ call: 'createCheckinBoardingPass', match: 'ROSA', status: 500 });
  expect(await look()).toEqual(['LOPEZ/CARLOS']);
  for (const _ of [1, 2]) expect(await look()).toEqual(['LOPEZ/CARLOS', 'LOPEZ/ROSA']);
  expect(app.message()).toBe(false);
});

test.each([
  ['that can’t be read', { status: 500 }],
  ['that isn’t told', { patch: { needPayment: true, priceOverview: { totalAmount: [] } } }],
])('at a price %s nobody checks in: Yes asks for it first', async (_, answer) => {
  const app = openCheckin();
  await app.find('ADT555', 'Lopez');
  await app.chooseFlight();
  await app.choose('ROSA');
  airline.next({ call: 'getBookingByPnrAndSurname', ...answer, times: 2 });
  await app.act(ciSummaryReCalculate());
  await app.confirm();
  expect([app.screens.at(-1), airline.log('performCheckin').length]).toEqual(['CheckinPassengerScreen', 0]);
  await app.confirm();
  expect(app.screens.at(-1)).toBe('CheckinResult');
});

test('an odd entry hides nobody else, and only who is known to have no seat gets one proposed', async () => {
  const app = openCheckin();
  airline.next({ call: 'getCheckinAvailableFlights', patch: { 1: null } });
  airline.next({ call: 'getCheckinAvailablePassengers', patch: { 0: { seatInfo: null }, 1: null } });
  await app.find('ADT555', 'Lopez');
  await app.chooseFlight();
  const { availableFlights, passengers } = app.state();
  expect([availableFlights.length, passengers.map(({ givenName }) => givenName)]).toEqual([
    1,
    ['CARLOS', 'ROSA', 'LEO'],
  ]);
  expect(passengers.map(({ selectedSeat }) => Boolean(selectedSeat))).toEqual([false, true, false]);
});

test('what the summary couldn’t show is shown before the bank’s page opens', async () => {
  const app = await chooseSeat('ADT555');
  airline.next({ call: 'getBookingByPnrAndSurname', status: 500 });
  await app.act(ciSummaryReCalculate());
  const shown = () => app.state().checkInSummaryReCalculateResponse;
  expect([shown(), app.total()]).toEqual([{}, 9.5]);
  await app.confirm();
  expect([app.screens.at(-1), shown().needPayment, shown().flights?.length]).toEqual(['CheckinSummaryScreen', true, 1]);
  await app.confirm();
  expect(app.screens.at(-1)).toBe('CheckinPaymentWebview');
});

async function checkRosaIn() {
  const app = openCheckin();
  await app.find('ADT555', 'Lopez');
  await app.chooseFlight();
  await app.choose('ROSA');
  await app.act(ciSummaryReCalculate());
  await app.confirm();
  return app;
}

test('passes that can’t be stored are shown all the same, and the traveller is told', async () => {
  const app = await checkRosaIn();
  const full = vi.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('QuotaExceededError');
  });
  await app.act(getBoardingPass());
  full.mockRestore();
  const { boardingPassList, cachedBoardingPassList } = app.state();
  expect([boardingPassList.length, cachedBoardingPassList.length, app.message()]).toEqual([1, 1, expect.any(String)]);
});

test('a pass that doesn’t say when its flight is stays on the phone as long as all others', async () => {
  const app = await checkRosaIn();
  airline.next({ call: 'createCheckinBoardingPass', patch: { 0: { fligthInformation: null, passengerName: null } } });
  await app.act(getBoardingPass());
  const listed = app.state().cachedBoardingPassList;
  const [{ arrDateTime }] = app.state().availableFlights;
  const arrivalDate = arrDateTime.slice(0, 10).replaceAll('.', '/');
  expect(listed).toMatchObject([{ bookingId: 'ADT555', fligthInformation: { arrivalDate } }]);
});

test('who leaves the passengers gives back a seat to which the airline had moved them', async () => {
  const app = openCheckin();
  await app.find('ADT555', 'Lopez');
  await app.chooseFlight();
  const { checkinConversationToken: token, availableFlights, passengers } = app.state();
  const [carlos, ...others] = passengers;
  const seat = { segmentId: availableFlights[0].id, passengerId: carlos.id, ssrCode: 'SEAT', quantity: 1 };
  await apiService.addBatchSsr(settings.keys.gatewayIos, token, [{ ...seat, seatNumber: '20A' }]);
  const moved = { ...carlos, addedSeat: true, expectedSeat: carlos.selectedSeat, selectedSeat: { seatNumber: '20A' } };
  await app.act({ type: 'CI_UPDATE_PASSENGERS', payload: [moved, ...others] }, ciDeletePassengerSeats());
  expect(bodies('deleteSsr')).toEqual([{ ...seat, seatNumber: '20A' }]);
  const [{ selectedSeat, expectedSeat }, ...rest] = app.state().passengers;
  expect([selectedSeat?.seatNumber, selectedSeat?.expectedSeat, expectedSeat]).toEqual(['11A', true, undefined]);
  expect([rest, app.state().checkinPassengerLoading]).toEqual([others, false]);
});

test('a new search leaves nothing of the check-in before', async () => {
  const app = openCheckin();
  await app.find('CHK111', 'Lopez');
  await app.chooseFlight();
  await app.choose('CARLOS');
  await app.act(resetCheckin());
  expect(app.state()).toEqual(openCheckin().state());
});
