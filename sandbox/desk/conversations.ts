import type { Airline } from '../Airline.ts';
import type { Booking } from '../bookings/Booking.ts';
import type { FlightChange } from '../bookings/flightChange.ts';
import { MINUTE } from '../calendar.ts';
import type { Offer, Travellers } from '../network/fares.ts';
import { Refusal } from './Refusal.ts';

/** What the airline remembers between the calls of one errand */
export type Conversation = {
  token: string;
  /** Milliseconds since 1970 */
  lastUsed: number;
  /** In which all its amounts are told */
  currency: string;
  travellers: Travellers;
  /** What the last search showed, by fare reference */
  offers: Map<string, Offer>;
  /** How many flights that search asked for */
  wishes: number;
  /** The booking that it's about */
  booking?: Booking;
  /** What was chosen and booked here last */
  made?: { choice: string; booking: Booking };
  /** Of a flight, asked for here last. It belongs to this conversation until it's paid or ticketed. */
  change?: FlightChange;
  /** It was read at today's prices, and is paid at them */
  todaysPrices: boolean;
};

const IDLE = 30 * MINUTE;

export function openConversation(
  { conversations, clock }: Airline,
  about: Pick<Conversation, 'currency' | 'travellers' | 'booking'>,
): Conversation {
  const token = `c${conversations.size + 1}`;
  const conversation = {
    ...about,
    token,
    lastUsed: clock.now(),
    offers: new Map(),
    wishes: 0,
    todaysPrices: false,
  };
  conversations.set(token, conversation);
  return conversation;
}

export function livingConversation({ conversations, clock }: Airline, token: string | undefined): Conversation {
  const conversation = conversations.get(token ?? '');
  const now = clock.now();
  if (!conversation || now - conversation.lastUsed > IDLE) {
    throw new Refusal(400, 'ERR005', {
      message: 'Could not find X-Conversation-Token header or conversation is invalid',
      hint: token
        ? `X-Conversation-Token ${token} is ${conversation ? 'over' : 'unknown'}`
        : 'X-Conversation-Token is missing',
    });
  }
  conversation.lastUsed = now;
  return conversation;
}
