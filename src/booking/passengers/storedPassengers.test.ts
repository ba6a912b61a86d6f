import { expect, test } from 'vitest';
import type { PassengerType } from '../../gateway/bookingRecord';
import { isPassengerComplete } from './judgePassenger';
import { emptyForms } from './newForms';
import type { PassengerModel } from './passengerModels';
import {
  customFormat,
  fillFromStored,
  type StoredPassenger,
  updatePassengerValidationModelWhenStoredPassengerRemoved,
  updateTemporarilyStoredPassengers,
  withTickedPassengers,
} from './storedPassengers';

const anna: StoredPassenger = {
  givenName: 'ANNA',
  surname: 'LOPEZ',
  birthDate: '05.03.1990',
  gender: 'F',
  nationality: 'TN',
  membershipId: '1234',
  passengerType: 'ADLT',
  visible: { value: true },
};
const bea: StoredPassenger = { ...anna, givenName: 'BEA' };
const carl: StoredPassenger = { ...anna, givenName: 'CARL', gender: 'M' };

const formsOf = (...types: PassengerType[]): PassengerModel[] =>
  emptyForms(types.map((passengerType, index) => ({ id: String(index + 1), passengerType })));

/** The forms of adults, filled in the list's order */
const filledBy = (...stored: StoredPassenger[]) =>
  stored.reduce((before, _, position) => fillFromStored(before, position, position), {
    forms: formsOf(...stored.map(({ passengerType }) => passengerType)),
    stored,
  });

const ticked = (form: PassengerModel, value = true): PassengerModel => ({
  ...form,
  savePassengerInformation: { ...form.savePassengerInformation, value },
});

test('a stored passenger fills a form whole, makes way for another, and leaves it empty when pressed again', () => {
  const before = { forms: formsOf('ADLT', 'ADLT'), stored: [anna, bea] };
  const first = fillFromStored(before, 1, 0);
  expect(isPassengerComplete(first.forms[1])).toBe(true);
  expect(first.forms[1]).toMatchObject({ birthDate: { value: '05.03.1990' }, membershipId: { value: '1234' } });
  expect(first.stored).toEqual([{ ...anna, selectedScreenIndex: 1 }, bea]);

  const second = fillFromStored(first, 1, 1);
  expect(second.forms[1].givenName.value).toBe('BEA');
  expect(second.stored).toEqual([anna, { ...bea, selectedScreenIndex: 1 }]);

  const none = fillFromStored(second, 1, 1);
  expect(none.forms[1]).toMatchObject({
    givenName: { value: '', error: true },
    savePassengerInformation: { selectedIndex: -1 },
  });
  expect(none.stored).toEqual([anna, bea]);
});

test('a removed passenger leaves their form empty, and the others stay linked to their own', () => {
  const { forms, stored } = filledBy(anna, bea, carl);
  const marks = forms.map((_, index) => ({ index, error: index === 0 }));
  const remove = updatePassengerValidationModelWhenStoredPassengerRemoved;
  const { updatedValidationModel: left, updatedErrorArray } = remove(forms, stored, 1, marks);
  expect(updatedErrorArray.map(({ error }) => error)).toEqual([true, true, false]);
  expect(left.map(({ givenName }) => givenName.value)).toEqual(['ANNA', '', 'CARL']);
  expect(left.map(({ savePassengerInformation }) => savePassengerInformation.selectedIndex)).toEqual([0, -1, 1]);
});

test('who is ticked is kept once, up to date, and told from somebody of the same name by the birth date', () => {
  const { forms } = filledBy(anna, bea, { ...anna, birthDate: '06.03.1960' });
  const wanted = [ticked(forms[0]), forms[1], ticked(forms[2])];
  const kept = withTickedPassengers([{ ...anna, nationality: 'FR' }], wanted);
  const { visible, ...newcomer } = anna;
  expect(kept).toEqual([anna, { ...newcomer, birthDate: '06.03.1960' }]);
  expect(withTickedPassengers(kept, wanted)).toEqual(kept);
});

test('the counter follows the box, and counts nobody who is stored already', () => {
  const [form] = filledBy(anna).forms;
  const confirm = (counter: { currentLength: number }, isTicked: boolean, stored: StoredPassenger[] = []) =>
    updateTemporarilyStoredPassengers(counter, ticked(form, isTicked), { id: '1' }, stored);
  const counted = confirm({ currentLength: 8 }, true);
  expect(counted).toEqual({ currentLength: 9, 1: { temporarilyStored: true } });
  expect(confirm(counted, true)).toEqual(counted);
  expect(confirm(counted, false)).toEqual({ currentLength: 8 });
  expect(confirm({ currentLength: 8 }, true, [anna])).toEqual({ currentLength: 8 });
});

test.each([
  ['Anna Maria Lopez', 'ANNA M. L.'],
  ['ANNA ', 'ANNA'],
  ['', ''],
])('"%s" is shown as "%s"', (name, label) => expect(customFormat(name)).toBe(label));
