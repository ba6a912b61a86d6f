import { expect, test } from 'vitest';
import { testNavigation } from '../../app/testNavigation';
import { randomNumbers } from '../../store/randomNumbers';
import { testAirline } from '../../store/testAirline';
import { testStore } from '../../store/testStore';
import type { Journey } from '../../trip/flights/journeyList';
import { payRetrievePaymentResult } from '../../trip/payment/paymentActions';
import * as raise from '../manageBookingActions';

// A walk's number says what is pressed: it's the same each time.
const WALKS = 40;
const STEPS = 60;

const airline = await testAirline({ now: '2025-06-01T09:00' });

const calls = [
  'getManageBookingAvailability',
  'reissuePnr',
  'initializePayment',
  'retrievePaymentResult',
  'ticketWithoutPayment',
  'getManageBooking',
  'getBooking',
] as const;
const troubles = [{ status: 500 }, { cut: 'before' }, { cut: 'after' }, { body: '<h1>Welcome</h1>' }] as const;
const days = ['2025-06-03', '2025-06-29', '2025-06-30', '2025-07-01', '2025-07-03', '2025-07-07', '2025-07-20'];

/** The screens from the home screen to the result, one on top of the other, without their pictures */
function testScreens() {
  const home = { name: 'HomeScreen' };
  let screens = [home];
  const top = () => screens[screens.length - 1];
  const goBack = () => screens.pop();
  return {
    top,
    goBack,
    /** What the screen that shows hands to workflows */
    navigation(screen = top()) {
      return testNavigation({
        isFocused: () => screen === top(),
        navigate: (name) => top().name !== name && screens.push({ name }),
        pop: goBack,
        popToTop: () => screens.splice(screens.findIndex(({ name }) => name === 'FlightChangeNavigation') + 1),
        getParent: () => ({ reset: () => (screens = [home]) }),
      });
    },
  };
}

function openApp(seed: number) {
  const { random, below, oneOf } = randomNumbers(seed);
  const { dispatch, getState, settled } = testStore();
  const { top, goBack, navigation } = testScreens();
  const reference = oneOf(['MNG111', 'SEG222', 'FIX333']);
  const state = () => getState().manageBooking;
  const shownDay = (): Journey => {
    const [strip] = state().journeyList;
    return strip?.journeys[strip.currentIndex] ?? { date: '' };
  };

  const find = () => {
    dispatch(raise.mbkValueChanged(reference, 'bookingId', 'onChange'));
    dispatch(raise.mbkValueChanged('LOPEZ', 'surname', 'onChange'));
    dispatch(raise.mbkRetrieveBooking(navigation()));
  };
  const begin = () => state().retrieveData.flights && dispatch(raise.mbkNavigateChangeRoute(navigation()));
  const chooseOld = () => {
    dispatch(raise.mbkSetSelectedFlightChangeIndex(below(state().flightChangeSelectionList?.length ?? 0)));
    dispatch(raise.mbkNavigateToFlightSearchScreen(navigation()));
  };
  const search = () => {
    const date = { startDate: new Date(`${oneOf(days)}T12:00`), endDate: null };
    if (!state().mbkDepartureDateList.length) dispatch(raise.mbkSetDate(date, 0, 'ONE_WAY'));
    dispatch(raise.mbkSearchFlight('create', undefined, undefined, navigation()));
  };
  const chooseNew = () => {
    const { data = [] } = shownDay();
    const index = below(data.length);
    const family = data[index]?.fareTypes.findIndex(({ lowestPrice }) => lowestPrice) ?? -1;
    if (family >= 0) dispatch(raise.mbkFlightSelected(index, navigation(), family));
  };
  const quote = () =>
    getState().payment.paymentFooterVisible && dispatch(raise.mbkFlightChangeOperation('CALCULATE', navigation()));
  const pressDay = () => {
    const { journeys, currentIndex } = state().journeyList[0];
    const index = below(journeys.length);
    const isFree = state().manageBookingController.changeFlight.changeableData?.depDate;
    if (isFree && index !== currentIndex)
      dispatch(raise.mbkSearchFlight('update', journeys[index].date, index, navigation()));
  };
  const change = () => {
    dispatch(raise.mbkShowHideFlightChangeModal(true));
    dispatch(raise.mbkFlightChangeOperation('PERSIST', navigation()));
  };
  const giveUp = () => {
    dispatch(raise.mbkShowHideChangeFlightEndModal(true));
    dispatch(raise.mbkFlightChangeEndOperations(navigation()));
  };
  const endPayment = (page = navigation()) => dispatch(payRetrievePaymentResult(page, 'manageBooking'));
  const pay = async () => {
    const page = navigation();
    await settled();
    const payment = airline.state().payments.at(-1);
    if (payment?.status === 'PENDING') {
      expect(payment.amount).toBe(state().changeFlightAmount.value);
      airline.pay(oneOf(['APPROVED', 'DECLINED']));
    }
    // It may have gone meanwhile, and tells it all the same
    endPayment(page);
  };

  /** What can be pressed, first of all what leads on */
  const moves: Record<string, Record<string, () => unknown>> = {
    HomeScreen: { find },
    ManageBooking: { begin, goBack },
    FlightChangeNavigation: { chooseOld, goBack },
    FlightChangeSearchScreen: { search, goBack },
    FlightChangeSelectScreen: { chooseNew, quote, pressDay, goBack },
    FlightChangeInfoScreen: { change, giveUp },
    MbkPaymentWebView: { pay, endPayment: () => endPayment(), goBack },
    FlightChangeResultScreen: {
      goHome: () => dispatch(raise.mbkCompleteReissue(navigation())),
      readResult: () => dispatch(raise.mbkFlightChangeRetrieve()),
    },
  };
  return { random, oneOf, reference, moves, top, state, getState, settled, shownDay };
}

const departures = (flights: readonly { depDateTime: string }[] = []) => flights.map(({ depDateTime }) => depDateTime);

/** What the screen shows, and what it should */
function shownOn({ top, state, getState, reference, shownDay }: ReturnType<typeof openApp>): [unknown, unknown] {
  const booked = departures(airline.state().bookings[reference].flights);
  const { data = [], date } = shownDay();
  const chosen = data.findIndex(({ selected }) => selected);
  switch (top().name) {
    case 'ManageBooking':
    case 'FlightChangeNavigation':
      return [departures(state().retrieveData.flights), booked];
    case 'FlightChangeSelectScreen':
      return [
        [date, chosen >= 0, state().scrollerLoading],
        [state().mbkDepartureDateList[0], getState().payment.paymentFooterVisible, [false, false]],
      ];
    case 'FlightChangeInfoScreen':
      return [state().changeFlightNewFlight.depDateTime, data[chosen]?.flights[0].depDateTime];
    case 'FlightChangeResultScreen':
      return [departures(state().flightChangeNewFlight), booked];
    default:
      return [0, 0];
  }
}

test.each(Array.from({ length: WALKS }, (_, seed) => seed))(
  'walk %i changes and charges what it shows',
  async (seed) => {
    const app = openApp(seed);
    const { random, oneOf, moves, top, getState, settled } = app;
    const trail: string[] = [];
    for (let step = 0; step < STEPS; step++) {
      if (random() < 0.1) airline.next({ call: oneOf(calls), ...oneOf(troubles) });
      const possible = moves[top().name];
      const names = Object.keys(possible);
      const name = random() < 0.5 ? names[0] : oneOf(names);
      trail.push(name);
      await possible[name]();
      // Some are in a hurry
      if (random() < 0.3) continue;
      await settled();
      expect(getState().initial.loading, trail.join(', ')).toBe(false);
      const [shown, expected] = shownOn(app);
      expect(shown, trail.join(', ')).toEqual(expected);
    }
  },
);
