import { lazyScreen } from '../app/lazyScreen';
import { WebviewScreen } from '../app/sharedScreens';
import { createStack, leftBySwipe } from '../ui/page/createStack';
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

const Stack = createStack<ServicesPlusRoutes>();

/** What can be added around a trip, by the airline or by its partners */
export const ServicesPlus = () => (
  <Stack.Navigator>
    <Stack.Screen name="ServicesPlusScreen" component={ServicesPlusScreen} />
    <Stack.Screen name="SPManageBooking" component={ManageBookingNavigator} />
    <Stack.Screen name="SPWebviewScreen" component={WebviewScreen} options={leftBySwipe} />
  </Stack.Navigator>
);
