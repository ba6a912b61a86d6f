import { bookingParts } from '../../src/gateway/bookingParts.ts';
import { bookingCalls } from '../bookings/bookingCalls.ts';
import { checkinCalls } from '../checkin/checkinCalls.ts';
import { contentCalls } from '../content/contentCalls.ts';
import { memberCalls } from '../members/memberCalls.ts';
import { networkCalls } from '../network/networkCalls.ts';
import { paymentCalls } from '../payment/paymentCalls.ts';
import { serviceCalls } from '../services/serviceCalls.ts';
import type { Call, CallName } from './Call.ts';

/** Where several fit a request, the first one answers. */
export const allCalls = [
  ...networkCalls,
  ...bookingCalls,
  ...serviceCalls,
  ...paymentCalls,
  ...checkinCalls,
  ...memberCalls,
  ...contentCalls,
].map(asPromised);

/** Of a booking, each call answers only its own parts. */
function asPromised(call: Call): Call {
  const { name, answer } = call;
  if (!hasParts(name)) return call;
  const parts: readonly string[] = bookingParts[name];
  return {
    ...call,
    answer: (visit) =>
      Object.fromEntries(Object.entries(Object(answer(visit))).filter(([part]) => parts.includes(part))),
  };
}

function hasParts(name: CallName): name is CallName & keyof typeof bookingParts {
  return name in bookingParts;
}

export const callNames: CallName[] = allCalls.flatMap(({ name, alsoNamed }) =>
  alsoNamed ? [name, alsoNamed] : [name],
);
