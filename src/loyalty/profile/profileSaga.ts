import { call, race, take } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { apiService } from '../../gateway/apiService';
import type { UpdateMemberBody } from '../../gateway/memberRecords';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { translate } from '../../texts/localization';
import { checkButtonisEnabled, updateValidationModel } from '../../ui/fields/validationUtils';
import { keepToken, welcomeMember } from '../access/signInSaga';
import { generateUpdateMemberBody } from '../memberBodies';
import { answerProfileEdit, atRest } from './memberEdits';

export function* changeProfileField({ payload }: AppAction<'LY_MEMBER_INFO_CHANGED'>) {
  const { personalInfoValidationModel: before } = yield* slice('loyalty');
  const form = answerProfileEdit(before, payload);
  if (form !== before) yield* put({ type: actionTypes.LY_SET_PERSONAL_INFO_VALIDATION, payload: form });
}

export function* saveProfile({ payload: navigation }: AppAction<'LY_SET_MEMBER_INFO'>) {
  const { personalInfoValidationModel: form, memberData } = yield* slice('loyalty');
  // What members can't change must not hold them up: not every name fits the forms' rule
  const { givenName, surname, nationality, ...changeable } = form;
  // Judged as it stands: a number that was put right is marked until its field is left
  const judged = updateValidationModel(changeable);
  yield* put({ type: actionTypes.LY_SET_PERSONAL_INFO_VALIDATION, payload: { ...form, ...judged } });
  if (!checkButtonisEnabled(judged)) return;

  yield* sendProfile(generateUpdateMemberBody(form, memberData));
  navigation.popToTop();
  yield* put(showHideMainInfoModal(translate('loyalty_personal_information_success_text'), true, 'success'));
}

const sendProfile = underLoader(function* (body: UpdateMemberBody) {
  const { key, memberToken, currency, language } = yield* callContext();
  yield* call(apiService.lyUpdateMemberInfo, key, body, memberToken, currency, language);
  yield* changePin();
});

/** Where it fails, the PIN stays in the form: pressed again, the button sends it again. */
export function* changePin() {
  const { personalInfoValidationModel: form } = yield* slice('loyalty');
  const newPin = form.newPassword.value;
  if (!newPin) return;
  const { key, memberToken, currency, language } = yield* callContext();
  const { headers } = yield* call(apiService.lyChangeMemberPin, key, { newPin }, memberToken, currency, language);
  yield* put({ type: actionTypes.LY_SET_PERSONAL_INFO_VALIDATION, payload: atRest(form) });
  const renewed = headers['x-loyalty-token'];
  if (!renewed) return;
  // The old token ends with the first use of this one
  yield* put({ type: actionTypes.LY_SET_LOYALTY_TOKEN, payload: renewed });
  yield* call(keepToken, renewed);
}

/** Drops what was edited but not saved. A PIN goes at once: nobody would see that the next save sends it. */
export const reloadProfile = contained(function* () {
  const { personalInfoValidationModel: left } = yield* slice('loyalty');
  yield* put({ type: actionTypes.LY_SET_PERSONAL_INFO_VALIDATION, payload: atRest(left) });
  const { key, memberToken, currency, language } = yield* callContext();
  if (!memberToken) return;
  const before = yield* slice('loyalty');
  // A save overtakes it: the profile that's on its way is older
  const { memberData } = yield* race({
    memberData: call(apiService.getMemberInformations, key, memberToken, currency, language),
    save: take(actionTypes.LY_SET_MEMBER_INFO),
  });
  if (!memberData) return;
  const { personalInfoValidationModel } = yield* slice('loyalty');
  // Edited anew, the form would lose the edits
  if (personalInfoValidationModel === before.personalInfoValidationModel) yield* welcomeMember(memberData, memberToken);
});
