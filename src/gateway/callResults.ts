import type { ConversationToken, MemberToken } from './callArguments';
import { GatewayError, type GatewayResponse } from './GatewayError';

/** The forms in which calls complete. */

export const data = <Data>(response: GatewayResponse<Data>): Data => response.data;

export const wrapped = <Data>({ data }: GatewayResponse<Data>) => ({ data });

export const whole = <Data>(response: GatewayResponse<Data>) => response;

/** The call opened a conversation, or went on with one. */
export const withConversation = <Data>({ data, headers }: GatewayResponse<Data>) => {
  const conversationToken: ConversationToken | undefined = headers['x-conversation-token'];
  return { data, conversationToken };
};

/** Without a token nobody has signed in, whatever else the answer says. */
export const withMemberToken = <Data>({ data, headers }: GatewayResponse<Data>) => {
  const loyaltyToken: MemberToken | undefined = headers['x-loyalty-token'];
  if (!loyaltyToken) throw new GatewayError('The answer brings no member token');
  return { data, loyaltyToken };
};
