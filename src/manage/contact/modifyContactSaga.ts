import equal from 'fast-deep-equal';
import { call } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { apiService } from '../../gateway/apiService';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { newest } from '../../store/watch';
import { translate } from '../../texts/localization';
import { answerContactEdit } from '../../trip/travellers/contactEdits';
import type { ContactPersonForm } from '../../trip/travellers/contactPersonForm';
import { checkButtonisEnabled, updateValidationModel } from '../../ui/fields/validationUtils';
import { generateModifyContactBody, isUpToDate, setContactPerson } from './bookedContact';

export function* contactWatcher() {
  yield* newest(actionTypes.MBK_CONTACT_VALUE_CHANGED, editContact);
  yield* newest(actionTypes.MBK_MODIFY_CONTACT, modifyContact);
}

function* editContact({ payload: edit }: AppAction<'MBK_CONTACT_VALUE_CHANGED'>) {
  const { contactPersonValidationForm: before } = yield* slice('manageBooking');
  yield* keepForm(before, answerContactEdit(before, edit));
}

function* keepForm(before: ContactPersonForm, payload: ContactPersonForm) {
  if (!equal(payload, before)) yield* put({ type: actionTypes.MBK_SET_CONTACT_VALIDATION, payload });
}

function* modifyContact({ payload: navigation }: AppAction<'MBK_MODIFY_CONTACT'>) {
  const { contactPersonValidationForm: before, contactPerson } = yield* slice('manageBooking');
  // Judged as it stands: what was wrong with it when the booking was read may have been put right
  const form = updateValidationModel(before);
  yield* keepForm(before, form);
  if (!checkButtonisEnabled(form)) return;
  if (isUpToDate(form, contactPerson)) {
    yield* put(showHideMainInfoModal(translate('mbk_change_contact_up_to_date'), true, 'error'));
    return;
  }
  yield* sendContact(form);
  navigation.goBack();
  yield* put(showHideMainInfoModal(translate('mbk_change_contact_success_test'), true, 'success'));
}

/** Shows the contact as the booking has it then. One that's still the same wasn't changed, whatever was answered. */
const sendContact = underLoader(function* (form: ContactPersonForm) {
  const { contactPerson: before } = yield* slice('manageBooking');
  const { key, conversationToken, memberToken, currency, language } = yield* callContext('manageBooking');
  const body = generateModifyContactBody(form);
  yield* call(apiService.modifyContact, key, conversationToken, body, memberToken, currency, language);
  const { contacts } = yield* call(apiService.getBooking, key, conversationToken, memberToken, currency, language);
  const payload = setContactPerson(contacts?.[0]);
  if (equal(payload, before)) throw new Error('The booking has kept its contact');
  yield* put({ type: actionTypes.MBK_SET_NEW_CONTACT_PERSON, payload });
});
