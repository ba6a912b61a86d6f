import type { ParamListBase } from '@react-navigation/native';
import type { CountryPickerParams } from '../ui/CountryPickerScreen';
import { lazyScreen } from './lazyScreen';
import { plainFlow } from './plainFlow';

/** The routes of a stack that holds shared screens */
export type RoutesWithPickers = ParamListBase & { CountryPickerScreen: CountryPickerParams };

// Registered in several stacks under the same names
export const PortPickerScreen = plainFlow('header_port_select_departure');
export const CountryPickerScreen = lazyScreen(
  async () => (await import('../ui/CountryPickerScreen')).CountryPickerScreen,
);
export const WebviewScreen = lazyScreen(async () => (await import('../ui/WebviewScreen')).WebviewScreen);
export const LoginScreen = plainFlow('header_loyalty_login');
export const RegisterScreen = plainFlow('header_register');
export const ForgotPasswordScreen = plainFlow('header_loyalty_forgot_password');
