import type { TextKey } from '../../texts/enTranslations';
import type { Blend } from '../../ui/GradientFace';
import type { PictureName } from '../../ui/pictures/pictures';
import type { ListedFlight } from './flightStatusDays';

type Look = { text: TextKey; blend: Blend; picture: PictureName };

const looks = new Map<string | undefined, Look>([
  ['ARR', { text: 'flight_status_landed', blend: 'green', picture: 'qvx_ic_status_landed' }],
  ['RET', { text: 'flight_status_delayed', blend: 'yellow', picture: 'qvx_ic_status_clock' }],
  ['PRG', { text: 'flight_status_scheduled', blend: 'brightBlue', picture: 'qvx_ic_status_clock' }],
  ['VOL', { text: 'flight_status_flying', blend: 'green', picture: 'qvx_ic_bookflight' }],
]);

/** How a flight's status shows. Of any other one, nothing is said. */
export const lookOf = ({ flightStatus }: ListedFlight): Look | undefined => looks.get(flightStatus);

/** The moment of a "YYYY-MM-DD HH:mm" in UTC */
const momentOf = (time = ''): number => Date.parse(`${time.slice(0, 16).replace(' ', 'T')}Z`);

/** How much of its way a flight has behind it, from 0 to 1 */
export function progressOf({ flightStatus, updDepDateTimeUtc, updArrDateTimeUtc }: ListedFlight, now: Date): number {
  if (flightStatus === 'ARR') return 1;
  if (flightStatus !== 'VOL') return 0;
  const [leaves, lands] = [momentOf(updDepDateTimeUtc), momentOf(updArrDateTimeUtc)];
  // Where a time can't be read, the plane waits at its start
  return Math.min(1, Math.max(0, (now.getTime() - leaves) / (lands - leaves) || 0));
}
