import type { PortState } from '../ports/portSlice';
import type { BookingState } from './bookingSlice';

/** Whether a search can start: one pair of airports with its dates, two of each for more than one direction */
export function isSearchComplete(
  {
    tripType,
    departureDateList,
    returnDateList,
  }: Pick<BookingState, 'tripType' | 'departureDateList' | 'returnDateList'>,
  { depPortList, arrPortList }: Pick<PortState, 'depPortList' | 'arrPortList'>,
): boolean {
  const isSet = (position: number) =>
    Boolean(depPortList[position]?.port && arrPortList[position]?.port && departureDateList[position]);
  if (tripType === 'ONE_WAY') return isSet(0);
  if (tripType === 'MULTI_DIRECTIONAL') return isSet(0) && isSet(1);
  return isSet(0) && Boolean(returnDateList[0]);
}
