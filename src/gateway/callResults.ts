import { inPlace, isList, isRecord, withoutNull } from '../platform/storage';
import { calendarDay } from '../ui/dateUtils';
import type { CheapestFlightsResponse } from './availabilityRecords';
import type { BookingAnswer } from './bookingParts';
import type { BookingRecord } from './bookingRecord';
import type { ConversationToken, MemberToken } from './callArguments';
import { GatewayError, type GatewayResponse, UnreadableAnswer } from './GatewayError';
import { readAs, type Sample } from './readAs';
import { readBooking } from './readBooking';

/**
 * The forms in which calls complete: all answers come in here. What the app reads is a record or a list: a text in its
 * place, or nothing, comes from somebody on the way, and says as little as no answer. A field that holds nothing may as
 * well be missing.
 */

/** For what goes back to the airline, which may miss what it has sent */
export function asItCame<Data extends object>({ data }: GatewayResponse<Data>): Data {
  if (typeof data !== 'object' || data === null) throw new UnreadableAnswer();
  return data;
}

export const data = <Data extends object>(response: GatewayResponse<Data>): Data => withoutNull(asItCame(response));

export const record =
  <Item extends object>(sample: Sample<Item>) =>
  (response: GatewayResponse<Item>): Item =>
    readAs(sample, data(response)) as Item;

/** An odd entry drops out, and the others stay. */
export function recordsIn<Item extends object>(answer: unknown, sample?: Sample<Item>): Item[] {
  if (!isList(answer)) throw new UnreadableAnswer();
  return answer.filter(isRecord<Item>).map((entry) => readAs(sample, entry) as Item);
}

export const records =
  <Item extends object>(sample?: Sample<Item>) =>
  (response: GatewayResponse<Item[]>): Item[] =>
    recordsIn(data(response), sample);

/** A list with an entry for each leg. One that's missing doesn't hand its place to the next. */
export const legs = <Leg>(response: GatewayResponse<Leg[]>): Leg[] => inPlace(asItCame(response));

/** What each leg costs, day by day. A day that doesn't say it can't be compared with the others, and drops out. */
export const cheapestDays = (response: GatewayResponse<CheapestFlightsResponse>): CheapestFlightsResponse =>
  legs<Partial<CheapestFlightsResponse[number]> | undefined>(response).map((leg) => ({
    fares: (leg?.fares ?? [])
      .map((fare) => ({ ...fare, depDate: calendarDay(fare.depDate, 'DD.MM.YYYY') }))
      .filter(({ depDate, noFlight, price }) => depDate && (noFlight || Number.isFinite(price?.value))),
  }));

/** A booking's bundles stand at the places of their journeys. */
export function booking<Answer extends Partial<BookingRecord>>(response: GatewayResponse<Answer>): Answer {
  const { packages } = asItCame(response);
  return { ...readBooking(data(response)), ...(packages && { packages: inPlace(packages) }) };
}

/** Its travellers go back to the airline as they came, with their names. */
export const newBooking = (response: GatewayResponse<BookingAnswer<'createBooking'>>) => ({
  ...booking(response),
  passengers: response.data.passengers,
});

export const whole = <Data extends object>(response: GatewayResponse<Data>): GatewayResponse<Data> => ({
  ...response,
  data: data(response),
});

/** For calls that are over once they're answered, with whatever: only a web page isn't the service's answer */
export function anyWhole<Data>(response: GatewayResponse<Data>): GatewayResponse<Data> {
  if (typeof response.data === 'string' && response.data.trimStart().startsWith('<')) throw new UnreadableAnswer();
  return { ...response, data: withoutNull(response.data) };
}

export const anyData = <Data = unknown>(response: GatewayResponse<Data>): Data => anyWhole(response).data;

export const wrapped =
  <Data>(form: (response: GatewayResponse<Data>) => Data) =>
  (response: GatewayResponse<Data>) => ({ data: form(response) });

/** The call opened a conversation, or went on with one. */
export const withConversation =
  <Data>(form: (response: GatewayResponse<Data>) => Data) =>
  (response: GatewayResponse<Data>) => {
    const conversationToken: ConversationToken | undefined = response.headers['x-conversation-token'];
    return { data: form(response), conversationToken };
  };

/** Without a token nobody has signed in, whatever else the answer says. */
export const withMemberToken =
  <Data>(form: (response: GatewayResponse<Data>) => Data) =>
  (response: GatewayResponse<Data>) => {
    const loyaltyToken: MemberToken | undefined = response.headers['x-loyalty-token'];
    if (!loyaltyToken) throw new GatewayError('The answer brings no member token');
    return { data: form(response), loyaltyToken };
  };
