import { expect, test, vi } from 'vitest';
import { testAirline } from '../../store/testAirline';
import { openServices } from '../flow/testServices';
import { baggageModifySsr, getBaggage, handBagModifySsr } from './baggageActions';
import { addBaggageListToPassenger, addBagListToPassenger, totalWeight, unpaidWeight } from './baggageUtils';

const airline = await testAirline({ world: 'plain', now: '2030-02-01T09:00' });

async function openBaggage() {
  const services = await openServices();
  const { state, dispatch, settled, segmentList } = services;
  const [{ id }] = segmentList;
  const done = async (call: 'modifySsr' | 'deleteSsr' | 'getBaggageBySegment', times: number) => {
    await vi.waitFor(() => expect(airline.log(call)).toHaveLength(times));
    await settled();
  };
  const load = () => dispatch(getBaggage(id, '0'));
  load();
  await done('getBaggageBySegment', 1);
  const john = () => state().ssr.passengerBySegment[0][0];
  return { ...services, done, load, id, john, total: () => state().payment.totalAmount };
}

test('a bag is on the booking at once, at the price shown, and goes whole', async () => {
  const { dispatch, done, load, id, john, total } = await openBaggage();
  expect(john().availableBaggage?.map(({ weight, price }) => [weight, price?.value])).toEqual([
    [10, 15],
    [20, 28],
    [30, 40],
  ]);
  dispatch(baggageModifySsr(0, 'ADD', 20, id));
  // The second half of a double press
  dispatch(baggageModifySsr(0, 'ADD', 20, id));
  await done('modifySsr', 1);
  expect([airline.log('modifySsr')[0].body, total(), totalWeight(john().XBAG)]).toEqual([
    { segmentId: id, passengerId: '1', ssrCode: 'XBAG', quantity: 20, explanation: 'XBAG' },
    273,
    20,
  ]);
  // What can be bought is known by now
  load();
  dispatch(baggageModifySsr(0, 'CLEAR', unpaidWeight(john().XBAG), id));
  await done('deleteSsr', 1);
  expect([airline.log('deleteSsr')[0].body, total(), totalWeight(john().XBAG)]).toEqual([
    expect.objectContaining({ quantity: 20 }),
    245,
    0,
  ]);
  dispatch(handBagModifySsr(1, 'ADD', id));
  await done('modifySsr', 2);
  expect([total(), airline.log('getBaggageBySegment')]).toEqual([257, [expect.anything()]]);
});

const endedToken = {
  error: 'ERR001',
  source: 'ERRRES',
  detail: { message: 'X-Loyalty-Token has expired', args: [] },
};

test.each([
  ['refused', { status: 400 }, 'Please choose your services again', 0],
  ['refused for an ended session', { status: 401, body: endedToken }, /Please login again/, 0],
  ['done, but the answer is lost', { cut: 'after' } as const, /./, 20],
])('a change that is %s leaves what the booking holds', async (_, plan, text, weight) => {
  const { state, dispatch, id, john, total } = await openBaggage();
  airline.next({ call: 'modifySsr', ...plan });
  dispatch(baggageModifySsr(0, 'ADD', 20, id));
  await vi.waitFor(() => expect(state().initial.mainInfoModalVisibility).toBe(true));
  expect(state().initial.mainInfoModalText).toEqual(typeof text === 'string' ? text : expect.stringMatching(text));
  expect([totalWeight(john().XBAG), total()]).toEqual([weight, weight ? 273 : 245]);
});

test('two kinds of bag pressed at once are both in the total, and on the hub of whoever left before the answer', async () => {
  const { state, dispatch, settled, leave, id, john, total } = await openBaggage();
  airline.next({ call: 'modifySsr', match: 'XBAG', delay: 300 });
  dispatch(baggageModifySsr(0, 'ADD', 20, id));
  dispatch(handBagModifySsr(0, 'ADD', id));
  await leave('BAG');
  await settled();
  expect([totalWeight(john().XBAG), john().CBAG?.length, total()]).toEqual([20, 1, 245 + 28 + 12]);
  expect(state().ssr.quantityList.BAG?.totalQuantity).toBe(2);
});

test('a flight that nobody could ask about is asked about again', async () => {
  const { state, dispatch, settled, segmentList } = await openServices();
  airline.next({ call: 'getBaggageBySegment', status: 500 });
  const [{ id }] = segmentList;
  dispatch(getBaggage(id, '0'));
  await vi.waitFor(() => expect(state().initial.mainInfoModalVisibility).toBe(true));
  expect(state().baggage.baggageList[0]).toMatchObject({ XBAG: { available: false }, CBAG: { available: true } });
  dispatch(getBaggage(id, '0'));
  await vi.waitFor(() => expect(state().ssr.passengerBySegment[0][0].availableBaggage).toHaveLength(3));
  await settled();
});

test('weights and the bag for the cabin can be asked for one by one', async () => {
  const { state, store, dispatch, segmentList } = await openServices();
  const flight = { segmentId: segmentList[0].id, key: '0' };
  dispatch({ type: 'BAGGAGE_GET_AVAIL_BAGGAGE_BY_SEGMENT_ID', payload: flight });
  await store.settled();
  dispatch({ type: 'GET_HAND_BAG', payload: flight });
  await store.settled();
  const [john] = state().ssr.passengerBySegment[0];
  expect([john.availableBaggage?.length, john.OBAG]).toEqual([3, []]);

  const offers = [{ code: 'XBAG', quantityPerPass: 2 }];
  const counted = { soldCount: 0, totalCount: 0, quantityPerPass: 2 };
  expect(addBaggageListToPassenger({}, offers).baggageList).toEqual({ XBAG: { addedWeight: 0, ...counted } });
  expect(addBagListToPassenger({}, offers).bagList).toEqual({ XBAG: { addedCount: 0, ...counted } });
});
