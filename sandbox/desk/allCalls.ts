import { bookingCalls } from '../bookings/bookingCalls.ts';
import { checkinCalls } from '../checkin/checkinCalls.ts';
import { contentCalls } from '../content/contentCalls.ts';
import { memberCalls } from '../members/memberCalls.ts';
import { networkCalls } from '../network/networkCalls.ts';
import { paymentCalls } from '../payment/paymentCalls.ts';
import { serviceCalls } from '../services/serviceCalls.ts';
import type { Call, CallName } from './Call.ts';

/** Where several fit a request, the first one answers. */
export const allCalls: Call[] = [
  ...networkCalls,
  ...bookingCalls,
  ...serviceCalls,
  ...paymentCalls,
  ...checkinCalls,
  ...memberCalls,
  ...contentCalls,
];

export const callNames: CallName[] = allCalls.flatMap(({ name, alsoNamed }) =>
  alsoNamed ? [name, alsoNamed] : [name],
);
