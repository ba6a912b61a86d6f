import { expect, test, vi } from 'vitest';
import { secureStore } from '../../platform/secureStore';
import { MEMBER_TOKEN } from '../../platform/storage';
import { testAirline } from '../../store/testAirline';
import {
  lyLogoutOperations,
  lyMemberInfoChanged,
  lyUpdateMemberInfo,
  lyVerifyPersonalInfoValidationModel,
} from '../loyaltyActions';
import { signedIn } from '../testMember';
import type { MemberEdit } from './memberEdits';

const airline = await testAirline({ now: '2030-05-06T09:00' });

/** The profile of a member, open for changes */
async function openProfile(username: string, pin: string) {
  const { store, loyalty, message, navigation } = await signedIn(username, pin);
  airline.clearLog();
  const form = () => loyalty().personalInfoValidationModel;
  return {
    store,
    loyalty,
    message,
    navigation,
    form,
    marked: () => Object.entries(form()).flatMap(([name, { error }]) => (error ? name : [])),
    edit: (type: MemberEdit['type'], text: string, editType: MemberEdit['editType'] = 'onChange') =>
      store.dispatch(lyMemberInfoChanged(text, type, editType)),
    save: () => store.dispatch(lyUpdateMemberInfo(navigation)),
    saved: (times = 1) =>
      vi.waitFor(() => {
        expect(message()).toBe('Update is successful.');
        expect(navigation.popToTop).toHaveBeenCalledTimes(times);
      }),
    leave: () => store.dispatch(lyVerifyPersonalInfoValidationModel()),
  };
}

const calls = () => airline.log().map(({ call }) => call);

test('a new PIN follows the profile, brings a new token, and is sent once', async () => {
  const { edit, save, saved, marked, loyalty, leave, form } = await openProfile('1000234567', '1234');
  edit('newPassword', '5677');
  edit('reTypePassword', '5678');
  save();
  expect([marked(), calls()]).toEqual([['reTypePassword'], []]);
  edit('newPassword', '5678');
  expect(marked()).toEqual([]);
  save();
  await saved();
  expect(calls()).toEqual(['lyUpdateMemberInfo', 'lyChangeMemberPin']);
  expect(form()).toMatchObject({ newPassword: { value: '', mandatory: false }, reTypePassword: { value: '' } });
  const token = await secureStore.get(MEMBER_TOKEN);
  expect([token, loyalty().x_loyalty_token]).toEqual(['tok-2', 'tok-2']);

  save();
  await saved(2);
  leave();
  await vi.waitFor(() => expect(airline.log('getMemberInformations')[0].headers['x-loyalty-token']).toBe(token));
  expect(calls().slice(2)).toEqual(['lyUpdateMemberInfo', 'getMemberInformations']);
});

test('a PIN that was refused is sent again by the next press', async () => {
  const { edit, save, saved, message, navigation } = await openProfile('1000234567', '1234');
  edit('newPassword', '5678');
  edit('reTypePassword', '5678');
  airline.next({ call: 'lyChangeMemberPin', status: 500 });
  save();
  await vi.waitFor(() => expect(message()).toBe('Something went wrong! Please try again.'));
  expect(navigation.popToTop).not.toHaveBeenCalled();
  save();
  await saved();
  expect(airline.state().members['1000234567'].pin).toBe('5678');
});

test('only what a member can change holds the update up; all else comes back as it was', async () => {
  const second = ['3 RUE DE PARIS', 'ESCALIER B', null, null];
  const addressList = [{ cityCode: 'PARIS', countryCode: 'FR', postalCode: '75001', lines: second }];
  airline.next({ call: 'authenticateUser', patch: { addressList } });
  const { edit, save, saved, marked } = await openProfile('1000234570', '4567');
  save();
  expect([marked(), calls()]).toEqual([['phoneNumber'], []]);

  edit('phoneNumber', 'tn', 'phoneCountry');
  edit('phoneNumber', '20 123 456');
  edit('phoneNumber', '216', 'countryCode');
  // With the cursor still in the field
  save();
  expect(marked()).toEqual([]);
  await saved();
  expect(airline.log().map(({ body }) => body)).toMatchObject([
    {
      surname: 'Lefèvre',
      phoneNumbers: [{ countryCode: '216', areaCode: '20', number: '123456' }],
      addressList,
      preferences: { seat: 'WINDOW', meal: 'VGML', newsletter: true },
    },
  ]);
});

test('ids and numbers that came as numbers fill the form, and go back as they came', async () => {
  const phones = [20, 98].map((areaCode) => ({ countryCode: 216, areaCode, number: 123456 }));
  const addresses = [1001, 3000].map((postalCode) => ({ cityCode: 12, countryCode: 'TN', postalCode, lines: ['RUE'] }));
  const patch = { membershipId: 1000234567, phoneNumbers: phones, addressList: addresses };
  airline.next({ call: 'authenticateUser', patch });
  const { form, save, saved } = await openProfile('1000234567', '1234');
  expect(form()).toMatchObject({
    membershipId: { value: '1000234567' },
    phoneNumber: { value: '20 123 456', countryCode: '216' },
    postalCode: { value: '1001' },
  });
  airline.next({ call: 'lyUpdateMemberInfo', body: {} });
  save();
  await saved();
  expect(airline.log('lyUpdateMemberInfo')[0].body).toMatchObject({
    membershipId: 1000234567,
    phoneNumbers: [{ areaCode: '20' }, phones[1]],
    addressList: [{ postalCode: '1001' }, addresses[1]],
  });
});

test('a member who was never asked for phone, address and e-mail can give them', async () => {
  const { edit, save, saved, marked } = await openProfile('1000234571', '5678');
  save();
  expect(marked()).toEqual(['email', 'phoneNumber', 'country', 'city', 'postalCode', 'address']);
  edit('email', 'walid@members.example');
  edit('phoneNumber', '20 123 456');
  edit('phoneNumber', '20 123 456', 'endEdit');
  edit('country', 'TN');
  edit('city', 'SFAX');
  edit('postalCode', '3000');
  edit('address', '1 RUE HABIB');
  save();
  await saved();
  expect(airline.state().members['1000234571'].profile).toMatchObject({
    emails: [{ email: 'walid@members.example' }],
    phoneNumbers: [{ number: '123456' }],
    addressList: [{ cityCode: 'SFAX', lines: ['1 RUE HABIB', null, null, null] }],
  });
});

test('left without saving, the profile is as the airline has it, and a PIN is gone even without a network', async () => {
  const { edit, leave, form } = await openProfile('1000234567', '1234');
  edit('newPassword', '5678');
  edit('city', 'SFAX');
  airline.next({ call: 'getMemberInformations', cut: 'before' });
  leave();
  expect(form().newPassword).toMatchObject({ value: '', mandatory: false });
  await vi.waitFor(() => expect(calls()).toEqual(['getMemberInformations']));
  leave();
  await vi.waitFor(() => expect(form().city.value).toBe('TUNIS'));
});

test('a late profile signs nobody in again, and takes back no edit that’s newer', async () => {
  const { store, edit, leave, save, saved, form, loyalty } = await openProfile('1000234567', '1234');
  const answered = async (times: number) => {
    await vi.waitFor(() => expect(airline.log('getMemberInformations')).toHaveLength(times));
    await new Promise((later) => setTimeout(later, 50));
  };
  const late = { call: 'getMemberInformations' as const, delay: 30 };
  airline.next(late);
  leave();
  edit('city', 'SFAX');
  await answered(1);
  expect(form().city.value).toBe('SFAX');

  airline.next(late);
  leave();
  save();
  await saved();
  await answered(2);
  expect(form().city.value).toBe('SFAX');

  airline.next(late);
  leave();
  store.dispatch(lyLogoutOperations({ closeDrawer: () => {} }));
  await answered(3);
  expect(loyalty()).toMatchObject({ loggedIn: false, memberData: {}, x_loyalty_token: '' });
});
