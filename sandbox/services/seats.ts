/*
 * Builds the seat map of a leg as one booking sees it, and decides whether a passenger may take a
 * seat. Row and letter give each seat its group, and the group gives its price. Holders are
 * gathered from the airline's bookings on each call, and a formula puts strangers in other seats.
 * The map and `freeSeat` both rest on `seatRows`, so what is shown as taken is also refused.
 */
import type { BookingPassenger } from '../../src/gateway/bookingRecord.ts';
import type { SeatMapResponse, SeatMapSeat } from '../../src/gateway/serviceRecords.ts';
import type { Airline } from '../Airline.ts';
import { type Booking, seatOf } from '../bookings/Booking.ts';
import { livingBooking } from '../bookings/retrieve.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { againstRule, wrongField } from '../desk/Refusal.ts';
import type { Leg } from '../network/flights.ts';
import { price } from '../network/money.ts';
import { bundleHolds } from './catalogue.ts';
import { bookedLeg } from './place.ts';

/**
 * The order counts: positions feed the formula for strangers, and the aisle comes after the third
 * letter.
 */
const LETTERS = ['A', 'B', 'C', 'D', 'E', 'F'];
const ROWS = Array.from({ length: 28 }, (_, index) => index + 1);
export const EXIT_ROWS = [12, 13];
/** Too narrow for two */
const ROWS_WITHOUT_INFANTS = [1, ...EXIT_ROWS];

/** What a seat of each group costs; FR costs nothing. */
const groups: Record<string, number | undefined> = { FT: 15, EX: 20, WD: 9.5, ST: 12, FR: undefined };

/** Tests count on these: no stranger ever takes them. */
const ALWAYS_FREE = ['3F', '10A', '11B', '12A', '14C', '20A'];

function groupOf(row: number, letter: string): string {
  // Has to come before the next line, which would make row 28 an FR row.
  if (row === 28) return 'BL';
  if (row >= 25) return 'FR';
  if (row <= 3) return 'FT';
  if (EXIT_ROWS.includes(row)) return 'EX';
  return letter === 'A' || letter === 'F' ? 'WD' : 'ST';
}

/** What a seat costs this booking, in euros. A COMFORT bundle has paid for a standard one. */
export const seatEuros = (booking: Booking, leg: Leg, sellCode: string): number | undefined =>
  isBundleSeat(booking, leg, sellCode) ? undefined : groups[sellCode];

/**
 * Other groups keep their price under a bundle: 14C is ST and bundled, 10A is WD and costs 9.5.
 */
export const isBundleSeat = (booking: Booking, leg: Leg, sellCode: string): boolean =>
  sellCode === 'ST' && bundleHolds(booking, leg.id, 'SEAT');

type Holder = { booking: Booking; passengerId: string };

/** Who of all bookings sits where on a flight, by seat */
export function seatHolders({ bookings }: Airline, leg: Leg): Map<string, Holder> {
  const holders = new Map<string, Holder>();
  for (const booking of bookings.values()) {
    // A cancelled booking gives its seats back at once, as holders are gathered anew on each call.
    if (booking.cancelled) continue;
    for (const { id: passengerId } of booking.passengers) {
      const seat = seatOf(booking, passengerId, leg.id);
      if (seat) holders.set(seat, { booking, passengerId });
    }
  }
  return holders;
}

/**
 * Fills about every fourth seat, the same ones as long as `luck` gives the leg the same number.
 * With a luck of 0, 3A gives 3 + 0 + 1 = 4 and is taken, while 3B gives 5 and is free.
 */
const hasStranger = ({ world }: Airline, leg: Leg, row: number, letter: string): boolean =>
  (row + LETTERS.indexOf(letter) + 1 + world.luck(leg)) % 4 === 0 && !ALWAYS_FREE.includes(`${row}${letter}`);

/** The plane's rows as this booking sees them: its own seats count as free. */
export function seatRows(airline: Airline, booking: Booking, leg: Leg): { number: number; seats: SeatMapSeat[] }[] {
  const holders = seatHolders(airline, leg);
  const seat = (row: number, letter: string): SeatMapSeat => {
    const seatNumber = `${row}${letter}`;
    const sellCode = groupOf(row, letter);
    const holder = holders.get(seatNumber)?.booking;
    // A real holder goes before the formula, so a booking finds its own seat free even where a
    // stranger would sit.
    const isTaken = holder ? holder !== booking : hasStranger(airline, leg, row, letter);
    const euros = seatEuros(booking, leg, sellCode);
    return {
      seatNumber,
      type: 'SEAT',
      sellCode,
      status: sellCode === 'BL' ? 'BL' : isTaken ? 'C' : 'A',
      ...(euros && { price: price(airline.world, euros, booking.currency) }),
      exitSeat: EXIT_ROWS.includes(row),
      inftAllow: !ROWS_WITHOUT_INFANTS.includes(row),
    };
  };
  // Stands between C and D in each row. Its status isn't A, so it can't pass for a free seat.
  const aisle = { seatNumber: '', type: 'AISLE', sellCode: '', status: '', exitSeat: false, inftAllow: false };
  return ROWS.map((number) => {
    const seats = LETTERS.map((letter) => seat(number, letter));
    return { number, seats: [...seats.slice(0, 3), aisle, ...seats.slice(3)] };
  });
}

/**
 * Columns 1 to 3 are A to C, 4 is the aisle, and 5 to 7 are D to F. The groups carry this
 * booking's prices, so with a COMFORT bundle on the leg ST comes without one.
 */
export function seatMap({ airline, conversation, path }: ConversationVisit): SeatMapResponse {
  const booking = livingBooking(conversation);
  const leg = bookedLeg(booking, path.leg);
  // In no order: each column says where it stands
  const columns = [
    { number: 4, type: 'AISLE', label: '' },
    ...LETTERS.map((label, index) => ({ number: index < 3 ? index + 1 : index + 2, type: 'SEAT', label })),
  ];
  return {
    parts: [
      { startingRow: 1, endingRow: 11, columns },
      { startingRow: 12, endingRow: 28, columns },
    ],
    cabins: [{ type: 'ECONOMY', rows: seatRows(airline, booking, leg) }],
    seatGroups: Object.keys(groups).map((sellCode) => {
      const euros = seatEuros(booking, leg, sellCode);
      return { sellCode, ...(euros && { price: price(airline.world, euros, booking.currency) }) };
    }),
  };
}

/** Nobody else's, and no blocked one */
export const isSeatFree = (airline: Airline, booking: Booking, leg: Leg, seatNumber: string): boolean =>
  seatRows(airline, booking, leg).some(({ seats }) =>
    seats.some((seat) => seat.seatNumber === seatNumber && seat.status === 'A'),
  );

/** The seat, if this passenger can have it */
export function freeSeat(
  airline: Airline,
  booking: Booking,
  leg: Leg,
  passenger: BookingPassenger,
  seatNumber: string,
): SeatMapSeat {
  const seat = seatRows(airline, booking, leg)
    .flatMap(({ seats }) => seats)
    .find((one) => one.type === 'SEAT' && one.seatNumber === seatNumber);
  if (!seat) throw wrongField('seatNumber', `There is no seat ${seatNumber}`);
  // The rows show seats of the same booking as free, so a fellow traveller's seat has to be caught
  // here. Asking for one's own seat passes.
  const neighbour = seatHolders(airline, leg).get(seatNumber);
  if (seat.status !== 'A' || (neighbour && neighbour.passengerId !== passenger.id)) {
    throw againstRule('The seat {0} is not free', seatNumber);
  }
  if (seat.exitSeat && (passenger.hasInfant || passenger.passengerType === 'CHLD')) {
    throw againstRule('No Infants and Children permitted on Exit Seats. Please select another seat');
  }
  // Exit rows were dealt with above, so this concerns row 1.
  if (!seat.inftAllow && passenger.hasInfant) throw againstRule('You are not allowed to add This SSR');
  return seat;
}
