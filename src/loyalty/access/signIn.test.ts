import { expect, test, vi } from 'vitest';
import { passOnStoredPassPressed } from '../../booking/passengers/passengerActions';
import { formsOf } from '../../booking/passengers/testPassengers';
import { secureStore } from '../../platform/secureStore';
import { MEMBER_TOKEN } from '../../platform/storage';
import { actionTypes } from '../../store/actionTypes';
import { testAirline } from '../../store/testAirline';
import { testStore } from '../../store/testStore';
import { lyDateMyPointsValueChanged, lyLogoutOperations } from '../loyaltyActions';
import { signedIn, signInScreen } from '../testMember';

const airline = await testAirline({ now: '2030-05-06T09:00' });

test('what is missing is marked, and nothing is sent', () => {
  const { loyalty, press } = signInScreen('', '123');
  press();
  const { username, pin } = loyalty().logInValidationModel;
  expect([username.error, pin.error, airline.log('authenticateUser')]).toEqual([true, true, []]);
});

test.each([
  ['is refused', { status: 500 }, 'Something went wrong! Please try again.'],
  ['is lost with the network', { cut: 'after' as const }, 'Please check your internet connection.'],
  ['is no member', { body: 'welcome', headers: { 'x-loyalty-token': 'x' } }, 'Something went wrong! Please try again.'],
])('a sign-in that %s is over with a message; pressed again, the button works', async (_, trouble, text) => {
  const { loyalty, message, navigation, press } = signInScreen('1000234567', '1234');
  airline.next({ call: 'authenticateUser', ...trouble });
  press();
  await vi.waitFor(() => expect(message()).toBe(text));
  expect([loyalty().loggedIn, await secureStore.get(MEMBER_TOKEN)]).toEqual([false, null]);

  press();
  await vi.waitFor(() => expect(navigation.navigate).toHaveBeenCalledWith('MainDrawerNavigation'));
  expect(loyalty()).toMatchObject({ loggedIn: true, memberData: { givenName: 'Amina' } });
  // The PIN has done its part
  expect(loyalty().logInValidationModel).toMatchObject({ username: { value: '1000234567' }, pin: { value: '' } });
  expect(await secureStore.get(MEMBER_TOKEN)).toBe(loyalty().x_loyalty_token);
});

test('a device that can’t keep the token keeps nobody out', async () => {
  vi.spyOn(sessionStorage, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  const { loyalty, message } = await signedIn('1000234567', '1234');
  expect([loyalty().loggedIn, message()]).toEqual([true, '']);
});

test('who signs in among the passengers takes the first form, and frees whoever stood there', async () => {
  const store = testStore();
  const stored = {
    givenName: 'ANNA',
    surname: 'LOPEZ',
    birthDate: '05.03.1990',
    gender: 'F',
    nationality: 'FR',
    passengerType: 'ADLT' as const,
    visible: { value: true },
  };
  store.dispatch({ type: actionTypes.PASS_SET_VALIDATION_MODEL, payload: formsOf('ADLT', 'ADLT') });
  store.dispatch({ type: actionTypes.PASS_SET_STORED_DATA, payload: [stored] });
  const choose = (index: number) => store.dispatch(passOnStoredPassPressed(stored, index, 0));
  choose(0);
  const passenger = () => store.getState().passenger;
  const names = () =>
    passenger().passengerValidationModel.map(({ givenName, surname }) => givenName.value + surname.value);
  expect(names()).toEqual(['ANNALOPEZ', '']);

  const { navigation, press } = signInScreen('1000234567', '1234', store);
  press('BOOKING');
  await vi.waitFor(() => expect(navigation.pop).toHaveBeenCalledTimes(1));
  expect(navigation.navigate).not.toHaveBeenCalled();
  expect(names()).toEqual(['AMINAMANSOUR', '']);
  expect(passenger().contactPersonValidationForm).toMatchObject({
    givenName: { value: 'AMINA' },
    phoneNumber: { value: '20 123 456', countryCode: '216' },
  });
  choose(1);
  expect(names()).toEqual(['AMINAMANSOUR', 'ANNALOPEZ']);
});

test('a member who stayed away too long is told so once, and then finds flights as a guest', async () => {
  const { store, loyalty, message } = await signedIn('1000234567', '1234');
  store.dispatch({ type: actionTypes.SET_DEP_PORT_LIST, payload: [{ port: 'TUN' }] });
  store.dispatch({ type: actionTypes.SET_ARR_PORT_LIST, payload: [{ port: 'CDG' }] });
  store.dispatch({ type: actionTypes.BK_SET_TRIPTYPE, payload: 'ONE_WAY' });
  store.dispatch({
    type: actionTypes.BK_SET_DEP_AND_RET_DATE_LIST,
    payload: { departureDateList: ['2030-07-08'], returnDateList: [] },
  });
  const search = () => store.dispatch({ type: actionTypes.BK_FLIGHT_SEARCH, payload: { type: 'create' } });

  airline.clock({ add: 31 * 24 * 3600 });
  search();
  await vi.waitFor(() => expect(message()).toBe("You haven't used the app for a long time. Please login again."));
  expect(loyalty()).toMatchObject({ loggedIn: false, x_loyalty_token: '', memberData: {} });
  await vi.waitFor(async () => expect(await secureStore.get(MEMBER_TOKEN)).toBeNull());

  search();
  await vi.waitFor(() => expect(store.getState().booking.answeredSearch).toBeTruthy());
  expect(store.getState().port.arrPortList).toEqual([{ port: 'CDG' }]);
});

test('the next member finds nothing of the last one', async () => {
  const { store, loyalty } = await signedIn('1000234567', '1234');
  store.dispatch(lyDateMyPointsValueChanged('01.03.2030', 'startDate'));
  store.dispatch({ type: actionTypes.LY_SWITCH_MY_TICKETS_RESULT_TYPE, payload: 'pastFlights' });
  store.dispatch({ type: actionTypes.SET_MISSING_POINTS_ARR_PORT_LIST, payload: [{ port: 'CDG' }] });
  store.dispatch({ type: actionTypes.MBK_SET_RETRIEVE_RESPONSE, payload: { bookingId: 'AMI222' } });
  store.dispatch(lyLogoutOperations({ closeDrawer: () => {} }));
  await store.settled();
  const { loyalty: guest, port, manageBooking } = testStore().getState();
  const { personalInfoValidationModel, ...rest } = loyalty();
  expect({ ...guest, ...rest }).toEqual(guest);
  expect([personalInfoValidationModel.givenName.value, personalInfoValidationModel.email.value]).toEqual(['', '']);
  expect([store.getState().port, store.getState().manageBooking]).toEqual([port, manageBooking]);
});
