/*
 * Runs the stored-passenger sagas through a test store and checks the passenger slice and the
 * phone's own list side by side. `openForms` puts the same people in both places, then a test
 * dispatches actions as the screens would. Since the sagas go on after a dispatch returns, each
 * check waits, either for the store to settle or for the expected value to appear.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { emptyDevice } from '../../platform/emptyDevice';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { passOnStoredPassPressed, passRemoveStoredPassenger } from './passengerActions';
import { devicePassengers, type StoredPassenger } from './storedPassengers';
import { formsOf } from './testPassengers';

beforeEach(emptyDevice);

const adult = (givenName: string): StoredPassenger => ({
  givenName,
  surname: 'LOPEZ',
  birthDate: '05.03.1990',
  gender: 'F',
  nationality: 'TN',
  membershipId: '',
  passengerType: 'ADLT',
  visible: { value: true },
});
/**
 * The three differ in given name alone, so telling them apart rests on that one field.
 */
const [anna, bea, carla] = ['ANNA', 'BEA', 'CARLA'].map(adult);

/** Two adults' forms, before the list that marks none of them */
async function openForms(...stored: StoredPassenger[]) {
  // The phone gets the list before the store does, because a removal edits both and they have to
  // start out equal.
  await devicePassengers.write(stored);
  const store = testStore();
  const forms = formsOf('ADLT', 'ADLT');
  const marks = forms.map((_, index) => ({ index, error: false }));
  store.dispatch({ type: actionTypes.PASS_SET_VALIDATION_MODEL, payload: forms });
  store.dispatch({ type: actionTypes.PASS_SET_ERROR_ARRAY, payload: marks });
  store.dispatch({ type: actionTypes.PASS_SET_STORED_DATA, payload: stored });
  store.dispatch({ type: actionTypes.PASS_SET_STORED_PASSENGER_LENGTH, payload: { currentLength: stored.length } });
  // A function and not a value, so that a test sees the slice as it is at the time of asking.
  const passenger = () => store.getState().passenger;
  return { store, passenger, errors: () => passenger().errorArray.map(({ error }) => error) };
}

test('a passenger is removed from the phone too, and from the form that they fill', async () => {
  const { store, passenger, errors } = await openForms(anna, bea, carla);
  // Bea, second in the list, fills the second form. The removals below start with Anna, who fills
  // none.
  store.dispatch(passOnStoredPassPressed(bea, 1, 1));
  const remove = async (index: number, left: number) => {
    store.dispatch(passRemoveStoredPassenger(index));
    await store.settled();
    expect(passenger().currentStoredPassengers.currentLength).toBe(left);
  };
  await remove(0, 2);
  // Anna's removal moves Bea from place 1 to place 0 in the list, yet her form stays filled and
  // unmarked.
  expect([errors(), passenger().passengerValidationModel[1].givenName.value]).toEqual([[false, false], 'BEA']);
  await remove(0, 1);
  // Index 0 is Bea by now: the form she filled loses her name and is marked as faulty, while the
  // first form is left alone.
  expect([errors(), passenger().passengerValidationModel[1].givenName.value]).toEqual([[false, true], '']);
  expect(passenger().storedPassengerData).toEqual([carla]);
  expect(await devicePassengers.read()).toEqual([carla]);
});

test('two removals right after each other take those two from the phone', async () => {
  const { store, passenger } = await openForms(anna, bea, carla);
  store.dispatch(passRemoveStoredPassenger(0));
  // Waits for the store's list and not for the whole run. The saga changes that list before it
  // writes to the phone, so the second removal can arrive while the first is still writing.
  await vi.waitFor(() => expect(passenger().storedPassengerData).toEqual([bea, carla]));
  store.dispatch(passRemoveStoredPassenger(0));
  await vi.waitFor(() => expect(passenger().storedPassengerData).toEqual([carla]));
  await vi.waitFor(async () => expect(await devicePassengers.read()).toEqual([carla]));
});

test('an entry that can’t be read takes no other with it', async () => {
  const { store } = await openForms();
  // Written past `devicePassengers`, to get a null and an entry with nothing but a given name
  // among two whole ones.
  localStorage.setItem('storedPassengerData', JSON.stringify([null, anna, { givenName: 'BEA' }, carla]));
  expect(await devicePassengers.read()).toEqual([anna, carla]);
  store.dispatch({ type: actionTypes.PASS_UPDATE_STORE_PASSENGER_DATA });
  // Saving writes back what could be read, so the two broken entries are gone from the raw text as
  // well.
  await vi.waitFor(() => expect(localStorage.getItem('storedPassengerData')).toBe(JSON.stringify([anna, carla])));
});

test('passengers are kept once, as they were last sent, beside those of other bookings', async () => {
  const { store, passenger } = await openForms(anna);
  store.dispatch(passOnStoredPassPressed(anna, 0, 0));
  const [first, second] = passenger().passengerValidationModel;
  const ticked = { ...first.savePassengerInformation, value: true };
  const send = async (givenName: string) => {
    // The second form copies Anna's apart from the given name, which makes it a different person
    // with the same details.
    const forms = [
      { ...first, savePassengerInformation: ticked },
      { ...first, givenName: { ...second.givenName, value: givenName }, savePassengerInformation: ticked },
    ];
    store.dispatch({ type: actionTypes.PASS_SET_VALIDATION_MODEL, payload: forms });
    // In a hurry
    for (let time = 0; time < 2; time++) store.dispatch({ type: actionTypes.PASS_UPDATE_STORE_PASSENGER_DATA });
    await store.settled();
    // In turn after both
    await devicePassengers.change(() => undefined);
  };
  // Newcomers are kept without `visible`, whereas Anna, who was in the list before, still has
  // hers.
  const unseen = ({ visible, ...newcomer }: StoredPassenger) => newcomer;
  await send('BAE');
  expect(await devicePassengers.read()).toEqual([anna, { ...unseen(bea), givenName: 'BAE' }]);
  // By a booking above this one, which has ended
  await devicePassengers.change((stored = []) => [...stored, unseen(carla)]);
  // The corrected name replaces the one sent before: 'BAE' goes, Carla from the other booking
  // stays, and Bea comes in at the end.
  await send('BEA');
  expect(await devicePassengers.read()).toEqual([anna, unseen(carla), unseen(bea)]);
});
