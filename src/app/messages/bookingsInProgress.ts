import type { NavigationState, PartialState } from '@react-navigation/native';
import { type SagaGenerator, select } from 'typed-redux-saga';
import type { BookingState } from '../../booking/bookingSlice';
import type { RootState } from '../../store/rootReducer';
import { navigationRef } from '../navigationRef';
import { screenRoutes } from '../screenRoutes';
import { flowsBeneath } from './flowsBeneath';

type Route = { name: string; state?: NavigationState | PartialState<NavigationState> };

const holdsBooking = ({ name, state }: Route): boolean =>
  name === screenRoutes.BOOKING_SCREEN || Boolean(state?.routes.some(holdsBooking));

/** Those that are open, on the screen or beneath it. What an earlier search has left in its slice is none. */
export function* bookingsInProgress(): SagaGenerator<BookingState[]> {
  const shown = yield* select((state: RootState) => state);
  const open = navigationRef.getRootState()?.routes.filter(holdsBooking) ?? [];
  return open
    .map(({ key }) => (flowsBeneath.get(key) ?? shown).booking)
    .filter((booking) => booking.x_conversation_token);
}
