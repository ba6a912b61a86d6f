/*
 * Gives the meals a stack of their own with a single screen, which shows the service tabs for
 * CATERING.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screenRoutes } from '../../app/screenRoutes';
import { ServiceTabsScreen } from '../flow/ServiceTabsScreen';

type CateringRoutes = { CateringScreen: undefined };

const Stack = createNativeStackNavigator<CateringRoutes>();

/**
 * With the swipe back turned off, leaving has to go through the screen's own controls.
 */
export const CateringNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
    <Stack.Screen name={screenRoutes.CATERING_SELECTION_SCREEN} component={CateringScreen} />
  </Stack.Navigator>
);

const CateringScreen = () => <ServiceTabsScreen group="CATERING" renderPage={() => null} />;
