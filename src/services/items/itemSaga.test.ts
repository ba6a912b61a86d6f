import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../../sandbox/startSandbox';
import { setClock } from '../../platform/clock';
import { enTranslations } from '../../texts/enTranslations';
import { setI18nConfig } from '../../texts/localization';
import { unitsOf } from '../flow/segmentPassenger';
import { openServices } from '../flow/testServices';
import { itemCreators } from './itemCreators';
import { type ItemKind, itemKinds } from './itemKinds';

const airline = await startSandbox();
setI18nConfig('en', JSON.stringify(enTranslations));
afterAll(airline.stop);
beforeEach(() => {
  airline.reset({ world: 'plain', now: '2030-02-01T09:00' });
  setClock(airline.time);
});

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
