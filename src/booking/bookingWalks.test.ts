/*
 * Walks through the booking at random, thirty seeded times, and checks that what the app shows,
 * books and charges agrees. `walk` opens the app against the simulated airline, picks a press from
 * what the screen on top offers, now and then taps an offer or makes a call fail, and compares
 * once the app has settled. `made` runs along as a stack of the bookings still waiting for
 * passengers; at the end the last is paid and the airline's held bookings must match the stack.
 * Walks share the airline, the queue of requests and `flowsBeneath`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { firebaseHandleNotificationUserInteraction } from '../app/firebaseActions';
import { flowsBeneath } from '../app/flows/flowsBeneath';
import type { BookingRecord } from '../gateway/bookingRecord';
import type { RootState } from '../store/rootReducer';
import { testAirline } from '../store/testAirline';
import { addUp } from '../trip/prices/money';
import * as raise from './bookingActions';
import { dayOf } from './choice/legs';
import { type App, idOf, type Leg, openApp, pay, testTraveller } from './testTraveller';

// A walk's number says what is pressed: it's the same each time.
const WALKS = 30;
const STEPS = 35;

const airline = await testAirline({ now: '2030-05-06T09:00' });
// The map belongs to its module and outlives a walk. Flows left in it would count among the next
// walk's unsure bookings.
beforeEach(() => flowsBeneath.clear());

// Answers come in the order in which they were asked for, however busy the machine is
const send = fetch;
/**
 * The end of the queue: each request is sent only once the one before it has been answered or has
 * failed.
 */
let lastAnswer: Promise<unknown> = Promise.resolve();
vi.stubGlobal('fetch', (...request: Parameters<typeof fetch>) => {
  const answer = lastAnswer.then(async () => {
    const response = await send(...request);
    // `Response` refuses a body, even an empty string, for a status such as 204, hence the null.
    return new Response((await response.text()) || null, response);
  });
  // The queue swallows a failure so that later requests still go out; the caller gets it through
  // `answer`.
  lastAnswer = answer.catch(() => {});
  return answer;
});

const calls = [
  'getAvailability',
  'getAvailabilityExtraCharges',
  'createBooking',
  'getBooking',
  'getCheapestFlights',
  'shortenLink',
  'getSsrSeperately',
] as const;
const troubles = [{ status: 500 }, { cut: 'before' }, { cut: 'after' }, { body: '<h1>Welcome</h1>' }] as const;

const legsBooked = ({ flights, packages }: BookingRecord): Leg[] =>
  flights.map((flight, leg) => ({ flight: idOf(flight), bundle: packages?.[leg].name ?? '' }));

/**
 * Leaves out the lines for services and counts a missing fee as 0: fees of 10 and 5, the 5 on a
 * service line, give 10.
 */
const feesOf = ({ priceDetails }: BookingRecord) =>
  priceDetails.reduce((sum, line) => sum + (line.isSsr ? 0 : (line.feeTotal?.value ?? 0)), 0);

function legsShown({ booking }: App): Leg[] {
  const { preInfoFlightList, preInfoFlightPackages, preInfoFlightSegmentCodes } = booking();
  return preInfoFlightList.map((flight, leg) => ({
    flight: idOf(flight),
    family: preInfoFlightSegmentCodes[leg],
    bundle: preInfoFlightPackages[leg].name,
  }));
}

/** All that belongs to a booking */
function errandOf({ booking, passenger, payment, summary, ssr, port }: RootState) {
  // A snapshot to compare later: a flow that opens above a booking and goes again must leave all
  // this as it was.
  return { booking, passenger, payment, summary, ssr, ports: [port.depPortList, port.arrPortList] };
}

/** The flights of a day, or the days and prices above them, that don't belong together */
function oddities({ booking, getState }: App) {
  const { screenIndex: leg, journeyList, ...dates } = booking();
  const { journeys, currentIndex } = journeyList[leg];
  const { date, data = [] } = journeys[currentIndex];
  const currencies = data.flatMap(({ fares }) => fares.map(({ lowestPrice }) => lowestPrice.currency));
  // Empty when all fits, otherwise the very values that don't. With EUR selected and fares in EUR
  // and USD, it gives `['USD']`.
  return [
    ...(date === dayOf({ ...dates, screenIndex: leg }, dates) ? [] : [date]),
    ...currencies.filter((currency) => currency !== getState().payment.selectedCurrency),
  ];
}

async function walk(seed: number) {
  const app = await openApp();
  const { dispatch, settled, getState, booking, screens } = app;
  const { top, navigationOf } = screens;
  const traveller = testTraveller(app, seed);
  // Every draw in the walk comes from the seed, so one more or one fewer changes all that follows.
  const { random, oneOf } = traveller;

  const trail: string[] = [];
  const check = (seen: unknown, expected: unknown) => expect(seen, trail.join(', ')).toEqual(expected);
  /** Those that wait for their passengers, the last one on top */
  const made: { reference: string; total?: number; errand: object }[] = [];
  const book = async () => {
    // Taken before the press: afterwards the state on top may be another flow's.
    const { totalAmount, selectedCurrency: currency, priceDetailModalData } = getState().payment;
    const legs = legsShown(app).map(({ family, ...leg }) => leg);
    const depth = screens.depth();
    const isAnswerLost = airline.airline().plans.some(({ call }) => call === 'createBooking');
    dispatch(raise.bkHandleContinueButtonForSelectScreen(navigationOf()));
    await settled();
    // An offer that was tapped just before has opened above
    const { screen, state } = screens.flowAt(depth);
    // The booking didn't come about, so there's nothing to remember.
    if (screen !== 'PassengerInformation') return;

    const { payment } = state;
    const { bookingId: reference, passengerList } = state.passenger;
    const booked = airline.state().bookings[reference];
    const { adultCount, childCount, infantCount } = state.booking;
    check([legsBooked(booked), passengerList.length], [legs, adultCount + childCount + infantCount]);
    // Those that couldn't be found out weren't shown
    const isWhole = priceDetailModalData.extraCharges?.totalAmount.currency;
    // With the extra charges unknown, the fees come on top: 200 shown and 30 in fees must be
    // booked as 230. With them known, 200 stays 200.
    const value = expect.closeTo(totalAmount + (isWhole ? 0 : feesOf(booked)), 2);
    check(booked.priceOverview?.totalAmount, [{ value, currency }]);
    const total = booked.priceOverview?.totalAmount[0].value;
    const rows = Object.values(payment.priceDetailModalDataForSimpleDisplay).map(({ amount }) => amount);
    // One that had to be read again has no price before the summary
    check([payment.totalAmount, addUp(...rows)], isAnswerLost ? [Number.NaN, 0] : [total, total]);
    made.push({ reference, total, errand: errandOf(state) });
  };
  const tapOffer = async () => {
    await settled();
    const [depPort, arrPort] = traveller.route();
    const data = { actionType: 'booking', tripType: 'ow', depPort, arrPort, depDate: '20-05-2030' };
    dispatch(firebaseHandleNotificationUserInteraction({ identifier: 'm1', data }));
  };
  const leaveBooking = async () => {
    // The move is offered only on `PassengerInformation`, where the booking on top of `made` is
    // the one being left.
    made.pop();
    dispatch(raise.bkCancelReservation(navigationOf(), true));
    await settled();
  };
  const goBack = () => screens.goBack();

  /** What can be pressed, first of all what leads on */
  const moves: Record<string, Record<string, () => unknown>> = {
    HomeScreen: { 'open the form': () => screens.open('SearchFlightScreen') },
    SearchFlightScreen: {
      search: async () => {
        if (!booking().searchValidated) await traveller.fillForm();
        dispatch(raise.bkFlightSearch('create', null, null, navigationOf(), null));
      },
      'fill in the form': traveller.fillForm,
      'take somebody along': () => dispatch(raise.bkModifyPassengerCounts(1, oneOf(['adult', 'child', 'infant']))),
      'go back': goBack,
    },
    SelectFlightScreen: {
      'press a flight': traveller.pressFlight,
      'press a day': traveller.pressDay,
      'change the currency': traveller.changeCurrency,
      'open the calendar': () => dispatch(raise.bkGoToCalendarView(navigationOf())),
      'go back': goBack,
    },
    CalendarViewScreen: {
      'press a day of the month': traveller.pressDayInCalendar,
      'turn the month': () => dispatch(raise.bkCalendarViewChangeMonth(1)),
      'go back': goBack,
    },
    BundleScreen: {
      'press a bundle': traveller.pressBundle,
      'leave the bundles': () => dispatch(raise.bkHandleBundleGoBack(navigationOf())),
    },
    PreInformationScreen: { book, 'go back': goBack },
    PassengerInformation: { 'tap an offer': tapOffer, 'leave the booking': leaveBooking },
  };
  const events: Record<string, () => unknown> = {
    'tap an offer': tapOffer,
    'lose a call': () => airline.next({ call: oneOf(calls), ...oneOf(troubles) }),
  };

  for (let step = 0; step < STEPS; step++) {
    // Nine steps in ten press something on the screen. A screen without an entry in `moves` has no
    // names to draw from, and the walk fails.
    const possible = random() < 0.9 ? moves[top().name] : events;
    const names = Object.keys(possible);
    // `oneOf` can draw the first as well: with five names, an even draw makes it 0.6 + 0.4 / 5 =
    // 0.68.
    const name = random() < 0.6 ? names[0] : oneOf(names);
    trail.push(name);
    await possible[name]();
    // Some are in a hurry
    if (random() < 0.4) continue;
    await settled();

    check([getState().initial.loading, ...booking().scrollerLoading], [false, false, false]);
    if (top().name === 'SelectFlightScreen') check(oddities(app), []);
    if (top().name === 'PreInformationScreen') {
      const legs = legsShown(app);
      // Where there was nothing to choose from, a fare may come with a bundle all the same
      check(
        legs,
        traveller.legsPressed().map((leg, index) => ({ ...leg, bundle: leg.bundle || legs[index]?.bundle })),
      );
    }
    // The booking on the screen is the last one made, unchanged by whatever opened and closed
    // above it since.
    if (top().name === 'PassengerInformation') check(errandOf(getState()), made.at(-1)?.errand);
  }

  await settled();
  const last = made.at(-1);
  // Goes back through whatever lies above until the last booking shows. Without one, there's
  // nothing to go back to.
  while (last && top().name !== 'PassengerInformation') {
    screens.goBack();
    await settled();
  }
  if (last) {
    await pay(app);
    const payments = airline.state().payments.map(({ booking: reference, amount }) => ({ reference, amount }));
    check(payments, [{ reference: last.reference, amount: last.total }]);
  } else {
    // As the next search does
    dispatch(raise.bkCancelReservation());
    await settled();
  }
  // What was booked beneath with a lost answer, the app gives up only once its flow shows again
  const { conversations } = airline.airline();
  // Flows with nothing held or no such conversation give undefined, which matches no reference.
  const unsure = [...flowsBeneath.values()].map(
    ({ held }) => conversations.get(String(held?.booking.unsureConversation))?.booking?.reference,
  );
  const isHeld = ([reference, { status }]: [string, { status: string }]) =>
    /^Q/.test(reference) && status !== 'CANCELLED' && !unsure.includes(reference);
  // A paid booking still counts here, since `made` keeps it.
  const held = Object.entries(airline.state().bookings).filter(isHeld);
  check(
    held.map(([reference]) => reference),
    made.map(({ reference }) => reference),
  );
}

// Seeds 0 to 29, each a test of its own, so that a failing walk can be run alone.
test.each(Array.from({ length: WALKS }, (_, seed) => seed))('walk %i books and charges what it shows', async (seed) => {
  await walk(seed);
});
