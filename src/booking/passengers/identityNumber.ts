import { readDate } from '../../ui/dateUtils';
import type { PassengerModel } from './passengerModels';

const DIGITS_KNOWN = 7;

/** How Kazakhstan's identity number begins: the birth date, then a digit for the sex and the century */
function identityNumberStart(birthDate: string, gender: string): string {
  const born = readDate(birthDate, 'DD.MM.YYYY');
  const male = born.year() < 2000 ? 3 : 5;
  return `${born.format('YYMMDD')}${gender === 'M' ? male : male + 1}`;
}

/**
 * Citizens of Kazakhstan have to give their identity number, infants apart. Its beginning is written for them, anew when
 * what it tells has changed, unless they've gone beyond it.
 */
export function followNationality(
  { nationality, passengerIIN, birthDate, gender }: PassengerModel,
  hasChanged: boolean,
): void {
  if (!passengerIIN) return;
  passengerIIN.mandatory = nationality.value === 'KZ';
  const isOpen = hasChanged && passengerIIN.value.length <= DIGITS_KNOWN;
  if (passengerIIN.mandatory && isOpen && birthDate.value && gender?.value)
    passengerIIN.value = identityNumberStart(birthDate.value, gender.value);
}
