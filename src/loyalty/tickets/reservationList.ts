import type { MemberReservation } from '../../gateway/memberRecords';
import { isDateBetweenTwoDatesV2 } from '../../ui/dateUtils';
import type { LoyaltyState } from '../loyaltySlice';

type Itinerary = MemberReservation['itineraries'][number];

/** One journey of a booking, as the member's tickets show it */
export type ReservationListItem = {
  /** The booking's references; the first one opens it */
  bookingId: string[];
  createDate: string;
  itinerary: Itinerary;
  depPort: string;
  depDateTime: string;
  arrPort: string;
  arrDateTime: string;
  flightDuration: 0;
  /** "QV-102, QV-501, " */
  flightNumbers: string;
  bookingStatus: string;
  passengers?: MemberReservation['passengers'];
};

type SearchType = LoyaltyState['reservationListSearchType'];

/** A ticket for each journey that has flights, with a period only for those that were booked or leave within it */
export function generateReservationListWithResponse(
  reservations: readonly MemberReservation[],
  searchType?: SearchType,
  startDate = '',
  endDate = '',
): ReservationListItem[] {
  const isFiltered = Boolean(searchType || startDate || endDate);
  const isWanted = ({ depDateTime, createDate }: ReservationListItem) =>
    isDateBetweenTwoDatesV2(startDate, endDate, searchType === 'byFlightDate' ? depDateTime : createDate);
  const tickets = reservations.flatMap((reservation) =>
    (reservation.itineraries ?? [])
      .filter(({ segments }) => segments?.length)
      .map((journey) => ticketOf(reservation, journey)),
  );
  return isFiltered ? tickets.filter(isWanted) : tickets;
}

function ticketOf(reservation: MemberReservation, itinerary: Itinerary): ReservationListItem {
  const { segments } = itinerary;
  const first = segments[0];
  const last = segments[segments.length - 1];
  return {
    bookingId: reservation.referenceIds ?? [],
    createDate: reservation.creationDate,
    itinerary,
    depPort: first.depPort,
    depDateTime: first.depDateTime ?? '',
    arrPort: last.arrPort,
    arrDateTime: last.arrDateTime,
    flightDuration: 0,
    flightNumbers: segments
      .map(({ airline, flightNumber }) => `${[airline, flightNumber].filter(Boolean).join('-')}, `)
      .join(''),
    bookingStatus: reservation.bookingStatus,
    passengers: reservation.passengers,
  };
}

/** A journey is past once its last flight has left. */
export function decideListByTimeToDep(tickets: readonly ReservationListItem[]) {
  const hasLeft = ({ itinerary: { segments } }: ReservationListItem) =>
    (segments[segments.length - 1].timeToDeparture ?? 0) < 0;
  return {
    pastFlights: tickets.filter(hasLeft),
    upcomingFlights: tickets.filter((ticket) => !hasLeft(ticket)),
  };
}

/** A booking is found by the surname of somebody on it: the member's, unless they booked for others. */
export function surnameOn({ passengers = [] }: ReservationListItem, member = ''): string | undefined {
  const surnames = passengers.flatMap(({ surname }) => surname ?? []);
  return surnames.find((surname) => surname.toUpperCase() === member.toUpperCase()) ?? surnames[0] ?? member;
}
