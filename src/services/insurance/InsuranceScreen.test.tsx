// @vitest-environment happy-dom
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { testStore } from '../../store/testStore';
import { mountForTest, press } from '../../ui/mountForTest';
import type { ShownInsurance } from '../flow/ssrSlice';
import { InsuranceScreen } from './InsuranceScreen';

const Stack = createNativeStackNavigator();

/**
 * Without details an offer gets no price button, so the price of such an offer isn't on the
 * screen.
 */
const offer = (policyCode: string, value: number, details?: string[]): ShownInsurance => ({
  policyCode,
  description: policyCode,
  prices: [{ passengerType: 'ADLT', price: { value, currency: 'EUR' } }],
  details: details?.map((label) => ({ label })),
});

// Under the name "test", arrows have no place to turn from
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));

test('the chosen insurance opens with what it covers, and gives way to another one or to none', () => {
  const store = testStore();
  const [plain, basic, plus] = [offer('PLAIN', 5), offer('BASIC', 9, ['Doctor']), offer('PLUS', 14, ['Baggage'])];
  // The screen shows the chosen insurance and its Cancel button only if there's a priceItem.
  const selected = { policyCode: 'BASIC', priceItem: basic.prices[0] };
  store.dispatch({ type: 'PAY_SWITCH_CURRENCY', payload: 'EUR' });
  store.dispatch({ type: 'SSR_SET_INSURANCE_LIST', payload: [plain, basic, plus] });
  store.dispatch({ type: 'SSR_SET_SELECTED_INSURANCE', payload: selected });
  // This has to come before mounting: the list reads the chosen index just once to decide which
  // offer starts open.
  store.dispatch({ type: 'SET_SELECTED_INSURANCE_INDEX', payload: { index: 1 } });
  // From here on actions are recorded but no longer reach the store, so BASIC stays selected
  // throughout. The set-up above needs the real dispatch and therefore comes first.
  const dispatch = vi.spyOn(store, 'dispatch').mockImplementation((action) => action);
  mountForTest(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="InsuranceScreen" component={InsuranceScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // 5.00 is the price of PLAIN, which has no details, so it should be missing each time.
  const shown = () => ['Doctor', 'Baggage', '5.00'].filter((text) => document.body.textContent?.includes(text));
  expect(shown()).toEqual(['Doctor']);
  // The label with the price belongs to the button that unfolds the offer. Opening PLUS closes
  // BASIC, as one index is open at a time.
  press('PLUS, 14.00 €');
  expect(shown()).toEqual(['Baggage']);

  // The bare name is the check box, which chooses the offer.
  press('PLUS');
  press('Cancel');
  // Unfolding PLUS left no action behind, because it's kept in the component. Cancel sends the
  // whole selection, ADD just the index.
  expect(dispatch.mock.calls.map(([action]) => action)).toEqual([
    { type: 'SSR_MODIFY_INSURANCE_ITEM', payload: { type: 'ADD', index: 2 } },
    { type: 'SSR_MODIFY_INSURANCE_ITEM', payload: { type: 'CANCEL', item: selected } },
  ]);
});
