import { CountryPickerScreen, type SharedRoutes } from '../../app/sharedScreens';
import { screenRoutes } from '../../store/screenRoutes';
import { createStack } from '../../ui/page/createStack';
import { ForgotPasswordScreen } from './ForgotPasswordScreen';
import { LoginScreen } from './LoginScreen';
import { RegisterScreen } from './RegisterScreen';

export type LoginRoutes = Pick<
  SharedRoutes,
  'LoginScreen' | 'RegisterScreen' | 'ForgotPasswordScreen' | 'CountryPickerScreen'
>;

const Stack = createStack<LoginRoutes>();

/** Signing in, with what leads there */
export const LoginStackNavigator = () => (
  <Stack.Navigator initialRouteName={screenRoutes.LOGIN_SCREEN}>
    <Stack.Screen name={screenRoutes.LOGIN_SCREEN} component={LoginScreen} />
    <Stack.Screen name={screenRoutes.REGISTER_SCREEN} component={RegisterScreen} />
    <Stack.Screen name={screenRoutes.FORGOT_PASSWORD_SCREEN} component={ForgotPasswordScreen} />
    <Stack.Screen name={screenRoutes.COUNTRY_PICKER_SCREEN} component={CountryPickerScreen} />
  </Stack.Navigator>
);
