import type {
  AvailabilityRequest,
  CheapestFlightsRequest,
  FlightRequest,
  ReissueAvailabilityRequest,
} from '../../gateway/availabilityRecords';
import { appConstants } from '../../store/appConstants';
import { displayDateForSearchScreen } from '../../ui/dateUtils';
import type { DateLists, TripType } from '../dates/tripDates';
import type { PortState } from '../ports/portSlice';
import type { PassengerCounts } from '../travellers/passengerCounts';

/** What both searches are made of. The slices fit as they are; the calendar and the campaigns lay other dates over them. */
type Trip = DateLists & { tripType: TripType; cabinClass: string };
type Ports = Pick<PortState, 'depPortList' | 'arrPortList'>;

/** Fails where an airport or a date is missing. */
export function generateAvailRequest(
  trip: Trip & PassengerCounts,
  ports: Ports,
  currency: string,
): AvailabilityRequest {
  const { tripType, adultCount, childCount, infantCount } = trip;
  return { tripType, adultCount, childCount, infantCount, ...searchFor(trip, ports, currency, false) };
}

/** Other flights for a booking, whose travellers the gateway knows. Fails where an airport or a date is missing. */
export const generateManageBookingAvailRequest = (
  trip: Trip,
  ports: Ports,
  currency: string,
): ReissueAvailabilityRequest => ({ tripType: trip.tripType, ...searchFor(trip, ports, currency, true) });

function searchFor(trip: Trip, ports: Ports, currency: string, isReissue: boolean) {
  const flightRequestList = flightRequests(trip, ports);
  if (!flightRequestList) throw new Error('A search needs its airports and dates');
  return {
    currency,
    isReissue,
    dateOffset: appConstants.dataOffSet,
    cabinClass: trip.cabinClass.toUpperCase(),
    flightRequestList,
  };
}

/** Gives nothing where an airport or a date is missing. */
export function generateCheapestFlightsRequest(
  { tripType, adultCount, cabinClass, ...dates }: Trip & Pick<PassengerCounts, 'adultCount'>,
  ports: Ports,
  currency: string,
): CheapestFlightsRequest | undefined {
  const flightRequestList = flightRequests({ tripType, ...dates }, ports);
  return (
    flightRequestList && { tripType, adultCount, currency, cabinClass: cabinClass.toUpperCase(), flightRequestList }
  );
}

/** The legs in travel order, or nothing if one is incomplete */
function flightRequests(
  { tripType, departureDateList, returnDateList }: Omit<Trip, 'cabinClass'>,
  { depPortList, arrPortList }: Ports,
): FlightRequest[] | undefined {
  const legs = departureDateList.flatMap((departure, position) => {
    const [from, to] = [depPortList[position]?.port, arrPortList[position]?.port];
    const out = { depPort: from, arrPort: to, date: wireDate(departure) };
    const back = { depPort: to, arrPort: from, date: wireDate(returnDateList[position]) };
    return tripType === 'ROUND_TRIP' ? [out, back] : [out];
  });
  return legs.length && legs.every(isComplete) ? legs : undefined;
}

const isComplete = (leg: Partial<FlightRequest>): leg is FlightRequest =>
  Boolean(leg.depPort && leg.arrPort && leg.date);

/** Takes "YYYY-MM-DD"; a date that is in the gateway's form already stays. */
const wireDate = (date = ''): string => displayDateForSearchScreen(date) || date;
