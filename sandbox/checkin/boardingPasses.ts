import type { BoardingPassRecord } from '../../src/gateway/checkinRecords.ts';
import { type Booking, serviceKey } from '../bookings/Booking.ts';
import { livingBooking } from '../bookings/retrieve.ts';
import { dayOf, dayOfYear, gatewayDay, gatewayTime, type WallTime } from '../calendar.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { againstRule } from '../desk/Refusal.ts';
import { filled, list, openRecord } from '../desk/shapes.ts';
import { airportOf, type Leg } from '../network/flights.ts';
import { bookedLeg } from '../services/place.ts';
import { printed } from './documents.ts';
import { isPassPrintable } from './performCheckin.ts';

const passBody = openRecord({ segmentId: filled, passengerList: list(openRecord({ id: filled })) });

/** In the order in which they're asked for */
export function boardingPasses({ airline: { world }, conversation, language, read }: ConversationVisit) {
  const { segmentId, passengerList } = read(passBody);
  const booking = livingBooking(conversation);
  const leg = bookedLeg(booking, segmentId);
  const cityName = (code: string) => airportOf(world, code).city[language];
  return passengerList.map(({ id }): BoardingPassRecord => {
    if (!isPassPrintable(booking, leg, id)) {
      throw againstRule(
        'Boarding card for not checkedin passengers or children or passanger with infant is not printable',
      );
    }
    const { givenName, surname } = booking.passengers.find((one) => one.id === id) ?? {};
    const passengerName = `${surname}/${givenName}`.toUpperCase();
    const seatName = booking.checkin.done[serviceKey(id, leg.id)];
    return {
      passengerName,
      bookingId: booking.reference,
      seatName,
      barcodeData: barcodeText(booking, leg, passengerName, seatName),
      fligthInformation: {
        airlineCode: 'QV',
        flightNo: String(leg.number),
        departureLocation: { cityName: cityName(leg.from) },
        arrivalLocation: { cityName: cityName(leg.to) },
        departureDate: passDay(leg.departs),
        departureTime: clockTime(leg.departs),
        arrivalDate: passDay(leg.arrives),
        arrivalTime: clockTime(leg.arrives),
      },
    };
  });
}

const passDay = (time: WallTime) => gatewayDay(dayOf(time)).replaceAll('.', '/');
const clockTime = (time: WallTime) => gatewayTime(time).slice(11, 16);

/** What the gate's reader needs, in fields of a fixed width. The last one isn't plain text: codes go up to 255. */
function barcodeText({ reference, passengers }: Booking, leg: Leg, name: string, seat: string): string {
  const number = String(leg.number).padStart(4, '0');
  const place = seat.padStart(4, '0');
  const plainName = printed(name).replace(/[^ -~]/g, ' ');
  const seal = [...`${reference}${place}`].map((letter) => String.fromCharCode(letter.charCodeAt(0) | 128)).join('');
  return [
    `M1${plainName.slice(0, 20).padEnd(20)}E${reference.padEnd(7)}`,
    `${leg.from}${leg.to}QV ${number} ${String(dayOfYear(leg.day)).padStart(3, '0')}Y${place}`,
    `${String(passengers.length).padStart(4, '0')} 1${seal}`,
  ].join('');
}
