import type { DateLists } from '../../trip/dates/tripDates';
import { setEntry } from '../../trip/flights/setEntry';
import type { ChosenPort, PortState } from '../../trip/ports/portSlice';
import type { BookingState } from '../bookingSlice';

/** The leg on the screen. A round trip's way back is its first pair of airports turned round, on the return's day. */
export type Leg = Pick<BookingState, 'tripType' | 'screenIndex'>;

export const isWayBack = ({ tripType, screenIndex }: Leg): boolean => tripType === 'ROUND_TRIP' && screenIndex > 0;

export const dayOf = (leg: Leg, { departureDateList, returnDateList }: DateLists): string =>
  isWayBack(leg) ? returnDateList[0] : departureDateList[leg.screenIndex];

export const withDay = (leg: Leg, { departureDateList, returnDateList }: DateLists, day: string): DateLists =>
  isWayBack(leg)
    ? { departureDateList, returnDateList: setEntry(returnDateList, 0, day) }
    : { departureDateList: setEntry(departureDateList, leg.screenIndex, day), returnDateList };

/** The cities at both ends, for the header */
export const citiesOf = (leg: Leg, { depPortList, arrPortList }: Pick<PortState, 'depPortList' | 'arrPortList'>) =>
  isWayBack(leg)
    ? { depPort: nameOf(arrPortList[0]), arrPort: nameOf(depPortList[0]) }
    : { depPort: nameOf(depPortList[leg.screenIndex]), arrPort: nameOf(arrPortList[leg.screenIndex]) };

const nameOf = ({ cityName, portName, port }: ChosenPort) => cityName || portName || port || '';
