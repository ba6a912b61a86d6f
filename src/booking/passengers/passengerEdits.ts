import { cloneObject } from '../../store/cloneObject';
import type { EditType } from '../../ui/fields/validationUtils';
import { answerNeed, type Need } from './assistanceNeeds';
import { followNationality } from './identityNumber';
import type { PassengerModel } from './passengerModels';
import type { StoredPassenger } from './storedPassengers';

export type TextField = 'parentId' | 'gender' | 'givenName' | 'surname' | 'birthDate' | 'passengerIIN' | 'membershipId';

/** What an input of a passenger's form reports */
export type PassengerEdit =
  | { type: TextField; text: string; editType?: Exclude<EditType, 'countryCode'> }
  | { type: 'savePassengerInformation'; text: boolean; editType: 'endEdit' }
  | { type: 'disabled'; text: boolean; editType: Need };

type Forms = { forms: PassengerModel[]; stored: StoredPassenger[] };

/** The forms after an edit of one of them */
export function answerPassengerEdit(before: Forms, index: number, edit: PassengerEdit): Forms {
  const { forms, stored } = cloneObject(before);
  const form = forms[index];
  const link = form.savePassengerInformation;
  if (edit.editType === 'endEdit' && link.selectedIndex !== -1) {
    // What a stored passenger has filled is the traveller's own once they've worked on it
    delete stored[link.selectedIndex]?.selectedScreenIndex;
    link.selectedIndex = -1;
  }

  if (edit.type === 'disabled') form.disabled = answerNeed(form.disabled, edit.editType, edit.text);
  else if (edit.type === 'savePassengerInformation') link.value = edit.text;
  else writeText(form, edit);

  if (edit.type === 'parentId')
    // An adult holds one infant
    for (const other of forms) if (other !== form && other.parentId?.value === edit.text) other.parentId.value = '';
  followNationality(form, edit.type === 'birthDate' || edit.type === 'gender');
  return { forms, stored };
}

function writeText(form: PassengerModel, { type, text, editType }: PassengerEdit & { type: TextField; text: string }) {
  const field = form[type];
  if (!field) return;
  const isLeft = editType === 'endEdit' && type !== 'gender';
  // A membership number is welcome, but never in the way
  field.error = isLeft && type !== 'membershipId' && !field.validation(text);
  if (editType !== 'onFocus' && !isLeft) field.value = text;
}
