/** @vitest-environment happy-dom */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Animated } from 'react-native';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { actionTypes } from '../../store/actionTypes';
import { testStore } from '../../store/testStore';
import { mountForTest, press } from '../../ui/mountForTest';
import type { MemberCardData } from '../loyaltySlice';
import { MilesSummaryScreen } from './MilesSummaryScreen';

// In tests, a motion can't follow another value
vi.mock('../../ui/styleUtils', async (original) => ({
  ...(await original<typeof import('../../ui/styleUtils')>()),
  customTransitionWithMemo: (input: boolean | number) => new Animated.Value(Number(input)),
}));

const Stack = createNativeStackNavigator<{ MilesSummaryScreen: undefined }>();

const white = {
  currentTierName: 'WHITE',
  currentTierCode: 'WHT',
  nextTierName: 'SILVER',
  points: 3000,
  pointsForUpgrade: 1000,
};

const way = (points: string) =>
  `You have a WHITE CardSILVER upgrade transactions${points} Points needed for status upgrade`;

test.each([
  ['on the way', white, way('1000'), '75'],
  ['at the start', { ...white, points: 0 }, way('1000'), '0'],
  ['just there', { ...white, pointsForUpgrade: 0 }, way('0'), '100'],
  ['of whom no points are known', { ...white, points: 0, pointsForUpgrade: 0 }, way('0'), '0'],
  ['at the top', { ...white, currentTierName: 'GOLD', nextTierName: '' }, 'You have a GOLD Card', undefined],
  ['of whom nothing is known', {}, 'You have a WHITE Card', undefined],
])('the summary shows how far a member is who is %s', (_, memberTierDetails, texts, share) => {
  const store = testStore();
  store.dispatch({
    type: actionTypes.LY_SET_MEMBER_DATA,
    payload: { tierMile: { name: 'WHITE', expireDate: '31.12.2031' } },
  });
  const summary = { milesToBeExpiredResponse: [{ expiryDate: '05.07.2030', miles: 12.5 }], memberTierDetails };
  store.dispatch({ type: actionTypes.LY_SET_MEMBER_CARD_DATA, payload: summary as unknown as MemberCardData });
  mountForTest(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="MilesSummaryScreen" component={MilesSummaryScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  expect(document.body.textContent).toContain(`${texts}YOUR TOTAL POINTS`);
  expect(document.querySelector('[role=progressbar]')?.getAttribute('aria-valuenow')).toBe(share);
  press('EXPIRATION DATE');
  expect(document.body.textContent).toContain('05.07.203012.50');
});
