// @vitest-environment happy-dom
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from 'react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { navigationRef } from '../../store/navigationRef';
import { testStore } from '../../store/testStore';
import { mountForTest } from '../../ui/mountForTest';
import { MealPassengerScreen } from './MealPassengerScreen';

/**
 * Two stacks, one inside the other, as a pop that the inner stack can't carry out is passed on to
 * the outer one. That is how a press too many could leave the meals altogether.
 */
const Hub = createNativeStackNavigator();
const Meals = createNativeStackNavigator();

const fish = { code: 'WFHM', explanation: 'FISH MEAL', quantityPerPass: 1 };

const MealNavigator = () => (
  <Meals.Navigator>
    <Meals.Screen name="CateringScreen">{() => null}</Meals.Screen>
    <Meals.Screen name="CateringPassengerScreen" component={MealPassengerScreen} />
  </Meals.Navigator>
);

// Starts with the passenger screen on top of the meals, and the meals on top of the hub. One pop
// should lead to CateringScreen, and a second one would end on SsrNavigation.
test('who presses APPLY twice stays with the meals, which are saved on the way out of them', () => {
  const state = {
    routes: [
      { name: 'SsrNavigation' },
      {
        name: 'Meals',
        state: {
          routes: [
            { name: 'CateringScreen' },
            { name: 'CateringPassengerScreen', params: { item: fish, index: 0, segmentIndex: '0' } },
          ],
        },
      },
    ],
  };
  mountForTest(
    <Provider store={testStore()}>
      <NavigationContainer ref={navigationRef} initialState={state}>
        <Hub.Navigator>
          <Hub.Screen name="SsrNavigation">{() => null}</Hub.Screen>
          <Hub.Screen name="Meals" component={MealNavigator} />
        </Hub.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // If the button isn't found, the optional clicks do nothing and the route stays
  // CateringPassengerScreen, so the test still fails.
  const apply = [...document.querySelectorAll<HTMLElement>('[role=button]')].find((one) => one.textContent === 'APPLY');
  // Both clicks share one act, so the second comes before the screen has been taken away.
  act(() => {
    apply?.click();
    apply?.click();
  });
  expect(navigationRef.getCurrentRoute()?.name).toBe('CateringScreen');
});
