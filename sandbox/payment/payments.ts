import type { PaymentStart } from '../../src/gateway/serviceRecords.ts';
import type { Airline } from '../Airline.ts';
import { type Booking, owedOf, settle } from '../bookings/Booking.ts';
import { livingBooking } from '../bookings/retrieve.ts';
import type { Visit } from '../desk/Call.ts';
import type { Conversation } from '../desk/conversations.ts';
import { againstRule, notFound } from '../desk/Refusal.ts';
import { amount, filled, oneOf, record } from '../desk/shapes.ts';
import type { Language } from '../network/World.ts';

export type Outcome = 'APPROVED' | 'DECLINED' | 'CANCELLED';

export type Payment = {
  reference: string;
  booking: Booking;
  amount: number;
  /** At today's prices */
  today: boolean;
  status: 'PENDING' | Outcome;
  /** The app knows that it was approved. */
  resultRead: boolean;
  language: Language;
};

const startBody = record({
  productNo: filled,
  operation: oneOf('SellPnr'),
  otherPayment: record({ amount }),
});
const resultBody = record({ referenceId: filled });

/** One payment is open for a booking at a time. One whose approval the app never heard of comes again. */
export function startPayment(visit: Visit & { conversation: Conversation }): PaymentStart {
  const { airline, conversation, read, host, language } = visit;
  const { productNo, otherPayment } = read(startBody);
  const booking = livingBooking(conversation);

  const today = conversation.todaysPrices;
  const last = airline.payments.findLast((payment) => payment.booking === booking);
  const unheard = last?.status === 'APPROVED' && !last.resultRead;
  const owed = unheard ? last.amount : owedOf(booking, today);
  if (!owed || otherPayment.amount !== owed || productNo !== booking.reference) {
    throw againstRule('Incoming payment is not equal to Sell SSR amount');
  }

  const open = unheard || (last?.status === 'PENDING' && last.amount === owed) ? last : undefined;
  const payment: Payment = open ?? {
    reference: `pay-${airline.payments.length + 1}`,
    booking,
    amount: owed,
    today,
    status: 'PENDING',
    resultRead: false,
    language,
  };
  if (!open) airline.payments.push(payment);
  return { referenceId: payment.reference, url: `${host}/payment/${payment.reference}` };
}

export function paymentResult({ airline, read }: Visit) {
  const payment = paymentOf(airline, read(resultBody).referenceId);
  if (!payment) throw notFound('Payment');
  if (payment.status === 'APPROVED') payment.resultRead = true;
  return { status: payment.status };
}

export const paymentOf = ({ payments }: Airline, reference: string) =>
  payments.find((payment) => payment.reference === reference);

/** What the traveller does on the payment's page. An approved payment settles the booking at that moment. */
export function decide(payment: Payment, outcome: Outcome): void {
  if (payment.status === 'APPROVED') return;
  payment.status = outcome;
  if (outcome === 'APPROVED') settle(payment.booking, payment.today);
}
