import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screenRoutes } from '../../app/screenRoutes';
import { ServiceTabsScreen } from '../flow/ServiceTabsScreen';

type SeatRoutes = { SeatScreen: undefined };

const Stack = createNativeStackNavigator<SeatRoutes>();

export const SeatNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
    <Stack.Screen name={screenRoutes.SEAT_SELECTION_SCREEN} component={SeatScreen} />
  </Stack.Navigator>
);

const SeatScreen = () => <ServiceTabsScreen group="SEAT" renderPage={() => null} />;
