import equal from 'fast-deep-equal';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { answerContactEdit, type ContactEdit } from '../../trip/travellers/contactEdits';
import { contactFromPassenger } from './contactFromPassenger';

/** `value` is the place in the booking of somebody just chosen; without one, the choice made before stays. */
export function* chooseContactPerson({ payload: { value } }: AppAction<'SET_CONTACT_PERSON_FROM_PASS'>) {
  const { isPassengerContact, passengerList, contactPersonValidationForm } = yield* slice('passenger');
  const { loggedIn, personalInfoValidationModel: member } = yield* slice('loyalty');
  const chosen = value !== undefined && value >= 0 ? value : isPassengerContact;
  const contact = contactFromPassenger(contactPersonValidationForm, {
    passenger: passengerList[Math.max(chosen, 0)],
    isNew: value !== undefined,
    profile: loggedIn && chosen === 0 ? member : undefined,
    member: loggedIn ? member : undefined,
  });
  yield* put({ type: actionTypes.PASS_IS_PASS_CONTACT_PERSON, payload: chosen });
  yield* put({ type: actionTypes.PASS_SET_CONTACT_VALIDATION_MODEL, payload: contact });
}

export function* changeContact(edit: ContactEdit) {
  const { contactPersonValidationForm: before } = yield* slice('passenger');
  const contact = answerContactEdit(before, edit);
  if (!equal(contact, before)) yield* put({ type: actionTypes.PASS_SET_CONTACT_VALIDATION_MODEL, payload: contact });
}
