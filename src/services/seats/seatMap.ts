import type { Money, SpecialRequestMap } from '../../gateway/bookingRecord';
import type { SsrContent } from '../../gateway/contentRecords';
import type { SeatMapColumn, SeatMapResponse, SeatMapRow, SeatMapSeat } from '../../gateway/serviceRecords';
import { appConstants } from '../../store/appConstants';
import { translate } from '../../texts/localization';
import { bookedSeat, checkSpecialRequestHaveSeat } from '../flow/bookedSeats';
import { passengerSegmentKey, type SegmentPassenger, type SelectedSeat } from '../flow/segmentPassenger';
import type { SsrActionType } from '../flow/ssrActions';

/** A place in a row, and who of this booking sits there */
export type SeatMapCell = SeatMapSeat & {
  passenger?: SegmentPassenger;
  title?: string;
  cmsDescription?: string;
  image?: string;
  small_image?: string;
};

export type SeatMapLine = Omit<SeatMapRow, 'seats'> & { seats: SeatMapCell[] };

/** A part of the cabin with columns of its own */
export type SeatMapSection = { index: number; key: SeatMapColumn[]; data: SeatMapLine[] };

/** Where a seat lies on the map */
export type SeatPosition = { sectionIndex: number; rowIndex: number; cellIndex: number };

export type SeatContent = SsrContent[string];

const { CHECKIN_ACTION, PASSENGER_TYPES } = appConstants;

/** Held by this booking */
export const HELD = 'B0';
/** Taken by somebody else */
export const TAKEN = 'C';

const closed = ['BL', 'C0', TAKEN];

/** Blocked, or somebody else's */
export const isClosed = ({ sellCode, status }: Pick<SeatMapSeat, 'sellCode' | 'status'>): boolean =>
  sellCode === 'BL' || closed.includes(status);

/** Infants sit on a lap. */
export const needsSeat = ({ passengerType }: Pick<SegmentPassenger, 'passengerType'>): boolean =>
  passengerType !== PASSENGER_TYPES.INFT;

type Flight = {
  segmentId: string;
  specialRequests: SpecialRequestMap;
  actionType?: SsrActionType;
  /** Seats that are held without a service */
  taken?: readonly string[];
};

/**
 * The map of one flight with the booking's passengers on their seats, and the passengers' table, in which a chosen seat
 * now has its place and its data from the map.
 */
export function generateSeatMapWithMultipleResponse(
  answer: SeatMapResponse,
  passengerBySegment: readonly SegmentPassenger[][],
  segmentIndex: number,
  flight: Flight,
  content?: SeatContent,
): { seatMap: SeatMapSection[]; passengerBySegmentList: SegmentPassenger[][] } {
  const before = passengerBySegment[segmentIndex] ?? [];
  const sections = layOut(answer, statuses(before, flight), content);
  const passengers = before.map((passenger) => onMap(passenger, sections, flight));
  return {
    seatMap: seatPassengers(sections, passengers),
    passengerBySegmentList: passengerBySegment.map((list, index) => (index === segmentIndex ? passengers : list)),
  };
}

function layOut(
  { parts, cabins }: SeatMapResponse,
  statusOf: ReadonlyMap<string, string>,
  content?: SeatContent,
): SeatMapSection[] {
  const rows = cabins.flatMap((cabin) => cabin.rows);
  return parts.map(({ startingRow, endingRow, columns }, index) => ({
    index,
    key: [...columns].sort((one, other) => one.number - other.number),
    data: rows
      .filter(({ number }) => startingRow <= number && number <= endingRow)
      .map((row) => ({
        ...row,
        seats: row.seats.map((seat) => ({
          ...seat,
          status: statusOf.get(seat.seatNumber) ?? seat.status,
          ...seatTexts(seat.sellCode, content),
        })),
      })),
  }));
}

/** Seats that the booking holds. At check-in, those of travellers who aren't checking in now can't be taken from them. */
function statuses(
  passengers: readonly SegmentPassenger[],
  { segmentId, specialRequests, actionType, taken = [] }: Flight,
) {
  const ours = new Set(passengers.filter(needsSeat).map((passenger) => passengerSegmentKey(passenger, segmentId)));
  const found = new Map(taken.map((seatNumber) => [seatNumber, TAKEN]));
  for (const [key, booked] of Object.entries(specialRequests)) {
    const { haveSeat, returnSsr } = checkSpecialRequestHaveSeat(booked);
    if (!haveSeat || returnSsr.segmentId !== segmentId) continue;
    if (ours.has(key)) found.set(String(returnSsr.selectedValue), HELD);
    else if (actionType === CHECKIN_ACTION) found.set(String(returnSsr.selectedValue), TAKEN);
  }
  return found;
}

function seatTexts(sellCode: string, content?: SeatContent) {
  const texts = content?.ssrContentList?.[sellCode];
  if (!texts) return {};
  const { ssrText: title, description: cmsDescription, image, small_image } = texts;
  return { title, cmsDescription, image, small_image };
}

/** A seat that isn't on the map stays with its passenger as it was. */
function onMap(passenger: SegmentPassenger, sections: SeatMapSection[], flight: Flight): SegmentPassenger {
  const { selectedSeat } = passenger;
  const place = selectedSeat && needsSeat(passenger) && findSeatIndexes(sections, selectedSeat.seatNumber);
  if (!place) return passenger;
  const isProposed = flight.actionType === CHECKIN_ACTION && selectedSeat.expectedSeat;
  const flags = isProposed ? PROPOSED : selectedSeat;
  const { free, isBundle, needPayment } = flags;
  // What is booked costs what it was booked at, whatever the map says today
  const booked = bookedSeat(flight.specialRequests, passenger, flight.segmentId);
  const price = booked?.seatNumber === place.seatNumber ? booked.price : place.price;
  return { ...passenger, selectedSeat: { ...selectedSeat, ...place, free, isBundle, needPayment, price } };
}

/** What check-in proposes costs nothing. */
export const PROPOSED = { expectedSeat: true, free: true, isBundle: true, needPayment: false };

/** The map with each passenger on the chosen seat, and on no other. Rows in which nobody moves stay the same. */
export function seatPassengers(
  sections: readonly SeatMapSection[],
  passengers: readonly SegmentPassenger[],
): SeatMapSection[] {
  const bySeat = new Map(
    passengers
      .filter(needsSeat)
      .flatMap((passenger) => (passenger.selectedSeat ? [[passenger.selectedSeat.seatNumber, passenger]] : [])),
  );
  const isSettled = ({ seatNumber, passenger }: SeatMapCell) => bySeat.get(seatNumber) === passenger;
  return sections.map((section) => ({
    ...section,
    data: section.data.map((row) =>
      row.seats.every(isSettled)
        ? row
        : { ...row, seats: row.seats.map((cell) => seatIn(cell, bySeat.get(cell.seatNumber))) },
    ),
  }));
}

const seatIn = ({ passenger: _, ...cell }: SeatMapCell, passenger?: SegmentPassenger): SeatMapCell =>
  passenger ? { ...cell, passenger } : cell;

/** A seat with its place on the map */
export function findSeatIndexes(
  sections: readonly SeatMapSection[],
  seatNumber: string,
): (Omit<SeatMapCell, 'passenger'> & SeatPosition) | undefined {
  for (const { data, index: sectionIndex } of sections) {
    for (const [rowIndex, { seats }] of data.entries()) {
      const cellIndex = seats.findIndex((seat) => seat.type === 'SEAT' && seat.seatNumber === seatNumber);
      if (cellIndex < 0) continue;
      const { passenger, ...seat } = seats[cellIndex];
      return { ...seat, sectionIndex, rowIndex, cellIndex };
    }
  }
  return undefined;
}

/** A list of services in which each flight's seats have their map */
export function fillSsrMapWithSeatMap<Entry extends { type: string; data: readonly object[] }>(
  list: readonly Entry[],
  seatMaps: readonly (readonly SeatMapSection[] | undefined)[],
) {
  const place = list.findIndex(({ type }) => type === appConstants.SSR_GROUP_NAMES.SEAT);
  return list.map((entry, index) =>
    index === place
      ? { ...entry, data: entry.data.map((flight, segment) => ({ ...flight, seatMap: seatMaps[segment] })) }
      : entry,
  );
}

export const findSeatByIndex = (
  cellIndex: number,
  rowIndex: number,
  sectionIndex: number,
  sections: readonly SeatMapSection[] = [],
): SeatMapCell | undefined => sections[sectionIndex]?.data[rowIndex]?.seats[cellIndex];

/** Where check-in has seated passengers without a service on the booking. It can't say so for every flight. */
export type CheckinSeats = readonly { id: string; seatInfo?: { seatNumber: string }[] }[] | 'checkin_is_not_available';

/** The booking's services with the seats that check-in has given, which are fixed */
export function addExpectedSeatToSpecialRequests(
  specialRequests: SpecialRequestMap,
  segmentId: string,
  seated: CheckinSeats = [],
): SpecialRequestMap {
  if (seated === 'checkin_is_not_available') return specialRequests;
  const merged = { ...specialRequests };
  for (const { id: passengerId, seatInfo } of seated) {
    const key = passengerSegmentKey({ id: passengerId }, segmentId);
    const booked = merged[key];
    if (!booked || !seatInfo?.length || checkSpecialRequestHaveSeat(booked).haveSeat) continue;
    const [seat] = seatInfo;
    const { SEAT } = appConstants.SSR_GROUP_NAMES;
    const fixed = { code: SEAT, group: SEAT, free: false, isBundle: true, needPayment: false };
    const number = { explanation: seat.seatNumber, selectedValue: seat.seatNumber };
    merged[key] = [...booked, { ...seat, ...fixed, ...number, passengerId, segmentId }];
  }
  return merged;
}

/** Whoever checks in needs a seat. Check-in is for one flight at a time. */
export const checkAllSeatSelectedForPassengers = ([passengers = []]: readonly SegmentPassenger[][]): boolean =>
  passengers.every((passenger) => !passenger.selected || !needsSeat(passenger) || passenger.selectedSeat);

/** What the colours of the map mean, and what they cost */
export type SeatLegendItem = { sellCode: string; title?: string; short_title?: string; price?: Money };

export const modifySeatGroupsWithCms = (
  seatGroups: SeatMapResponse['seatGroups'] = [],
  content?: SeatContent,
): SeatLegendItem[] =>
  seatGroups.map((group) => {
    const { ssrText, short_title } = content?.ssrContentList?.[group.sellCode] ?? {};
    return { ...group, ...(ssrText && { title: ssrText }), ...(short_title && { short_title }) };
  });

export function seatLegend(
  seatGroups: SeatMapResponse['seatGroups'],
  actionType?: SsrActionType,
  content?: SeatContent,
): SeatLegendItem[] {
  const named = (sellCode: string, title: string) => ({ sellCode, title, short_title: title });
  return [
    ...(actionType === CHECKIN_ACTION ? [named('XXEXPECTEDXX', translate('seat_expected'))] : []),
    named('XXBLOCKEDXX', translate('seat_blocked')),
    named('XXSELECTEDXX', translate('seat_selected')),
    ...modifySeatGroupsWithCms(seatGroups, content),
  ];
}

/** Held, but not to be given back or changed: paid for, or given by check-in */
export const isFixed = ({ needPayment, free, expectedSeat }: SelectedSeat): boolean =>
  !needPayment && !free && !expectedSeat;
