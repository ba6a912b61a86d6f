import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screenRoutes } from '../../app/screenRoutes';
import { customColors } from '../../ui/styleUtils';
import { SeatMapPassengerScreen } from './SeatMapPassengerScreen';
import { SeatScreen } from './SeatScreen';

type SeatRoutes = { SeatScreen: undefined; SeatMapPassengerScreen: undefined };

const Stack = createNativeStackNavigator<SeatRoutes>();

export const SeatNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
    <Stack.Screen name={screenRoutes.SEAT_SELECTION_SCREEN} component={SeatScreen} />
    <Stack.Screen
      name={screenRoutes.SEAT_PASSENGER_SCREEN}
      component={SeatMapPassengerScreen}
      options={{
        presentation: 'transparentModal',
        animation: 'slide_from_bottom',
        contentStyle: { backgroundColor: customColors.transparent },
      }}
    />
  </Stack.Navigator>
);
