import { type SagaGenerator, select } from 'typed-redux-saga';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { navigationRef } from '../../store/navigationRef';
import { put } from '../../store/put';
import { initialState, type RootState } from '../../store/rootReducer';
import { screenRoutes } from '../../store/screenRoutes';
import { showHideMainInfoModal } from '../initialActions';
import { noteBookings } from './bookingsDealtWith';
import { holdsScreen } from './openScreens';

/** The store as it was when another flow opened above, by the place in the navigation that lies beneath */
export const flowsBeneath = new Map<string, RootState>();

/** Those that are open, on the screen or beneath it. What an earlier search has left in its slice is none. */
export function* bookingsInProgress(): SagaGenerator<RootState['booking'][]> {
  const shown = yield* select((state: RootState) => state);
  const flows = navigationRef.getRootState()?.routes ?? [];
  return flows
    .filter((flow) => holdsScreen(screenRoutes.BOOKING_SCREEN, flow))
    .map(({ key }) => (flowsBeneath.get(key) ?? shown).booking)
    .filter((booking) => booking.x_conversation_token);
}

const { CHECKIN_SCREEN, MANAGE_BOOKING } = screenRoutes;

/** These show a booking that was found, with its prices. */
function isBookingOpen(): boolean {
  let state = navigationRef.getRootState();
  while (state) {
    const shown = state.routes[state.index ?? state.routes.length - 1];
    if (shown.name === CHECKIN_SCREEN || shown.name === MANAGE_BOOKING) return true;
    state = shown.state as typeof state;
  }
  return false;
}

/**
 * Whose each slice is. What errands write while they deal with one booking is the flow's: it finds that as it left it.
 * The traveller's own settings and the phone's lists are everybody's, and stay as they are by now.
 */
const owners: {
  [Slice in keyof RootState]: 'flow' | 'everybody' | ((then: RootState, now: RootState) => RootState[Slice]);
} = {
  booking: 'flow',
  passenger: 'flow',
  summary: 'flow',
  ssr: 'flow',
  seatmap: 'flow',
  catering: 'flow',
  baggage: 'flow',
  vip: 'flow',
  speq: 'flow',
  pet: 'flow',
  apis: 'flow',
  manageBooking: 'flow',
  port(then, now) {
    const { showPortList, configDefaultDepPort } = now.port;
    return { ...then.port, showPortList, configDefaultDepPort };
  },
  checkin: (then, now) => ({ ...then.checkin, cachedBoardingPassList: now.checkin.cachedBoardingPassList }),
  payment(then, now) {
    // A currency belongs to the prices that were found in it
    const { selectedCurrency } = then.booking.x_conversation_token || isBookingOpen() ? then.payment : now.payment;
    return { ...then.payment, selectedCurrency };
  },
  initial(then, now) {
    const { mainInfoModalText, mainInfoModalVisibility, mainInfoModalType } = then.initial;
    // Why the flow above was closed matters more
    if (now.initial.mainInfoModalVisibility) return now.initial;
    return { ...now.initial, mainInfoModalText, mainInfoModalVisibility, mainInfoModalType };
  },
  loyalty: 'everybody',
  firebase: 'everybody',
  normalize: 'everybody',
  flightStatus: 'everybody',
  pointsOfSale: 'everybody',
  timetable: 'everybody',
};

function errandsOf(then: RootState, now: RootState): RootState {
  const slices = Object.entries(owners).map(([slice, owner]) => {
    if (typeof owner === 'function') return [slice, owner(then, now)];
    return [slice, (owner === 'flow' ? then : now)[slice as keyof RootState]];
  });
  return Object.fromEntries(slices);
}

/** What the flow at this place holds stays with it. The one that opens above knows nothing of it. */
export function* coverFlow(place: string) {
  const now = yield* select((state: RootState) => state);
  flowsBeneath.set(place, now);
  const { selectedCurrency } = now.payment;
  // A booking that was found may be found again above. Another new one wasn't paid by these
  const openedPayments = now.payment.openedPayments.filter(({ flow }) => flow !== 'booking');
  const payment = { ...initialState.payment, selectedCurrency, openedPayments };
  const payload = { ...errandsOf({ ...initialState, payment }, now), payment };
  yield* put({ type: actionTypes.INITIAL_OPEN_FLOW, payload });
  yield* put(showHideMainInfoModal('', false, ''));
}

/** The flow at this place shows again: it finds its slices as it left them. */
export function returnTo(
  place: string,
  store: { getState: () => RootState; dispatch: (action: AppAction) => void },
): void {
  const then = flowsBeneath.get(place);
  if (!then) return;
  flowsBeneath.delete(place);
  noteBookings(store.getState());
  store.dispatch({ type: actionTypes.INITIAL_RETURN_TO_FLOW, payload: errandsOf(then, store.getState()) });
}
