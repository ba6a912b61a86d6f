import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type PaidServiceRoutes, paidServiceScreens } from './paidServiceScreens';

const Stack = createNativeStackNavigator<PaidServiceRoutes>();

/** Services and their payment as a flow of its own. The overview opens the same screens beside it. */
export const ServicesNavigation = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
    {paidServiceScreens.map((screen) => (
      <Stack.Screen key={screen.name} {...screen} />
    ))}
  </Stack.Navigator>
);
