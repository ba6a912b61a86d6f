import type { ApisGroup } from '../../src/gateway/checkinRecords.ts';
import { countryList } from '../../src/texts/countryList.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { filled, matching, record } from '../desk/shapes.ts';
import type { Leg } from '../network/flights.ts';
import { openCheckin } from './available.ts';

const askedBody = record({
  segmentId: filled,
  nationality: matching(/^[A-Z]{2}$/, 'a country of two capital letters'),
});

export function askedDocuments({ airline, conversation, read }: ConversationVisit): ApisGroup[] {
  const { segmentId, nationality } = read(askedBody);
  return requiredDocuments(openCheckin(airline, conversation, segmentId).leg, nationality);
}

/** Nothing that a photo of the document doesn't tell is mandatory. */
const scanned = ['docId', 'docExpireDate', 'docIssueLocation', 'docHolderNationality', 'birthDate', 'title'].map(
  (fieldId) => ({ fieldId, mandatory: true }),
);
const passport: ApisGroup = { code: 'PASSPORT', fields: scanned };

/** What the country of arrival asks of a nationality, in two letters or three */
export function requiredDocuments({ route }: Leg, nationality: string): ApisGroup[] {
  const country = countryList.find(([iso3]) => iso3 === nationality)?.[1].toUpperCase() ?? nationality;
  if (!route.documents || country === 'DZ') return [];
  if (country !== 'FR') return [passport];
  const more = { code: 'PASSPORT' as const, fields: [scanned[0], { fieldId: 'docEffectiveDate', mandatory: false }] };
  return [passport, { code: 'VISA', fields: scanned }, more];
}
