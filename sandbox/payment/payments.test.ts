/*
 * Runs payments against a started sandbox over its HTTP calls, while `airline.pay` plays the
 * traveller on the payment page. The helpers retrieve a booking, start a payment and read its
 * result, and the conversation token from the first links the other two. The sandbox is shared but
 * reset before each test, so payment numbers begin at `pay-1` again.
 */
import { afterAll, beforeEach, expect, test } from 'vitest';
import { askAirline } from '../askAirline.ts';
import { startSandbox } from '../startSandbox.ts';

const airline = await startSandbox();
const ask = askAirline(airline.url);
afterAll(airline.stop);
beforeEach(() => airline.reset());

/**
 * With `recalculate`, the conversation goes by today's prices: 250.5 instead of 240.5 for this
 * booking.
 */
const find = async (recalculate = false) => {
  const answer = await ask('POST /booking/retrieve', { body: { bookingId: 'AB12C3', surname: 'MARTIN', recalculate } });
  return { ...answer, conversation: answer.headers.get('x-conversation-token') ?? '' };
};
const start = (conversation: string, amount: number) =>
  ask('POST /payment/initializePayment', {
    body: { productNo: 'AB12C3', operation: 'SellPnr', otherPayment: { amount } },
    conversation,
  });
const result = async (conversation: string, referenceId: string) =>
  (await ask('POST /payment/retrievePaymentResult', { body: { referenceId }, conversation })).data.status;

test('takes what the conversation was told, settles at once, and goes on when the app lost the result', async () => {
  const { conversation } = await find(true);
  expect((await start(conversation, 240.5)).data.detail.message).toBe(
    'Incoming payment is not equal to Sell SSR amount',
  );
  const { data } = await start(conversation, 250.5);
  expect(data).toEqual({ referenceId: 'pay-1', url: `${airline.url}/payment/pay-1` });
  // The payment is still open for the same amount, so it is handed out again and no `pay-2`
  // appears.
  expect((await start(conversation, 250.5)).data).toEqual(data);
  expect(await result(conversation, 'pay-1')).toBe('PENDING');

  airline.pay('APPROVED');
  expect((await find()).data).toMatchObject({ needPayment: false, priceOverview: { totalAmount: [{ value: 0 }] } });
  // Nothing is owed now, but the approval hasn't been read, so the paid one comes back.
  expect((await start(conversation, 250.5)).data).toEqual(data);
  expect(await result(conversation, 'pay-1')).toBe('APPROVED');
  // Reading the result has used up that second chance.
  expect((await start(conversation, 250.5)).status).toBe(400);
});

test('nobody pays twice, nor for what is cancelled', async () => {
  const { conversation } = await find();
  // Two conversations about one booking at different prices lead to two open payments.
  const today = await find(true);
  await start(conversation, 240.5);
  await start(today.conversation, 250.5);
  for (const _ of [1, 2]) airline.pay('APPROVED');
  // `pay-2` was decided first and settled the booking, which left nothing owed for `pay-1`.
  expect(airline.state().payments.map(({ status }) => status)).toEqual(['DECLINED', 'APPROVED']);
  expect(await result(today.conversation, 'pay-2')).toBe('APPROVED');

  airline.reset();
  const late = await find();
  await start(late.conversation, 240.5);
  // After 15 days the booking is overdue. The decision cancels it before it looks at what is owed.
  airline.clock({ add: 15 * 24 * 3600 });
  airline.pay('APPROVED');
  expect(airline.state()).toMatchObject({
    payments: [{ status: 'DECLINED' }],
    bookings: { AB12C3: { status: 'CANCELLED' } },
  });
});

test('a declined payment leaves everything owed, and the next try is a new one', async () => {
  const { conversation } = await find();
  await start(conversation, 240.5);
  airline.pay('DECLINED');
  expect(await result(conversation, 'pay-1')).toBe('DECLINED');
  expect((await find()).data.needPayment).toBe(true);
  // A declined payment is never taken up again.
  expect((await start(conversation, 240.5)).data.referenceId).toBe('pay-2');
});
