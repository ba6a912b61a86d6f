import { call, delay, race, take } from 'typed-redux-saga';
import { actionTypes } from './actionTypes';
import type { ModalType } from './appConstants';
import { put } from './put';
import { slice } from './slice';

const overlays = {
  MAIN: actionTypes.INITIAL_SHOW_HIDE_LOADING,
  MRZ: actionTypes.CI_SET_MRZ_LOADING,
  MRZ_CAPTURE: actionTypes.CI_SET_CAPTURE_LOADING,
  BOOKING_END_MODAL: actionTypes.BK_SHOW_HIDE_BOOKING_END_MODAL,
  MBK_CHANGE_FLIGHT_END_MODAL: actionTypes.MBK_SHOW_HIDE_CHANGE_FLIGHT_END_MODAL,
  MBK_CANCEL_RESERVATION_POPUP: actionTypes.MBK_SHOW_HIDE_CANCEL_RESERVATION_MODAL,
  MBK_CHANGE_FLIGHT_POPUP: actionTypes.MBK_SHOW_HIDE_FLIGHT_CHANGE_MODAL,
  CHECKIN_PERFORM_POPUP: actionTypes.CI_SET_PERFORM_CHECKIN_MODAL_VISIBILITY,
} satisfies Record<ModalType, string>;

let closing = 0;

/** Whether a workflow waits for its question or loader to go, before it does what was pressed */
export const isOverlayClosing = (): boolean => closing > 0;

/** Ends once an overlay has reported that it's closed. A report from before the call doesn't count. */
function* waitForLoadingDone() {
  do yield* take('*');
  while (!(yield* slice('initial')).loadingDone);
}

/**
 * Shows or hides an overlay. Hiding goes on once it has closed, at the latest after 600 ms, so that whatever opens next
 * never meets one that is still closing.
 */
export function* switchOverlay(visible: boolean, type: ModalType) {
  try {
    if (visible) yield* put({ type: actionTypes.SET_LOADING_DONE_STATUS, payload: false });
    const { loading, loadingDone } = yield* slice('initial');
    yield* put({ type: overlays[type], payload: visible });
    // A loader that's closed already keeps nobody waiting
    const isClosed = type === 'MAIN' && !loading && loadingDone;
    if (visible || isClosed) return { error: false };
    closing += 1;
    try {
      yield* race([call(waitForLoadingDone), delay(600)]);
    } finally {
      // What was pressed begins within a moment, and shows its own loader
      setTimeout(() => {
        closing -= 1;
      }, 50);
    }
    return { error: false };
  } catch (failure) {
    yield* put({ type: overlays[type], payload: false });
    yield* put({ type: actionTypes.ERROR_HANDLE, payload: failure });
    return { error: true };
  }
}
