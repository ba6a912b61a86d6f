import { expect, test, vi } from 'vitest';
import { testNavigation } from '../../app/testNavigation';
import { actionTypes } from '../../store/actionTypes';
import { testAirline } from '../../store/testAirline';
import { testStore } from '../../store/testStore';
import {
  lyConfirmConditions,
  lyForgetPassword,
  lyForgotPasswordValueChanged,
  lyResetSignUpProps,
  lySignUp,
  lySignupValueChanged,
} from '../loyaltyActions';
import type { MemberEdit } from '../profile/memberEdits';
import { signedIn } from '../testMember';

const airline = await testAirline({ now: '2030-05-06T09:00' });

const answers: [MemberEdit['type'], string][] = [
  ['gender', 'F'],
  ['givenName', 'LEILA'],
  ['surname', 'BEN ALI'],
  ['birthDate', '01.02.1990'],
  ['nationality', 'TN'],
  ['email', 'leila@travellers.example'],
  ['phoneNumber', '20 123 456'],
  ['country', 'TN'],
  ['city', 'TUNIS'],
  ['postalCode', '1001'],
  ['address', '1 RUE HABIB'],
  ['newPassword', 'abcd1'],
  ['reTypePassword', 'abcd2'],
];

test('who gives everything and accepts the conditions is a member, and signs in', async () => {
  const store = testStore();
  const navigation = testNavigation();
  store.dispatch({ type: actionTypes.INITIAL_SET_DEFAULT_LANGUAGE, payload: 'en' });
  const message = () => store.getState().initial.mainInfoModalText;
  const form = () => store.getState().loyalty.signUpValidationModel;
  const marked = () => Object.entries(form()).flatMap(([name, { error }]) => (error ? name : []));
  const submit = () => store.dispatch(lySignUp(navigation));

  submit();
  expect(marked()).toEqual(answers.map(([name]) => name));
  for (const [name, text] of answers) store.dispatch(lySignupValueChanged(text, name, 'onChange'));
  // Judged once it's left
  store.dispatch(lySignupValueChanged('20 123 456', 'phoneNumber', 'endEdit'));
  expect(marked()).toEqual(['reTypePassword']);
  submit();
  store.dispatch(lySignupValueChanged('abcd1', 'reTypePassword', 'onChange'));
  expect([marked(), message()]).toEqual([[], '']);
  submit();
  expect(message()).toBe('Please accept the general terms and conditions');
  expect(airline.log('lyEnrollMember')).toEqual([]);

  store.dispatch(lyConfirmConditions(true));
  airline.next({ call: 'lyEnrollMember', cut: 'after' });
  submit();
  await vi.waitFor(() => expect(message()).toBe('Please check your internet connection.'));
  submit();
  submit();
  await vi.waitFor(() => expect(message()).toMatch('Thank you for joining Tolvin!'));
  expect([airline.log('lyEnrollMember').length, navigation.pop.mock.calls.length]).toEqual([2, 1]);
  const { loyalty } = await signedIn('leila@travellers.example', 'abcd1');
  expect(loyalty().memberData).toMatchObject({ givenName: 'LEILA', title: 'MRS' });

  store.dispatch(lyResetSignUpProps());
  expect([form().newPassword.value, store.getState().loyalty.confirmConditions]).toEqual(['', false]);
});

test('a new PIN is sent to a member, and to nobody else', async () => {
  const store = testStore();
  const navigation = testNavigation();
  const message = () => store.getState().initial.mainInfoModalText;
  const send = (number: string) => {
    store.dispatch(lyForgotPasswordValueChanged(number, 'membershipId', 'onChange'));
    store.dispatch(lyForgetPassword(navigation));
  };
  send('');
  expect(store.getState().loyalty.forgetPasswordValidationModel.membershipId.error).toBe(true);
  send('1000999999');
  await vi.waitFor(() => expect(message()).toBe('1000999999 was not found'));
  expect(navigation.pop).not.toHaveBeenCalled();
  send('1000234567');
  await vi.waitFor(() => expect(message()).toMatch('We have sent you a new password.'));
  expect(navigation.pop).toHaveBeenCalledTimes(1);
});
