import { actionTypes } from '../../store/actionTypes';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import type { DateLists, TripType } from '../dates/tripDates';
import type { PortState } from './portSlice';

/** Whether a search can start: one pair of airports with its dates, two of each for more than one direction */
export function isSearchComplete(
  { tripType, departureDateList, returnDateList }: DateLists & { tripType: TripType },
  { depPortList, arrPortList }: Pick<PortState, 'depPortList' | 'arrPortList'>,
): boolean {
  const isSet = (position: number) =>
    Boolean(depPortList[position]?.port && arrPortList[position]?.port && departureDateList[position]);
  if (tripType === 'ONE_WAY') return isSet(0);
  if (tripType === 'MULTI_DIRECTIONAL') return isSet(0) && isSet(1);
  return isSet(0) && Boolean(returnDateList[0]);
}

/** Lets the traveller search once the form is complete. */
export function* bkFlightSearchValidation() {
  const payload = isSearchComplete(yield* slice('booking'), yield* slice('port'));
  yield* put({ type: actionTypes.BK_SEARCH_VALIDATED, payload });
}
