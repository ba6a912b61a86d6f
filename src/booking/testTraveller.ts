/*
 * Drives the booking workflows for tests without drawing any screen. openApp gives a store with
 * loaded start data and simulated screens, testTraveller makes seeded choices on them, and pay
 * carries the passengers' forms through to payment. Each press reads the current store, picks
 * among what is on offer and dispatches the matching action. The choices are noted by flow, so a
 * test can compare them with what was shown or booked.
 */
import { testStart } from '../app/start/testStart';
import type { AvailabilityFlight } from '../gateway/availabilityRecords';
import { showSummary } from '../services/flow/ssrActions';
import { randomNumbers } from '../store/randomNumbers';
import type { RootState } from '../store/rootReducer';
import { testStore } from '../store/testStore';
import { chosenFare } from '../trip/flights/chosenFlight';
import { payInitializePayment } from '../trip/payment/paymentActions';
import { setPort } from '../trip/ports/portActions';
import * as raise from './bookingActions';
import { passValueChanged, setContactPersonFromPass, setTermsAndPrivacy } from './passengers/passengerActions';
import type { TextField } from './passengers/passengerEdits';
import { testScreens } from './testScreens';

/**
 * Shared by every openApp call in this module. It's filled only after a launch has settled, so a
 * launch that throws leaves it empty and the next call tries again.
 */
let known: Pick<RootState, 'initial' | 'port'> | undefined;

/** For tests: the app on its home screen. The next one begins with what the first one has loaded. */
export async function openApp() {
  if (!known) {
    const { store, launch } = await testStart();
    await launch();
    await store.settled();
    const { initial, port } = store.getState();
    known = { initial, port };
  }
  // Each caller gets a store of its own; only the loaded initial and port slices are carried over,
  // so bookings don't leak from one test to the next.
  const store = testStore();
  store.dispatch({ type: 'INITIAL_RETURN_TO_FLOW', payload: known });
  return { ...store, screens: testScreens(store), booking: () => store.getState().booking };
}

export type App = Awaited<ReturnType<typeof openApp>>;

/** A leg as it was pressed, shown or booked */
export type Leg = { flight: string; family?: string; bundle: string };

/** The same on offer and booked */
export const idOf = ({ segments }: AvailabilityFlight) =>
  segments.map(({ flightNumber, depDateTime }) => `${flightNumber} ${depDateTime}`).join('+');

const routes = [
  ['TUN', 'CDG'],
  ['DJE', 'TUN'],
  ['TUN', 'FCO'],
  ['FRA', 'DJE'],
  ['ALG', 'TUN'],
];
/** Somebody who presses whatever they see between the form and the review. The seed says what. */
export function testTraveller({ dispatch, settled, getState, booking, screens }: App, seed: number) {
  const { navigationOf } = screens;
  // All choices draw from one seeded sequence. Adding, removing or reordering a draw therefore
  // changes what the same seed does afterwards.
  const { random, below, oneOf } = randomNumbers(seed);

  /** What was pressed in each of the flows that lie on top of each other */
  const pressed: Leg[][] = [];
  // Depth counts from 1, so the lowest flow's choices sit at index 1. When an upper flow closes,
  // the depth falls and the earlier choices are found again.
  const legsPressed = () => pressed[screens.depth()] ?? [];
  const note = (leg: number, choice: Leg) => {
    // Choosing a leg anew drops it and the later ones: after [A, B], pressing C for leg 0 leaves
    // [C].
    pressed[screens.depth()] = [...legsPressed().slice(0, leg), choice];
  };

  const fillForm = async () => {
    const [from, to] = oneOf(routes);
    // Sorting keeps the return from preceding the departure: draws of 25 and 7 become 7 and 25,
    // hence 13 and 31 May 2030. Larger draws roll over into June, as Date allows.
    const [startDate, endDate] = [below(40), below(40)]
      .sort((a, b) => a - b)
      .map((days) => new Date(2030, 4, 6 + days));
    const tripType = random() < 0.4 ? 'ONE_WAY' : 'ROUND_TRIP';
    dispatch(setPort({ port: from }, 'departure', 'BOOKING'));
    await settled();
    dispatch(setPort({ port: to }, 'return', 'BOOKING'));
    dispatch(raise.bkSetDate({ startDate }, 0, tripType));
    // The dates go out in two steps, first the start alone and then both. The end is sent for a
    // one-way trip too.
    dispatch(raise.bkSetDate({ startDate, endDate }, 0, tripType));
  };
  const pressFlight = () => {
    const { journeyList, screenIndex: leg, scrollerLoading } = booking();
    const { journeys, currentIndex } = journeyList[leg];
    // Entries without a lowest-priced fare are left out, but the index still counts positions in
    // the full list, which is what the selection action is given. If the second of three has none,
    // 0 and 2 remain.
    const onSale = (journeys[currentIndex].data ?? []).flatMap(({ fareTypes, flights }, index) => {
      const fare = fareTypes.findIndex(({ lowestPrice }) => lowestPrice);
      return fare < 0 ? [] : { index, fare, flight: idOf(flights[0]), family: fareTypes[fare].displayContainer };
    });
    if (scrollerLoading[leg] || !onSale.length) return;
    const { index, fare, flight, family } = oneOf(onSale);
    // Noted before the dispatch, since that may open or close a flow and so change the depth the
    // note is filed under. The bundle stays empty until pressBundle fills it in.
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
    // The first leg may go back to 6 May, the earliest day fillForm can pick; a later leg may not
    // precede the chosen departure. Fare dates are turned round for this, '09.05.2030' into
    // '2030-05-09', because only then does comparing text compare dates.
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
    // Keeps the flight and family noted for this leg and replaces just the bundle.
    note(leg, { ...legsPressed()[leg], bundle: packages[index]?.name });
    dispatch(raise.bkBundleSelected(index, navigationOf()));
  };
  return {
    random,
    oneOf,
    route: () => oneOf(routes),
    legsPressed,
    fillForm,
    pressFlight,
    pressDay,
    changeCurrency,
    pressDayInCalendar,
    pressBundle,
  };
}

/**
 * On flights in May 2030 these dates make travellers of 40 years, 6 years and a few weeks or
 * months.
 */
const BORN = { ADLT: '05.03.1990', CHLD: '05.03.2024', INFT: '05.03.2030' };

/** From the passengers' forms to the payment's page, without any service */
export async function pay({ dispatch, settled, getState, screens }: App) {
  // Bound to the flow that is on top now. If that flow closes on the way, later steps through this
  // object do nothing.
  const navigation = screens.navigationOf();
  const { passengerList } = getState().passenger;
  const infant = passengerList.findIndex(({ passengerType }) => passengerType === 'INFT');
  for (const [index, { passengerType }] of passengerList.entries()) {
    const write = (type: TextField, text: string, editType?: 'endEdit') =>
      dispatch(passValueChanged(text, index, type, 'passenger', editType));
    // The position gives distinct names, ANNA, BNNA and so on; the letters suffice for 18
    // passengers.
    write('givenName', `${'ABCDEFGHIJKLMNOPQR'[index]}NNA`);
    write('surname', 'LOPEZ');
    write('birthDate', BORN[passengerType]);
    // Infants are matched to passengers by order: with the first infant at index 2, those at 2 and
    // 3 get 'Passenger 1' and 'Passenger 2'. This needs the infants to stand together, after those
    // they belong to.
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
  // Each wait lets one stage finish before the next reads the store: passengers posted, then the
  // summary, then the payment.
  await settled();
  dispatch(showSummary());
  await settled();
  dispatch(payInitializePayment(navigation, 'booking'));
  await settled();
}
