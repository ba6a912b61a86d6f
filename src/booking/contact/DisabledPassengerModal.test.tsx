// @vitest-environment happy-dom
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { testStore } from '../../store/testStore';
import { enTranslations } from '../../texts/enTranslations';
import { mountForTest, pass, press } from '../../ui/mountForTest';
import type { AssistanceResult } from '../passengers/passengerModels';
import { DisabledPassengerModal } from './DisabledPassengerModal';

vi.mock('../../ui/page/PortsWithPlane', () => ({
  PortsWithPlane() {
    throw new TypeError('An odd flight');
  },
}));

const Stack = createNativeStackNavigator();

test('answers about assistance that can’t be drawn leave the ways on and out', () => {
  vi.useFakeTimers();
  const store = testStore();
  const answer = { passenger: { id: '1' }, segment: { id: 'OUT' }, ssrType: 'WCHR' } as AssistanceResult;
  store.dispatch({ type: 'PASS_DISABLED_PASSENGER_LIST', payload: [answer] });
  store.dispatch({ type: 'PASS_SHOW_DISABLED_MODAL', payload: true });
  mountForTest(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="ContactInformationScreen" component={DisabledPassengerModal} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const text = () => document.body.textContent;
  expect(text()).toContain(enTranslations.something_went_wrong);
  expect(text()).toContain(enTranslations.contact_disable_modal_continue);
  press('Close');
  pass(50);
  expect(text()).toContain(enTranslations.booking_end_modal_text);
});
