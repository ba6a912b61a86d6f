/*
 * Tries the sandbox airline's services through its requests: seats, baggage, meals, animals,
 * payment, bundles and insurance. One sandbox serves the whole file and is reset before each test,
 * so the sums build on the same starting bookings. `open` retrieves a booking and returns helpers
 * bound to its conversation and first leg, and `owed` and `refusal` pick from the answers what the
 * tests compare.
 */
import { afterAll, beforeEach, expect, test } from 'vitest';
import type { BookingRecord } from '../../src/gateway/bookingRecord.ts';
import type { SeatMapResponse } from '../../src/gateway/serviceRecords.ts';
import { askAirline } from '../askAirline.ts';
import { startSandbox } from '../startSandbox.ts';

/**
 * Port 0 lets the system choose a free port, and `airline.url` tells the tests where to ask.
 */
const airline = await startSandbox({ port: 0 });
const ask = askAirline(airline.url);
afterAll(airline.stop);
// The fixed time keeps the flights ahead of the clock, since services can't be added within the
// last hour.
beforeEach(() => airline.reset({ now: '2025-05-01T08:00:00Z' }));

/** Opens a booking, and asks about its first leg from then on. */
async function open(bookingId: string, surname: string) {
  const { data, headers } = await ask('POST /booking/retrieve', { body: { bookingId, surname, recalculate: false } });
  const conversation = headers.get('x-conversation-token') ?? '';
  const segmentId: string = data.flights[0].segments[0].id;
  const one = (passengerId: string, ssrCode: string, more: object = {}) => ({
    segmentId,
    passengerId,
    ssrCode,
    quantity: 1,
    ...more,
  });
  return {
    segmentId,
    seat: (passengerId: string, seatNumber: string) => one(passengerId, 'SEAT', { seatNumber }),
    bag: (passengerId: string, quantity: number) => one(passengerId, 'XBAG', { quantity, explanation: 'XBAG' }),
    unit: (passengerId: string, ssrCode: string, explanation: string) => one(passengerId, ssrCode, { explanation }),
    send: (request: string, body: unknown) => ask(request, { body, conversation }),
    read: (path: string) =>
      ask(`GET ${path.replace('{leg}', segmentId)}`, {
        conversation,
        member: '',
        headers: { 'X-Currency': 'EUR' },
      }),
  };
}

type Answer = Awaited<ReturnType<typeof ask>>;
/**
 * Undefined when the answer has no `priceOverview`, as after a batch with seats.
 */
const owed = ({ data }: { data: Partial<BookingRecord> }): number | undefined =>
  data.priceOverview?.totalAmount[0].value;
const refusal = ({ status, data }: Answer) => [status, data.error, data.detail?.message];
/**
 * The aisle entries share one key, so the map has an entry for each seat and a single one for the
 * aisle.
 */
const seatsIn = async ({ read }: Awaited<ReturnType<typeof open>>) => {
  const { cabins }: SeatMapResponse = (await read('/ssrs/seatMap/{leg}')).data;
  return new Map(cabins[0].rows.flatMap(({ seats }) => seats).map((seat) => [seat.seatNumber, seat]));
};

test('seats are held by number, change hands, and are taken for everybody else', async () => {
  const doe = await open('ABC123', 'DOE');
  const { seat, send } = doe;
  // The answer about seats tells no price
  const booked = () => ({ data: airline.state().bookings.ABC123 });
  expect(owed(await send('POST /ssrs/batch', [seat('1', '14C')]))).toBeUndefined();
  // The booking starts at 245, and 14C is a standard seat for 12.
  expect(owed(booked())).toBe(257);
  await send('DELETE /ssrs/batch', [seat('1', '14C')]);
  const moved = await send('POST /ssrs/batch', [seat('1', '3F'), seat('2', '14C')]);
  // 3F costs 15 and 14C costs 12, so 245 + 27.
  expect(owed(booked())).toBe(272);
  expect(moved.data.specialRequests[`1_${doe.segmentId}`]).toMatchObject([
    { code: 'SEAT', group: 'SEAT', selectedValue: '3F', price: { value: 15, currency: 'EUR' }, needPayment: true },
  ]);
  // A swap in one batch works since both unpaid seats are given up before either is taken; the sum
  // stays the same.
  await send('POST /ssrs/batch', [seat('1', '14C'), seat('2', '3F')]);
  expect(owed(booked())).toBe(272);

  // On the same flight
  const lopez = await open('MNG111', 'LOPEZ');
  expect(lopez.segmentId).toBe(doe.segmentId);
  // Doe holds 3F and sees it as free, while Lopez sees it as taken.
  expect([(await seatsIn(doe)).get('3F')?.status, (await seatsIn(lopez)).get('3F')?.status]).toEqual(['A', 'C']);
  expect(refusal(await lopez.send('POST /ssrs', lopez.seat('1', '3F')))).toEqual([
    400,
    'ERR003',
    'The seat {0} is not free',
  ]);
  // `send` is Doe's, so this cancels Doe's booking. No stranger takes 3F, so it turns free for
  // Lopez.
  await send('POST /booking/cancel', { purpose: 'PERSIST' });
  expect((await seatsIn(lopez)).get('3F')?.status).toBe('A');
});

test('the map says what a seat costs and who may sit there, and the booking agrees', async () => {
  const { seat, send, read, ...family } = await open('MNG111', 'LOPEZ');
  const { parts, seatGroups }: SeatMapResponse = (await read('/ssrs/seatMap/{leg}')).data;
  expect(parts.map(({ startingRow, endingRow }) => [startingRow, endingRow])).toEqual([
    [1, 11],
    [12, 28],
  ]);
  expect(seatGroups.map(({ sellCode, price }) => [sellCode, price?.value])).toEqual([
    ['FT', 15],
    ['EX', 20],
    ['WD', 9.5],
    ['ST', 12],
    ['FR', undefined],
  ]);
  const seats = await seatsIn({ seat, send, read, ...family });
  expect(seats.get('12A')).toMatchObject({ status: 'A', exitSeat: true, inftAllow: false, price: { value: 20 } });
  expect(seats.get('28C')?.status).toBe('BL');

  const exit = 'No Infants and Children permitted on Exit Seats. Please select another seat';
  // Travelling with an infant or being a child is enough for this refusal, which comes before the
  // one about infants in narrow rows.
  for (const passenger of ['2', '3']) {
    expect(refusal(await send('POST /ssrs', seat(passenger, '12A')))).toEqual([400, 'ERR003', exit]);
  }
  // Which FR seats strangers hold depends on the leg's luck, so the test looks for a free one in
  // rows 25 to 27 instead of naming it.
  const free = [...seats.values()].find(({ sellCode, status }) => sellCode === 'FR' && status === 'A');
  const { data } = await send('POST /ssrs', seat('3', free?.seatNumber ?? ''));
  expect(data).toMatchObject({ needPayment: false });
  expect(data.specialRequests[`3_${family.segmentId}`]).toMatchObject([{ free: true, needPayment: false }]);
});

test('baggage is one item until it is paid, at the prices that were shown', async () => {
  const { bag, send, read, unit, segmentId } = await open('ABC123', 'DOE');
  const offered = async () =>
    (await read('/ssrs/baggage/fare/{leg}')).data[0].availableBaggages.map((one: { weight: number }) => one.weight);
  // Twenty kilograms cost 28 on top of 245.
  expect(owed(await send('POST /ssrs', bag('1', 20)))).toBe(273);
  expect(refusal(await send('DELETE /ssrs', bag('1', 10)))).toEqual([
    400,
    'SSR_CANNOT_BE_FOUND',
    'SSR can not be found',
  ]);
  expect(owed(await send('DELETE /ssrs', bag('1', 20)))).toBe(245);

  await send('POST /ssrs', bag('1', 20));
  const { data } = await send('POST /ssrs', bag('1', 20));
  // The second 20 joins the first: one item of 40 kilograms at 2 × 28 = 56.
  expect(data.specialRequests[`1_${segmentId}`]).toMatchObject([{ selectedValue: '40KG', price: { value: 56 } }]);
  expect(await offered()).toEqual([10, 20]);
  expect(refusal(await send('POST /ssrs', bag('1', 30)))[1]).toBe('CHECK_PAX_SSR_COUNT');
  // The item can also be named by its own explanation, with quantity 1.
  expect(owed(await send('DELETE /ssrs', unit('1', 'XBAG', '40KG')))).toBe(245);
});

test('units add up to the limit; a batch is done whole or not at all', async () => {
  const { unit, send } = await open('ABC123', 'DOE');
  const fish = unit('1', 'WFHM', 'FISH MEAL');
  expect(owed(await send('POST /ssrs/batch', [fish]))).toBe(253);
  // One meal is held, so the first line fits and the second goes over the limit of two. The first
  // is undone as well, or the next request would be refused.
  expect(refusal(await send('POST /ssrs/batch', [fish, fish]))[1]).toBe('CHECK_PAX_SSR_COUNT');
  expect(owed(await send('POST /ssrs/batch', [fish]))).toBe(261);
  // Two are held, so the third line finds nothing, and the first two come back for the next
  // request.
  expect(refusal(await send('DELETE /ssrs/batch', [fish, fish, fish]))[1]).toBe('SSR_CANNOT_BE_FOUND');
  expect(owed(await send('DELETE /ssrs/batch', [fish, fish]))).toBe(245);
  expect(refusal(await send('POST /ssrs', { ...fish, explanation: 'FISH' }))[1]).toBe('ERR007');
});

test('a flight takes two animals, whoever brings them', async () => {
  const [doe, lopez] = [await open('ABC123', 'DOE'), await open('MNG111', 'LOPEZ')];
  const pet = (passenger: string) => doe.unit(passenger, 'PETC', 'PET IN CABIN');
  await doe.send('POST /ssrs/batch', [pet('1'), pet('2')]);
  // Both bookings fly on the same leg, so Doe's two animals leave no place for this one.
  const { data } = await lopez.send('POST /ssrs/batch', [pet('1')]);
  expect(data).toMatchObject({
    error: 'CHECK_FLIGHT_FOR_SSR_LIMIT',
    detail: { args: [' PETC', 'TUN', 'CDG', '31.05.2025'] },
  });
});

test('what is paid stays, and only what came later is owed', async () => {
  const { bag, seat, send, unit } = await open('ABC123', 'DOE');
  const pay = (amount: number) =>
    send('POST /payment/initializePayment', {
      productNo: 'ABC123',
      operation: 'SellPnr',
      otherPayment: { amount },
    });
  await send('POST /ssrs', seat('1', '14C'));
  await pay(257);
  airline.pay('APPROVED');
  // The 257 is paid, so the 28 for baggage is all that remains.
  expect(owed(await send('POST /ssrs', bag('1', 20)))).toBe(28);
  expect((await pay(28)).data.referenceId).toBe('pay-2');

  expect(refusal(await send('DELETE /ssrs', seat('1', '14C')))[2]).toBe('You are not allowed to Delete This SSR');
  // A paid seat isn't given up for a new one, so it still fills the limit of one.
  expect(refusal(await send('POST /ssrs', seat('1', '3F')))[1]).toBe('CHECK_PAX_SSR_COUNT');
  const lounge = await open('MNG111', 'LOPEZ');
  // A single lounge is refused at once, so this booking must start with units that add up to the
  // limit of three.
  expect(refusal(await lounge.send('POST /ssrs', unit('1', 'LNGE', 'BUSINESS LOUNGE')))[1]).toBe('CHECK_PAX_SSR_COUNT');
});

test('a bundle has paid for a standard seat and a meal', async () => {
  const { seat, send, unit, segmentId, read } = await open('BUN666', 'LOPEZ');
  const selected = async () =>
    (await read('/ssrs?seatMap=false')).data[0].bundleSsrs.map(
      (one: { bundleSelected: boolean }) => one.bundleSelected,
    );
  expect(await selected()).toEqual([false, false]);
  const { data } = await send('POST /ssrs/batch', [
    seat('1', '11B'),
    seat('2', '14C'),
    unit('1', 'YCBR', 'BRIK AND SALAD'),
  ]);
  expect(airline.state().bookings.BUN666.needPayment).toBe(false);
  expect(data.specialRequests[`1_${segmentId}`]).toMatchObject([
    { code: 'SEAT', free: true, isBundle: true, needPayment: false },
    { code: 'YCBR', free: true, isBundle: true, needPayment: false },
  ]);
  // Both travellers have a bundled seat, but just one has the meal.
  expect(await selected()).toEqual([true, false]);
  // 10A is a window seat, which the bundle doesn't cover; it takes the place of 14C at its full
  // price.
  expect(owed(await send('POST /ssrs', seat('2', '10A')))).toBe(9.5);
});

test('an insurance costs each traveller its price, and can be taken back until it is paid', async () => {
  const { send, read } = await open('ABC123', 'DOE');
  expect((await read('/insurance')).data).toMatchObject([
    { policyCode: 'BASIC', prices: [{ passengerType: 'ADLT', price: { value: 9, currency: 'EUR' } }, {}] },
    { policyCode: 'PLUS' },
  ]);
  const insure = (policyCode: string) =>
    send('POST /insurance', { policyCode, passengers: [{ passengerId: '1' }, { passengerId: '2' }] });
  await insure('PLUS');
  const { data } = await insure('BASIC');
  // BASIC has replaced the unpaid PLUS: 2 × 9 = 18 on top of 245 gives 263.
  expect(data).toMatchObject({ insurance: { policyCode: 'BASIC' }, priceOverview: { totalAmount: [{ value: 263 }] } });
  expect(data.priceDetails.at(-1)).toEqual({
    isSsr: true,
    ssr: { code: 'INS' },
    totalAmount: { value: 18, currency: 'EUR' },
  });
  // The second round finds no policy and gets the same empty answer.
  for (const _ of [1, 2]) expect((await send('DELETE /insurance', { policyCode: 'BASIC' })).data).toEqual({});
  expect(airline.state().bookings.ABC123.priceOverview?.totalAmount[0].value).toBe(245);
});
