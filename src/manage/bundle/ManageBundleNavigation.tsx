import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ServiceRoutes, serviceScreens } from '../../services/flow/serviceStacks';
import { screenRoutes } from '../../store/screenRoutes';
import { ManageBundleSegmentSelection } from './ManageBundleSegmentSelection';

export type ManageBundleRoutes = ServiceRoutes & { ManageBundleSegmentSelection: undefined };

const Stack = createNativeStackNavigator<ManageBundleRoutes>();

/** From a flight to its free seats */
export const ManageBundleNavigation = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
    <Stack.Screen
      name={screenRoutes.MANAGE_BUNDLE_SEGMENT_SELECTION}
      component={ManageBundleSegmentSelection}
      options={{ gestureEnabled: true }}
    />
    {serviceScreens.map((screen) => (
      <Stack.Screen key={screen.name} {...screen} />
    ))}
  </Stack.Navigator>
);
