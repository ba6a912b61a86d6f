import type { PointOfSale } from '../../gateway/contentRecords';
import type { Place } from '../../platform/mapRegion';
import { isList, isRecord } from '../../platform/storage';

const texts = ['title', 'city', 'country', 'address', 'phone', 'working_hours', 'field_email'] as const;

/** All fields may be missing or empty, but an entry without a name and a town is nowhere to be found. */
const isOffice = (entry: unknown): entry is PointOfSale =>
  isRecord<PointOfSale>(entry) &&
  texts.every((field) => typeof (entry[field] ?? '') === 'string') &&
  Boolean(entry.title || entry.city || entry.country);

/** The offices in the content service's answer. An odd entry drops out alone. */
export function officesIn(answer: unknown): PointOfSale[] {
  if (!isList(answer)) throw new Error('The answer is no list of offices');
  return answer.filter(isOffice);
}

/** Those whose name, town or country holds the text, as it was typed */
export function officesWith(text: string | undefined, offices: PointOfSale[]): PointOfSale[] {
  if (!text) return offices;
  const sought = text.toUpperCase();
  return offices.filter(({ title, city, country }) =>
    [title, city, country].some((field) => field?.toUpperCase().includes(sought)),
  );
}

const degrees = (value: unknown, limit: number): number | undefined => {
  const read = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof read === 'number' && Math.abs(read) <= limit ? read : undefined;
};

/** Where the office stands, if that can be read */
export function placeOf(office: PointOfSale): Place | undefined {
  const latitude = degrees(office.latitude, 90);
  const longitude = degrees(office.longitude, 180);
  return latitude === undefined || longitude === undefined ? undefined : { latitude, longitude };
}

/** "Tunis, Tunisia", or whichever is known */
export const townOf = ({ city, country }: PointOfSale): string => [city, country].filter(Boolean).join(', ');
