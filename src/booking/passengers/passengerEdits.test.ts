/*
 * Checks how passengers' forms answer single edits: when a field is judged, what fills the
 * identity number, who holds an infant, when a stored passenger lets go of a form, and what a
 * wheelchair still asks. Small builders make the edits, and `edit` runs them in order, each on the
 * forms that the one before returned. The test about stored passengers calls `answerPassengerEdit`
 * directly, because it has to see the stored list too.
 */
import { expect, test } from 'vitest';
import { isPassengerComplete, judgePassenger } from './judgePassenger';
import { answerPassengerEdit, type PassengerEdit } from './passengerEdits';
import type { PassengerModel } from './passengerModels';
import type { StoredPassenger } from './storedPassengers';
import { formsOf } from './testPassengers';

/**
 * Gives each edit an empty stored list and drops the returned one, so links to stored passengers
 * can't be followed through it.
 */
const edit = (forms: PassengerModel[], index: number, ...edits: PassengerEdit[]): PassengerModel[] =>
  edits.reduce((before, next) => answerPassengerEdit({ forms: before, stored: [] }, index, next).forms, forms);

const typed = (text: string): PassengerEdit => ({ type: 'givenName', text, editType: 'onChange' });
/**
 * Leaving only judges the text: the value stays what the last `onChange` wrote.
 */
const left = (text: string): PassengerEdit => ({ type: 'givenName', text, editType: 'endEdit' });
const entered = (text: string): PassengerEdit => ({ type: 'givenName', text, editType: 'onFocus' });

test.each([
  ['is not judged while it’s typed', [typed('A')], { value: 'A', error: false }],
  ['is judged when it’s left', [typed('A'), left('A')], { value: 'A', error: true }],
  ['is forgiven when it’s entered again', [typed('A'), left('A'), entered('A')], { value: 'A', error: false }],
])('a name %s', (_, edits, expected) => {
  const [form, other] = edit(formsOf('ADLT', 'ADLT'), 0, ...edits);
  expect(form.givenName).toMatchObject(expected);
  expect(other.givenName).toMatchObject({ value: '', error: false });
});

/**
 * A title is written even though it comes as `endEdit`, since `writeText` exempts `gender` from
 * the rule for fields that are left.
 */
const title = (text: string): PassengerEdit => ({ type: 'gender', text, editType: 'endEdit' });
const born = (text: string): PassengerEdit => ({ type: 'birthDate', text });
const number = (text: string): PassengerEdit => ({ type: 'passengerIIN', text, editType: 'onChange' });

// 05.03.1990 gives 900305, then a digit for century and sex: 3 for a man, 4 for a woman born in
// the 1900s, 6 for a woman born in 2019. A bare beginning follows a new date, but 90030531 goes
// beyond it and is kept. A cleared number stays empty after a name edit, as only birth date and
// title ask for a new beginning.
test.each<[PassengerEdit[], string]>([
  [[born('05.03.1990')], ''],
  [[born('05.03.1990'), title('M')], '9003053'],
  [[title('F'), born('05.03.1990')], '9003054'],
  [[title('F'), born('05.03.2019')], '1903056'],
  [[title('M'), born('05.03.1990'), born('06.03.1990')], '9003063'],
  [[title('M'), born('05.03.1990'), number('90030531'), title('F'), born('07.03.1990')], '90030531'],
  [[title('M'), born('05.03.1990'), number(''), typed('ANNA')], ''],
])('Kazakhstan’s identity number begins with what is known: %j', (edits, expected) => {
  const citizen = formsOf('ADLT');
  citizen[0].nationality.value = 'KZ';
  const [form] = edit(citizen, 0, ...edits);
  expect(form.passengerIIN).toMatchObject({ value: expected, mandatory: true });

  // No edit carries a nationality, so it's set by hand; the name edit then makes
  // `followNationality` run.
  form.nationality.value = 'TN';
  expect(edit([form], 0, typed('ANNA'))[0].passengerIIN?.mandatory).toBe(false);
});

test('an adult holds one infant: the last one that was given to them', () => {
  const parent: PassengerEdit = { type: 'parentId', text: 'Passenger 2' };
  const first = edit(formsOf('ADLT', 'ADLT', 'INFT', 'INFT'), 2, parent);
  // Adults have no `parentId`, hence `undefined`; the first infant's is emptied when the second
  // takes the same adult.
  expect(edit(first, 3, parent).map(({ parentId }) => parentId?.value)).toEqual([
    undefined,
    undefined,
    '',
    'Passenger 2',
  ]);
  // Nobody else could
  expect(formsOf('ADLT', 'INFT')[1].parentId?.value).toMatch(/ 1$/);
});

test('work on a form that a stored passenger has filled makes it the traveller’s own', () => {
  const anna: StoredPassenger = {
    givenName: 'ANNA',
    surname: 'LOPEZ',
    birthDate: '05.03.1990',
    gender: 'F',
    nationality: 'TN',
    passengerType: 'ADLT',
  };
  // The link has two ends, this index and the form's `selectedIndex`; both must be set, and both
  // are cleared together.
  const stored = [{ ...anna, selectedScreenIndex: 0 }];
  const forms = formsOf('ADLT');
  forms[0].savePassengerInformation.selectedIndex = 0;
  const typing = answerPassengerEdit({ forms, stored }, 0, typed('ANN'));
  expect(typing.stored).toEqual(stored);
  expect(typing.forms[0].savePassengerInformation.selectedIndex).toBe(0);

  const done = answerPassengerEdit(typing, 0, left('ANN'));
  expect(done.stored).toEqual([anna]);
  expect(done.forms[0].savePassengerInformation.selectedIndex).toBe(-1);
});

const need = (editType: 'usesWheelChair' | 'canWalk' | 'ascendDescend' | 'deaf', text = true): PassengerEdit => ({
  type: 'disabled',
  text,
  editType,
});

test('a wheelchair needs its kind, and has one', () => {
  const filled = edit(formsOf('ADLT'), 0, title('F'), typed('ANNA'), born('05.03.1990'), {
    type: 'surname',
    text: 'LOPEZ',
    editType: 'onChange',
  });
  expect(isPassengerComplete(filled[0])).toBe(true);

  const [asked] = edit(filled, 0, need('usesWheelChair'));
  expect(isPassengerComplete(asked)).toBe(false);
  // Judging marks the missing kind, and an answer about something else mustn't clear that mark.
  const [deafToo] = edit([judgePassenger(asked)], 0, need('deaf'));
  expect(deafToo.disabled).toMatchObject({ error: true, isPassengerDeaf: true });

  // The second kind replaces the first, so `canWalk` ends up false.
  const [answered] = edit([deafToo], 0, need('canWalk'), need('ascendDescend'));
  expect(answered.disabled).toMatchObject({
    error: false,
    isPassengerDeaf: true,
    wheelChair: { usesWheelChair: true, canWalk: false, canWalkAscendDescend: true, needCarrying: false },
  });
  expect(isPassengerComplete(answered)).toBe(true);

  // Switching the wheelchair off forgets its kind, which has to be chosen anew.
  const [again] = edit([answered], 0, need('usesWheelChair', false), need('usesWheelChair'));
  expect(again.disabled.wheelChair).toMatchObject({ usesWheelChair: true, canWalkAscendDescend: false });
});
