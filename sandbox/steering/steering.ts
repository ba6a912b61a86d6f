import { type Airline, openAirline, type Start } from '../Airline.ts';
import type { Moment } from '../clock.ts';
import type { Content } from '../content/content.ts';
import { allCalls } from '../desk/allCalls.ts';
import type { LoggedRequest } from '../desk/desk.ts';
import { laidOver, type Plan } from './plans.ts';

/** As the push service delivers it to a phone */
export type PushMessage = { data: Record<string, string>; notification?: { title?: string; body?: string } };

type Changes<T> = { [Field in keyof T]?: T[Field] extends object ? Changes<T[Field]> : T[Field] };

export type Steering = ReturnType<typeof createSteering>;

/** How tests and people make things happen at the airline */
export function createSteering(start: Start = {}) {
  let airline: Airline = openAirline(start);
  const listeners = new Set<(message: PushMessage) => void>();

  return {
    /** Changes with every reset */
    airline: () => airline,

    /** Starts again, as if nothing had happened. */
    reset(next: Start = {}) {
      airline = openAirline(next);
    },

    /** Sets the airline's clock, moves it by seconds, stops it or lets it run. */
    clock(change: { now?: Moment; add?: number; run?: boolean }) {
      airline.clock.set(change);
    },

    /** Milliseconds since 1970 by the airline's clock: what `setClock` of the app takes */
    time: () => airline.clock.now(),

    /** Plans how the next answers of a call go. */
    next(plan: Plan) {
      if (!allCalls.some(({ names }) => names.includes(plan.call))) throw new Error(`No call is named "${plan.call}"`);
      airline.plans.push({ ...plan });
    },

    /** The requests in order, all or those of one call */
    log: (call?: string): LoggedRequest[] => airline.log.filter((one) => !call || one.call === call),

    clearLog() {
      airline.log.length = 0;
    },

    /** Lays something over the change record, the version answer and the contents. */
    content(change: Changes<Content>) {
      const unknown = Object.keys(change).find((name) => !Object.hasOwn(airline.content, name));
      if (unknown) throw new Error(`The content has no "${unknown}"`);
      Object.assign(airline.content, laidOver(airline.content, change));
    },

    /** Sends a message to the browsers that listen. */
    push(message: PushMessage) {
      for (const listener of listeners) listener(message);
    },

    listen(listener: (message: PushMessage) => void) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}
