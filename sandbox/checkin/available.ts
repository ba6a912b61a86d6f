import type { CheckinPassenger, CheckinSegment } from '../../src/gateway/checkinRecords.ts';
import type { Airline } from '../Airline.ts';
import { checkinIsOpen } from '../bookings/actions.ts';
import { type Booking, seatOf, serviceKey } from '../bookings/Booking.ts';
import { livingBooking } from '../bookings/retrieve.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { againstCodedRule, againstRule } from '../desk/Refusal.ts';
import { type Leg, legRecord } from '../network/flights.ts';
import { bookedLeg } from '../services/place.ts';

export function availableFlights({ airline, conversation }: ConversationVisit): CheckinSegment[] {
  return livingBooking(conversation).journeys.flatMap(({ legs }) =>
    legs
      .filter((leg) => checkinIsOpen(airline, leg))
      .map((leg) => ({
        ...legRecord(leg),
        id: leg.id,
        ...(leg.route.documents && { apisRequired: true }),
      })),
  );
}

/** The booking and the leg, if its passengers can check in online now */
export function openCheckin(airline: Airline, conversation: ConversationVisit['conversation'], segmentId: string) {
  const booking = livingBooking(conversation);
  const leg = bookedLeg(booking, segmentId);
  if (!checkinIsOpen(airline, leg)) throw againstRule('Flight is not available for checkin');
  if (booking.checkin.counterOnly) {
    throw againstCodedRule('GET_EXPECTED_SEAT_SEAT_EMPTY_ERROR', 'There are no empty seats in this flight');
  }
  return { booking, leg };
}

export function availablePassengers({ airline, conversation, path }: ConversationVisit): CheckinPassenger[] {
  const { booking, leg } = openCheckin(airline, conversation, path.leg);
  return booking.passengers.map((passenger) => checkinPassenger(booking, leg, passenger));
}

function checkinPassenger(booking: Booking, leg: Leg, passenger: Booking['passengers'][number]): CheckinPassenger {
  const { country = '', passengerIIN: _, membershipId: __, ...told } = passenger;
  const { id, gender, passengerType } = told;
  const { notEligible, done, documents } = booking.checkin;
  const seatNumber = seatOf(booking, id, leg.id);
  const women = passengerType === 'ADLT' ? 'MRS' : 'MS';
  return {
    ...told,
    nationality: country,
    title: gender ? ({ M: 'MR', F: women }[gender] ?? '') : '',
    seatInfo: seatNumber ? [{ seatNumber }] : [],
    isChecked: serviceKey(id, leg.id) in done,
    isElligibleForCheckin: !notEligible?.includes(id),
    ...(documents[id] && { documents: documents[id] }),
  };
}
