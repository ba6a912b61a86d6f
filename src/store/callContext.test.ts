/*
 * Checks that callContext reads each errand's token from that errand's own slice, and that the
 * types keep the arguments of gateway calls in order. The first part stores five tokens and reads
 * them back in one saga; the second is only compiled.
 */
import { expect, test } from 'vitest';
import { apiService } from '../gateway/apiService';
import { actionTypes } from './actionTypes';
import { callContext } from './callContext';
import { put } from './put';
import { testStore } from './testStore';

test('each errand’s calls go on in its own conversation', () => {
  const found: unknown[] = [];
  testStore(function* () {
    // Every slice gets a different letter, so a token read from the wrong slice shows in the
    // comparison.
    yield* put({ type: actionTypes.BK_SET_CONVERSATION_TOKEN, payload: 'b' });
    yield* put({ type: actionTypes.SSR_SET_SEGMENTLIST, payload: { segmentList: [], x_conversation_token: 's' } });
    yield* put({
      type: actionTypes.CI_CALL_CHECKIN_SUCCESS,
      payload: { data: { passengers: [] }, availableFlights: [], conversationToken: 'c', bookingId: '' },
    });
    yield* put({ type: actionTypes.MBK_SET_CONVERSATION_TOKEN, payload: 'm' });
    yield* put({ type: actionTypes.PAY_INIT_PAYMENT, payload: { bookingId: 'ABC123', x_conversation_token: 'p' } });
    for (const flow of ['booking', 'ssr', 'checkin', 'manageBooking', 'payment'] as const)
      found.push((yield* callContext(flow)).conversationToken);
    found.push(yield* callContext());
  });
  // Nothing is awaited, because the puts and selects above finish synchronously.
  expect(found.slice(0, 5)).toEqual(['b', 's', 'c', 'm', 'p']);
  // Without an errand the key has to be missing altogether, not merely undefined: callContext then
  // spreads nothing.
  expect(found[5]).not.toHaveProperty('conversationToken');
});

/** Never called: the compiler reads it, and complains once one of these goes through. */
export function* swapped() {
  const { key, conversationToken, memberToken, currency, language } = yield* callContext('booking');
  const { cancelBooking, getBooking, getSeatMap } = apiService;
  // @ts-expect-error: this call takes the language first
  cancelBooking(key, conversationToken, { purpose: 'PERSIST' }, memberToken, currency, language);
  // @ts-expect-error: the conversation comes before the member
  getBooking(key, memberToken, conversationToken, currency, language);
  // @ts-expect-error: and before the flight
  getSeatMap(key, 'segment-1', conversationToken, currency);
}
