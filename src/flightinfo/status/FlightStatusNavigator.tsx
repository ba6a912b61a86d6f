/*
 * Joins the search, the list of flights, the filter and a port picker in one stack, which opens on
 * the search as its first screen. The picker is registered here too, so that a port can be chosen
 * over the filter.
 */
import { PortPickerScreen, type SharedRoutes } from '../../app/sharedScreens';
import { screenRoutes } from '../../store/screenRoutes';
import { sheetOptions } from '../../ui/overlays/SheetScreen';
import { createStack } from '../../ui/page/createStack';
import { FlightStatusFilterScreen } from './FlightStatusFilterScreen';
import { FlightStatusListScreen } from './FlightStatusListScreen';
import { FlightStatusSearchScreen } from './FlightStatusSearchScreen';

/**
 * The picker takes the same parameters as elsewhere; the other three take none. The names given to
 * the screens below have to be among these keys.
 */
export type FlightStatusRoutes = Pick<SharedRoutes, 'PortPickerScreen'> & {
  FlightStatusSearchScreen: undefined;
  FlightStatusListScreen: undefined;
  FlightStatusFilterScreen: undefined;
};

const Stack = createStack<FlightStatusRoutes>();

/** Whether flights are on time */
export const FlightStatusNavigator = () => (
  <Stack.Navigator>
    <Stack.Screen name="FlightStatusSearchScreen" component={FlightStatusSearchScreen} />
    <Stack.Screen name="FlightStatusListScreen" component={FlightStatusListScreen} />
    <Stack.Screen
      name={screenRoutes.FLIGHT_STATUS_FILTER_SCREEN}
      component={FlightStatusFilterScreen}
      options={sheetOptions}
    />
    {/* On an iPhone the filter lies above the main stack and its picker */}
    <Stack.Screen
      name={screenRoutes.PORT_PICKER_SCREEN}
      component={PortPickerScreen}
      options={{ presentation: 'fullScreenModal' }}
    />
  </Stack.Navigator>
);
