import type { PaymentStart } from '../../src/gateway/serviceRecords.ts';
import type { Airline } from '../Airline.ts';
import { type Booking, cancelOverdue, owedOf, settle } from '../bookings/Booking.ts';
import {
  canTakeEffect,
  changedBooking,
  type FlightChange,
  takeEffect,
  waitingChange,
} from '../bookings/flightChange.ts';
import { livingBooking } from '../bookings/retrieve.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { againstRule, notFound, wrongField } from '../desk/Refusal.ts';
import { amount, filled, oneOf, record } from '../desk/shapes.ts';
import type { Language } from '../network/World.ts';

export type Outcome = 'APPROVED' | 'DECLINED' | 'CANCELLED';

export type Payment = {
  reference: string;
  booking: Booking;
  amount: number;
  /** At today's prices */
  today: boolean;
  /** Of a flight, which takes effect with the payment */
  change?: FlightChange;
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
const ticketBody = record({ productNo: filled });
const resultBody = record({ referenceId: filled });

/** A payment that is still open comes again, and so does one whose approval the app never heard of. */
export function startPayment(visit: ConversationVisit): PaymentStart {
  const { airline, conversation, read, host, language } = visit;
  const { productNo, otherPayment } = read(startBody);
  const booking = livingBooking(conversation);

  const today = conversation.todaysPrices;
  const change = waitingChange(conversation);
  const owed = Math.max(0, dueFor(airline, { booking, change, today }));
  const known = airline.payments.findLast(
    (one) =>
      one.booking === booking &&
      (owed
        ? one.status === 'PENDING' && one.amount === owed && one.change === change
        : one.status === 'APPROVED' && !one.resultRead),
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
    change,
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

/** Completes a flight change that costs nothing. Once it's done, it may be asked for again. */
export function ticketWithoutPayment({ airline, conversation, read }: ConversationVisit) {
  const { productNo } = read(ticketBody);
  const booking = livingBooking(conversation);
  if (productNo !== booking.reference) throw wrongField('productNo', `The booking is ${booking.reference}`);
  const change = waitingChange(conversation);
  const today = conversation.todaysPrices;
  const isKnown = change || conversation.change?.state === 'done';
  if (!isKnown || dueFor(airline, { booking, change, today }) > 0) throw againstRule('Payment must be set');
  if (change) {
    takeEffect(airline, booking, change);
    settle(booking, today);
  }
  return {};
}

/** What the booking owes, with the change that waits for its payment. Below 0, money goes back. */
const dueFor = (airline: Airline, { booking, change, today }: Pick<Payment, 'booking' | 'change' | 'today'>): number =>
  owedOf(change ? changedBooking(airline, booking, change) : booking, today);

export const paymentOf = ({ payments }: Airline, reference: string) =>
  payments.find((payment) => payment.reference === reference);

/**
 * What the traveller does on the payment's page. An approved payment settles the booking at that moment. Where the
 * amount isn't owed any more (another payment was quicker, the booking has changed or is cancelled), nobody pays it.
 */
export function decide(airline: Airline, payment: Payment, outcome: Outcome): void {
  if (payment.status !== 'PENDING') return;
  cancelOverdue(airline);
  const { booking, amount, today, change } = payment;
  const isOwed =
    !booking.cancelled && (!change || canTakeEffect(booking, change)) && dueFor(airline, payment) === amount;
  payment.status = outcome === 'APPROVED' && !isOwed ? 'DECLINED' : outcome;
  if (payment.status !== 'APPROVED') return;
  if (change) takeEffect(airline, booking, change);
  settle(booking, today);
}
