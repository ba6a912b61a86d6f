import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { LoginStackNavigator } from '../../app/sharedScreens';
import type { LoyaltyRoutes } from '../../loyalty/LoyaltyNavigator';
import { screenRoutes } from '../../store/screenRoutes';
import { ContactInformation } from '../contact/ContactInformation';
import { PassengerInformationScreen } from './PassengerInformationScreen';
import { PassengerScreen } from './PassengerScreen';
import { QuickPassengerList } from './QuickPassengerList';

export type PassengerRoutes = Pick<LoyaltyRoutes, 'LoginScreen'> & {
  PassengerInformationScreen: undefined;
  PassengerScreen: { title: string } | undefined;
  QuickPassengerList: undefined;
  ContactInformation: { title: string };
};

const Stack = createNativeStackNavigator<PassengerRoutes>();

/** Left only by the screen's own way back */
const held: NativeStackNavigationOptions = { gestureEnabled: false };

/** Who flies, one form after the other, and who can be reached about the booking */
export const PassengerInformation = () => (
  <Stack.Navigator initialRouteName={screenRoutes.PASSENGER_SCREEN} screenOptions={{ headerShown: false }}>
    <Stack.Screen
      name={screenRoutes.PASSENGER_INFORMATIONS_SCREEN}
      component={PassengerInformationScreen}
      options={held}
    />
    <Stack.Screen name={screenRoutes.PASSENGER_SCREEN} component={PassengerScreen} options={held} />
    <Stack.Screen name={screenRoutes.QUICK_PASSENGER_LIST} component={QuickPassengerList} options={held} />
    <Stack.Screen name={screenRoutes.LOGIN_SCREEN} component={LoginStackNavigator} />
    <Stack.Screen name={screenRoutes.CONTACT_INFORMATION_SCREEN} component={ContactInformation} options={held} />
  </Stack.Navigator>
);
