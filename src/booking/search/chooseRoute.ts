import { actionTypes } from '../../store/actionTypes';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { setPort } from '../../trip/ports/portSaga';
import type { ChosenPort } from '../../trip/ports/portSlice';

/** Puts a route into the search form, as if its two airports had been picked. */
export function* chooseRoute(departure: ChosenPort | undefined, arrivalCode: string) {
  yield* put({ type: actionTypes.BK_SET_SELECTED_COMPONENT_INDEX, payload: 0 });
  yield* setPort({ payload: { item: departure, type: 'departure', screen: 'BOOKING' } });
  const { arrPortsByDepartureSelection } = yield* slice('port');
  const arrival = arrPortsByDepartureSelection[0]?.find(({ port }) => port === arrivalCode);
  yield* setPort({ payload: { item: arrival, type: 'return', screen: 'BOOKING' } });
}
