import { expect, test, vi } from 'vitest';
import { apiService } from '../../gateway/apiService';
import { settings } from '../../platform/settings';
import { testAirline } from '../../store/testAirline';
import { generateInitializePaymentBody } from '../../trip/payment/generateInitializePaymentBody';
import { trailing } from '../../ui/debounce';
import { openServices } from '../flow/testServices';
import { offerSeat, proposedSeat } from './seatChoice';
import type { SeatMapCell } from './seatMap';
import {
  addSeatToBasketAction,
  changeSeatAction,
  deleteSeatAction,
  getExpectedSeatBackAction,
  getSeatMap,
} from './seatMapActions';

const airline = await testAirline({ world: 'plain', now: '2030-02-01T09:00' });

async function openSeats(opening: Parameters<typeof openServices>[0] = {}) {
  const services = await openServices(opening);
  const { state, dispatch, segmentList, settled } = services;
  const load = async () => {
    const { seatMapList } = state().seatmap;
    dispatch(getSeatMap(segmentList[0].id, '0', opening.actionType ?? 'MANAGE'));
    await vi.waitFor(() => expect(state().seatmap.seatMapList).not.toBe(seatMapList));
    await settled();
  };
  await load();

  const cells = () =>
    (state().seatmap.seatMapList[0] ?? []).flatMap(({ data, index: section }) =>
      data.flatMap(({ seats }, index) => seats.map((seat, cellIndex) => ({ seat, index, section, cellIndex }))),
    );
  const find = (number: string) => {
    const found = cells().find(({ seat }) => seat.seatNumber === number);
    if (!found) throw new Error(`There is no seat ${number}`);
    return found;
  };
  const act = (creator: typeof addSeatToBasketAction) => (passengerIndex: number, number: string) => {
    const { seat, index, section, cellIndex } = find(number);
    dispatch(creator(index, seat, passengerIndex, 0, section, cellIndex));
  };
  return {
    ...services,
    load,
    add: act(addSeatToBasketAction),
    change: act(changeSeatAction),
    clear: act(deleteSeatAction),
    proposed: act(getExpectedSeatBackAction),
    offer: (passengerIndex: number, number: string) =>
      offerSeat(state().ssr.passengerBySegment[0][passengerIndex], find(number).seat, opening.actionType ?? 'MANAGE'),
    seatOf: (passengerIndex: number) => state().ssr.passengerBySegment[0][passengerIndex].selectedSeat?.seatNumber,
    /** Who sits where on the map */
    seated: () =>
      cells().flatMap(({ seat }: { seat: SeatMapCell }) =>
        seat.passenger ? [`${seat.seatNumber} ${seat.passenger.givenName}`] : [],
      ),
    total: () => state().payment.totalAmount,
  };
}

const lines = (call: 'addBatchSsr' | 'deleteBatchSsr') =>
  airline
    .log(call)
    .map(({ body }) =>
      (body as { seatNumber: string; passengerId: string }[]).map(
        ({ seatNumber, passengerId }) => `${seatNumber} ${passengerId}`,
      ),
    );

test('what is chosen is what the booking then holds, at the price shown, and nothing is sent twice', async () => {
  const { add, change, leave, load, seated, total } = await openSeats();
  expect(total()).toBe(245);
  add(0, '14C');
  expect([seated(), total()]).toEqual([['14C JOHN'], 257]);
  // The second press of a traveller in a hurry
  add(1, '14C');
  expect(seated()).toEqual(['14C JOHN']);
  await leave('SEAT');
  expect([lines('deleteBatchSsr'), lines('addBatchSsr'), total()]).toEqual([[], [['14C 1']], 257]);

  await load();
  change(0, '3F');
  add(1, '14C');
  expect([seated(), total()]).toEqual([['3F JOHN', '14C JANE'], 272]);
  await leave('SEAT');
  expect([lines('deleteBatchSsr'), lines('addBatchSsr').at(-1), total()]).toEqual([
    [['14C 1']],
    ['3F 1', '14C 2'],
    272,
  ]);

  airline.clearLog();
  await load();
  await leave('SEAT');
  expect([...lines('deleteBatchSsr'), ...lines('addBatchSsr')]).toEqual([]);
});

test('a seat pressed right before the way back is saved, though a busy browser lets the press act late', async () => {
  const { add, leave } = await openSeats();
  // Timers of 0 ms overtake there what is overdue
  const { setTimeout: start } = globalThis;
  vi.stubGlobal('setTimeout', (act: () => void, wait = 0) => (wait < 1 ? queueMicrotask(act) : start(act, wait)));
  trailing(() => add(0, '14C'), 10)();
  const pressed = performance.now();
  while (performance.now() < pressed + 50);
  await leave('SEAT').finally(vi.unstubAllGlobals);
  expect(lines('addBatchSsr')).toEqual([['14C 1']]);
});

test('a seat without a price can be taken, changed and given back; one that was given back stays free', async () => {
  const { add, clear, leave, load, offer, seated, total } = await openSeats();
  add(0, '26A');
  expect(total()).toBe(245);
  await leave('SEAT');
  await load();
  expect([offer(0, '26A'), offer(0, '14C')]).toEqual(['clear', 'change']);
  clear(0, '26A');
  await load();
  expect(seated()).toEqual([]);
  await leave('SEAT');
  expect(lines('deleteBatchSsr')).toEqual([['26A 1']]);
});

test('children and whoever holds an infant get no seat at an exit', async () => {
  const { state, offer } = await openSeats({ bookingId: 'MNG111', surname: 'Lopez' });
  const kinds = state().ssr.passengerBySegment[0].map(({ passengerType, hasInfant }) => [passengerType, hasInfant]);
  const offers = kinds.map(([kind, hasInfant], index) => [kind, Boolean(hasInfant), offer(index, '12A')]);
  expect(offers).toEqual(
    kinds.map(([kind, hasInfant]) => [
      kind,
      Boolean(hasInfant),
      kind === 'CHLD' || hasInfant ? 'nothing' : expect.anything(),
    ]),
  );
  expect(offers.some(([, , offered]) => offered === 'nothing')).toBe(true);
});

test.each([
  ['is refused', { status: 500 }],
  ['the answer doesn’t name', { body: { specialRequests: { '1_QV401': [] } } }],
])('a seat that %s goes back to what the booking holds, with one message', async (_, trouble) => {
  const { add, change, leave, load, seated, total, state } = await openSeats();
  add(0, '14C');
  await leave('SEAT');
  await load();
  change(0, '3F');
  airline.next({ call: 'addBatchSsr', ...trouble });
  await leave('SEAT');
  expect(state().initial.mainInfoModalVisibility).toBe(true);
  // The former seat was given back before the new one was refused
  expect([seated(), total()]).toEqual([[], 245]);
});

test('seats that are booked stay so though their price can’t be read, and nothing is sent twice', async () => {
  const { add, change, leave, load, seated, state, total } = await openSeats();
  add(0, '14C');
  await leave('SEAT');
  await load();
  change(0, '3F');
  airline.clearLog();
  airline.next({ call: 'getBookingByPnrAndSurname', cut: 'before', times: 2 });
  await leave('SEAT');
  expect([state().initial.mainInfoModalVisibility, seated(), total()]).toEqual([true, ['3F JOHN'], 260]);
  await leave('SEAT');
  expect([lines('deleteBatchSsr'), lines('addBatchSsr')]).toEqual([[['14C 1']], [['3F 1']]]);
});

const seated = [
  {
    selected: true,
    hasExpectedSeat: true,
    expectedSeatNumber: '11B',
    selectedSeat: { seatNumber: '11B', expectedSeat: true },
  },
];

test('check-in goes on only when everybody has a seat, and the proposed one is free', async () => {
  const none = await openSeats({ actionType: 'CHECKIN', seated: [{ selected: true }] });
  await none.leave('SEAT', false);
  expect(none.state().initial.mainInfoModalText).toBe('Please select a seat to continue your checkin operation');
  expect(lines('addBatchSsr')).toEqual([]);

  const { change, proposed, leave, load, seatOf, offer, total, dispatch, state } = await openSeats({
    actionType: 'CHECKIN',
    seated,
  });
  // The services know nothing of their travel documents
  const PASSPORT = { docId: 'P1' };
  const travellers = state().ssr.passengers.map((passenger) => ({ ...passenger, PASSPORT }));
  dispatch({ type: 'CI_UPDATE_PASSENGERS', payload: travellers as never });
  expect([offer(0, '11B'), total()]).toEqual(['isExpected', 245]);
  change(0, '20A');
  expect([offer(0, '20A'), total()]).toEqual(['expectedBack', 254.5]);
  // Not once a stranger sits there
  const [sections = []] = state().seatmap.seatMapList;
  const isOffered = (status: string) => {
    const map = structuredClone(sections);
    for (const seat of map.flatMap(({ data }) => data.flatMap(({ seats }) => seats)))
      if (seat.seatNumber === '11B') seat.status = status;
    const [passengers] = state().ssr.passengerBySegment;
    return proposedSeat(passengers, passengers[0], map) !== undefined;
  };
  expect(['A', 'C', 'C0', 'BL'].map(isOffered)).toEqual([true, false, false, false]);
  await leave('SEAT');
  expect(state().checkin.passengers).toMatchObject(travellers.map(() => ({ PASSPORT })));
  await load();
  expect([seatOf(0), lines('addBatchSsr'), state().checkin.passengers[0].selectedSeat?.seatNumber]).toEqual([
    '20A',
    [['20A 1']],
    '20A',
  ]);

  proposed(0, '20A');
  expect([seatOf(0), total()]).toEqual(['11B', 245]);
  await leave('SEAT');
  expect(lines('deleteBatchSsr')).toEqual([['20A 1']]);

  change(0, '20A');
  airline.next({ call: 'addBatchSsr', status: 500 });
  await leave('SEAT');
  expect(seatOf(0)).toBe('11B');
});

test('a seat that was paid meanwhile stays, and is charged no more', async () => {
  const { add, change, leave, load, offer, total, state } = await openSeats();
  add(0, '14C');
  await leave('SEAT');
  const { x_conversation_token: conversation, bookingId } = state().ssr;
  const body = generateInitializePaymentBody(bookingId, 257);
  await apiService.initializePayment(settings.keys.gatewayIos, body, 'EUR', 'en', conversation);
  airline.pay('APPROVED');

  await load();
  add(1, '3F');
  await leave('SEAT');
  await load();
  expect([offer(0, '14C'), offer(0, '20A'), total()]).toEqual(['nothing', 'nothing', 15]);
  change(1, '20A');
  expect(total()).toBe(9.5);
});
