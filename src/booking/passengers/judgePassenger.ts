import { checkButtonisEnabled, updateValidationModel } from '../../ui/fields/validationUtils';
import { lacksWheelChairKind } from './assistanceNeeds';
import type { PassengerModel } from './passengerModels';
import type { PassengerState } from './passengerSlice';

/** Whether a passenger's form says all that the airline has to know */
export const isPassengerComplete = (form: PassengerModel): boolean =>
  checkButtonisEnabled(form) && !lacksWheelChairKind(form.disabled);

/** All is there, but for the kind of a wheelchair, which the form asks for last */
export const lacksOnlyHelp = (form: PassengerModel): boolean =>
  checkButtonisEnabled(form) && lacksWheelChairKind(form.disabled);

/** The marks of the list of passengers */
export const markPassengers = (forms: readonly PassengerModel[]): PassengerState['errorArray'] =>
  forms.map((form, index) => ({ index, error: !isPassengerComplete(form) }));

/** A copy of the form that shows what is wrong or missing */
export function judgePassenger(form: PassengerModel): PassengerModel {
  const judged = updateValidationModel(form);
  judged.disabled.error = lacksWheelChairKind(judged.disabled);
  return judged;
}
