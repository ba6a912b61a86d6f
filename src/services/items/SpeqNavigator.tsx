import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { screenRoutes } from '../../app/screenRoutes';
import { ServiceTabsScreen } from '../flow/ServiceTabsScreen';

type SpeqRoutes = { SpeqScreen: undefined };

const Stack = createNativeStackNavigator<SpeqRoutes>();

export const SpeqNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, gestureEnabled: false }}>
    <Stack.Screen name={screenRoutes.SPEQ_SELECTION_SCREEN} component={SpeqScreen} />
  </Stack.Navigator>
);

const SpeqScreen = () => <ServiceTabsScreen group="SPEQ" renderPage={() => null} />;
