/** @vitest-environment happy-dom */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { testStore } from '../../store/testStore';
import { enter, mountForTest } from '../../ui/mountForTest';
import { MyInformationScreen } from './MyInformationScreen';

// Its scroll view measures what no test lays out
vi.mock('../../platform/keyboard', async () => ({
  KeyboardAwareScrollView: (await vi.importActual<typeof import('react-native')>('react-native')).ScrollView,
}));

const Stack = createNativeStackNavigator<{ MyInformationScreen: undefined }>();

test('a PIN that was typed goes with the screen, whatever closes it', () => {
  const store = testStore();
  const { remove } = mountForTest(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="MyInformationScreen" component={MyInformationScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const pins = () => {
    const { newPassword, reTypePassword } = store.getState().loyalty.personalInfoValidationModel;
    return [newPassword.value, reTypePassword.value, newPassword.mandatory];
  };
  enter('TYPE THE PASSWORD', '5678');
  enter('PLEASE CONFIRM THE PASSWORD *', '5678');
  expect(pins()).toEqual(['5678', '5678', true]);
  remove();
  expect(pins()).toEqual(['', '', false]);
});
