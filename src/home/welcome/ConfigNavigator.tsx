import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { screenRoutes } from '../../app/screenRoutes';
import { PortPickerScreen, type RoutesWithPickers } from '../../app/sharedScreens';
import { ConfigScreen } from './ConfigScreen';

const Stack = createNativeStackNavigator<RoutesWithPickers>();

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
