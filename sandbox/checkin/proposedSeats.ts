import type { ExpectedSeat } from '../../src/gateway/checkinRecords.ts';
import type { SeatMapSeat } from '../../src/gateway/serviceRecords.ts';
import { seatOf, serviceKey } from '../bookings/Booking.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { wrongField } from '../desk/Refusal.ts';
import { filled, list, openRecord } from '../desk/shapes.ts';
import { EXIT_ROWS, seatHolders, seatRows } from '../services/seats.ts';
import { openCheckin } from './available.ts';

const passengersBody = list(openRecord({ id: filled }));

/** From the wings outwards. The first rows sell well, and those at the exits get no pass on the phone. */
const rowsInOrder = [11, 10, 9, 8, 7, 6, 5, 4, ...Array.from({ length: 14 }, (_, index) => 14 + index), 3, 2];

/** Places of a group on one side of the aisle, by its size. Whoever is alone gets the middle, which nobody buys. */
const groupings: Record<number, number[][]> = {
  1: [[1], [0], [2]],
  2: [
    [0, 1],
    [1, 2],
  ],
  3: [[0, 1, 2]],
};

/** Proposes a seat to each who has none, side by side where it's possible. Nobody holds them before the check-in. */
export function proposeSeats({ airline, conversation, path, read }: ConversationVisit): ExpectedSeat[] {
  const asked = read(passengersBody).map(({ id }) => id);
  const { booking, leg } = openCheckin(airline, conversation, path.leg);
  const passengers = asked.map((id) => {
    const passenger = booking.passengers.find((one) => one.id === id);
    if (!passenger) throw wrongField('id', `The booking has no passenger ${id}`);
    return passenger;
  });
  const unseated = passengers.filter(
    ({ id, passengerType }) => passengerType !== 'INFT' && !seatOf(booking, id, leg.id),
  );

  const { proposed } = booking.checkin;
  for (const { id } of unseated) delete proposed[serviceKey(id, leg.id)];
  const gone = new Set(seatHolders(airline, leg).keys());

  const rows = seatRows(airline, booking, leg).filter(({ number }) => !EXIT_ROWS.includes(number));
  const sides = rowsInOrder.flatMap((number) => {
    const seats = rows.find((row) => row.number === number)?.seats ?? [];
    return [seats.slice(0, 3), seats.slice(4)];
  });
  const take = (size: number): SeatMapSeat[] | undefined => {
    const isFree = ({ status, seatNumber }: SeatMapSeat) => status === 'A' && !gone.has(seatNumber);
    const seats = sides
      .flatMap((side) => groupings[size].map((places) => places.map((place) => side[place])))
      .find((group) => group.every(isFree));
    for (const { seatNumber } of seats ?? []) gone.add(seatNumber);
    return seats;
  };

  const size = Math.ceil(unseated.length / Math.ceil(unseated.length / 3));
  const seats = new Map<string, { seatNumber: string }>();
  for (let first = 0; first < unseated.length; first += size) {
    const group = unseated.slice(first, first + size);
    const together = take(group.length) ?? group.flatMap(() => take(1) ?? []);
    for (const [index, { seatNumber }] of together.entries()) seats.set(group[index].id, { seatNumber });
  }
  for (const [id, { seatNumber }] of seats) proposed[serviceKey(id, leg.id)] = seatNumber;
  return passengers.map(({ id, givenName = '', surname = '' }) => ({
    passenger: { id, givenName, surname },
    seat: seats.get(id),
  }));
}
