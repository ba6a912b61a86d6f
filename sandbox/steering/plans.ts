import type { Airline } from '../Airline.ts';
import type { Call, CallName } from '../desk/Call.ts';
import { isRecord } from '../desk/shapes.ts';

/** How the next answers of a call shall go */
export type Plan = {
  call: CallName;
  /** Only requests whose path or body holds this text */
  match?: string;
  /** Of this many requests; 1 if missing */
  times?: number;
  /** Milliseconds before the answer leaves; -1: it never does */
  delay?: number;
  /** With a status or a body the airline does nothing but answer. */
  status?: number;
  headers?: Record<string, string>;
  /** Takes the answer's place; a text goes out as it is */
  body?: unknown;
  /** Laid over the answer */
  patch?: unknown;
  /** The connection breaks before or after the work. */
  cut?: 'before' | 'after';
};

export function takePlan({ plans }: Airline, { name, alsoNamed }: Call, request: string): Plan | undefined {
  const plan = plans.find(({ call, match }) => (call === name || call === alsoNamed) && request.includes(match ?? ''));
  if (plan) {
    plan.times = (plan.times ?? 1) - 1;
    if (plan.times < 1) plans.splice(plans.indexOf(plan), 1);
  }
  return plan;
}

/** Records are merged field by field; in a list, a record's fields are places. Anything else takes the old value's place. */
export function laidOver(under: unknown, over: unknown): unknown {
  if (!isRecord(over)) return over;
  if (Array.isArray(under)) return Object.assign([...under], merged(Object.fromEntries(Object.entries(under)), over));
  return merged(isRecord(under) ? under : {}, over);
}

const merged = (under: Record<string, unknown>, over: Record<string, unknown>) => ({
  ...under,
  ...Object.fromEntries(Object.entries(over).map(([name, value]) => [name, laidOver(under[name], value)])),
});
