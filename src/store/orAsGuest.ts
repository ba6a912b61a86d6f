import type { SagaGenerator } from 'typed-redux-saga';
import { type GatewayError, hasEndedToken } from '../gateway/GatewayError';
import { actionTypes } from './actionTypes';
import { put } from './put';
import { slice } from './slice';

/**
 * The same workflow step, but it doesn't fail for a member whose session has ended: it signs them out, and runs once
 * more as a guest's. For what guests may do as well, and nobody would press again: its failure is swallowed, or would
 * be taken for something else's.
 */
export const orAsGuest = <Args extends unknown[], Result>(step: (...args: Args) => SagaGenerator<Result>) =>
  function* (...args: Args): SagaGenerator<Result> {
    try {
      return yield* step(...args);
    } catch (failure) {
      if (!hasEndedToken(failure)) throw failure;
      yield* endSession(failure);
      return yield* step(...args);
    }
  };

/** Meanwhile the member may have got another token, which goes on. */
export function* endSession({ memberToken }: GatewayError) {
  const { x_loyalty_token } = yield* slice('loyalty');
  if (x_loyalty_token && memberToken === x_loyalty_token)
    yield* put({ type: actionTypes.LY_SET_LOYALTY_TOKEN, payload: '' });
}
