import { actionTypes } from '../../store/actionTypes';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { withMember } from './newForms';

/** Who signs in among the passengers is the first of them. A stored passenger who stood there may fill another form. */
export function* takeFirstForm() {
  const { personalInfoValidationModel: member } = yield* slice('loyalty');
  const { passengerValidationModel, contactPersonValidationForm, storedPassengerData } = yield* slice('passenger');
  const before = { forms: passengerValidationModel, contact: contactPersonValidationForm };
  const { forms, contact } = withMember(before, member);
  if (forms[0]) forms[0].savePassengerInformation.selectedIndex = -1;
  const stored = storedPassengerData.map((entry) =>
    entry.selectedScreenIndex === 0 ? { ...entry, selectedScreenIndex: undefined } : entry,
  );
  yield* put({ type: actionTypes.PASS_SET_VALIDATION_MODEL, payload: forms });
  yield* put({ type: actionTypes.PASS_SET_CONTACT_VALIDATION_MODEL, payload: contact });
  yield* put({ type: actionTypes.PASS_SET_STORED_DATA, payload: stored });
}
