import type { BookingState } from '../../booking/bookingSlice';
import { readWish } from '../../booking/search/readWish';
import { canBeSeated } from '../../booking/search/searchForm';
import type { PortMatrixEntry } from '../../gateway/contentRecords';
import { BASE_DYNAMIC_LINK } from '../../gateway/serviceConfig';
import { appConstants } from '../../store/appConstants';
import type { PassengerCounts } from '../../trip/travellers/passengerCounts';
import { rewriteDate } from '../../ui/dateUtils';

const { DEEP_LINK_TRIP_TYPES, TARGET_FLOW_TYPES, TRIP_TYPES } = appConstants;

/** The query of a shared link. Days are "DD/MM/YYYY". */
export type SharedLinkData = Partial<
  Record<
    | 'tripType'
    | 'language'
    | 'depPort'
    | 'arrPort'
    | 'adult'
    | 'child'
    | 'infant'
    | 'departureDate'
    | 'returnDate'
    | 'fltNumber'
    | 'currency',
    string
  >
>;

/** What a link or a notification leaves for the search form; an empty record: nothing. Days are "DD-MM-YYYY". */
export type DeepLinkParams = {
  targetflow?: string;
  /** "ow" or "rt" */
  firstparam?: string;
  /** From and to */
  secondparam?: string;
  thirdparam?: string;
  /** There and back */
  fourthparam?: string;
  fifthparam?: string | null;
  /** Who flies, as far as it's said */
  counts?: PassengerCounts;
};

/** The part of a booking that is shared */
export type SharedBooking = Pick<BookingState, 'preInfoFlightList' | keyof PassengerCounts>;

export const generateFlightNumberForShareLink = (flights: SharedBooking['preInfoFlightList']): string =>
  flights
    .flatMap(({ segments }) => segments.map(({ airline = '', flightNumber = '' }) => airline + flightNumber))
    .join('/');

/** The airline's booking page, with the search in its query. Its order and form are fixed: others read it too. */
export function combineParamsWithBase(
  { preInfoFlightList, adultCount, childCount, infantCount }: SharedBooking,
  language: string,
  currency: string,
  flightNumbers: string,
): string {
  const [there, back] = preInfoFlightList;
  const data: SharedLinkData = {
    tripType: back ? TRIP_TYPES.ROUND_TRIP : TRIP_TYPES.ONE_WAY,
    language,
    depPort: there.depPort,
    arrPort: there.arrPort,
    adult: String(adultCount),
    child: String(childCount),
    infant: String(infantCount),
    departureDate: rewriteDate(there.depDateTime, 'DD.MM.YYYY', 'DD/MM/YYYY'),
    ...(back && { returnDate: rewriteDate(back.depDateTime, 'DD.MM.YYYY', 'DD/MM/YYYY') }),
    fltNumber: flightNumbers,
    currency,
  };
  const query = Object.entries(data).map(([key, value]) => `${key}=${value}&`);
  return BASE_DYNAMIC_LINK + query.join('');
}

/** Nothing, if the address isn't the booking page's. */
export function parserDirectionLink(address: string): SharedLinkData | undefined {
  const query = address.split('xhtml?')[1];
  return query === undefined ? undefined : Object.fromEntries(new URLSearchParams(query));
}

/** Anybody can write a link. It counts only if the search form would allow the same. */
export function searchOfLink(
  { tripType, depPort, arrPort, departureDate = '', returnDate, adult, child, infant }: SharedLinkData,
  portMatrix: readonly PortMatrixEntry[],
): DeepLinkParams | undefined {
  const params: DeepLinkParams = {
    targetflow: TARGET_FLOW_TYPES.BOOKING,
    firstparam: tripType === TRIP_TYPES.ONE_WAY ? DEEP_LINK_TRIP_TYPES.ONE_WAY : DEEP_LINK_TRIP_TYPES.ROUND_TRIP,
    secondparam: depPort,
    thirdparam: arrPort,
    fourthparam: rewriteDate(departureDate, 'DD/MM/YYYY', 'DD-MM-YYYY'),
    fifthparam: returnDate ? rewriteDate(returnDate, 'DD/MM/YYYY', 'DD-MM-YYYY') : null,
  };
  const [adultCount, childCount, infantCount] = [adult, child, infant].map((count = '') =>
    /^\d$/.test(count) ? Number(count) : Number.NaN,
  );
  const isGroup = canBeSeated(adultCount, childCount) && infantCount <= adultCount;
  return isGroup && readWish(params, portMatrix)
    ? { ...params, counts: { adultCount, childCount, infantCount } }
    : undefined;
}
