// @vitest-environment happy-dom
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { mountForTest, pass, press } from '../mountForTest';
import { type CountryPickerParams, CountryPickerScreen, searchCountries } from './CountryPickerScreen';

// The 600 ms wait of a row runs on these timers, so `pass` can step to its exact end.
beforeEach(() => {
  vi.useFakeTimers();
});

// "21" is found anywhere in a dial code, as in 216 or 421. "+216" finds nothing, because the codes
// are held without the plus. Case is ignored, but accents count.
test.each([
  ['21', 'en', ['tn', 'dz', 'ly', 'ma', 'sn', 'sk']],
  ['+216', 'en', []],
  ['tUNi', 'en', ['tn']],
  ['algérie', 'fr', ['dz']],
  ['algerie', 'fr', []],
])('"%s" in %s finds %j', (text, language, found) => {
  expect(searchCountries(text, language).map(({ value }) => value)).toEqual(found);
});

/**
 * `Form` stands for the screen that opened the picker, so that `goBack` has somewhere to go.
 */
type Screens = { Form: undefined; CountryPickerScreen: CountryPickerParams };
const Stack = createNativeStackNavigator<Screens>();

/**
 * Starts on `Form` and opens the picker above it, as a form's field would.
 */
function openPicker() {
  const navigation = createNavigationContainerRef<Screens>();
  const onPressItem = vi.fn();
  mountForTest(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Form">{() => null}</Stack.Screen>
        <Stack.Screen name="CountryPickerScreen" component={CountryPickerScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => navigation.navigate('CountryPickerScreen', { onPressItem }));
  return { navigation, onPressItem };
}

test('a country is picked once, 600 ms after the last tap on it', () => {
  const { navigation, onPressItem } = openPicker();
  press('Albania');
  pass(300);
  press('Albania');
  // The text to press ends in an invisible left-to-right mark.
  press('Algeria\u200e');
  // Albania's second tap, at 300 ms, began its wait anew, so both rows are due at 900 ms. This
  // stops at 899.
  pass(599);
  expect(onPressItem).not.toHaveBeenCalled();
  pass(1);
  expect(onPressItem.mock.calls).toEqual([[expect.objectContaining({ value: 'al' })]]);
  expect(navigation.getCurrentRoute()?.name).toBe('Form');
  pass(1000);
  expect(onPressItem).toHaveBeenCalledOnce();
});

// Leaving doesn't stop the row's timer, which still fires at 600 ms. The pick has to be dropped
// then, and must not go back a second time.
test('who goes back right after a tap has picked nothing', () => {
  const { navigation, onPressItem } = openPicker();
  press('Albania');
  act(() => navigation.goBack());
  pass(600);
  expect(onPressItem).not.toHaveBeenCalled();
  expect(navigation.getCurrentRoute()?.name).toBe('Form');
});
