/** @vitest-environment happy-dom */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import type { MemberData } from '../../gateway/memberRecords';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { mountForTest } from '../../ui/mountForTest';
import { MemberScreen } from './MemberScreen';
import { memberCodeText } from './memberCodeText';

const member: MemberData = {
  membershipId: '1000234567',
  givenName: 'Amina',
  surname: 'Mansour',
  status: 'ACTIVE',
  awardMiles: 980.6,
  signupDate: '14.03.2019',
  tierMile: { name: 'GOLD', expireDate: '31.12.2025', expireDateOnCard: '31.12.2025' },
};

const Stack = createNativeStackNavigator<{ MemberScreen: undefined }>();

/** The texts of the member's home above its menu */
function home(changes: Partial<MemberData>) {
  const store = testStore();
  store.dispatch({ type: actionTypes.LY_SET_MEMBER_DATA, payload: { ...member, ...changes } });
  mountForTest(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="MemberScreen" component={MemberScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return document.body.textContent.split('View Digital Card')[0];
}

const tier = (name: string, expireDateOnCard?: string) => ({
  tierMile: { name, expireDate: '31.12.2025', expireDateOnCard },
});

test.each([
  ['a gold card', {}, 'PROFILE1000234567AMINA MANSOURValid till12/25980 Miles'],
  ['a card for life', tier('Gold For Life', '31.12.2025'), 'PROFILE1000234567AMINA MANSOURValid till12/25980 Miles'],
  ['a white card', tier('WHITE', '31.12.2025'), 'PROFILE1000234567AMINA MANSOUR980 Miles'],
  ['a card without an end', tier('SILVER'), 'PROFILE1000234567AMINA MANSOUR980 Miles'],
  ['no miles', { awardMiles: 0 }, 'PROFILE1000234567AMINA MANSOURValid till12/25'],
  ['no miles, told as a text', { awardMiles: '0' }, 'PROFILE1000234567AMINA MANSOURValid till12/25'],
])('the member’s home shows %s', (_, changes, texts) => {
  expect(home(changes)).toBe(texts);
});

test('the card’s code names the member, and leaves out what the airline doesn’t know', () => {
  const end = ', membership id: 1000234567, Status: ACTIVE, Expiry Date:  31.12.2025';
  expect(memberCodeText(member)).toBe(`Amina Mansour${end}`);
  expect(memberCodeText({ ...member, middleName: 'Leila' })).toBe(`Amina Leila Mansour${end}`);
  expect(memberCodeText({ membershipId: '1' })).toBe(', membership id: 1, Status: , Expiry Date:  ');
});
