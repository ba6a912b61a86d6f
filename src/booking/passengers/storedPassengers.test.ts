/*
 * Checks the life of passengers kept on the phone: filling a form, being removed, being added or
 * updated from ticked forms, being hidden or dropped by age, and being counted. Three sample
 * adults go through `fillFromStored` to get filled forms, which the later tests then tick, remove
 * or confirm. Tests that depend on age set the clock first, because the limits are measured from
 * today as well as from the departure.
 */
import { expect, test } from 'vitest';
import { setClock } from '../../platform/clock';
import { isPassengerComplete } from './judgePassenger';
import type { PassengerModel } from './passengerModels';
import {
  customFormat,
  fillFromStored,
  type StoredPassenger,
  updatePassengerValidationModelWhenStoredPassengerRemoved,
  updateStoredPassengersAccordingToDob,
  updateTemporarilyStoredPassengers,
  withTickedPassengers,
} from './storedPassengers';
import { formsOf } from './testPassengers';

/**
 * `visible` is set here because the age check adds it where it's missing, which would count as a
 * change to the list.
 */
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

/** The forms of adults, filled in the list's order */
const filledBy = (...stored: StoredPassenger[]) =>
  stored.reduce((before, _, position) => fillFromStored(before, position, position), {
    forms: formsOf(...stored.map(({ passengerType }) => passengerType)),
    stored,
  });

/**
 * Copies the form, so the same filled form can be used both ticked and unticked.
 */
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

  // Anna's `selectedScreenIndex` must go before Bea takes the form, or two entries would claim
  // form 1.
  const second = fillFromStored(first, 1, 1);
  expect(second.forms[1].givenName.value).toBe('BEA');
  expect(second.stored).toEqual([anna, { ...bea, selectedScreenIndex: 1 }]);

  // Counts as pressed again only because both ends of the link agree: the entry names form 1 and
  // the form names entry 1. The empty form has been judged, so its name shows an error at once.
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
  // Form 0 keeps its earlier mark, form 1 gains one because it was emptied, and form 2 stays
  // unmarked.
  expect(updatedErrorArray.map(({ error }) => error)).toEqual([true, true, false]);
  expect(left.map(({ givenName }) => givenName.value)).toEqual(['ANNA', '', 'CARL']);
  // Carl moves from place 2 to 1 in the shortened list, so his form's link drops by one; Anna,
  // before the gap, keeps 0.
  expect(left.map(({ savePassengerInformation }) => savePassengerInformation.selectedIndex)).toEqual([0, -1, 1]);
});

test('who is ticked is kept once, up to date, and told from somebody of the same name by the birth date', () => {
  const { forms } = filledBy(anna, bea, { ...anna, birthDate: '06.03.1960' });
  const wanted = [ticked(forms[0]), forms[1], ticked(forms[2])];
  // The stored Anna is matched by names, birth date and type, so her nationality goes from FR back
  // to TN. She keeps `visible`, which a form doesn't supply; the Anna born in 1960 is new and has
  // none.
  const kept = withTickedPassengers([{ ...anna, nationality: 'FR' }], wanted, []);
  const { visible, ...newcomer } = anna;
  expect(kept).toEqual([anna, { ...newcomer, birthDate: '06.03.1960' }]);
  expect(withTickedPassengers(kept, wanted, [])).toEqual(kept);
});

// A child is dropped once their birthday at the larger limit falls before tomorrow, 2 May:
// 02.05.2010 plus 15 years is 2 May and stays, 01.05.2010 is a day too early. They're offered only
// if their birthday at 12 comes after the departure, so one on 3 May itself hides them. An
// unreadable date passes neither comparison, which keeps the child but hides them.
test.each([
  // Today is 1 May 2025; the flight leaves on the 3rd. A child is one until 12 there, until 15 on other flights
  ['offered while they are a child on the day that they fly', '04.05.2013', [true]],
  ['hidden from a flight on their birthday', '03.05.2013', [false]],
  ['kept until the day before they are a child on no flight', '02.05.2010', [false]],
  ['dropped from the day on that they are a child on none', '01.05.2010', []],
  ['kept, though their birth date can’t be read', '31.02.2015', [false]],
])('a stored child is %s', (_, birthDate, expected) => {
  setClock(() => Date.parse('2025-05-01T09:00'));
  const child: StoredPassenger = { ...anna, passengerType: 'CHLD', birthDate };
  const prune = updateStoredPassengersAccordingToDob;
  const { updatedStoredPassengers: kept, updateStorageRequired } = prune([child], { max: 12 }, '2025-05-03', 15);
  expect(kept.map(({ visible }) => visible?.value)).toEqual(expected);
  // Only the first row leaves the entry as it was; hiding or dropping a child changes the list,
  // which then has to be written.
  expect(updateStorageRequired).toBe(expected[0] !== true);
});

test('a journey’s own limit counts where no larger one is named, and who was stored twice is offered once', () => {
  setClock(() => Date.parse('2025-05-01T09:00'));
  const child: StoredPassenger = { ...bea, passengerType: 'CHLD', birthDate: '01.05.2013' };
  const { visible, ...unmarked } = carl;
  // Without a fourth argument the larger limit is 12 too: Bea turned 12 on 1 May, so she's dropped
  // and not just hidden.
  const result = updateStoredPassengersAccordingToDob([anna, child, unmarked, anna], { max: 12 }, '2025-05-03');
  expect(result).toEqual({ updatedStoredPassengers: [anna, carl], updateStorageRequired: true });
});

test('the counter follows the box, and counts nobody who is stored already', () => {
  const [form] = filledBy(anna).forms;
  // The id ties a count to its passenger, so confirming the same form again can't add them twice.
  const confirm = (counter: { currentLength: number }, isTicked: boolean, stored: StoredPassenger[] = []) =>
    updateTemporarilyStoredPassengers(counter, ticked(form, isTicked), { id: '1' }, stored);
  const counted = confirm({ currentLength: 8 }, true);
  expect(counted).toEqual({ currentLength: 9, 1: { temporarilyStored: true } });
  expect(confirm(counted, true)).toEqual(counted);
  // Unticking takes back the count and the id's entry, which is what tells that this booking had
  // added one.
  expect(confirm(counted, false)).toEqual({ currentLength: 8 });
  expect(confirm({ currentLength: 8 }, true, [anna])).toEqual({ currentLength: 8 });
});

// Without trimming, the space after ANNA would yield an empty second word that has no initial to
// show.
test.each([
  ['Anna Maria Lopez', 'ANNA M. L.'],
  ['ANNA ', 'ANNA'],
  ['', ''],
])('"%s" is shown as "%s"', (name, label) => expect(customFormat(name)).toBe(label));
