import { beforeEach, expect, test } from 'vitest';
import { firebaseHandleNotificationUserInteraction } from '../app/firebaseActions';
import { flowsBeneath } from '../app/messages/flowsBeneath';
import { testStart } from '../app/start/testStart';
import type { BookingFlight, BookingRecord } from '../gateway/bookingRecord';
import { showSummary } from '../services/flow/ssrActions';
import type { RootState } from '../store/rootReducer';
import { testAirline } from '../store/testAirline';
import { testStore } from '../store/testStore';
import { chosenFare } from '../trip/flights/chosenFlight';
import { payInitializePayment } from '../trip/payment/paymentActions';
import { setPort } from '../trip/ports/portActions';
import * as raise from './bookingActions';
import { dayOf } from './choice/legs';
import { passValueChanged, setContactPersonFromPass, setTermsAndPrivacy } from './passengers/passengerActions';
import type { TextField } from './passengers/passengerEdits';
import { testScreens } from './testScreens';

// Travellers who press whatever they see. What they press follows from the walk's number, and is the same each time.
const WALKS = 30;
const STEPS = 35;

const airline = await testAirline({ now: '2030-05-06T09:00' });
beforeEach(() => flowsBeneath.clear());

const routes = [
  ['TUN', 'CDG'],
  ['DJE', 'TUN'],
  ['TUN', 'FCO'],
  ['FRA', 'DJE'],
  ['ALG', 'TUN'],
];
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

let known: Pick<RootState, 'initial' | 'port'> | undefined;

/** The app on its home screen. All walks begin with what the first one has loaded. */
async function openApp() {
  if (!known) {
    const { store, launch } = await testStart();
    await launch();
    await store.settled();
    const { initial, port } = store.getState();
    known = { initial, port };
  }
  const store = testStore();
  store.dispatch({ type: 'INITIAL_RETURN_TO_FLOW', payload: known });
  return { ...store, screens: testScreens(store), booking: () => store.getState().booking };
}

type App = Awaited<ReturnType<typeof openApp>>;

/** The same numbers from 0 to 1 for the same seed */
function randomNumbers(seed: number) {
  let number = seed * 7919 + 1;
  return () => {
    number = (number * 48_271) % 2_147_483_647;
    return number / 2_147_483_647;
  };
}

/** A leg as it was pressed, shown or booked */
type Leg = { flight: string; family?: string; bundle: string };

const idOf = ({ segments }: BookingFlight) => segments.map(({ id }) => id).join('+');

const legsBooked = ({ flights, packages }: BookingRecord): Leg[] =>
  flights.map((flight, leg) => ({ flight: idOf(flight), bundle: packages?.[leg].name ?? '' }));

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
function errandOf({ getState }: App) {
  const { booking, passenger, payment, summary, ssr, port } = getState();
  return { booking, passenger, payment, summary, ssr, ports: [port.depPortList, port.arrPortList] };
}

/** The flights of a day, or the days and prices above them, that don't belong together */
function oddities({ booking, getState }: App) {
  const { screenIndex: leg, journeyList, ...dates } = booking();
  const { journeys, currentIndex } = journeyList[leg];
  const { date, data = [] } = journeys[currentIndex];
  const currencies = data.flatMap(({ fares }) => fares.map(({ lowestPrice }) => lowestPrice.currency));
  return [
    ...(date === dayOf({ ...dates, screenIndex: leg }, dates) ? [] : [date]),
    ...currencies.filter((currency) => currency !== getState().payment.selectedCurrency),
  ];
}

const BORN = { ADLT: '05.03.1990', CHLD: '05.03.2024', INFT: '05.03.2030' };

/** From the passengers' forms to the payment's page, without any service */
async function pay({ dispatch, settled, getState, screens }: App) {
  const navigation = screens.navigationOf();
  const { passengerList } = getState().passenger;
  const infant = passengerList.findIndex(({ passengerType }) => passengerType === 'INFT');
  for (const [index, { passengerType }] of passengerList.entries()) {
    const write = (type: TextField, text: string, editType?: 'endEdit') =>
      dispatch(passValueChanged(text, index, type, 'passenger', editType));
    write('givenName', `${'ABCDEFGHIJKLMNOPQR'[index]}NNA`);
    write('surname', 'LOPEZ');
    write('birthDate', BORN[passengerType]);
    if (passengerType === 'INFT') write('parentId', `Passenger ${index - infant + 1}`);
    else write('gender', 'F', 'endEdit');
  }
  dispatch({ type: 'PASS_CHECK_AND_NAVIGATE', payload: navigation });
  dispatch(setContactPersonFromPass(0));
  dispatch(passValueChanged('TN', null, 'country', 'contact', 'endEdit'));
  dispatch(passValueChanged('20 123 456', null, 'phoneNumber', 'contact', 'onChange'));
  dispatch(passValueChanged('anna@example.org', null, 'email', 'contact', 'onChange'));
  dispatch(setTermsAndPrivacy(true));
  dispatch({ type: 'PASS_POST_PASSENGER_INFO', payload: navigation });
  await settled();
  dispatch(showSummary());
  await settled();
  dispatch(payInitializePayment(navigation, 'booking'));
  await settled();
}

async function walk(seed: number) {
  const app = await openApp();
  const { dispatch, settled, getState, booking, screens } = app;
  const { top, navigationOf } = screens;
  const random = randomNumbers(seed);
  const below = (end: number) => Math.floor(random() * end);
  const oneOf = <T>(list: readonly T[]): T => list[below(list.length)];

  const trail: string[] = [];
  const check = (seen: unknown, expected: unknown) => expect(seen, trail.join(', ')).toEqual(expected);
  /** Those that wait for their passengers, the last one on top */
  const made: { reference: string; total: number; errand: object }[] = [];
  /** What was pressed in each of the flows that lie on top of each other */
  const pressed: Leg[][] = [];
  const legsPressed = () => pressed[screens.depth()] ?? [];
  const note = (leg: number, choice: Leg) => {
    pressed[screens.depth()] = [...legsPressed().slice(0, leg), choice];
  };

  const fillForm = async () => {
    const [from, to] = oneOf(routes);
    const [startDate, endDate] = [below(40), below(40)]
      .sort((a, b) => a - b)
      .map((days) => new Date(2030, 4, 6 + days));
    const tripType = random() < 0.4 ? 'ONE_WAY' : 'ROUND_TRIP';
    dispatch(setPort({ port: from }, 'departure', 'BOOKING'));
    await settled();
    dispatch(setPort({ port: to }, 'return', 'BOOKING'));
    dispatch(raise.bkSetDate({ startDate }, 0, tripType));
    dispatch(raise.bkSetDate({ startDate, endDate }, 0, tripType));
  };
  const pressFlight = () => {
    const { journeyList, screenIndex: leg, scrollerLoading } = booking();
    const { journeys, currentIndex } = journeyList[leg];
    const onSale = (journeys[currentIndex].data ?? []).flatMap(({ fareTypes, flights }, index) => {
      const fare = fareTypes.findIndex(({ lowestPrice }) => lowestPrice);
      return fare < 0 ? [] : { index, fare, flight: idOf(flights[0]), family: fareTypes[fare].displayContainer };
    });
    if (scrollerLoading[leg] || !onSale.length) return;
    const { index, fare, flight, family } = oneOf(onSale);
    note(leg, { flight, family, bundle: '' });
    dispatch(raise.bkFlightSelected(index, fare, navigationOf()));
  };
  const pressDay = () => {
    const { journeyList, screenIndex: leg } = booking();
    const { date, focused } = oneOf(journeyList[leg].journeys);
    if (!focused) dispatch(raise.bkFlightSearch('update', date, 0, null, null, leg));
  };
  const changeCurrency = () => {
    const { code } = oneOf(getState().initial.currencyList);
    if (code === getState().payment.selectedCurrency) return;
    dispatch(raise.bkFlightSearch('update', null, null, null, code, booking().screenIndex));
  };
  const pressDayInCalendar = () => {
    const { cheapestFlightList, screenIndex, departureDateList } = booking();
    const earliest = screenIndex ? departureDateList[0] : '2030-05-06';
    const days = cheapestFlightList[screenIndex].fares.filter(
      ({ noFlight, depDate }) => !noFlight && depDate.split('.').reverse().join('-') >= earliest,
    );
    if (days.length) dispatch(raise.bkCalendarViewSelectDay('calendar', oneOf(days).depDate, 0, navigationOf()));
  };
  const pressBundle = () => {
    const leg = booking().screenIndex;
    const packages = chosenFare(booking(), leg)?.packages ?? [];
    const index = below(packages.length);
    note(leg, { ...legsPressed()[leg], bundle: packages[index]?.name });
    dispatch(raise.bkBundleSelected(index, navigationOf()));
  };
  const book = async () => {
    const { totalAmount, selectedCurrency: currency, priceDetailModalData } = getState().payment;
    const legs = legsShown(app).map(({ family, ...leg }) => leg);
    dispatch(raise.bkHandleContinueButtonForSelectScreen(navigationOf()));
    await settled();
    if (top().name !== 'PassengerInformation') return;

    const { bookingId: reference, passengerList } = getState().passenger;
    const booked = airline.state().bookings[reference];
    const { adultCount, childCount, infantCount } = booking();
    check([legsBooked(booked), passengerList.length], [legs, adultCount + childCount + infantCount]);
    // Those that couldn't be found out weren't shown
    const isWhole = priceDetailModalData.extraCharges?.totalAmount.currency;
    const value = expect.closeTo(totalAmount + (isWhole ? 0 : feesOf(booked)), 2);
    check(booked.priceOverview?.totalAmount, [{ value, currency }]);
    check(getState().payment.totalAmount, booked.priceOverview?.totalAmount[0].value);
    made.push({ reference, total: getState().payment.totalAmount, errand: errandOf(app) });
  };
  const tapOffer = async () => {
    await settled();
    const [depPort, arrPort] = oneOf(routes);
    const data = { actionType: 'booking', tripType: 'ow', depPort, arrPort, depDate: '20-05-2030' };
    dispatch(firebaseHandleNotificationUserInteraction({ identifier: 'm1', data }));
  };
  const leaveBooking = async () => {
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
        if (!booking().searchValidated) await fillForm();
        dispatch(raise.bkFlightSearch('create', null, null, navigationOf(), null));
      },
      'fill in the form': fillForm,
      'take somebody along': () => dispatch(raise.bkModifyPassengerCounts(1, oneOf(['adult', 'child', 'infant']))),
      'go back': goBack,
    },
    SelectFlightScreen: {
      'press a flight': pressFlight,
      'press a day': pressDay,
      'change the currency': changeCurrency,
      'open the calendar': () => dispatch(raise.bkGoToCalendarView(navigationOf())),
      'go back': goBack,
    },
    CalendarViewScreen: {
      'press a day of the month': pressDayInCalendar,
      'turn the month': () => dispatch(raise.bkCalendarViewChangeMonth(1)),
      'go back': goBack,
    },
    BundleScreen: {
      'press a bundle': pressBundle,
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
    const possible = random() < 0.9 ? moves[top().name] : events;
    const names = Object.keys(possible);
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
        legsPressed().map((leg, index) => ({ ...leg, bundle: leg.bundle || legs[index]?.bundle })),
      );
    }
    if (top().name === 'PassengerInformation') check(errandOf(app), made.at(-1)?.errand);
  }

  await settled();
  const last = made.at(-1);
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
  const isHeld = ([reference, { status }]: [string, { status: string }]) =>
    /^Q/.test(reference) && status !== 'CANCELLED';
  const held = Object.entries(airline.state().bookings).filter(isHeld);
  check(
    held.map(([reference]) => reference),
    made.map(({ reference }) => reference),
  );
}

test.each(Array.from({ length: WALKS }, (_, seed) => seed))('walk %i books and charges what it shows', async (seed) => {
  await walk(seed);
});
