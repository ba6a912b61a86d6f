import { checkButtonisEnabled, updateValidationModel } from '../../ui/fields/validationUtils';
import { lacksWheelChairKind } from './assistanceNeeds';
import type { PassengerModel } from './passengerModels';

/** Whether a passenger's form says all that the airline has to know */
export const isPassengerComplete = (form: PassengerModel): boolean =>
  checkButtonisEnabled(form) && !lacksWheelChairKind(form.disabled);

/** A copy of the form that shows what is wrong or missing */
export function judgePassenger(form: PassengerModel): PassengerModel {
  const judged = updateValidationModel(form);
  judged.disabled.error = lacksWheelChairKind(judged.disabled);
  return judged;
}
