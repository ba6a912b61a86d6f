import type { LoginParams } from '../loyalty/access/LoginScreen';
import type { DatePickerParams } from '../trip/dates/datePickerUtils';
import type { PortPickerParams } from '../trip/ports/PortPickerScreen';
import type { CountryPickerParams } from '../ui/fields/CountryPickerScreen';
import type { WebviewParams } from '../ui/page/WebviewScreen';
import { lazyScreen } from './lazyScreen';

/** A stack that holds some of them picks their routes from here. */
export type SharedRoutes = {
  CountryPickerScreen: CountryPickerParams;
  DatePickerScreen: { data: DatePickerParams };
  PortPickerScreen: PortPickerParams;
  WebviewScreen: WebviewParams;
  LoginScreen: LoginParams | undefined;
  RegisterScreen: undefined;
  ForgotPasswordScreen: undefined;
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
export const LoginScreen = lazyScreen(async () => (await import('../loyalty/access/LoginScreen')).LoginScreen);
/** The same with all that leads there, as a stack */
export const LoginStackNavigator = lazyScreen(
  async () => (await import('../loyalty/access/LoginStackNavigator')).LoginStackNavigator,
);
export const RegisterScreen = lazyScreen(async () => (await import('../loyalty/access/RegisterScreen')).RegisterScreen);
export const ForgotPasswordScreen = lazyScreen(
  async () => (await import('../loyalty/access/ForgotPasswordScreen')).ForgotPasswordScreen,
);
