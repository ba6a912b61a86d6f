// @vitest-environment happy-dom
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { testStore } from '../../store/testStore';
import { enTranslations } from '../../texts/enTranslations';
import { mountForTest, pass, press } from '../../ui/mountForTest';
import type { CheckinTraveller } from '../checkinTraveller';
import { newApisModel } from './apisModel';
import { CheckinApisModal } from './CheckinApisModal';

vi.mock('../../platform/keyboard', async () => ({
  KeyboardAwareScrollView: (await import('react-native')).ScrollView,
}));
vi.mock('./DocumentSection', () => ({
  DocumentSection() {
    throw new TypeError('An odd document');
  },
}));

const Stack = createNativeStackNavigator<{ CheckinApisModal: { index: number } }>();

test('a complete form isn’t left without a question, also where it can’t be drawn', () => {
  vi.useFakeTimers();
  const store = testStore();
  const paul: CheckinTraveller = { id: '1', passengerType: 'ADLT', givenName: 'PAUL', surname: 'MARTIN' };
  const { MAIN } = newApisModel({ ...paul, nationality: 'FR', gender: 'M', birthDate: '05.03.1990' });
  const scanned = { APIS_INITIAL: true, PASSPORT: true, VISA: false, NATIONAL_ID: false };
  store.dispatch({ type: 'APIS_SET_TRAVELER_LIST', payload: [paul] });
  store.dispatch({
    type: 'APIS_SET_APIS_DATA',
    payload: { apisValidationModel: { MAIN, PASSPORT: {} }, loading: false },
  });
  store.dispatch({ type: 'CI_SET_MRZ_SCAN_STATUS', payload: scanned });
  mountForTest(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="CheckinApisModal" component={CheckinApisModal} initialParams={{ index: 0 }} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const text = () => document.body.textContent;
  expect(text()).toContain(enTranslations.something_went_wrong);
  press('Back');
  pass(50);
  expect(text()).toContain(enTranslations.checkin_apis_exit_modal_text);
});
