import { actionTypes } from '../../store/actionTypes';
import { put } from '../../store/put';
import { slice } from '../../store/slice';

/** Brings the shown strip back to its focused day, wherever it was scrolled to. */
export function* scrollToFocusedDay() {
  const { scrollerTriggered } = yield* slice('booking');
  yield* put({ type: actionTypes.BK_TRIGGER_SCROLLER, payload: !scrollerTriggered });
}
