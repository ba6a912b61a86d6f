/*
 * Carries out changes to the search form: each saga takes an action, reads the slices it needs and
 * puts the resulting values back into the store.
 */
import { showHideMainInfoModal } from '../../app/initialActions';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { translate } from '../../texts/localization';
import { changeCounts } from './searchForm';

/** More than one direction asks for a second pair of airports. The return date stays, should the traveller switch back. */
export function* switchTripType({ payload }: AppAction<'BK_SWITCH_TRIP_TYPE'>) {
  const { depPortList } = yield* slice('port');
  const { departureDateList } = yield* slice('booking');
  const isMulti = payload === 'MULTI_DIRECTIONAL';
  // The empty object holds the place of the second departure airport until one is picked.
  yield* put({
    type: actionTypes.SET_DEP_PORT_LIST,
    payload: isMulti ? [...depPortList, {}] : withoutSecond(depPortList),
  });
  yield* put({
    type: actionTypes.BK_SET_DEPARTURE_DATE_LIST,
    payload: isMulti ? departureDateList : withoutSecond(departureDateList),
  });
  yield* put({ type: actionTypes.BK_SET_TRIPTYPE, payload });
  // Comes last, so that the check sees the new trip type together with the adjusted lists.
  yield* put({ type: actionTypes.BK_FLIGHT_SEARCH_VALIDATION });
}

const withoutSecond = <T>(list: T[]): T[] => list.slice(0, 1);

export function* bkModifyPassengerCounts({ payload }: AppAction<'BK_MODIFY_PASSENGER_COUNTS'>) {
  const { counts, message } = changeCounts(yield* slice('booking'), payload.count, payload.passengerType);
  const { adultCount, childCount, infantCount } = counts;
  // The counts may be the whole booking slice, which changeCounts copies or hands back, so just
  // the three numbers are picked. A refused change writes the same numbers again.
  yield* put({ type: actionTypes.BK_SET_PASSENGER_COUNT, payload: { adultCount, childCount, infantCount } });
  if (message) yield* put(showHideMainInfoModal(translate(message), true, 'error'));
}

/** The date workflow writes the dates of every form. */
export function* setBookingDate({ payload }: AppAction<'BK_SET_DATE'>) {
  // The screen is set after the spread and so wins over one in the payload.
  yield* put({ type: actionTypes.SET_DATE, payload: { ...payload, screen: 'BOOKING' } });
}
