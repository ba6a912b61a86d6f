/*
 * Puts the choice of a flight in front of the service screens in one stack, so that going back
 * from the seats leads to the flights again.
 */
import { type ServiceRoutes, serviceScreens } from '../../services/flow/serviceStacks';
import { screenRoutes } from '../../store/screenRoutes';
import { createStack, leftBySwipe } from '../../ui/page/createStack';
import { ManageBundleSegmentSelection } from './ManageBundleSegmentSelection';

/**
 * Joins the one screen of its own to the routes of `serviceScreens`, which are mapped into the
 * stack below.
 */
export type ManageBundleRoutes = ServiceRoutes & { ManageBundleSegmentSelection: undefined };

const Stack = createStack<ManageBundleRoutes>();

/** From a flight to its free seats */
export const ManageBundleNavigation = () => (
  <Stack.Navigator>
    <Stack.Screen
      name={screenRoutes.MANAGE_BUNDLE_SEGMENT_SELECTION}
      component={ManageBundleSegmentSelection}
      options={leftBySwipe}
    />
    {serviceScreens.map((screen) => (
      <Stack.Screen key={screen.name} {...screen} />
    ))}
  </Stack.Navigator>
);
