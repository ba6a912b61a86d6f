/*
 * Moves passengers between the booking forms, the list in the passenger slice and the list on the
 * phone. Choosing an entry changes the forms and the slice's list; removing one also changes the
 * phone, and saving writes the ticked forms there. Changes to the phone are handed over as
 * functions of what it holds at that time, so entries that the slice doesn't know of survive.
 */
import { call } from 'typed-redux-saga';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { reportedAs } from '../../store/reportedAs';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import {
  devicePassengers,
  fillFromStored,
  newlyTicked,
  type StoredPassenger,
  updatePassengerValidationModelWhenStoredPassengerRemoved,
  withoutPerson,
  withTickedPassengers,
} from './storedPassengers';

/** Once the airline knows the passengers, the phone keeps those who are to be kept. */
export const storePassengers = contained(function* () {
  // `addedPassengers` is read before the next step replaces it, so it still names those added by
  // the previous send. After 'BAE' is corrected to 'BEA', that is how the list can drop the first
  // while it takes in the second.
  const { passengerValidationModel: forms, storedPassengerData, addedPassengers } = yield* slice('passenger');
  yield* put({ type: actionTypes.PASS_SET_ADDED_PASSENGERS, payload: newlyTicked(forms, storedPassengerData) });
  yield* call(devicePassengers.change, (stored: StoredPassenger[] = []) =>
    withTickedPassengers(stored, forms, addedPassengers),
  );
});

export function* chooseStoredPassenger({ payload }: AppAction<'PASS_ON_STORED_PRESSED'>) {
  const { passengerValidationModel, storedPassengerData } = yield* slice('passenger');
  // An index outside the list leaves forms and list as they are.
  if (!storedPassengerData[payload.storedIndex]) return;
  const before = { forms: passengerValidationModel, stored: storedPassengerData };
  const { forms, stored } = fillFromStored(before, payload.index, payload.storedIndex);
  yield* put({ type: actionTypes.PASS_SET_VALIDATION_MODEL, payload: forms });
  yield* put({ type: actionTypes.PASS_SET_STORED_DATA, payload: stored });
}

export const removeStoredPassenger = reportedAs(
  'Passengers/Remove Stored Passenger',
  underLoader(function* ({ payload: { index } }: AppAction<'PASS_REMOVE_STORED_PASSENGER'>) {
    const { storedPassengerData, currentStoredPassengers, passengerValidationModel, errorArray } =
      yield* slice('passenger');
    const removed = storedPassengerData[index];
    // Ends before the counter goes down, so an index with no entry can't make it differ from the
    // list.
    if (!removed) return;
    const { currentLength } = currentStoredPassengers;
    const counter = { ...currentStoredPassengers, currentLength: currentLength - 1 };
    // Compares by identity, which works within the slice. The phone's entries are other objects,
    // hence `withoutPerson` there.
    const left = storedPassengerData.filter((entry) => entry !== removed);
    // Takes the list from before the removal, since `index` counts in that one. In the shortened
    // list, index 0 of Anna, Bea and Carla would point to Bea.
    const { updatedValidationModel, updatedErrorArray } = updatePassengerValidationModelWhenStoredPassengerRemoved(
      passengerValidationModel,
      storedPassengerData,
      index,
      errorArray,
    );
    yield* put({ type: actionTypes.PASS_SET_STORED_PASSENGER_LENGTH, payload: counter });
    yield* put({ type: actionTypes.PASS_SET_STORED_DATA, payload: left });
    yield* put({ type: actionTypes.PASS_SET_VALIDATION_MODEL, payload: updatedValidationModel });
    yield* put({ type: actionTypes.PASS_SET_ERROR_ARRAY, payload: updatedErrorArray });
    // Last: the next removal, which ends this run, finds the list and the forms as they are by now
    yield* call(devicePassengers.change, (stored?: StoredPassenger[]) => stored && withoutPerson(stored, removed));
  }),
);
