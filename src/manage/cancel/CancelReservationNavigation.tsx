import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screenRoutes } from '../../store/screenRoutes';
import { CancelReservationInfoScreen } from './CancelReservationInfoScreen';
import { CancelReservationResultScreen } from './CancelReservationResultScreen';

export type CancelReservationRoutes = {
  CancelReservationInfoScreen: undefined;
  CancelReservationResultScreen: undefined;
};

const Stack = createNativeStackNavigator<CancelReservationRoutes>();

/** What is given up, and that it's done */
export const CancelReservationNavigation = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
    <Stack.Screen name={screenRoutes.CANCEL_RESERVATION_INFO_SCREEN} component={CancelReservationInfoScreen} />
    <Stack.Screen name={screenRoutes.CANCEL_RESERVATION_RESULT_SCREEN} component={CancelReservationResultScreen} />
  </Stack.Navigator>
);
