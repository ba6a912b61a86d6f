import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { lazyScreen } from '../app/lazyScreen';
import { WebviewScreen } from '../app/sharedScreens';
import type { WebviewParams } from '../ui/page/WebviewScreen';
import { ServicesPlusScreen } from './ServicesPlusScreen';

const ManageBookingNavigator = lazyScreen(
  async () => (await import('../manage/ManageBookingNavigator')).ManageBookingNavigator,
);

export type ServicesPlusRoutes = {
  ServicesPlusScreen: undefined;
  SPManageBooking: undefined;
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
