import type { DatePickerParams } from '../trip/dates/datePickerUtils';
import type { PortPickerParams } from '../trip/ports/PortPickerScreen';
import type { CountryPickerParams } from '../ui/fields/CountryPickerScreen';
import type { WebviewParams } from '../ui/page/WebviewScreen';
import { lazyScreen } from './lazyScreen';
import { plainFlow } from './plainFlow';

/** A stack that holds some of them picks their routes from here. */
export type SharedRoutes = {
  CountryPickerScreen: CountryPickerParams;
  DatePickerScreen: { data: DatePickerParams };
  PortPickerScreen: PortPickerParams;
  WebviewScreen: WebviewParams;
  LoginScreen: object | undefined;
  RegisterScreen: object | undefined;
  ForgotPasswordScreen: object | undefined;
};

// Registered in several stacks under the same names
export const PortPickerScreen = lazyScreen(
  async () => (await import('../trip/ports/PortPickerScreen')).PortPickerScreen,
);
export const DatePickerScreen = lazyScreen(
  async () => (await import('../trip/dates/DatePickerScreen')).DatePickerScreen,
);
export const CountryPickerScreen = lazyScreen(
  async () => (await import('../ui/fields/CountryPickerScreen')).CountryPickerScreen,
);
export const WebviewScreen = lazyScreen(async () => (await import('../ui/page/WebviewScreen')).WebviewScreen);
export const LoginScreen = plainFlow('header_loyalty_login');
export const RegisterScreen = plainFlow('header_register');
export const ForgotPasswordScreen = plainFlow('header_loyalty_forgot_password');
