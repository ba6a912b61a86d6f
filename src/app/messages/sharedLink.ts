import dayjs from 'dayjs';
import type { BookingState, PassengerCounts } from '../../booking/search/bookingSlice';
import type { PortMatrixEntry } from '../../gateway/contentRecords';
import { BASE_DYNAMIC_LINK } from '../../gateway/serviceConfig';
import { now } from '../../platform/clock';
import { readDate, rewriteDate } from '../../ui/dateUtils';
import { appConstants } from '../appConstants';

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
};

/** The part of a booking that is shared */
export type SharedBooking = Pick<BookingState, 'preInfoFlightList' | keyof PassengerCounts>;

export const generateFlightNumberForShareLink = (flights: SharedBooking['preInfoFlightList']): string =>
  flights.flatMap(({ segments }) => segments.map(({ airline, flightNumber }) => airline + flightNumber)).join('/');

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
  { tripType, depPort, arrPort, departureDate = '', returnDate, ...link }: SharedLinkData,
  portMatrix: readonly PortMatrixEntry[],
): { params: DeepLinkParams; counts: PassengerCounts } | undefined {
  const places = portMatrix.find(({ port }) => port === depPort)?.arrPorts ?? [];
  if (!places.some(({ port }) => port === arrPort)) return undefined;

  const isOneWay = tripType === TRIP_TYPES.ONE_WAY;
  if (isOneWay === Boolean(returnDate)) return undefined;
  const there = readDate(departureDate, 'DD/MM/YYYY');
  const back = returnDate ? readDate(returnDate, 'DD/MM/YYYY') : there;
  const isInOrder = there >= dayjs(now()).startOf('day') && back >= there;
  if (!isInOrder) return undefined;

  const [adultCount, childCount, infantCount] = [link.adult, link.child, link.infant].map((count = '') =>
    /^\d$/.test(count) ? Number(count) : Number.NaN,
  );
  const isGroup = adultCount >= 1 && adultCount + childCount <= 9 && infantCount <= adultCount;
  if (!isGroup) return undefined;

  return {
    params: {
      targetflow: TARGET_FLOW_TYPES.BOOKING,
      firstparam: isOneWay ? DEEP_LINK_TRIP_TYPES.ONE_WAY : DEEP_LINK_TRIP_TYPES.ROUND_TRIP,
      secondparam: depPort,
      thirdparam: arrPort,
      fourthparam: there.format('DD-MM-YYYY'),
      fifthparam: isOneWay ? null : back.format('DD-MM-YYYY'),
    },
    counts: { adultCount, childCount, infantCount },
  };
}
