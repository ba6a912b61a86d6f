import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screenRoutes } from '../../app/screenRoutes';
import { ServiceTabsScreen } from '../flow/ServiceTabsScreen';

type VipRoutes = { VipScreen: undefined };

const Stack = createNativeStackNavigator<VipRoutes>();

export const VipNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
    <Stack.Screen name={screenRoutes.VIP_SELECTION_SCREEN} component={VipScreen} />
  </Stack.Navigator>
);

const VipScreen = () => <ServiceTabsScreen group="VIP" renderPage={() => null} />;
