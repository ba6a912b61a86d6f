import type { BoardingPassRecord } from '../../gateway/checkinRecords';
import type { CheckinTraveller } from '../checkinTraveller';

const nameOf = ({ surname, givenName }: CheckinTraveller) => `${surname}/${givenName}`.toUpperCase();

/**
 * The pass of the passenger at this place. Passes come in the order of those who get one. Should one be missing, or
 * another passenger's name stand there, the name decides: nobody is shown another's pass.
 */
export function passOf(
  place: number,
  passengers: readonly CheckinTraveller[],
  passes: readonly BoardingPassRecord[],
): BoardingPassRecord | undefined {
  const passenger = passengers[place];
  if (!passenger.isBoardingCardPrintable) return undefined;
  const name = nameOf(passenger);
  const next = passes[passengers.slice(0, place).filter((one) => one.isBoardingCardPrintable).length];
  const written = next?.passengerName?.toUpperCase();
  const isAnothers = written !== name && passengers.some((other) => nameOf(other) === written);
  return !next || isAnothers ? passes.find((pass) => pass.passengerName?.toUpperCase() === name) : next;
}
