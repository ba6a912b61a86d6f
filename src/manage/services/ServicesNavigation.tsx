import { createStack } from '../../ui/page/createStack';
import { type PaidServiceRoutes, paidServiceScreens } from './paidServiceScreens';

const Stack = createStack<PaidServiceRoutes>();

/** Services and their payment as a flow of its own. The overview opens the same screens beside it. */
export const ServicesNavigation = () => (
  <Stack.Navigator>
    {paidServiceScreens.map((screen) => (
      <Stack.Screen key={screen.name} {...screen} />
    ))}
  </Stack.Navigator>
);
