import { actionChannel, call, delay, race, type SagaGenerator, setContext, take } from 'typed-redux-saga';
import type { ActionType } from '../../store/actionTypes';
import { shownFlow } from '../../store/flow';
import type { ValidationField } from '../../ui/fields/validationUtils';

/** Opens a form that finds bookings, and waits until it has emptied itself, as it does whenever it shows. */
export function* openSearchForm(reset: ActionType, open: () => SagaGenerator<void> | void) {
  const resets = yield* actionChannel(reset);
  yield* call(open);
  // What follows is this form's, also where it's left at once
  yield* setContext({ flow: shownFlow() });
  yield* race([take(resets), delay(3000)]);
  resets.close();
}

type Form = Record<'bookingId' | 'name' | 'surname', ValidationField>;

/** The form with the booking that is to be found */
export const withBooking = (form: Form, bookingId = '', surname = ''): Form => ({
  ...form,
  bookingId: { ...form.bookingId, value: bookingId },
  surname: { ...form.surname, value: surname },
});
