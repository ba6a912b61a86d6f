import type { BookingRecord } from '../../src/gateway/bookingRecord.ts';
import type { Airline } from '../Airline.ts';
import type { ConversationVisit, Visit } from '../desk/Call.ts';
import { type Conversation, openConversation } from '../desk/conversations.ts';
import { againstRule, notFound } from '../desk/Refusal.ts';
import { filled, flag, record } from '../desk/shapes.ts';
import type { Travellers } from '../network/fares.ts';
import { sameName } from '../sameName.ts';
import { manageActions } from './actions.ts';
import { type Booking, bookingRecord } from './Booking.ts';

const retrieveBody = record({ bookingId: filled, surname: filled, recalculate: flag });

/** The booking of the conversation, as long as it lives */
export function livingBooking({ booking }: Pick<Conversation, 'booking'>): Booking {
  if (!booking) throw notFound('Booking');
  if (booking.cancelled) throw againstRule('Canceled PNR');
  return booking;
}

export const getBooking = ({ airline, conversation }: ConversationVisit): BookingRecord =>
  bookingRecord(airline, livingBooking(conversation), conversation.todaysPrices);

/** Goes on in the conversation that it comes with, or opens one. */
export function findBooking(visit: Visit): BookingRecord {
  const { airline, read, answerHeaders } = visit;
  const { bookingId, surname, recalculate } = read(retrieveBody);
  const booking = bookingOf(airline, bookingId, surname);
  if (!booking) throw notFound(bookingId);
  livingBooking({ booking });
  const conversation = visit.conversation ?? converse(airline, booking);
  conversation.booking = booking;
  conversation.todaysPrices = recalculate;
  answerHeaders['x-conversation-token'] = conversation.token;
  return getBooking({ ...visit, conversation });
}

/** The same for managing the booking. It always opens a conversation, even about nothing. */
export function findBookingToManage({ airline, read, answerHeaders, currency }: Visit): BookingRecord {
  const { bookingId, surname, recalculate } = read(retrieveBody);
  const booking = bookingOf(airline, bookingId, surname);
  if (!booking || booking.cancelled) {
    const nobody = { ADLT: 0, CHLD: 0, INFT: 0 };
    const { token } = openConversation(airline, { currency: currency ?? airline.world.currency, travellers: nobody });
    answerHeaders['x-conversation-token'] = token;
    return {
      bookingId,
      pnrReferenceId: '',
      needPayment: false,
      flights: [],
      passengers: [],
      contacts: [],
      priceDetails: [],
    };
  }
  const conversation = converse(airline, booking);
  conversation.todaysPrices = recalculate;
  answerHeaders['x-conversation-token'] = conversation.token;
  return {
    ...bookingRecord(airline, booking, recalculate),
    ...(!booking.terse && { manageBookingActions: manageActions(airline, booking) }),
  };
}

function converse(airline: Airline, booking: Booking): Conversation {
  const { currency, passengers } = booking;
  const countOf = (type: string) => passengers.filter(({ passengerType }) => passengerType === type).length;
  const travellers: Travellers = { ADLT: countOf('ADLT'), CHLD: countOf('CHLD'), INFT: countOf('INFT') };
  return openConversation(airline, { currency, travellers, booking });
}

/** Any traveller's surname opens the booking; case and accents don't count. */
const bookingOf = ({ bookings }: Airline, reference: string, surname: string): Booking | undefined => {
  const booking = bookings.get(reference.toUpperCase());
  return booking?.passengers.some((one) => one.surname && sameName(one.surname, surname)) ? booking : undefined;
};
