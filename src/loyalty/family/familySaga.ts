/*
 * Loads a member's family lists into the store and carries out what the member does with them:
 * inviting someone, answering a request, ending a relationship. Each change goes to the server
 * first and the lists are then read again through readFamily, so nothing is patched locally. The
 * readers hand nothing to each other directly: what one puts into the loyalty slice, a later step
 * picks up from there, which makes their order part of the logic.
 */
import { call } from 'typed-redux-saga';
import { showHideMainInfoModal } from '../../app/initialActions';
import { apiService } from '../../gateway/apiService';
import { hasEndedToken } from '../../gateway/GatewayError';
import type { InviteDocument } from '../../gateway/memberRecords';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { callContext } from '../../store/callContext';
import { put } from '../../store/put';
import { screenRoutes } from '../../store/screenRoutes';
import { slice } from '../../store/slice';
import { underLoader } from '../../store/underLoader';
import { translate } from '../../texts/localization';
import { generateRelationshipRequest } from './relationships';

/**
 * A list that fails is dealt with inside readFamily, so the screen still opens with whatever the
 * store holds. An ended token is thrown out of it instead, and the navigation is then not reached.
 */
export const loadFamily = underLoader(function* ({ payload }: AppAction<'LY_LOAD_FAMILY_MANAGEMENT'>) {
  yield* readFamily();
  payload.navigation.navigate(screenRoutes.RELATIONSHIP_MANAGEMENT_SCREEN);
});

/** Each list by itself: one that can't be read stays as it was. */
function* readFamily(isSilent = false) {
  function* reading(errorFlow: string, read: () => Generator) {
    try {
      yield* call(read);
    } catch (error) {
      // Leaves the reading of this list alone, so the next one is still tried. As it stands before
      // the token check, a silent refresh doesn't throw for an ended token either.
      if (isSilent) return;
      // Nobody's family any more: the member has to sign in again
      if (hasEndedToken(error)) throw error;
      yield* put({ type: actionTypes.ERROR_HANDLE, payload: { error, errorFlow } });
    }
  }
  yield* reading('getFamilyRelatedMembers', readRelatedMembers);
  // Has to come after the related members: their reader puts the action that tells whether the
  // member is the head. Looked up earlier, the flag would be the one from the previous load.
  if ((yield* slice('loyalty')).isFamilyHead) yield* reading('getFamilyRelationshipTypes', readRelationshipTypes);
  yield* reading('getFamilyRequestedRelationships', readRequests);
}

function* readRelatedMembers() {
  const { key, memberToken, currency, language } = yield* callContext();
  const members = yield* call(apiService.getRelatedMembers, key, memberToken, currency, language);
  // The first member's relation decides for the whole list: 'Family Member of' puts false, any
  // other text true. With an empty list or no relation nothing is put, and the flag keeps its
  // earlier value.
  const relation = members[0]?.relationName;
  if (relation) yield* put({ type: actionTypes.LY_IS_MEMBER_FAMILY_HEAD, payload: relation !== 'Family Member of' });
  yield* put({ type: actionTypes.LY_SET_RELATED_MEMBERS, payload: members });
}

function* readRelationshipTypes() {
  const { key, memberToken, currency, language } = yield* callContext();
  const types = yield* call(apiService.getFamilyRelationshipTypes, key, memberToken, currency, language);
  yield* put({ type: actionTypes.LY_SET_RELATIONSHIP_TYPES, payload: types });
  // Needs the put above to be done, since it takes the types from the slice.
  yield* chooseOnlyType();
}

/** The form offers no choice where there's nothing to choose from. */
function* chooseOnlyType() {
  const { relationshipTypeList: types = [], familyInviteValidationModel: form } = yield* slice('loyalty');
  // With no types or several, the form is left alone. With exactly one, only the field's value is
  // replaced and its other properties are carried over.
  if (types.length !== 1) return;
  const relationshipType = { ...form.relationshipType, value: types[0] };
  yield* put({ type: actionTypes.LY_SET_FAMILY_INVITE_VALIDATION_MODEL, payload: { ...form, relationshipType } });
}

function* readRequests() {
  const { key, memberToken, currency, language } = yield* callContext();
  const payload = yield* call(apiService.getFamilyRequestedRelationships, key, memberToken, currency, language);
  yield* put({ type: actionTypes.LY_SET_REQUESTED_RELATIONSHIPS, payload });
}

/** Until it's sent, the form and its document stay as they are. */
export function* submitInvitation() {
  const { invitePhotoOrDocumentRequest: document } = yield* slice('loyalty');
  if (!isComplete(document)) return;
  const status = yield* sendInvitation(document);
  if (status !== 'Success') {
    // The status doubles as a text key. Where that gives no text, the general message is shown.
    const reason = translate(String(status)) || translate('REQUEST_MEMBER_RELATIONSHIP_ERR');
    yield* put(showHideMainInfoModal(reason, true, 'error'));
    return;
  }
  yield* put(showHideMainInfoModal(translate('loyalty_invitation_sent_success_text'), true, 'success'));
  // The choice of the only type follows the reset, which would otherwise undo it.
  yield* put({ type: actionTypes.LY_RESET_FAMILY_INVITE_VALIDATION_MODEL });
  yield* chooseOnlyType();
  // In the place of the good news, a failure would have the member invite again
  yield* readFamily(true);
}

const isComplete = (document: Partial<InviteDocument>): document is InviteDocument => Boolean(document.fileName);

/** Gives what the airline says to it, nothing where the document didn't arrive. */
const sendInvitation = underLoader(function* (document: InviteDocument) {
  const { key, memberToken } = yield* callContext();
  const upload = yield* call(apiService.lyUploadMemberFile, key, document, memberToken);
  const fileId = upload.data?.fileId;
  if (!fileId) return undefined;
  yield* put({ type: actionTypes.LY_SET_UPLOADED_DOCUMENT_ID, payload: fileId });
  // Read after the upload, so the request carries the form as it stands by then.
  const { familyInviteValidationModel } = yield* slice('loyalty');
  const request = generateRelationshipRequest(fileId, familyInviteValidationModel);
  const { data } = yield* call(apiService.lyRequestRelationship, key, request, memberToken);
  return data?.status;
});

/**
 * Accepting and declining take the same call, told apart by the decision alone. If the call
 * throws, the lists aren't read again.
 */
export const answerRequest = underLoader(function* ({ payload }: AppAction<'LY_EVALUATE_RELATIONSHIP'>) {
  const { key, memberToken } = yield* callContext();
  const answer = { isAccepted: payload.decision, toMembershipId: payload.toMembershipId };
  yield* call(apiService.lyEvaluateRelationship, key, answer, memberToken);
  yield* readFamily();
});

export const removeRelationship = underLoader(function* ({ payload }: AppAction<'LY_REMOVE_RELATIONSHIP'>) {
  const { key, memberToken, currency, language } = yield* callContext();
  const { relationshipId } = payload;
  yield* call(apiService.lyRemoveRelationship, key, relationshipId, memberToken, currency, language);
  yield* readFamily();
});
