import type { SagaGenerator } from 'typed-redux-saga';
import type { ConversationToken, CurrencyCode, GatewayKey, LanguageCode, MemberToken } from '../gateway/callArguments';
import type { RootState } from './rootReducer';
import { select } from './select';

/** Each errand talks with the gateway in a conversation of its own, whose token its slice keeps. */
const conversations = {
  booking: ({ booking }: RootState) => booking.x_conversation_token,
  /** Chosen within any of the others */
  ssr: ({ ssr }: RootState) => ssr.x_conversation_token,
  checkin: ({ checkin }: RootState) => checkin.checkinConversationToken,
  manageBooking: ({ manageBooking }: RootState) => manageBooking.conversationToken,
  /** Whatever is being paid */
  payment: ({ payment }: RootState) => payment.x_conversation_token,
};

type CallContext = { key: GatewayKey; language: LanguageCode; memberToken: MemberToken; currency: CurrencyCode };

/**
 * What a call tells the gateway about the traveller, besides its body. Calls that go on in an errand's conversation name
 * its slice: `const { key, conversationToken } = yield* callContext('checkin')`.
 */
export function callContext(): SagaGenerator<CallContext>;
export function callContext(
  errand: keyof typeof conversations,
): SagaGenerator<CallContext & { conversationToken: ConversationToken }>;
export function* callContext(
  errand?: keyof typeof conversations,
): SagaGenerator<CallContext & { conversationToken?: ConversationToken }> {
  return yield* select((state) => ({
    key: state.initial.x_key,
    language: state.initial.defaultLanguage,
    memberToken: state.loyalty.x_loyalty_token,
    currency: state.payment.selectedCurrency,
    ...(errand && { conversationToken: conversations[errand](state) }),
  }));
}
