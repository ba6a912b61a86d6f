import { slice } from './slice';

/** What a call of the booking flow tells the gateway about the traveller, besides its body */
export function* callContext() {
  const { x_key: key, defaultLanguage: language } = yield* slice('initial');
  const { x_conversation_token: conversationToken } = yield* slice('booking');
  const { x_loyalty_token: memberToken } = yield* slice('loyalty');
  const { selectedCurrency: currency } = yield* slice('payment');
  return { key, language, conversationToken, memberToken, currency };
}
