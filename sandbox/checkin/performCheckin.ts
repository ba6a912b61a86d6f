import type { CheckinInformation, TravelDocument } from '../../src/gateway/checkinRecords.ts';
import type { Airline } from '../Airline.ts';
import { type Booking, owedOf, seatOf, serviceKey } from '../bookings/Booking.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { againstRule, wrongField } from '../desk/Refusal.ts';
import { day, filled, list, listOrNone, matching, openRecord, optional, text, texts } from '../desk/shapes.ts';
import type { Leg } from '../network/flights.ts';
import { EXIT_ROWS, seatHolders } from '../services/seats.ts';
import { openCheckin } from './available.ts';
import { requiredDocuments } from './requirements.ts';

const performBody = openRecord({
  segmentId: filled,
  passengerInfoList: list(
    openRecord({
      documentList: listOrNone(texts),
      passengerInformation: openRecord({
        id: filled,
        nationality: optional(text),
        seatInfo: optional(listOrNone(openRecord({ seatNumber: filled }))),
      }),
    }),
  ),
});

type Entry = ReturnType<typeof performBody>['passengerInfoList'][number];

/** Checks in everybody named, or nobody. */
export function performCheckin({ airline, conversation, read }: ConversationVisit): {
  checkinInformationList: CheckinInformation[];
} {
  const { segmentId, passengerInfoList: entries } = read(performBody);
  const { booking, leg } = openCheckin(airline, conversation, segmentId);
  if (owedOf(booking, conversation.todaysPrices)) throw againstRule('Pax has non ticketed seat ssr');

  const { done, documents } = booking.checkin;
  const together = new Set(entries.map(({ passengerInformation }) => passengerInformation.id));
  const seats = entries.map((entry) => checkedSeat(airline, booking, leg, entry, together));
  const twice = seats.find((seat, index) => seat && seats.indexOf(seat) !== index);
  if (twice) throw againstRule('The seat {0} is not free', twice);
  for (const [index, { passengerInformation, documentList }] of entries.entries()) {
    const { id } = passengerInformation;
    done[serviceKey(id, leg.id)] = seats[index];
    const shown = documentList.map(filed);
    const kept = (documents[id] ?? []).filter((one) => !shown.some(({ docType }) => docType === one.docType));
    if (shown.length) documents[id] = [...shown, ...kept];
  }
  return {
    checkinInformationList: entries.map(({ passengerInformation: { id } }) => ({
      passenger: { id },
      boardingCardPrintable: isPassPrintable(booking, leg, id),
    })),
  };
}

/** The passenger's seat, "" for an infant, once everything about the passenger is right */
function checkedSeat(
  airline: Airline,
  booking: Booking,
  leg: Leg,
  { passengerInformation, documentList }: Entry,
  together: Set<string>,
): string {
  const { id, nationality, seatInfo = [] } = passengerInformation;
  const passenger = booking.passengers.find((one) => one.id === id);
  if (!passenger) throw wrongField('id', `The booking has no passenger ${id}`);
  const { notEligible, done, proposed } = booking.checkin;
  if (notEligible?.includes(id)) throw againstRule('You are not allowed to checkin');

  for (const { code, fields } of requiredDocuments(leg, nationality || passenger.country || '')) {
    const document = documentList.find(({ docType }) => docType === code);
    for (const { fieldId, mandatory } of fields) {
      if (mandatory && !document?.[fieldId]) throw wrongField(fieldId, `${fieldId} of the ${code} is missing`);
    }
  }

  if (passenger.passengerType === 'INFT') {
    const { parentId = '' } = passenger;
    if (!together.has(parentId) && !(serviceKey(parentId, leg.id) in done)) {
      throw againstRule('Parent of the infant has not checked-in yet');
    }
    return '';
  }
  if (!seatInfo.length) throw wrongField('seatInfo', `Passenger ${id} needs a seat`);
  const [{ seatNumber }] = seatInfo;
  const held = seatOf(booking, id, leg.id);
  const isFree = held
    ? held === seatNumber
    : proposed[serviceKey(id, leg.id)] === seatNumber && !seatHolders(airline, leg).has(seatNumber);
  if (!isFree) throw againstRule('The seat {0} is not free', seatNumber);
  return seatNumber;
}

const documentCode = matching(/^[A-Z_]+$/, 'the code of a document');
const country = matching(/^[A-Z]{3}$/, 'a country of three capital letters');

function filed(document: Record<string, string>): TravelDocument {
  const { docType, docId = '', docIssueLocation = '', docHolderNationality = '' } = document;
  const { docExpireDate = '', docEffectiveDate = '' } = document;
  documentCode(docType, 'docType');
  for (const [field, value] of Object.entries({ docExpireDate, docEffectiveDate })) if (value) day(value, field);
  for (const [field, value] of Object.entries({ docIssueLocation, docHolderNationality })) {
    if (value) country(value, field);
  }
  return { docType, docId, docIssueLocation, docHolderNationality, docExpireDate, docEffectiveDate };
}

/** Who may need help on board, or sits at an exit, sees somebody at the counter first. */
export function isPassPrintable(booking: Booking, leg: Leg, passengerId: string): boolean {
  const passenger = booking.passengers.find(({ id }) => id === passengerId);
  const seat = booking.checkin.done[serviceKey(passengerId, leg.id)];
  const isAssisted = booking.services.some(
    (one) => one.group === 'OTH' && one.passengerId === passengerId && one.segmentId === leg.id,
  );
  return (
    Boolean(seat) &&
    passenger?.passengerType === 'ADLT' &&
    !passenger.hasInfant &&
    !isAssisted &&
    !EXIT_ROWS.includes(Number.parseInt(seat, 10))
  );
}
