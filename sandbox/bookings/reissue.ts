import type { AvailabilityResponse } from '../../src/gateway/availabilityRecords.ts';
import type { BookingRecord } from '../../src/gateway/bookingRecord.ts';
import type { Airline } from '../Airline.ts';
import type { Day } from '../calendar.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { againstRule } from '../desk/Refusal.ts';
import { count, filled, list, oneOf, record } from '../desk/shapes.ts';
import { checkWishes, chosenOffers, searchFields, showFlights } from '../network/availability.ts';
import type { Leg } from '../network/flights.ts';
import { changeableParts } from './actions.ts';
import { type Booking, bookingRecord, legsOf, owedOf, seatsTaken } from './Booking.ts';
import { checkOnSale, checkOrder } from './createBooking.ts';
import { changedBooking, type FlightChange } from './flightChange.ts';
import { livingBooking } from './retrieve.ts';

const { currency, cabinClass, flightRequestList } = searchFields;
const searchBody = record({
  tripType: oneOf('ONE_WAY'),
  currency,
  isReissue: oneOf(true),
  dateOffset: count,
  cabinClass,
  flightRequestList,
});

const reissueBody = record({
  removedSegments: list(filled),
  newSegments: list(record({ fareReferenceId: filled, packageId: oneOf('') })),
  purpose: oneOf('CALCULATE', 'PERSIST'),
});

/** Shows the booking's travellers what they can fly instead. */
export function searchChange({ airline, conversation, read }: ConversationVisit): AvailabilityResponse {
  const search = read(searchBody);
  checkWishes(airline.world, search);
  const booking = livingBooking(conversation);
  const [{ depPort, arrPort, date }] = search.flightRequestList;
  if (date < airline.clock.today()) throw againstRule('Departure date can not be in past');
  const { parts, mayChange } = changeableParts(airline, booking);
  if (!parts.some((part) => isAllowed(mayChange, part, { from: depPort, to: arrPort, day: date }))) {
    throw notAllowed();
  }
  return showFlights(airline, conversation, search.flightRequestList, search.dateOffset);
}

const notAllowed = () => againstRule('Invalid or missing request parameters. Please check and try again');

type Wanted = { from: string; to: string; day: Day };

/** What the booking's rules fix stays as it is. */
const isAllowed = (
  mayChange: ReturnType<typeof changeableParts>['mayChange'],
  part: readonly Leg[],
  { from, to, day }: Wanted,
): boolean =>
  (mayChange.depPort || from === part[0].from) &&
  (mayChange.arrPort || to === part.at(-1)?.to) &&
  (mayChange.depDate || day === part[0].day);

/** Prices a change, or has it wait for its payment. A change that is done costs nothing, however often it's sent. */
export function reissue({ airline, conversation, read }: ConversationVisit): BookingRecord {
  const { removedSegments: removed, newSegments, purpose } = read(reissueBody);
  const booking = livingBooking(conversation);
  const today = conversation.todaysPrices;
  const request = JSON.stringify([removed, newSegments]);
  const earlier = conversation.change;
  if (earlier?.state === 'done' && earlier.request === request) return priced(airline, booking, today);

  const references = newSegments.map(({ fareReferenceId }) => fareReferenceId);
  const [offer] = chosenOffers(conversation, references);
  const { parts, mayChange } = changeableParts(airline, booking);
  const part = parts.find((legs) => legs.map(({ id }) => id).join() === removed.join());
  const [first, last] = [offer.journey[0], offer.journey.at(-1) ?? offer.journey[0]];
  if (!part || !isAllowed(mayChange, part, { from: first.from, to: last.to, day: first.day })) {
    throw notAllowed();
  }
  checkOnSale(airline, offer, seatsTaken(booking), booking);
  const change: FlightChange = { request, removed, offer, state: 'waiting' };
  const changed = changedBooking(airline, booking, change);
  checkOrder(airline.world, legsOf(changed));

  if (purpose === 'PERSIST' && !(earlier?.state === 'waiting' && earlier.request === request)) {
    if (earlier) earlier.state = 'replaced';
    conversation.change = change;
  }
  return priced(airline, changed, today);
}

/** With what is to pay, or what comes back */
function priced(airline: Airline, booking: Booking, today: boolean): BookingRecord {
  const total = { value: owedOf(booking, today), currency: booking.currency };
  const { priceOverview: _, ...answer } = bookingRecord(airline, booking, today);
  return total.value < 0
    ? { ...answer, refundPriceOverview: { refundableAmount: [total] } }
    : { ...answer, priceOverview: { totalAmount: [total] } };
}
