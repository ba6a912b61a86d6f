import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { plainFlow, plainRoutes } from '../app/plainFlow';
import { WebviewScreen } from '../app/sharedScreens';
import type { WebviewParams } from '../ui/page/WebviewScreen';
import { ServicesPlusScreen } from './ServicesPlusScreen';

const ManageBookingNavigator = plainFlow('header_manage_booking', plainRoutes.manageBooking);

export type ServicesPlusRoutes = {
  ServicesPlusScreen: undefined;
  SPManageBooking: object | undefined;
  SPWebviewScreen: WebviewParams;
};

const Stack = createNativeStackNavigator<ServicesPlusRoutes>();

/** What can be added around a trip, by the airline or by its partners */
export const ServicesPlus = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name="ServicesPlusScreen" component={ServicesPlusScreen} options={{ gestureEnabled: false }} />
    <Stack.Screen name="SPManageBooking" component={ManageBookingNavigator} options={{ gestureEnabled: false }} />
    <Stack.Screen name="SPWebviewScreen" component={WebviewScreen} />
  </Stack.Navigator>
);
