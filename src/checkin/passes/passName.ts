import type { BoardingPassRecord } from '../../gateway/checkinRecords';
import { firstLetterUppercaseForLongString } from '../../ui/styleUtils';

/** "DOE/JOHN PAUL" → "John Paul Doe" */
export function passName({ passengerName = '' }: Partial<BoardingPassRecord>): string {
  const [surname, givenName] = passengerName.split('/');
  return [givenName, surname].filter(Boolean).map(firstLetterUppercaseForLongString).join(' ');
}
