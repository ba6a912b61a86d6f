import dayjs from 'dayjs';
import type { BookingPassenger } from '../../gateway/bookingRecord';
import { now } from '../../platform/clock';
import { isList, storage } from '../../platform/storage';
import { cloneObject } from '../../store/cloneObject';
import { readDate } from '../../ui/dateUtils';
import { followNationality } from './identityNumber';
import { judgePassenger } from './judgePassenger';
import { type PassengerModel, passengerTemplates } from './passengerModels';
import type { PassengerState } from './passengerSlice';

/** A passenger kept on the phone for later bookings */
export type StoredPassenger = {
  givenName: string;
  surname: string;
  /** "DD.MM.YYYY" */
  birthDate: string;
  gender: string;
  nationality: string;
  /** Adults only */
  membershipId?: string;
  passengerType: 'ADLT' | 'CHLD';
  /** False: not offered on this journey */
  visible?: { value: boolean };
  /** The form that it fills. Never kept on the phone */
  selectedScreenIndex?: number;
};

/** How many will be stored after this booking. Those that it adds are named by their ids. */
export type StoredPassengerCounter = {
  currentLength: number;
  [passengerId: string]: number | { temporarilyStored: true };
};

const isPassenger = (entry: Partial<StoredPassenger>): entry is StoredPassenger =>
  [entry.givenName, entry.surname, entry.birthDate].every((text) => typeof text === 'string');

const deviceList = storage.record('storedPassengerData', isList<Partial<StoredPassenger>>);

/** The phone's passengers. An entry that can't be read takes no other with it. */
export const devicePassengers = {
  read: async () => (await deviceList.read())?.filter(isPassenger),
  write: (passengers: StoredPassenger[]) => deviceList.write(passengers),
  change: (change: (old?: StoredPassenger[]) => StoredPassenger[] | undefined) =>
    deviceList.change((old) => change(old?.filter(isPassenger))),
};

type Person = Pick<StoredPassenger, 'givenName' | 'surname' | 'birthDate'> & { passengerType: string };

/** Tells one passenger from another */
export const personKey = ({ givenName, surname, birthDate, passengerType }: Person): string =>
  [givenName, surname, birthDate, passengerType].join('/');

const isSamePerson = (one: Person, other: Person): boolean => personKey(one) === personKey(other);

const personIn = ({ givenName, surname, birthDate, type }: PassengerModel): Person => ({
  givenName: givenName.value,
  surname: surname.value,
  birthDate: birthDate.value,
  passengerType: type.typeKey,
});

export const checkPassengerAlreadyAdded = (form: PassengerModel, stored: readonly StoredPassenger[]): boolean =>
  stored.some((entry) => isSamePerson(entry, personIn(form)));

/** Those whose forms ask for it and who weren't there when the booking was made, by `personKey` */
export const newlyTicked = (forms: readonly PassengerModel[], offered: readonly StoredPassenger[]): string[] =>
  forms
    .filter((form) => form.savePassengerInformation.value && !checkPassengerAlreadyAdded(form, offered))
    .map((form) => personKey(personIn(form)));

/**
 * The list with the passengers whose forms ask for it. One who is there already is brought up to date. Those whom this
 * booking has added when it was sent before make way: its forms may since have been corrected.
 */
export function withTickedPassengers(
  stored: readonly StoredPassenger[],
  forms: readonly PassengerModel[],
  addedBefore: readonly string[],
): StoredPassenger[] {
  const list = stored.filter((entry) => !addedBefore.includes(personKey(entry)));
  for (const form of forms) {
    const { typeKey } = form.type;
    if (!form.savePassengerInformation.value || typeKey === 'INFT') continue;
    const passenger: StoredPassenger = {
      givenName: form.givenName.value,
      surname: form.surname.value,
      birthDate: form.birthDate.value,
      gender: form.gender?.value ?? '',
      nationality: form.nationality.value,
      ...(form.membershipId && { membershipId: form.membershipId.value }),
      passengerType: typeKey,
    };
    const known = list.findIndex((entry) => isSamePerson(entry, passenger));
    if (known === -1) list.push(passenger);
    else list[known] = { ...list[known], ...passenger };
  }
  return list;
}

/**
 * The stored passengers as they're offered on a journey. A child who'll have grown up by its departure is hidden, one who
 * is no child on any journey any more is dropped. Age limits are in years.
 */
export function updateStoredPassengersAccordingToDob(
  stored: readonly StoredPassenger[],
  { max }: { max: number },
  departureDate: string,
  largestMax = max,
) {
  const tomorrow = dayjs(now()).add(1, 'day').startOf('day');
  const departure = readDate(departureDate, 'YYYY-MM-DD');
  const updatedStoredPassengers = stored.flatMap((entry, position) => {
    if (stored.findIndex((other) => isSamePerson(other, entry)) < position) return [];
    if (entry.passengerType !== 'CHLD') return { ...entry, visible: entry.visible ?? { value: true } };
    const born = readDate(entry.birthDate, 'DD.MM.YYYY');
    // Not so where the birth date can't be read
    if (born.add(largestMax, 'year').isBefore(tomorrow)) return [];
    return { ...entry, visible: { value: born.add(max, 'year').isAfter(departure) } };
  });
  return {
    updatedStoredPassengers,
    updateStorageRequired: JSON.stringify(updatedStoredPassengers) !== JSON.stringify(stored),
  };
}

/** The counter after a form was confirmed. */
export function updateTemporarilyStoredPassengers(
  counter: StoredPassengerCounter,
  form: PassengerModel,
  { id }: Pick<BookingPassenger, 'id'>,
  stored: readonly StoredPassenger[],
): StoredPassengerCounter {
  const { [id]: counted, ...others } = counter;
  const willBeAdded = form.savePassengerInformation.value && !checkPassengerAlreadyAdded(form, stored);
  if (willBeAdded === Boolean(counted)) return counter;
  return willBeAdded
    ? { ...counter, currentLength: counter.currentLength + 1, [id]: { temporarilyStored: true } }
    : { ...others, currentLength: counter.currentLength - 1 };
}

type Forms = { forms: PassengerModel[]; stored: StoredPassenger[] };

/** A stored passenger fills a form. Chosen once more, it leaves the form empty. */
export function fillFromStored(before: Forms, index: number, storedIndex: number): Forms {
  const { forms, stored } = cloneObject(before);
  const form = forms[index];
  const entry = stored[storedIndex];
  const link = form.savePassengerInformation;
  const isChosenAgain = entry.selectedScreenIndex === index && link.selectedIndex === storedIndex;
  delete stored[link.selectedIndex]?.selectedScreenIndex;
  if (isChosenAgain) {
    forms[index] = emptyForm(entry);
    return { forms, stored };
  }

  form.givenName.value = entry.givenName;
  form.surname.value = entry.surname;
  form.birthDate.value = entry.birthDate;
  form.nationality.value = entry.nationality;
  if (form.gender) form.gender.value = entry.gender;
  if (form.membershipId) form.membershipId.value = entry.membershipId ?? '';
  // The number of whoever stood there before
  if (form.passengerIIN) form.passengerIIN.value = '';
  followNationality(form, true);
  link.selectedIndex = storedIndex;
  entry.selectedScreenIndex = index;
  forms[index] = judgePassenger(form);
  return { forms, stored };
}

/** An empty form of that age, which shows what has to be filled in */
const emptyForm = ({ passengerType }: StoredPassenger): PassengerModel =>
  judgePassenger(passengerTemplates[passengerType]);

/**
 * The forms and the list's marks once a stored passenger is removed: forms that hold it are emptied, links to those
 * behind it move with them.
 */
export function updatePassengerValidationModelWhenStoredPassengerRemoved(
  forms: readonly PassengerModel[],
  stored: readonly StoredPassenger[],
  removed: number,
  errorArray: PassengerState['errorArray'],
) {
  const entry = stored[removed];
  const emptied = forms.map((form) => isSamePerson(entry, personIn(form)));
  const updatedValidationModel = forms.map((form, index) => {
    if (emptied[index]) return emptyForm(entry);
    const { savePassengerInformation: link } = form;
    if (link.selectedIndex < removed) return form;
    const selectedIndex = link.selectedIndex === removed ? -1 : link.selectedIndex - 1;
    return { ...form, savePassengerInformation: { ...link, selectedIndex } };
  });
  const updatedErrorArray = emptied.includes(true)
    ? emptied.map((isEmptied, index) => ({ index, error: isEmptied || (errorArray[index]?.error ?? false) }))
    : errorArray;
  return { updatedValidationModel, updatedErrorArray };
}

export const withoutPerson = (stored: readonly StoredPassenger[], person: StoredPassenger): StoredPassenger[] =>
  stored.filter((entry) => !isSamePerson(entry, person));

/** "ANNA M. L." for Anna Maria Lopez */
export const customFormat = (name: string): string => {
  const [first, ...others] = name.trim().split(/\s+/);
  return [first, ...others.map((other) => `${other[0]}.`)].join(' ').toUpperCase();
};
