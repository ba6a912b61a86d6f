import type { BookingRecord } from './bookingRecord';
import type { ConversationToken, MemberToken } from './callArguments';
import { GatewayError, type GatewayResponse, UnreadableAnswer } from './GatewayError';
import { withoutNull } from './withoutNull';

/**
 * The forms in which calls complete. What the app reads is a record or a list: a text in its place, or nothing, comes
 * from somebody on the way, and says as little as no answer.
 */

export function whole<Data extends object>(response: GatewayResponse<Data>): GatewayResponse<Data> {
  if (typeof response.data !== 'object' || response.data === null) throw new UnreadableAnswer();
  return response;
}

export const data = <Data extends object>(response: GatewayResponse<Data>): Data => whole(response).data;

export const wrapped = <Data extends object>(response: GatewayResponse<Data>) => ({ data: data(response) });

/** For calls that are over once they're answered, with whatever: only a web page isn't the service's answer */
export function anyWhole<Data>(response: GatewayResponse<Data>): GatewayResponse<Data> {
  if (typeof response.data === 'string' && response.data.trimStart().startsWith('<')) throw new UnreadableAnswer();
  return response;
}

export const anyData = <Data = unknown>(response: GatewayResponse<Data>): Data => anyWhole(response).data;

/** The call opened a conversation, or went on with one. */
export const withConversation = <Data extends object>(response: GatewayResponse<Data>) => {
  const conversationToken: ConversationToken | undefined = response.headers['x-conversation-token'];
  return { data: data(response), conversationToken };
};

/** What holds nothing in a booking may as well be missing: the app reads both alike. */
export const booking = (response: GatewayResponse<BookingRecord>) => withoutNull(data(response)) as BookingRecord;

export const bookingWithConversation = (response: GatewayResponse<BookingRecord>) =>
  withConversation({ ...response, data: booking(response) });

/** Without a token nobody has signed in, whatever else the answer says. */
export const withMemberToken = <Data extends object>(response: GatewayResponse<Data>) => {
  const loyaltyToken: MemberToken | undefined = response.headers['x-loyalty-token'];
  if (!loyaltyToken) throw new GatewayError('The answer brings no member token');
  return { data: data(response), loyaltyToken };
};
