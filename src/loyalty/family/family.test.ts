import { expect, test, vi } from 'vitest';
import { testNavigation } from '../../app/testNavigation';
import { pickDocument } from '../../platform/pickDocument';
import { scaledCopy } from '../../platform/scaledCopy';
import { actionTypes } from '../../store/actionTypes';
import { testAirline } from '../../store/testAirline';
import {
  capturePhoto,
  lyEvaluateRelationship,
  lyFamilyInviteValueChanged,
  lyLoadFamilyManagement,
  lyLogoutOperations,
  lyRemoveRelationship,
  lySubmitInvitation,
  uploadInvitationDocument,
} from '../loyaltyActions';
import { signedIn, signInScreen } from '../testMember';

vi.mock('../../platform/pickDocument', () => ({ pickDocument: vi.fn() }));
vi.mock('../../platform/scaledCopy', () => ({ scaledCopy: vi.fn() }));
vi.mock('../../platform/gallery', () => ({
  gallery: { permission: async () => ({ granted: false, canAskAgain: true }), request: async () => {} },
}));

const airline = await testAirline({ now: '2030-05-06T09:00' });

const PAPER = 'data:text/plain;base64,QUJD';

async function openFamily(username: string, pin: string) {
  const member = await signedIn(username, pin);
  const { store, navigation } = member;
  airline.clearLog();
  store.dispatch(lyLoadFamilyManagement(navigation, 'MemberScreen'));
  await store.settled();
  return member;
}

const calls = () => {
  const made = airline.log().map(({ call }) => call);
  airline.clearLog();
  return made;
};
const allLists = ['getRelatedMembers', 'getFamilyRelationshipTypes', 'getFamilyRequestedRelationships'];

test('only the head of a family may invite; the next member begins anew', async () => {
  const { store, loyalty, navigation } = await openFamily('1000234569', '3456');
  expect(calls()).toEqual(['getRelatedMembers', 'getFamilyRequestedRelationships']);
  expect([loyalty().isFamilyHead, loyalty().relatedMembers?.length]).toEqual([false, 1]);
  expect(navigation.navigate).toHaveBeenLastCalledWith('RelationshipManagementScreen');

  store.dispatch(lyLogoutOperations({ closeDrawer: () => {} }));
  await store.settled();
  expect([loyalty().isFamilyHead, loyalty().relatedMembers]).toEqual([true, undefined]);
  signInScreen('1000234568', '2345', store).press();
  await store.settled();
  airline.clearLog();
  store.dispatch(lyLoadFamilyManagement(navigation, 'MemberScreen'));
  await store.settled();
  expect(calls()).toEqual(allLists);
});

test('an invitation keeps its form and document until it’s sent', async () => {
  const { store, loyalty, message, navigation } = await openFamily('1000234567', '1234');
  const type = loyalty().relationshipTypeList?.[1] ?? '';
  store.dispatch(lyFamilyInviteValueChanged(type, 'relationshipType', 'endEdit'));
  store.dispatch(lyFamilyInviteValueChanged('1000234568', 'membershipId', 'onChange'));
  store.dispatch(lyFamilyInviteValueChanged('KARIM', 'givenName', 'onChange'));
  store.dispatch(lyFamilyInviteValueChanged('HADAD', 'surname', 'onChange'));
  store.dispatch(uploadInvitationDocument(navigation));
  await store.settled();
  expect([message(), loyalty().invitePhotoOrDocumentRequest]).toEqual(['', {}]);
  vi.mocked(pickDocument).mockResolvedValue({ name: 'family.pdf', uri: PAPER });
  store.dispatch(uploadInvitationDocument(navigation));
  await store.settled();
  calls();

  const submit = async () => {
    store.dispatch(lySubmitInvitation());
    store.dispatch(lySubmitInvitation());
    await store.settled();
    return [
      message(),
      loyalty().invitePhotoOrDocumentRequest.fileName,
      loyalty().familyInviteValidationModel.givenName.value,
    ];
  };
  airline.next({ call: 'lyUploadMemberFile', body: {} });
  expect(await submit()).toEqual([
    'A problem occured while sending request, please try again later.',
    'family.pdf',
    'KARIM',
  ]);
  expect(await submit()).toEqual(['Name and/or Surname is unmatched', 'family.pdf', 'KARIM']);
  store.dispatch(lyFamilyInviteValueChanged('HADDAD', 'surname', 'onChange'));
  calls();
  // What the lists say now is all that's still to come
  airline.next({ call: 'getRelatedMembers', status: 500 });
  expect(await submit()).toEqual(['Invitation sent successfully', undefined, '']);
  expect(calls()).toEqual(['lyUploadMemberFile', 'lyRequestRelationship', ...allLists]);
  expect(loyalty().requestedRelationshipList).toHaveLength(3);
});

test.each([
  ['the next member', {}],
  [
    'a guest',
    {
      status: 401,
      body: { error: 'ERR001', source: 'ERRRES', detail: { message: 'X-Loyalty-Token has expired', args: [] } },
    },
  ],
])('an answer to who has left says nothing to %s', async (next, answer) => {
  const { store, loyalty, message } = await openFamily('1000234567', '1234');
  store.dispatch(lyFamilyInviteValueChanged(loyalty().relationshipTypeList?.[1] ?? '', 'relationshipType', 'endEdit'));
  store.dispatch(lyFamilyInviteValueChanged('1000234568', 'membershipId', 'onChange'));
  store.dispatch(lyFamilyInviteValueChanged('KARIM', 'givenName', 'onChange'));
  store.dispatch(lyFamilyInviteValueChanged('HADDAD', 'surname', 'onChange'));
  const document = { attachment: 'QUJD', fileName: 'family.pdf', fileNote: '' };
  store.dispatch({ type: actionTypes.LY_SET_INVITE_DOCUMENT_REQUEST, payload: document });
  airline.next({ call: 'getRelatedMembers', delay: 300, ...answer });
  store.dispatch(lySubmitInvitation());
  await vi.waitFor(() => expect(airline.log('getRelatedMembers')).toHaveLength(2));

  store.dispatch(lyLogoutOperations({ closeDrawer: () => {} }));
  if (next === 'the next member') signInScreen('1000234568', '2345', store).press();
  await new Promise((later) => setTimeout(later, 400));
  await store.settled();
  expect([message(), loyalty().relatedMembers]).toEqual(['Invitation sent successfully', undefined]);
});

test('a single type of relationship is chosen, for the next invitation too', async () => {
  airline.next({ call: 'getFamilyRelationshipTypes', body: [{ id: '1', name: 'Spouse' }] });
  const { store, loyalty, message } = await openFamily('1000234567', '1234');
  store.dispatch(lyFamilyInviteValueChanged('1000234568', 'membershipId', 'onChange'));
  store.dispatch(lyFamilyInviteValueChanged('KARIM', 'givenName', 'onChange'));
  store.dispatch(lyFamilyInviteValueChanged('HADDAD', 'surname', 'onChange'));
  const document = { attachment: 'QUJD', fileName: 'family.pdf', fileNote: '' };
  store.dispatch({ type: actionTypes.LY_SET_INVITE_DOCUMENT_REQUEST, payload: document });
  airline.next({ call: 'getFamilyRelationshipTypes', status: 500 });
  store.dispatch(lySubmitInvitation());
  await store.settled();
  expect(message()).toBe('Invitation sent successfully');
  const { relationshipType, givenName } = loyalty().familyInviteValidationModel;
  expect([relationshipType.value, givenName.value]).toEqual([{ id: '1', name: 'Spouse' }, '']);
});

test('an id that came as a number goes back as one', async () => {
  const request = {
    membershipId: 1000234571,
    name: 'WALID',
    status: 'Waiting For Approval',
    mainAccountId: 1000234571,
  };
  airline.next({ call: 'getFamilyRelationshipTypes', body: [{ id: 7, name: 'Spouse' }] });
  airline.next({ call: 'getFamilyRequestedRelationships', body: [request] });
  const { store, loyalty } = await openFamily('1000234567', '1234');
  const document = { attachment: 'QUJD', fileName: 'family.pdf', fileNote: '' };
  store.dispatch({ type: actionTypes.LY_SET_INVITE_DOCUMENT_REQUEST, payload: document });
  store.dispatch(lySubmitInvitation());
  await store.settled();
  expect(airline.log('lyRequestRelationship')[0].body).toMatchObject({ relationshipId: 7 });
  store.dispatch(lyEvaluateRelationship(true, loyalty().requestedRelationshipList[0].membershipId));
  await store.settled();
  expect(airline.log('lyEvaluateRelationship')[0].body).toMatchObject({ toMembershipId: 1000234571 });
});

test('who accepts belongs to the family, and whoever is removed no longer does', async () => {
  const { store, loyalty } = await openFamily('1000234571', '5678');
  store.dispatch(lyEvaluateRelationship(true, '1000234567'));
  await store.settled();
  expect(loyalty()).toMatchObject({ isFamilyHead: false, relatedMembers: [{ name: 'Amina' }] });

  const amina = await openFamily('1000234567', '1234');
  const [sonia] = amina.loyalty().relatedMembers ?? [];
  amina.store.dispatch(lyRemoveRelationship(sonia.memberRelationshipId));
  await amina.store.settled();
  expect(amina.loyalty().relatedMembers?.map(({ name }) => name)).toEqual(['Walid']);
});

test('an answer that is on its way when the member leaves holds the next one up no more', async () => {
  const { store, loyalty } = await openFamily('1000234570', '4567');
  const isLoading = () => store.getState().initial.loading;
  airline.next({ call: 'lyEvaluateRelationship', delay: 2000 });
  store.dispatch(lyEvaluateRelationship(true, '1000234567'));
  await vi.waitFor(() => expect([isLoading(), airline.log('lyEvaluateRelationship').length]).toEqual([true, 1]));
  store.dispatch(lyLogoutOperations({ closeDrawer: () => {} }));
  await vi.waitFor(() => expect(isLoading()).toBe(false));

  signInScreen('1000234571', '5678', store).press();
  await vi.waitFor(() => expect(loyalty().loggedIn).toBe(true));
  store.dispatch(lyEvaluateRelationship(true, '1000234567'));
  await vi.waitFor(() => expect(airline.log('lyEvaluateRelationship')).toHaveLength(2));
});

test('a list that can’t be read keeps no other away; an ended token does', async () => {
  const { store, loyalty, message, navigation } = await signedIn('1000234567', '1234');
  airline.next({ call: 'getRelatedMembers', cut: 'before' });
  store.dispatch(lyLoadFamilyManagement(navigation, 'MemberScreen'));
  await store.settled();
  expect([message(), loyalty().relatedMembers, loyalty().requestedRelationshipList.length]).toEqual([
    'Something went wrong! Please try again.',
    undefined,
    2,
  ]);
  expect(navigation.navigate).toHaveBeenLastCalledWith('RelationshipManagementScreen');

  navigation.navigate.mockClear();
  airline.clock({ add: 31 * 24 * 3600 });
  store.dispatch(lyLoadFamilyManagement(navigation, 'MemberScreen'));
  await store.settled();
  expect(message()).toBe("You haven't used the app for a long time. Please login again.");
  expect([loyalty().loggedIn, navigation.navigate.mock.calls]).toEqual([false, []]);
});

test('a photo is attached even where the phone keeps none', async () => {
  const { store, loyalty } = await signedIn('1000234567', '1234');
  const photo = { uri: 'file:///photo.jpg', width: 4000, height: 3000 };
  vi.mocked(scaledCopy).mockResolvedValue({ uri: PAPER, width: 1080, height: 810 });
  const camera = { current: { takePhoto: async () => photo } };
  const navigation = testNavigation();
  store.dispatch(capturePhoto(camera, navigation));
  await store.settled();
  expect(loyalty().invitePhotoOrDocumentRequest).toEqual({
    attachment: 'QUJD',
    fileName: 'relationship_doc.jpg',
    fileNote: 'Doc photo taken by the user',
  });
  expect(navigation.pop).toHaveBeenCalledTimes(1);
  store.dispatch({ type: actionTypes.LY_CLEAR_UPLOADED_DOCUMENTS });
  expect(loyalty().invitePhotoOrDocumentRequest).toEqual({});

  // Whoever leaves the camera meanwhile wants none
  vi.mocked(scaledCopy).mockImplementation(async () => {
    navigation.isFocused.mockReturnValue(false);
    return { uri: PAPER, width: 1080, height: 810 };
  });
  store.dispatch(capturePhoto(camera, navigation));
  await store.settled();
  expect([loyalty().invitePhotoOrDocumentRequest, navigation.pop.mock.calls.length]).toEqual([{}, 1]);
});
