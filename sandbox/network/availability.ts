/*
 * Answers flight searches, checks offers chosen from them, and lists the cheapest fare for each
 * day of a month. A search passes its checks, opens a conversation and fills that conversation's
 * map of offers, keyed by fare reference. Choosing an offer looks references up in the same map,
 * so it works only with what the latest search has shown. The monthly list shares the route and
 * traveller checks but opens no conversation.
 */
import type {
  AvailabilityDay,
  AvailabilityResponse,
  CheapestFlightsResponse,
  ExtraCharges,
  Fare,
} from '../../src/gateway/availabilityRecords.ts';
import type { Airline } from '../Airline.ts';
import { addDays, type Day, daysOfMonth, gatewayDay, MINUTE } from '../calendar.ts';
import type { ConversationVisit, Visit } from '../desk/Call.ts';
import { type Conversation, openConversation } from '../desk/conversations.ts';
import { againstRule, wrongField } from '../desk/Refusal.ts';
import { count, day, filled, list, oneOf, record } from '../desk/shapes.ts';
import { EXTRA_CHARGES, type Offer, offersOf, seatsNeeded, type Travellers } from './fares.ts';
import { departure, journeysOn, offeredFlight, reachable } from './flights.ts';
import { price } from './money.ts';
import type { World } from './World.ts';

/** One way to fly, as a search asks for it */
type Wish = { depPort: string; arrPort: string; date: Day };

const MOST_TRAVELLERS = 9;

export const searchFields = {
  tripType: oneOf('ONE_WAY', 'ROUND_TRIP', 'MULTI_DIRECTIONAL'),
  adultCount: count,
  currency: filled,
  cabinClass: oneOf('ECONOMY'),
  flightRequestList: list(record({ depPort: filled, arrPort: filled, date: day })),
};
const searchBody = record({
  ...searchFields,
  childCount: count,
  infantCount: count,
  isReissue: oneOf(false),
  dateOffset: count,
});
const cheapestBody = record(searchFields);

/** Opens a conversation; what it shows there can be booked. */
export function searchFlights({ airline, read, answerHeaders }: Visit): AvailabilityResponse {
  const search = read(searchBody);
  const { currency, flightRequestList: wishes, dateOffset } = search;
  const travellers = { ADLT: search.adultCount, CHLD: search.childCount, INFT: search.infantCount };
  checkWishes(airline.world, search);
  checkTravellers(travellers);
  // Stands with the other checks before a conversation is opened, so a refused search leaves none
  // behind. Today itself is still allowed.
  if (wishes.some(({ date }) => date < airline.clock.today())) throw againstRule('Departure date can not be in past');

  const conversation = openConversation(airline, { currency, travellers });
  answerHeaders['x-conversation-token'] = conversation.token;
  return showFlights(airline, conversation, wishes, dateOffset);
}

/** Takes the place of what the conversation's last search has shown. */
export function showFlights(airline: Airline, conversation: Conversation, wishes: Wish[], dateOffset: number) {
  const { token, currency, travellers, offers } = conversation;
  const { world, clock } = airline;
  // Drops what the previous search has shown; a reference that isn't shown again is refused as
  // expired. The number of wishes is kept because chosenOffers wants one reference for each.
  offers.clear();
  conversation.wishes = wishes.length;

  const dayOf = (wish: Wish, position: number, date: Day): AvailabilityDay => {
    // A flight can be listed without fares: with a salesEnd of 60, one leaving in 30 minutes
    // passes this filter (30 > 0), while offersOf returns nothing for it because sales have
    // closed. A negative salesEnd keeps a flight listed for that many minutes after departure.
    const journeys = journeysOn(world, wish.depPort, wish.arrPort, date)
      .filter((journey) => departure(world, journey[0]) - clock.now() > Math.min(world.salesEnd, 0) * MINUTE)
      .map((journey) => ({
        journey,
        shown: offersOf(airline, journey, { token, currency, travellers, position, asked: date === wish.date }),
      }));
    const shown = journeys.flatMap((one) => one.shown);
    for (const offer of shown) offers.set(offer.fare.referenceId, offer);

    // Collected for displayContainers, which keeps the order PROMO, REGULAR however the offers
    // came in and leaves out a family without an offer that day.
    const families = new Set(shown.map(({ family }) => family));
    return {
      date: gatewayDay(date),
      lowestPrice: cheapest(shown),
      journeys: journeys.map((one) => ({
        flights: [offeredFlight(world, one.journey)],
        fares: one.shown.map(({ fare }) => (conversation.booking ? fareOfChange(fare) : fare)),
      })),
      packageNames: [...new Set(shown.flatMap(({ bundles }) => bundles.map(({ name }) => name)))],
      displayContainers: (['PROMO', 'REGULAR'] as const).filter((family) => families.has(family)),
    };
  };

  // An offset of 3 gives 7 days, from three before the wish to three after. Days before today fall
  // away, so the list can be shorter and the day asked for needn't stand in its middle.
  return wishes.map((wish, position) => ({
    dates: Array.from({ length: 2 * dateOffset + 1 }, (_, index) => addDays(wish.date, index - dateOffset))
      .filter((date) => date >= clock.today())
      .map((date) => dayOf(wish, position, date)),
  }));
}

/** What a change costs is told once it's chosen. */
const fareOfChange = ({ referenceId, displayContainer, lowestPrice }: Fare): Fare => ({
  referenceId,
  displayContainer,
  lowestPrice,
});

/**
 * Undefined when there are no offers; of equal prices the first stays.
 */
const cheapest = (offers: Offer[]) =>
  offers
    .map(({ fare }) => fare.lowestPrice)
    .reduce<Offer['fare']['lowestPrice'] | undefined>(
      (least, next) => (least && least.value <= next.value ? least : next),
      undefined,
    );

/** What the traveller chooses from isn't on offer any more. */
export const expired = () =>
  againstRule('Expired Request Parameters. Please inquire availability again and properly set the parameters');

/** The offers that the references name, one for each leg of the search */
export function chosenOffers({ offers, wishes }: Conversation, references: string[]): Offer[] {
  // An unknown reference becomes undefined and fails the position test. Order counts too: the
  // first reference must have position 0, the second position 1, so a swapped pair or the same
  // reference twice is refused as expired.
  const chosen = references.map((reference) => offers.get(reference));
  if (references.length !== wishes || !chosen.every((offer, position) => offer?.position === position)) {
    throw expired();
  }
  return chosen.filter((offer) => offer !== undefined);
}

export function extraCharges({ airline, read, conversation }: ConversationVisit): ExtraCharges[] {
  // Called for its refusal alone: the chosen offers don't change the amount, which is charged
  // once, not per leg or traveller.
  chosenOffers(conversation, read(list(filled)));
  return [{ totalAmount: { ...price(airline.world, EXTRA_CHARGES, conversation.currency), redeemedMiles: 0 } }];
}

/** The whole month of each wish. A day that is past or sold out has no price to show, and counts as one without a flight. */
export function cheapestFlights({ airline, read }: Visit): CheapestFlightsResponse {
  const search = read(cheapestBody);
  const { currency } = search;
  const travellers = { ADLT: search.adultCount, CHLD: 0, INFT: 0 };
  checkWishes(airline.world, search);
  checkTravellers(travellers);

  return search.flightRequestList.map((wish, position) => {
    const days = daysOfMonth(wish.date).map((date) => {
      const flown = date >= airline.clock.today() ? journeysOn(airline.world, wish.depPort, wish.arrPort, date) : [];
      const offers = flown.flatMap((journey) =>
        offersOf(airline, journey, { token: '', currency, travellers, position, asked: true }),
      );
      return { depDate: gatewayDay(date), price: cheapest(offers) ?? { value: 0, currency }, noFlight: !offers.length };
    });
    // Days priced 0 are skipped, or one without a flight would win. Of equally cheap days the
    // first listed wins, as the sort is stable, and comparing by identity marks just that one.
    // Without any priced day, best is undefined and no day is marked.
    const best = days.filter(({ price: { value } }) => value).sort((a, b) => a.price.value - b.price.value)[0];
    return { fares: days.map((one) => ({ ...one, best: one === best })) };
  });
}

type Search = { tripType: string; currency: string; flightRequestList: Wish[] };

export function checkWishes(world: World, { tripType, currency, flightRequestList: wishes }: Search) {
  if (!Object.hasOwn(world.currencies, currency)) {
    throw wrongField('currency', `currency must be one of ${Object.keys(world.currencies)}`);
  }
  const [out, back] = wishes;
  if (tripType === 'ROUND_TRIP') {
    if (wishes.length !== 2) throw againstRule('Please set 2 Origin Destination Informations for Round trip');
    if (out.depPort !== back.arrPort || out.arrPort !== back.depPort) {
      throw wrongField('flightRequestList', 'A round trip goes back where it came from');
    }
  }
  if (tripType === 'ONE_WAY' && wishes.length !== 1) {
    throw wrongField('flightRequestList', 'One way is one flight');
  }
  // Each airport of the world is a key here, even one without routes, so has() tells an unknown
  // airport from a pair that isn't flown.
  const ways = reachable(world);
  for (const { depPort, arrPort } of wishes) {
    if (!ways.has(depPort)) throw wrongField('depPort', `There is no airport ${depPort}`);
    if (!ways.has(arrPort)) throw wrongField('arrPort', `There is no airport ${arrPort}`);
    if (!ways.get(depPort)?.includes(arrPort)) {
      throw againstRule('There is no flight between {0} - {1}.', depPort, arrPort);
    }
  }
}

function checkTravellers(travellers: Travellers) {
  // Infants need no seat: alone they count 0 and are refused, while 9 adults with 9 infants still
  // keep to the limit of 9.
  if (!seatsNeeded(travellers)) {
    throw againstRule('At lease one adult or child is required. Please check and try again');
  }
  if (travellers.INFT > travellers.ADLT) throw againstRule('Infants can not be more than adults');
  if (seatsNeeded(travellers) > MOST_TRAVELLERS) {
    throw againstRule('You are not allowed to make request for more than {0} passengers', MOST_TRAVELLERS);
  }
}
