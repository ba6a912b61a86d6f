import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { PortPickerScreen, type SharedRoutes } from '../../app/sharedScreens';
import { screenRoutes } from '../../store/screenRoutes';
import { ConfigScreen } from './ConfigScreen';

export type ConfigRoutes = Pick<SharedRoutes, 'PortPickerScreen'> & { ConfigScreen: undefined };

const Stack = createNativeStackNavigator<ConfigRoutes>();

/** The first run's questions */
export function ConfigNavigator() {
  // Every first-time traveller opens it
  useEffect(() => {
    PortPickerScreen.preload();
  }, []);
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
      <Stack.Screen name={screenRoutes.CONFIG_SCREEN} component={ConfigScreen} />
      <Stack.Screen name={screenRoutes.PORT_PICKER_SCREEN} component={PortPickerScreen} />
    </Stack.Navigator>
  );
}
