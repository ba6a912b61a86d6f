import { LoginStackNavigator } from '../../app/sharedScreens';
import type { LoyaltyRoutes } from '../../loyalty/LoyaltyNavigator';
import { screenRoutes } from '../../store/screenRoutes';
import { createStack, leftBySwipe } from '../../ui/page/createStack';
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

const Stack = createStack<PassengerRoutes>();

/** Who flies, one form after the other, and who can be reached about the booking */
export const PassengerInformation = () => (
  <Stack.Navigator initialRouteName={screenRoutes.PASSENGER_SCREEN}>
    <Stack.Screen name={screenRoutes.PASSENGER_INFORMATIONS_SCREEN} component={PassengerInformationScreen} />
    <Stack.Screen name={screenRoutes.PASSENGER_SCREEN} component={PassengerScreen} />
    <Stack.Screen name={screenRoutes.QUICK_PASSENGER_LIST} component={QuickPassengerList} />
    <Stack.Screen name={screenRoutes.LOGIN_SCREEN} component={LoginStackNavigator} options={leftBySwipe} />
    <Stack.Screen name={screenRoutes.CONTACT_INFORMATION_SCREEN} component={ContactInformation} />
  </Stack.Navigator>
);
