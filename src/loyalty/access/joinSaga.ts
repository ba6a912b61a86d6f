import { call } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { apiService } from '../../gateway/apiService';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { translate } from '../../texts/localization';
import { checkButtonisEnabled, updateValidationModel } from '../../ui/fields/validationUtils';
import { forgetPasswordValidationModel, signUpValidationModel } from '../loyaltyForms';
import type { LoyaltyState } from '../loyaltySlice';
import { generateForgetPasswordBody, generateSignUpBody } from '../memberBodies';
import { answerSignUpEdit } from '../profile/memberEdits';

export function* changeSignUpField({ payload }: AppAction<'LY_SIGNUP_VALUE_CHANGED'>) {
  const { signUpValidationModel: before } = yield* slice('loyalty');
  const form = answerSignUpEdit(before, payload);
  if (form !== before) yield* put({ type: actionTypes.LY_SET_SIGNUP_VALIDATION, payload: form });
}

/** Makes the traveller a member, who then signs in. */
export function* signUp({ payload: navigation }: AppAction<'LY_SIGN_UP'>) {
  const { signUpValidationModel: form, confirmConditions } = yield* slice('loyalty');
  const judged = updateValidationModel(form);
  yield* put({ type: actionTypes.LY_SET_SIGNUP_VALIDATION, payload: judged });
  if (!checkButtonisEnabled(judged)) return;
  if (!confirmConditions) {
    yield* put(showHideMainInfoModal(translate('contact_passenger_privacy_policy_warning'), true, 'error'));
    return;
  }

  yield* enrol(form);
  navigation.pop();
  yield* put(showHideMainInfoModal(translate('loyalty_register_activation_message'), true, 'success'));
}

const enrol = underLoader(function* (form: LoyaltyState['signUpValidationModel']) {
  const { key, currency, language } = yield* callContext();
  yield* call(apiService.lyEnrollMember, key, generateSignUpBody(form, language), currency, language);
});

/** A form that was left half-way begins anew, and so does the consent. */
export function* resetSignUp() {
  const { signUpValidationModel: form } = yield* slice('loyalty');
  const isBegun = Object.values(form).some(({ value }) => value !== '');
  yield* put({ type: actionTypes.LY_SET_SIGNUP_VALIDATION, payload: signUpValidationModel });
  if (isBegun) yield* put({ type: actionTypes.LY_CONFIRM_CONDITIONS, payload: false });
}

/** Has a new PIN sent to the member's e-mail address. */
export function* sendPin({ payload: navigation }: AppAction<'LY_FORGET_PASSWORD'>) {
  const { forgetPasswordValidationModel: form } = yield* slice('loyalty');
  if (!checkButtonisEnabled(form)) {
    yield* put({ type: actionTypes.LY_SET_FORGOT_PASSWORD_VALIDATION, payload: updateValidationModel(form) });
    return;
  }
  yield* askForPin(form);
  navigation.pop();
  yield* put(showHideMainInfoModal(translate('loyalty_forgot_password_success_text'), true, 'success'));
}

const askForPin = underLoader(function* (form: LoyaltyState['forgetPasswordValidationModel']) {
  const { key, currency, language } = yield* callContext();
  yield* call(apiService.lySendPinViaEmail, key, generateForgetPasswordBody(form), currency, language);
});

export function* resetForgottenPin() {
  yield* put({ type: actionTypes.LY_SET_FORGOT_PASSWORD_VALIDATION, payload: forgetPasswordValidationModel });
}
