import type { PaymentStart } from '../../src/gateway/serviceRecords.ts';
import type { Airline } from '../Airline.ts';
import { type Booking, cancelOverdue, owedOf, settle } from '../bookings/Booking.ts';
import { livingBooking } from '../bookings/retrieve.ts';
import type { ConversationVisit } from '../desk/Call.ts';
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

/** A payment that is still open comes again, and so does one whose approval the app never heard of. */
export function startPayment(visit: ConversationVisit): PaymentStart {
  const { airline, conversation, read, host, language } = visit;
  const { productNo, otherPayment } = read(startBody);
  const booking = livingBooking(conversation);

  const today = conversation.todaysPrices;
  const owed = owedOf(booking, today);
  const known = airline.payments.findLast(
    (one) =>
      one.booking === booking &&
      (owed ? one.status === 'PENDING' && one.amount === owed : one.status === 'APPROVED' && !one.resultRead),
  );
  const due = owed || known?.amount;
  if (!due || otherPayment.amount !== due || productNo !== booking.reference) {
    throw againstRule('Incoming payment is not equal to Sell SSR amount');
  }

  const payment: Payment = known ?? {
    reference: `pay-${airline.payments.length + 1}`,
    booking,
    amount: due,
    today,
    status: 'PENDING',
    resultRead: false,
    language,
  };
  if (!known) airline.payments.push(payment);
  return { referenceId: payment.reference, url: `${host}/payment/${payment.reference}` };
}

export function paymentResult({ airline, conversation, read }: ConversationVisit) {
  const payment = paymentOf(airline, read(resultBody).referenceId);
  if (!payment || payment.booking !== conversation.booking) throw notFound('Payment');
  if (payment.status === 'APPROVED') payment.resultRead = true;
  return { status: payment.status };
}

export const paymentOf = ({ payments }: Airline, reference: string) =>
  payments.find((payment) => payment.reference === reference);

/**
 * What the traveller does on the payment's page. An approved payment settles the booking at that moment. Where the
 * amount isn't owed any more (another payment was quicker, the booking has changed or is cancelled), nobody pays it.
 */
export function decide(airline: Airline, payment: Payment, outcome: Outcome): void {
  if (payment.status !== 'PENDING') return;
  cancelOverdue(airline);
  const { booking, amount, today } = payment;
  const isOwed = !booking.cancelled && owedOf(booking, today) === amount;
  payment.status = outcome === 'APPROVED' && !isOwed ? 'DECLINED' : outcome;
  if (payment.status === 'APPROVED') settle(booking, today);
}
