import { expect, test, vi } from 'vitest';
import { showHideMainInfoModal } from '../../app/initialActions';
import { testAirline } from '../../store/testAirline';
import { unitsOf } from '../flow/segmentPassenger';
import { openServices } from '../flow/testServices';
import { itemCreators } from './itemCreators';
import { type ItemKind, itemKinds } from './itemKinds';

const airline = await testAirline({ world: 'plain', now: '2030-02-01T09:00' });

const bundle = { bookingId: 'BUN666', surname: 'Lopez' };

/** The items of a kind on a booking's first flight */
async function openItems(kind: ItemKind, opening: Parameters<typeof openServices>[0] = {}) {
  const services = await openServices(opening);
  const { state, dispatch, segmentList, settled, leave } = services;
  const lists = () => itemKinds[kind].lists(state());
  const offers = () => lists()[0]?.availSsrList ?? [];
  const load = async (place = 0) => {
    const former = lists();
    dispatch(itemCreators[kind].load(segmentList[place].id, place, opening.actionType ?? 'MANAGE'));
    await vi.waitFor(() => expect(lists()).not.toBe(former));
    await settled();
  };
  const edit = (change: 'add' | 'remove') => (passengerIndex: number, code: string) => {
    const index = offers().findIndex((item) => item.code === code);
    dispatch(itemCreators[kind][change](index, offers()[index], passengerIndex, '0'));
  };
  await load();
  return {
    ...services,
    load,
    lists,
    add: edit('add'),
    remove: edit('remove'),
    leave: () => leave(kind),
    /** By passenger; missing: nothing is known */
    units: (code: string) => state().ssr.passengerBySegment[0].map((passenger) => unitsOf(passenger, code)?.length),
    count: (code: string) => offers().find((item) => item.code === code)?.count,
    added: () => state().ssr.quantityList[kind]?.totalQuantity,
    total: () => state().payment.totalAmount,
  };
}

/** The batches that were sent since the last look */
function sent() {
  const batches = ['deleteBatchSsr', 'addBatchSsr'];
  const lines = airline.log().flatMap(({ call, body }) => {
    if (!batches.includes(call)) return [];
    const units = body as { passengerId: string; ssrCode: string; quantity: number }[];
    return [`${call} ${units.map(({ passengerId, ssrCode }) => `${passengerId} ${ssrCode}`)}`];
  });
  airline.clearLog();
  return lines;
}

test.each([
  ['CATERING', 'WFHM', 8],
  ['VIP', 'LNGE', 25],
  ['SPEQ', 'BIKE', 40],
  ['PET', 'PETC', 50],
] as const)('%s: what is chosen is what the booking then holds, at the price shown', async (kind, code, price) => {
  const { add, remove, leave, load, units, count, added, total } = await openItems(kind);
  expect([units(code), count(code), total()]).toEqual([[undefined, undefined], undefined, 245]);
  add(0, code);
  add(1, code);
  expect([units(code), count(code), total()]).toEqual([[1, 1], 2, 245 + 2 * price]);
  // The flight's tab is pressed again
  await load();
  expect([units(code), count(code)]).toEqual([[1, 1], 2]);
  remove(1, code);
  remove(1, code);
  expect([units(code), count(code), total()]).toEqual([[1, 0], 1, 245 + price]);
  expect(sent()).toEqual([]);
  await leave();
  expect([sent(), added(), total()]).toEqual([[`addBatchSsr 1 ${code}`], 1, 245 + price]);

  await load();
  await leave();
  expect(sent()).toEqual([]);
  remove(0, code);
  add(1, code);
  await leave();
  expect([sent(), units(code), total()]).toEqual([
    [`deleteBatchSsr 1 ${code}`, `addBatchSsr 2 ${code}`],
    [0, 1],
    245 + price,
  ]);
});

test.each([
  ['refused', { status: 400, body: { error: 'CHECK_FLIGHT_FOR_SSR_LIMIT', source: 'ERRRES' } }],
  ['answered by somebody else', { body: '<h1>Welcome to our network</h1>' }],
  ['lost on the way', { cut: 'before' }],
] as const)('a choice that was %s is gone, with a message, and can be made again', async (_, failure) => {
  const { add, leave, load, units, count, added, total, state, dispatch } = await openItems('CATERING');
  add(0, 'WFHM');
  airline.next({ call: 'addBatchSsr', ...failure });
  await leave();
  expect(state().initial.mainInfoModalVisibility).toBe(true);
  expect([units('WFHM'), count('WFHM'), added(), total()]).toEqual([[0, undefined], 0, undefined, 245]);

  dispatch(showHideMainInfoModal('', false, ''));
  await load();
  add(0, 'WFHM');
  await leave();
  expect([units('WFHM'), added(), total()]).toEqual([[1, undefined], 1, 253]);
});

test('a meal whose confirmation was lost is on the booking, and bought once', async () => {
  const { add, leave, load, added, total, state, dispatch } = await openItems('CATERING');
  add(0, 'WFHM');
  airline.next({ call: 'addBatchSsr', cut: 'after' });
  await leave();
  expect([state().initial.mainInfoModalVisibility, added(), total()]).toEqual([true, 1, 253]);
  dispatch(showHideMainInfoModal('', false, ''));
  sent();
  await load();
  await leave();
  expect(sent()).toEqual([]);
});

test('without a network the booking shows as last told, and what it holds is never bought again', async () => {
  const { add, leave, load, added, total, dispatch } = await openItems('CATERING');
  add(0, 'WFHM');
  airline.next({ call: 'addBatchSsr', cut: 'after' });
  airline.next({ call: 'getBookingByPnrAndSurname', cut: 'before' });
  await leave();
  expect([added(), total()]).toEqual([undefined, 245]);

  dispatch(showHideMainInfoModal('', false, ''));
  sent();
  await load();
  add(0, 'WFHM');
  // A booking that can't be read isn't one without services
  airline.next({ call: 'getBooking', body: {} });
  await leave();
  expect([sent(), added(), total()]).toEqual([[], 1, 253]);
});

test('three units booked as one item are left alone', async () => {
  const { units, leave } = await openItems('VIP', { bookingId: 'MNG111', surname: 'Lopez' });
  expect(units('LNGE')[0]).toBe(3);
  await leave();
  expect(sent()).toEqual([]);
});

test('a bundle offers its free meals alone, also after a save', async () => {
  const { lists, add, leave } = await openItems('CATERING', { ...bundle, actionType: 'MANAGE_BUNDLE' });
  const offered = () => lists()[0]?.availSsrList?.map(({ code }) => code);
  expect(offered()).toEqual(['YCBR']);
  add(0, 'YCBR');
  await leave();
  expect([sent(), offered()]).toEqual([['addBatchSsr 1 YCBR'], ['YCBR']]);
});

test('a flight that the answer leaves out offers nothing', async () => {
  const { load, lists, leave } = await openItems('PET');
  airline.next({ call: 'getSsrSeperately', body: [] });
  await load();
  expect(lists()).toEqual([{ segmentHasPetSsr: false }]);
  sent();
  await leave();
  expect(airline.log()).toEqual([]);
});

test('a meal without its code drops out alone', async () => {
  airline.next({ call: 'getSsrSeperately', patch: { 0: { availSsrs: { 1: { code: null } } } } });
  const { lists, add, leave } = await openItems('CATERING');
  expect(lists()[0]?.availSsrList?.map(({ code }) => code)).toEqual(['WFHM', 'CHML', 'YCBR']);
  add(0, 'WFHM');
  await leave();
  expect(sent()).toEqual(['addBatchSsr 1 WFHM']);
});
