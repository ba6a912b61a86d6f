import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screenRoutes } from '../../store/screenRoutes';
import { ServiceTabsScreen } from '../flow/ServiceTabsScreen';
import type { ServiceScreenParams } from '../flow/useServiceParams';
import { BaggagePage } from './BaggagePage';

export type BaggageRoutes = { BaggageScreen: ServiceScreenParams | undefined };

const Stack = createNativeStackNavigator<BaggageRoutes>();

export const BaggageNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
    <Stack.Screen name={screenRoutes.BAGGAGE_SCREEN} component={BaggageScreen} />
  </Stack.Navigator>
);

const BaggageScreen = () => <ServiceTabsScreen group="BAG" renderPage={(route) => <BaggagePage route={route} />} />;
