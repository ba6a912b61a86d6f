import { type SagaGenerator, setContext } from 'typed-redux-saga';
import { bkCancelReservation } from '../../booking/bookingActions';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { type Flow, shownFlow, switchFlow } from '../../store/flow';
import { navigationRef } from '../../store/navigationRef';
import { put } from '../../store/put';
import { initialState, type RootState } from '../../store/rootReducer';
import { screenRoutes } from '../../store/screenRoutes';
import { select } from '../../store/select';
import { slicesOfFlow } from '../../store/slicesOfFlow';
import { showHideMainInfoModal } from '../initialActions';
import { noteBookings } from './bookingsDealtWith';
import { holdsScreen, isScreenOpen } from './openScreens';

/** The flows above which another one has opened, by their place in the navigation */
export const flowsBeneath = new Map<string, Flow>();

/** Those that are open, on the screen or beneath it. What an earlier search has left in its slice is none. */
export function* bookingsInProgress(): SagaGenerator<RootState['booking'][]> {
  const shown = yield* select((state) => state);
  const flows = navigationRef.getRootState()?.routes ?? [];
  return flows
    .filter((flow) => holdsScreen(screenRoutes.BOOKING_SCREEN, flow))
    .map(({ key }) => (flowsBeneath.get(key)?.held ?? shown).booking)
    .filter((booking) => booking.x_conversation_token);
}

const { CHECKIN_SCREEN, MANAGE_BOOKING_SCREEN } = screenRoutes;

/** These show a booking that was found, with its prices. */
const isBookingOpen = (): boolean => [CHECKIN_SCREEN, MANAGE_BOOKING_SCREEN].some(isScreenOpen);

/** What the flow at this place holds stays with it. The one that opens above knows nothing of it. */
export function* coverFlow(place: string) {
  const now = yield* select((state) => state);
  const { selectedCurrency } = now.payment;
  // Any booking may be found again above. Another new one wasn't paid by these
  const openedPayments = now.payment.openedPayments.map((one) =>
    one.flow === 'booking' ? { ...one, isOver: true } : one,
  );
  const payment = { ...initialState.payment, selectedCurrency, openedPayments };
  flowsBeneath.set(place, switchFlow(now));
  // Before the new slices are put, which aren't for the flow beneath
  yield* setContext({ flow: shownFlow() });
  yield* put({ type: actionTypes.INITIAL_OPEN_FLOW, payload: slicesOfFlow({ ...initialState, payment }, now) });
  yield* put(showHideMainInfoModal('', false, ''));
}

/**
 * Who has left a payment's page above may have paid a new booking that waits beneath: there, the payment counts, too. One
 * that was found beneath may not have heard of it yet.
 */
function handDownPayments({ payment: { openedPayments } }: RootState): void {
  for (const flow of flowsBeneath.values()) {
    if (!flow.held) continue;
    const { passenger, payment } = flow.held;
    const known = payment.openedPayments;
    const added = openedPayments
      .filter(({ referenceId }) => !known.some((one) => one.referenceId === referenceId))
      .map((opened) =>
        opened.bookingId.toUpperCase() === passenger.bookingId.toUpperCase()
          ? { ...opened, flow: 'booking' as const, isOver: false }
          : { ...opened, isOver: true },
      );
    flow.held = { ...flow.held, payment: { ...payment, openedPayments: [...added, ...known] } };
  }
}

/** A booking doesn't tell who has checked in above: its check-ins beneath forget how they found it, and begin again. */
function handDownCheckin({ checkin: { bookingId } }: RootState): void {
  for (const flow of flowsBeneath.values()) {
    if (!bookingId || flow.held?.checkin.bookingId !== bookingId) continue;
    flow.held = { ...flow.held, checkin: { ...flow.held.checkin, data: {} } };
  }
}

/** The flow at this place shows again: it finds its slices as it left them. */
export function returnTo(
  place: string,
  store: { getState: () => RootState; dispatch: (action: AppAction) => void },
): void {
  const flow = flowsBeneath.get(place);
  if (!flow?.held) return;
  const now = store.getState();
  // Nobody comes back to what may have been booked above: it would hold its seats for days
  const { x_conversation_token, unsureConversation } = now.booking;
  if (x_conversation_token && x_conversation_token === unsureConversation) store.dispatch(bkCancelReservation());
  noteBookings(now);
  handDownPayments(now);
  handDownCheckin(now);
  const then = flow.held;
  flowsBeneath.delete(place);
  switchFlow(now, flow);
  // A currency belongs to the prices that were found in it
  const { selectedCurrency } = then.booking.x_conversation_token || isBookingOpen() ? then.payment : now.payment;
  const payload = slicesOfFlow({ ...then, payment: { ...then.payment, selectedCurrency } }, now);
  store.dispatch({ type: actionTypes.INITIAL_RETURN_TO_FLOW, payload });
}
