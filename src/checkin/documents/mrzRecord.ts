import type { AgeLimits } from '../../app/initialSlice';
import type { DocumentType } from '../../gateway/checkinRecords';
import { now } from '../../platform/clock';
import { appConstants } from '../../store/appConstants';
import { countriesByIso2, countriesByIso3 } from '../../texts/countries';
import type { TextKey } from '../../texts/enTranslations';
import { readDate, rewriteDate, validateExpireDate } from '../../ui/dateUtils';
import { checkButtonisEnabled } from '../../ui/fields/validationUtils';
import type { CheckinTraveller } from '../checkinTraveller';
import { type ApisValidationModel, groupsOf } from './apisModel';

/** What the reading service answers. A photo that it can't use has no data. */
export type MrzResult = { Status?: string; data?: { MRZdata?: Record<string, string> } };

/** What stands in a document's machine-readable lines, by the names of the form's fields */
export type MrzRecord = Partial<
  Record<
    | 'docType'
    | 'surname'
    | 'givenName'
    | 'docId'
    | 'docHolderNationality'
    | 'docIssueLocation'
    | 'docIssueCountry'
    | 'title'
    | 'birthDate'
    | 'docExpireDate'
    | 'mrzResult'
    | 'birthCheckNumber'
    | 'documentCheckNumber'
    | 'expirationCheckNumber'
    | 'correctBirthCheckNumber'
    | 'correctDocumentCheckNumber'
    | 'correctExpiryCheckNumber',
    string
  >
>;

const { MRZ_FIELDS, MRZ_REFORMAT_NAMES, MRZ_CORRECT, APIS_TYPES } = appConstants;

/** Texts that begin so, as the standard has it: "P", "PM", "ID", "I", "V" */
const kinds: [beginning: string, type: DocumentType][] = [
  ['P', APIS_TYPES.PASSPORT],
  ['I', APIS_TYPES.NATIONAL_ID],
  ['V', APIS_TYPES.VISA],
];

const typeOf = (text: string): string =>
  kinds.find(([beginning]) => text.toUpperCase().startsWith(beginning))?.[1] ?? text;

export function reformatMrzResponseData({ data }: MrzResult): MrzRecord {
  const record: Record<string, string> = {};
  for (const [name, text] of Object.entries(data?.MRZdata ?? {})) {
    const known = Object.entries(MRZ_FIELDS).find(([field]) => field === name.replace(/[ -]/g, '_'))?.[1];
    const field = known && Object.entries(MRZ_REFORMAT_NAMES).find(([entry]) => entry === known)?.[1];
    if (!field || typeof text !== 'string') continue;
    record[field] = field === 'docType' ? typeOf(text) : text;
    if (field === 'docIssueLocation') record.docIssueCountry = text;
  }
  return record;
}

/** Of a country as documents name it: Germany alone has a single letter. */
export function validateAndGetCountryCode(text = ''): string | undefined {
  if (text === 'D') return 'DEU';
  if (text.length === 2) return countriesByIso2.get(text.toLowerCase())?.iso3;
  return countriesByIso3.get(text.toUpperCase())?.iso3;
}

type ScanStatus = Record<DocumentType | 'APIS_INITIAL', boolean>;
type Scan = keyof ScanStatus;

/** What's wrong with a scanned document, if anything is. The first that applies is said. */
export async function checkMrzFlowForErrors(
  wanted: Scan,
  status: ScanStatus,
  record: MrzRecord,
  model: ApisValidationModel,
): Promise<TextKey | undefined> {
  const { docType, docExpireDate } = record;
  if (record.mrzResult !== MRZ_CORRECT) return misread(record);
  if (!status.APIS_INITIAL && model.PASSPORT && docType !== APIS_TYPES.PASSPORT) return 'checkin_scan_passport_first';
  if (status.APIS_INITIAL && docType !== wanted) {
    const alert = wanted.toLowerCase() as Lowercase<Scan>;
    return `checkin_scan_related_document_alert_${alert}`;
  }
  if (docExpireDate !== undefined && !(await isValidLongEnough(docType, docExpireDate)))
    return 'checkin_mrz_scan_invalid_expiry_date';
  if (!isSameName(record, model)) return 'checkin_mrz_scan_inconsistent_given_name_and_surname';
  return isSameSex(record, model) ? undefined : 'checkin_mrz_scan_inconsistent_gender';
}

/** Which check digit doesn't fit what was read */
function misread(record: MrzRecord): TextKey {
  const differ = (one?: string, other?: string) => Boolean(one && other && one !== other);
  if (differ(record.correctBirthCheckNumber, record.birthCheckNumber)) return 'checkin_mrz_scan_invalid_birth_date';
  if (differ(record.correctDocumentCheckNumber, record.documentCheckNumber))
    return 'checkin_mrz_scan_invalid_document_no';
  if (differ(record.correctExpiryCheckNumber, record.expirationCheckNumber))
    return 'checkin_mrz_scan_invalid_expiry_date';
  return 'checkin_scan_try_again';
}

/** Countries want passports to be valid for months to come. A visa or an identity card serves until its last day. */
const isValidLongEnough = async (docType: string | undefined, expiry: string): Promise<boolean> =>
  docType === APIS_TYPES.PASSPORT ? validateExpireDate(expiry) : readDate(expiry, 'YYMMDD').isAfter(now(), 'day');

const ligatures: Record<string, string> = { Æ: 'AE', Œ: 'OE', Ø: 'O', Ł: 'L', Đ: 'D', Ð: 'D', Þ: 'TH' };

/** As machines read names: plain capitals, whatever the booking's alphabet adds to them */
const plainName = (name = ''): string =>
  name
    .toUpperCase()
    .normalize('NFD')
    .replace(/[\p{M}'’]/gu, '')
    .replace(/[ÆŒØŁĐÐÞ]/g, (letter) => ligatures[letter])
    // MÜLLER is MUELLER there, and MULLER in many a booking
    .replace(/([AOU])E|AA/g, (_, vowel = 'A') => vowel)
    .replace(/[-\s]+/g, ' ')
    .trim();

const firstWord = (name: string): string => name.split(' ')[0];

/** Documents shorten names, and some swap them. */
function isSameName(record: MrzRecord, { MAIN }: ApisValidationModel): boolean {
  const [given, surname] = [plainName(MAIN.givenName?.value), plainName(MAIN.surname?.value)];
  const [scannedGiven, scannedSurname] = [plainName(record.givenName), plainName(record.surname)];
  if (!given || !surname || !(scannedGiven || scannedSurname)) return false;
  const isSameGiven = firstWord(scannedGiven).includes(firstWord(given)) || given.includes(firstWord(scannedGiven));
  const isSameSurname = surname.includes(scannedSurname) || firstWord(scannedSurname).includes(surname);
  return (isSameGiven && isSameSurname) || (given === scannedSurname && surname === scannedGiven);
}

const sexes = new Map([
  ['M', 'M'],
  ['MR', 'M'],
  ['F', 'F'],
  ['MRS', 'F'],
  ['MS', 'F'],
]);

/** Whoever was booked without a title can't be contradicted. */
function isSameSex({ title = '' }: MrzRecord, { MAIN }: ApisValidationModel): boolean {
  const booked = MAIN.gender?.value || sexes.get((MAIN.title?.value ?? '').toUpperCase().replace('.', ''));
  return !booked || booked === title;
}

/**
 * Two digits say which year, but not which century: only an adult can have been born in the last one. Empty
 * where a document leaves out a day that nobody knows.
 */
export function readBirthDate(text: string, type: CheckinTraveller['passengerType'], limits?: AgeLimits): string {
  const century = new Date(now()).getFullYear() % 100;
  const youngest = limits?.ADLT?.INTERNATIONAL?.min ?? 15;
  const isLastCentury = type === 'ADLT' && Number(text.slice(0, 2)) > century - youngest;
  return rewriteDate(`${isLastCentury ? 19 : 20}${text}`, 'YYYYMMDD', 'DD.MM.YYYY');
}

/** The form filled with what a document says, and which documents it has by now */
export function updateApisDataWithMrzData(
  model: ApisValidationModel,
  record: MrzRecord,
  status: ScanStatus,
  type: CheckinTraveller['passengerType'],
  limits?: AgeLimits,
): { newApisList: ApisValidationModel; newMrzScanStatus: ScanStatus } {
  const { docType = '' } = record;
  const withValues = (group: ApisValidationModel['MAIN'], values: Record<string, string | undefined>) =>
    Object.fromEntries(
      Object.entries(group).map(([id, field]) => [
        id,
        values[id] ? { ...field, value: values[id], error: false } : field,
      ]),
    );
  const read = model[docType];
  const { givenName, surname, ...data } = valuesOf(record, read, type, limits);
  const main = {
    gender: data.title,
    title: data.title,
    birthDate: read?.birthDate || !model.MAIN.birthDate?.value ? data.birthDate : undefined,
    // The first document decides which others are required
    nationality: read?.docHolderNationality || !status.APIS_INITIAL ? data.docHolderNationality : undefined,
  };
  const groups = groupsOf(model).map(([code, group]) => {
    if (code === APIS_TYPES.MAIN) return [code, withValues(group, main)];
    return [code, code === docType ? withValues(group, { ...data, gender: data.title }) : group];
  });
  return {
    newApisList: Object.fromEntries(groups),
    newMrzScanStatus: { ...status, APIS_INITIAL: true, ...(read && { [docType]: true }) },
  };
}

/** What is still missing stands in no document that can yet be scanned. */
export const isForCounter = (model: ApisValidationModel, status: ScanStatus): boolean =>
  groupsOf(model).some(([code, group]) => status[code as Scan] !== false && !checkButtonisEnabled(group));

type CountryField = 'docHolderNationality' | 'docIssueLocation' | 'docIssueCountry';

/** Names are compared, never copied. A country that is required and that nobody knows is a reading gone wrong. */
function valuesOf(
  record: MrzRecord,
  required: ApisValidationModel[string],
  type: CheckinTraveller['passengerType'],
  limits?: AgeLimits,
) {
  const country = (field: CountryField) => {
    const code = validateAndGetCountryCode(record[field]);
    if (required?.[field] && record[field] && !code) throw new Error('The document names an unknown country');
    return code;
  };
  return {
    ...record,
    birthDate: record.birthDate && readBirthDate(record.birthDate, type, limits),
    docExpireDate: record.docExpireDate && rewriteDate(record.docExpireDate, 'YYMMDD', 'DD.MM.YYYY'),
    docHolderNationality: country('docHolderNationality'),
    docIssueLocation: country('docIssueLocation'),
    docIssueCountry: country('docIssueCountry'),
  };
}
