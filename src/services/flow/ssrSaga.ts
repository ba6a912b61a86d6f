import type { Navigation } from '../../app/navigationRef';
import { screenRoutes } from '../../app/screenRoutes';
import { setModalVisibility } from '../../app/setModalVisibility';
import { actionTypes } from '../../store/actionTypes';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { newest } from '../../store/watch';

export function* callSsrWatcher() {
  yield* newest(actionTypes.SSR_GET_AVAILABLE_SSR, openServices);
  yield* newest(actionTypes.SSR_SHOW_SUMMARY, showSummary);
}

/** With nothing on offer, a booking goes on to its summary. */
function* openServices({ payload: { navigation } }: { payload: { navigation: Navigation } }) {
  yield* summarise();
  yield* setModalVisibility(false, 'MAIN');
  navigation.navigate(screenRoutes.SUMMARY_SCREEN);
}

function* showSummary() {
  yield* summarise();
  yield* put({ type: actionTypes.SUM_RE_CALCULATE });
}

/** The summary knows a booking by what the services know of it. */
function* summarise() {
  const { bookingId, segmentList, passengerBySegment, passengers } = yield* slice('ssr');
  const passengerList = passengerBySegment[0] ?? passengers;
  yield* put({ type: actionTypes.SUM_INIT, payload: { bookingId } });
  yield* put({ type: actionTypes.SUM_SET_SUMMARY_DATA, payload: { passengerList, segmentList } });
}
