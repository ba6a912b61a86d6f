import {
  CountryPickerScreen,
  ForgotPasswordScreen,
  LoginScreen,
  PortPickerScreen,
  RegisterScreen,
  type SharedRoutes,
  WebviewScreen,
} from '../../app/sharedScreens';
import { screenRoutes } from '../../store/screenRoutes';
import { createStack } from '../../ui/page/createStack';
import { GuestScreen } from './GuestScreen';

export type GuestRoutes = Omit<SharedRoutes, 'DatePickerScreen'> & { GUEST_SCREEN: undefined };

const Stack = createStack<GuestRoutes>();

/** The welcome for a traveller whom the app doesn't know, with all it takes to sign in or up */
export const GuestNavigator = () => (
  <Stack.Navigator>
    <Stack.Screen name={screenRoutes.GUEST_SCREEN} component={GuestScreen} />
    <Stack.Screen name={screenRoutes.PORT_PICKER_SCREEN} component={PortPickerScreen} />
    <Stack.Screen name={screenRoutes.LOGIN_SCREEN} component={LoginScreen} />
    <Stack.Screen name={screenRoutes.REGISTER_SCREEN} component={RegisterScreen} />
    <Stack.Screen name={screenRoutes.COUNTRY_PICKER_SCREEN} component={CountryPickerScreen} />
    <Stack.Screen name={screenRoutes.FORGOT_PASSWORD_SCREEN} component={ForgotPasswordScreen} />
    <Stack.Screen name={screenRoutes.WEBVIEW_SCREEN} component={WebviewScreen} />
  </Stack.Navigator>
);
