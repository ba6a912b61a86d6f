import type { DocumentType, TravelDocument } from '../../src/gateway/checkinRecords.ts';
import { settings } from '../../src/platform/settings.ts';
import { countryList } from '../../src/texts/countryList.ts';
import type { Airline } from '../Airline.ts';
import type { Booking } from '../bookings/Booking.ts';
import { addYears, type Day, gatewayDay, readGatewayDay } from '../calendar.ts';
import type { Clock } from '../clock.ts';
import type { Visit } from '../desk/Call.ts';
import type { FormPart } from '../desk/desk.ts';
import { notForUs, notFound, wrongField } from '../desk/Refusal.ts';

/** What stands in a document's machine-readable lines. `correct_…` are the check digits that belong there. */
export type Mrz = Record<
  | 'document_type'
  | 'last_name'
  | 'first_name'
  | 'document_no'
  | 'sex'
  | 'nationality'
  | 'country'
  | 'date_of_birth'
  | 'date_of_expiry'
  | 'birth_checknumber'
  | 'document_checknumber'
  | 'expiry_checknumber'
  | 'correct_birth_checknumber'
  | 'correct_document_checknumber'
  | 'correct_expiry_checknumber'
  | 'result',
  string
>;

/** A document under the camera: whose it is, and what is odd about it */
export type Paper = { booking: string; passenger: string; code: DocumentType; change?: Partial<Mrz> };

const types: Record<DocumentType, string> = { PASSPORT: 'P', VISA: 'V', NATIONAL_ID: 'ID' };

/** Reads the document that was laid there, whatever the photo shows. */
export function readDocument({ airline, headers, read }: Visit): string {
  if (headers['api-key'] !== settings.keys.ocr) throw notForUs(401, 'ERR010', 'Api-Key is wrong');
  const foreign = ['x-key', 'x-currency', 'x-conversation-token', 'x-loyalty-token'].find((name) => name in headers);
  if (foreign) throw wrongField(foreign, `${foreign} has no place in this call`);
  read(uploadedPhoto);

  const { paper } = airline;
  return JSON.stringify(paper ? { Status: 'Success', data: { MRZdata: linesOf(airline, paper) } } : { Status: 'Fail' });
}

function uploadedPhoto(parts: unknown) {
  const expected = [
    { name: 'country_code', fits: ({ value = '' }: FormPart) => /^[A-Z]{3}$/.test(value) },
    { name: 'card_code', fits: ({ value }: FormPart) => value === 'MRZ' },
    {
      name: 'scan_image',
      fits: ({ fileName, type, size }: FormPart) =>
        fileName === 'scan_image.jpg' && type === 'image/jpg' && Boolean(size),
    },
  ];
  const sent: FormPart[] = Array.isArray(parts) ? parts : [];
  const wrong = expected.find(({ name, fits }, index) => sent[index]?.name !== name || !fits(sent[index]));
  if (wrong || sent.length > expected.length) {
    throw wrongField(
      wrong?.name ?? 'body',
      `The parts are ${expected.map(({ name }) => name)}, not ${JSON.stringify(sent)}`,
    );
  }
}

/** Fails when the booking or the passenger doesn't exist. */
export function linesOf({ bookings, clock }: Airline, { booking, passenger, code, change }: Paper): Mrz {
  const found = bookings.get(booking);
  const holder = found?.passengers.find(({ id }) => id === passenger);
  if (!found || !holder) throw notFound(`Passenger ${passenger} of ${booking}`);

  const country = printedCountry(holder.country ?? 'TN');
  const fields = {
    document_type: types[code],
    last_name: printed(holder.surname ?? ''),
    first_name: printed(holder.givenName ?? ''),
    document_no: documentNumber(found, passenger, code),
    sex: holder.gender ?? 'M',
    nationality: country,
    country,
    date_of_birth: sixDigits(readGatewayDay(holder.birthDate ?? '') ?? '1990-01-01'),
    date_of_expiry: sixDigits(validUntil(clock)),
    ...change,
  };
  const correct = {
    birth_checknumber: checkDigit(fields.date_of_birth),
    document_checknumber: checkDigit(fields.document_no),
    expiry_checknumber: checkDigit(fields.date_of_expiry),
  };
  const lines = {
    ...correct,
    ...fields,
    correct_birth_checknumber: correct.birth_checknumber,
    correct_document_checknumber: correct.document_checknumber,
    correct_expiry_checknumber: correct.expiry_checknumber,
  };
  const right =
    lines.birth_checknumber === correct.birth_checknumber &&
    lines.document_checknumber === correct.document_checknumber &&
    lines.expiry_checknumber === correct.expiry_checknumber;
  return { result: right ? 'Correct MRZ' : 'Incorrect MRZ', ...lines };
}

const documentNumber = (
  { pushReference, passengers }: Pick<Booking, 'pushReference' | 'passengers'>,
  passenger: string,
  code: DocumentType,
): string => `${types[code][0]}${pushReference.slice(-5)}${passengers.findIndex(({ id }) => id === passenger) + 101}`;

const validUntil = (clock: Clock): Day => addYears(clock.today(), 5);

/** The passport that the camera would see, as the airline keeps it on file */
export function filedPassport(
  clock: Clock,
  booking: Pick<Booking, 'pushReference' | 'passengers'>,
  passenger: string,
): TravelDocument {
  const country = threeLetters(booking.passengers.find(({ id }) => id === passenger)?.country ?? '');
  return {
    docType: 'PASSPORT',
    docId: documentNumber(booking, passenger, 'PASSPORT'),
    docIssueLocation: country,
    docHolderNationality: country,
    docExpireDate: gatewayDay(validUntil(clock)),
    docEffectiveDate: gatewayDay(addYears(clock.today(), -5)),
  };
}

const threeLetters = (iso2: string): string => countryList.find(([, value]) => value === iso2.toLowerCase())?.[0] ?? '';

/** Germany alone has a single letter. */
const printedCountry = (iso2: string): string => (iso2 === 'DE' ? 'D' : threeLetters(iso2));

export const printed = (name: string) => name.normalize('NFD').replace(/\p{M}/gu, '').toUpperCase();
const sixDigits = (day: Day) => day.slice(2).replaceAll('-', '');

/** Digits count as they are, letters from 10; weights are 7, 3 and 1 in turn. */
const checkDigit = (text: string): string =>
  String([...text].reduce((sum, letter, index) => sum + Number.parseInt(letter, 36) * [7, 3, 1][index % 3], 0) % 10);
