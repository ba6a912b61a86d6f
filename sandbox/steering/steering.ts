import { type Airline, openAirline, type Start } from '../Airline.ts';
import { bookingRecord, cancelOverdue, statusOf } from '../bookings/Booking.ts';
import { linesOf, type Paper } from '../checkin/documents.ts';
import type { Moment } from '../clock.ts';
import type { Content } from '../content/content.ts';
import type { CallName } from '../desk/Call.ts';
import type { LoggedRequest } from '../desk/desk.ts';
import { decide, type Outcome } from '../payment/payments.ts';
import { laidOver, type Plan } from './plans.ts';

/** As the push service delivers it to a phone */
export type PushMessage = { data: Record<string, string>; notification?: { title?: string; body?: string } };

type Changes<T> = { [Field in keyof T]?: T[Field] extends object ? Changes<T[Field]> : T[Field] };

export type Steering = ReturnType<typeof createSteering>;

/** How tests and people make things happen at the airline */
export function createSteering(start: Start = {}) {
  let airline: Airline = openAirline(start);
  const listeners = new Set<(message: PushMessage) => void>();
  const undelivered: PushMessage[] = [];

  return {
    /** Changes with every reset */
    airline: () => airline,

    /** Starts again, as if nothing had happened: the same airline, or another one. */
    reset(next: Start = start) {
      airline = openAirline(next);
      undelivered.length = 0;
    },

    /** Sets the airline's clock, moves it by seconds, stops it or lets it run. */
    clock(change: { now?: Moment; add?: number; run?: boolean }) {
      airline.clock.set(change);
    },

    /** Milliseconds since 1970 by the airline's clock: what `setClock` of the app takes */
    time: () => airline.clock.now(),

    /** Plans how the next answers of a call go. */
    next(plan: Plan) {
      airline.plans.push({ ...plan });
    },

    /** The requests in order, all or those of one call */
    log: (call?: CallName): LoggedRequest[] => airline.log.filter((one) => !call || one.call === call),

    clearLog() {
      airline.log.length = 0;
    },

    /** What the airline holds: the bookings as they're answered, payments, members, registered phones */
    state() {
      cancelOverdue(airline);
      const { bookings, payments, members, relationships, phones } = airline;
      return structuredClone({
        bookings: Object.fromEntries(
          [...bookings].map(([reference, booking]) => [
            reference,
            { ...bookingRecord(airline, booking), status: statusOf(booking) },
          ]),
        ),
        payments: payments.map(({ reference, booking, amount, status }) => ({
          reference,
          booking: booking.reference,
          amount,
          status,
        })),
        members: Object.fromEntries(members),
        relationships,
        phones: [...phones.values()],
      });
    },

    /** Presses a button of the payment page that is open. */
    pay(status: Outcome) {
      const payment = airline.payments.findLast((one) => one.status === 'PENDING');
      if (!payment) throw new Error('No payment page is open');
      decide(airline, payment, status);
    },

    /** What the camera sees from now on: a passenger's document, or none. */
    paper(paper?: Paper) {
      if (paper) linesOf(airline, paper);
      airline.paper = paper;
    },

    /** Lays something over the change record, the version answer and the contents. */
    content(change: Changes<Content>) {
      const unknown = Object.keys(change).find((name) => !Object.hasOwn(airline.content, name));
      if (unknown) throw new Error(`The content has no "${unknown}"`);
      Object.assign(airline.content, laidOver(airline.content, change));
    },

    /** Sends a message to the browsers that listen. Without any it waits for the first one. */
    push(message: PushMessage) {
      if (!listeners.size) undelivered.push(message);
      for (const listener of listeners) listener(message);
    },

    listen(listener: (message: PushMessage) => void) {
      listeners.add(listener);
      for (const message of undelivered.splice(0)) listener(message);
      return () => listeners.delete(listener);
    },
  };
}
