import type { PassengerModel } from './passengerModels';

type Needs = PassengerModel['disabled'];

/** What can be asked for, as the form names it, in the order in which it's requested: the flag that holds it, and the airline's code */
const needs = {
  canWalk: { flag: 'canWalk', code: 'WCHR' },
  ascendDescend: { flag: 'canWalkAscendDescend', code: 'WCHS' },
  cantWalk: { flag: 'needCarrying', code: 'WCHC' },
  deaf: { flag: 'isPassengerDeaf', code: 'DEAF' },
  blind: { flag: 'isPassengerBlind', code: 'BLND' },
} as const;

type CodedNeed = keyof typeof needs;
export type Need = CodedNeed | 'usesWheelChair';

const codedNeeds = Object.keys(needs).filter((need): need is CodedNeed => need in needs);

export const needOf = (code: string): Need | undefined => codedNeeds.find((need) => needs[need].code === code);

export function isNeeded(disabled: Needs, need: Need): boolean {
  if (need === 'usesWheelChair') return disabled.wheelChair.usesWheelChair;
  const { flag } = needs[need];
  return Boolean(
    flag === 'isPassengerDeaf' || flag === 'isPassengerBlind' ? disabled[flag] : disabled.wheelChair[flag],
  );
}

/** The codes of all that the passenger asks for */
export const neededCodes = (disabled: Needs): string[] =>
  codedNeeds.filter((need) => isNeeded(disabled, need)).map((need) => needs[need].code);

/** A wheelchair was asked for, but not which */
export const lacksWheelChairKind = ({ wheelChair: { usesWheelChair, ...kinds } }: Needs): boolean =>
  usesWheelChair && !Object.values(kinds).includes(true);

/** A passenger has one kind of wheelchair at most. */
const noKind = { canWalk: false, canWalkAscendDescend: false, needCarrying: false };

/** The needs after a box was pressed. A kind of wheelchair that was missing is missed until it's there. */
export function answerNeed(disabled: Needs, need: Need, isChosen: boolean): Needs {
  if (need === 'deaf' || need === 'blind') return { ...disabled, [needs[need].flag]: isChosen };
  const kind = need === 'usesWheelChair' ? { usesWheelChair: isChosen } : { [needs[need].flag]: isChosen };
  const answered = { ...disabled, wheelChair: { ...disabled.wheelChair, ...noKind, ...kind } };
  return { ...answered, error: disabled.error && lacksWheelChairKind(answered) };
}
