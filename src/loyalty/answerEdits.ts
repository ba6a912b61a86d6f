import type { AppAction } from '../store/appAction';
import { put } from '../store/put';
import { slice } from '../store/slice';
import { answerFieldEvent, type EditType, type ValidationModel } from '../ui/fields/validationUtils';
import type { LoyaltyState } from './loyaltySlice';

type Form =
  | 'logInValidationModel'
  | 'forgetPasswordValidationModel'
  | 'myTicketsValidationModel'
  | 'myPointsValidationModel'
  | 'familyInviteValidationModel';

/** What an input of a form reports. Pickers have no kind of edit. */
export type Edit<Fields extends ValidationModel> = {
  text: Fields[keyof Fields & string]['value'];
  type: keyof Fields & string;
  editType?: Exclude<EditType, 'countryCode'>;
};

/** Answers what the inputs of a form report. The member's two forms have rules of their own. */
export const answerEdits = <Name extends Form>(name: Name, keep: (form: LoyaltyState[Name]) => AppAction) =>
  function* ({ payload: { text, type, editType = 'onChange' } }: { payload: Edit<LoyaltyState[Name]> }) {
    const before = (yield* slice('loyalty'))[name];
    const form = answerFieldEvent(before, type, text, editType);
    if (form !== before) yield* put(keep(form));
  };
