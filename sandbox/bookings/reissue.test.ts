import { afterAll, beforeEach, describe, expect, test } from 'vitest';
import type { AvailabilityResponse } from '../../src/gateway/availabilityRecords.ts';
import type { BookingRecord } from '../../src/gateway/bookingRecord.ts';
import { askAirline } from '../askAirline.ts';
import { startSandbox } from '../startSandbox.ts';

const airline = await startSandbox();
const ask = askAirline(airline.url);
afterAll(airline.stop);
beforeEach(() => airline.reset({ world: 'plain', now: '2025-06-01T10:00' }));

async function manage(bookingId: string) {
  const found = { bookingId, surname: 'LOPEZ', recalculate: false };
  const { data, headers } = await ask('POST /booking/manageBooking', { body: found });
  const conversation = headers.get('x-conversation-token') ?? '';
  const send = (request: string, body?: unknown) => ask(request, { body, conversation });
  return {
    booking: data as BookingRecord,
    send,
    search: (date: string, depPort = 'AAA', arrPort = 'BBB') =>
      send('POST /availability', {
        tripType: 'ONE_WAY',
        currency: 'EUR',
        isReissue: true,
        dateOffset: 2,
        cabinClass: 'ECONOMY',
        flightRequestList: [{ depPort, arrPort, date }],
      }),
    reissue: (purpose: string, removed = 'QV101-20250701', fareReferenceId = 'OUT-1') =>
      send('POST /booking/reissue', {
        removedSegments: [removed],
        newSegments: [{ fareReferenceId, packageId: '' }],
        purpose,
      }),
    pay: (amount: number) =>
      send('POST /payment/initializePayment', {
        productNo: bookingId,
        operation: 'SellPnr',
        otherPayment: { amount },
      }),
    ticket: () => send('POST /ticket/ticketWithoutPayment', { productNo: bookingId }),
    days: async () => daysOf((await send('GET /booking/retrieve')).data),
  };
}

const daysOf = ({ flights }: BookingRecord) => flights.map(({ depDateTime }) => depDateTime.slice(0, 5));
const message = ({ data }: Awaited<ReturnType<typeof ask>>): string => data.detail.message;
const notAllowed = 'Invalid or missing request parameters. Please check and try again';

describe('a change to a later day', () => {
  test('waits for its payment, takes the services along, and costs nothing once it’s done', async () => {
    const { search, reissue, pay, ticket, days, send } = await manage('MNG111');
    const found = await search('03.07.2025');
    expect(found.headers.get('x-conversation-token')).toBeNull();
    expect((found.data as AvailabilityResponse)[0].dates).toHaveLength(5);

    const quote = await reissue('CALCULATE');
    expect(quote.data.priceOverview).toEqual({ totalAmount: [{ value: 35.5, currency: 'EUR' }] });
    expect(quote.data.refundPriceOverview).toBeUndefined();
    expect(daysOf(quote.data)).toEqual(['03.07', '08.07']);
    expect(message(await pay(35.5))).toBe('Incoming payment is not equal to Sell SSR amount');

    await reissue('PERSIST');
    expect(message(await ticket())).toBe('Payment must be set');
    await pay(35.5);
    airline.pay('DECLINED');
    expect(await days()).toEqual(['01.07', '08.07']);
    expect((await reissue('PERSIST')).data.priceOverview.totalAmount[0].value).toBe(35.5);
    expect((await pay(35.5)).data.referenceId).toBe('pay-2');
    airline.pay('APPROVED');

    const { data } = await send('GET /booking/retrieve');
    expect(daysOf(data)).toEqual(['03.07', '08.07']);
    expect(airline.state().bookings.MNG111.needPayment).toBe(false);
    expect(data.specialRequests).toMatchObject({ '1_QV101-20250703': [{ code: 'LNGE', selectedValue: 3 }] });
    expect((await reissue('PERSIST')).data.priceOverview.totalAmount[0].value).toBe(0);
    expect(await ticket()).toMatchObject({ status: 200, data: {} });
    expect(await days()).toEqual(['03.07', '08.07']);
  });

  test('counts what the booking owes besides, and leaves a seat that’s taken there', async () => {
    const { search, reissue, pay, send } = await manage('MNG111');
    const seat = (passengerId: string, seatNumber: string, segmentId = 'QV101-20250701') => ({
      segmentId,
      passengerId,
      ssrCode: 'SEAT',
      quantity: 1,
      seatNumber,
    });
    await send('POST /ssrs/batch', [seat('1', '14C'), seat('3', '20A')]);
    // Somebody else moves to the same day first, and onto one of the seats
    const other = await manage('GRP444');
    expect(message(await other.search('03.07.2025'))).toBe(notAllowed);
    const third = await manage('BUN666');
    await third.search('03.07.2025');
    await third.reissue('PERSIST');
    await third.pay(35.5);
    airline.pay('APPROVED');
    await third.send('POST /ssrs', seat('1', '20A', 'QV101-20250703'));

    await search('03.07.2025');
    const { data } = await reissue('PERSIST');
    expect(data.priceOverview.totalAmount[0].value).toBe(35.5 + 12);
    await pay(47.5);
    airline.pay('APPROVED');
    const changed = airline.state().bookings.MNG111;
    expect(changed).toMatchObject({
      needPayment: false,
      specialRequests: { '1_QV101-20250703': [{ code: 'LNGE' }, { code: 'SEAT', selectedValue: '14C' }] },
    });
    expect(changed.specialRequests?.['3_QV101-20250703']).toBeUndefined();
  });

  test('isn’t paid by anybody who has given it up', async () => {
    const first = await manage('MNG111');
    await first.search('03.07.2025');
    await first.reissue('PERSIST');
    const second = await manage('MNG111');
    expect(message(await second.pay(35.5))).toBe('Incoming payment is not equal to Sell SSR amount');
    expect(daysOf(second.booking)).toEqual(['01.07', '08.07']);

    // The bank's page of a change that another one has overtaken takes no money
    await first.pay(35.5);
    await second.search('29.06.2025');
    await second.reissue('PERSIST');
    await second.ticket();
    airline.pay('APPROVED');
    expect(airline.state().payments.map(({ status }) => status)).toEqual(['DECLINED']);
    expect(await first.days()).toEqual(['29.06', '08.07']);
  });
});

test('a change to an earlier day gives money back, and is ticketed without a payment', async () => {
  const { search, reissue, ticket, days } = await manage('MNG111');
  await search('29.06.2025');
  for (const purpose of ['CALCULATE', 'PERSIST']) {
    const { data } = await reissue(purpose);
    expect(data.refundPriceOverview).toEqual({ refundableAmount: [{ value: -35.5, currency: 'EUR' }] });
    expect(data.priceOverview).toBeUndefined();
  }
  expect(await days()).toEqual(['01.07', '08.07']);
  for (const _ of [1, 2]) expect((await ticket()).status).toBe(200);
  expect(await days()).toEqual(['29.06', '08.07']);
});

test('the way back doesn’t come first, and what is fixed stays', async () => {
  const free = await manage('MNG111');
  await free.search('09.07.2025');
  expect(message(await free.reissue('CALCULATE'))).toMatch(/^Flight departure date can not be before/);
  const fixed = await manage('FIX333');
  expect(message(await fixed.search('02.07.2025'))).toBe(notAllowed);
  await fixed.search('01.07.2025');
  expect(message(await fixed.reissue('CALCULATE', 'QV101-20250701', 'OUT-1-20250702'))).toBe(notAllowed);
  expect((await fixed.reissue('CALCULATE')).data.priceOverview.totalAmount[0].value).toBe(0);
});

test('a single flight of a journey is changed, and the seats on the planes with it', async () => {
  airline.reset({ now: '2025-06-01T10:00' });
  const { search, reissue, pay, send } = await manage('SEG222');
  const left = async () => {
    const body = {
      tripType: 'ONE_WAY',
      adultCount: 2,
      childCount: 0,
      infantCount: 0,
      currency: 'EUR',
      isReissue: false,
      dateOffset: 2,
      cabinClass: 'ECONOMY',
      flightRequestList: [{ depPort: 'TUN', arrPort: 'FRA', date: '02.07.2025' }],
    };
    const [{ dates }]: AvailabilityResponse = (await ask('POST /availability', { body })).data;
    return dates.map(({ journeys }) => journeys[0].fares[0]?.remainingSeats);
  };
  const before = await left();
  const [{ dates }] = (await search('02.07.2025', 'TUN', 'FRA')).data as AvailabilityResponse;
  const { fares } = dates[2].journeys[0];
  // What the change costs is told once it's chosen
  expect(fares).toEqual([
    { referenceId: expect.any(String), displayContainer: 'REGULAR', lowestPrice: { value: 274, currency: 'EUR' } },
    { referenceId: expect.any(String), displayContainer: 'PROMO', lowestPrice: { value: 196, currency: 'EUR' } },
  ]);
  const change = (purpose: string) => reissue(purpose, 'QV501-20250701', fares[1].referenceId);
  const { data } = await change('CALCULATE');
  expect(data.flights[0].segments).toMatchObject([
    { depPort: 'DJE', arrPort: 'TUN' },
    { id: 'QV501-20250702', depDateTime: '02.07.2025 11:30:00' },
  ]);
  await change('PERSIST');
  await pay(35.5);
  airline.pay('APPROVED');
  expect(daysOf((await send('GET /booking/retrieve')).data)).toEqual(['01.07']);
  expect(await left()).toEqual([before[0], (before[1] ?? 0) + 2, (before[2] ?? 0) - 2, before[3], before[4]]);
});
