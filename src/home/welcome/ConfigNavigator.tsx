import { useEffect } from 'react';
import { PortPickerScreen, type SharedRoutes } from '../../app/sharedScreens';
import { screenRoutes } from '../../store/screenRoutes';
import { createStack } from '../../ui/page/createStack';
import { ConfigScreen } from './ConfigScreen';

export type ConfigRoutes = Pick<SharedRoutes, 'PortPickerScreen'> & { ConfigScreen: undefined };

const Stack = createStack<ConfigRoutes>();

/** The first run's questions */
export function ConfigNavigator() {
  // Every first-time traveller opens it
  useEffect(() => {
    PortPickerScreen.preload();
  }, []);
  return (
    <Stack.Navigator>
      <Stack.Screen name={screenRoutes.CONFIG_SCREEN} component={ConfigScreen} />
      <Stack.Screen name={screenRoutes.PORT_PICKER_SCREEN} component={PortPickerScreen} />
    </Stack.Navigator>
  );
}
